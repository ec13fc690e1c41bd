// How the sect grows in fame, level by level. A level that was reached stays.
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "places/territory_messages.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/sect_messages.h"
#include "sect/sect_requests.h"
#include "sect/tables/sheng_wang_levels_table.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

// Caps the level however many thresholds a scenario lists.
constexpr int highestLevel = 10;

int LevelOf(int shengwang) {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario == nullptr) return 0;
    // The level is the number of thresholds reached, whatever their order: with 100, 300 and 600,
    // a fame of 350 gives 2.
    auto met = std::ranges::count_if(scenario->shengwangLevelCountValues,
                                     [&](int threshold) { return shengwang >= threshold; });
    return std::min(highestLevel, static_cast<int>(met));
}

// What people say about it, by level.
std::vector<std::string> FeedbackOf(int level) {
    // Needs a current scenario, which isn't tested here. Without one LevelOf gives 0, so the loop
    // in ChangeShengWang has no level to climb to.
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    if (scenario->shengwangLvsFeedback.empty()) return {};
    auto row = ShengWangLevelsTable::GetTable(scenario->shengwangLvsFeedback);
    return row ? Lines(row->GetTableForIndex(level)) : std::vector<std::string>();
}

// People of the world who grow with the sect's fame catch up.
void RefreshNPCRoleGrowth(int level) {
    auto& people = System<XiaKeSystem>();
    for (const auto& role : people.GetNormalRoleNPCs()) {
        // A level of -1 marks a role that takes no part in this growth.
        if (role->GrowthTemplateLv == -1) continue;
        // The part before the "#" names the family: "guard#2" gives "guard".
        auto family = Split(role->XmlRoleKey, "#")[0];
        auto grown = people.CreateRoleInstanceFromXmlGrouth(family, level);
        // Only a strictly higher template is applied, so nobody is set back or refreshed for
        // nothing.
        if (!grown || grown->GrowthTemplateLv <= role->GrowthTemplateLv) continue;
        GameDebug::Log("刷新自动成长NPC：" + role->Key);
        people.SynchronizationRoleXMLGrowth(*role, *grown);
    }
}

}  // namespace

// The sign alone gives the direction: Minus with 5 or with -5 both take 5 away. Times is ignored.
void HallvarSystem::ChangeShengWang(Sign sign, int shengwang, bool feedbackUI) {
    if (sign == Sign::Times) return;
    int change = sign == Sign::Minus ? -std::abs(shengwang) : std::abs(shengwang);
    ChangeShengWang(sign == Sign::Becomes ? shengwang : change, sign == Sign::Becomes, feedbackUI);
}

void HallvarSystem::ChangeShengWang(int shengwang, bool isSet, bool feedbackUI) {
    int before = GetShengWang();
    if (!isSet) shengwang = VellmoorGameUtility::ChangeNumber(before, Sign::Plus, shengwang);
    auto run = GameRuntimeData::Instance();
    run->SetHallvarShengWang(std::max(0, shengwang));
    // Books what really changed after the floor of zero: from 30, a loss of 50 is booked as -30.
    AddFame(HallvarBook::SUM_FAME, GetShengWang() - before);

    ShowShengWangUpgrade upgrade;
    int reached = LevelOf(GetShengWang());
    // Climbs one level at a time, so a jump from 2 to 5 handles 3, 4 and 5. When fame falls, the
    // loop doesn't run and the level stays.
    for (int level = GetShengWangLv() + 1; level <= reached; ++level) {
        GameDebug::Log("声望升级：" + std::to_string(level - 1) + "->" + std::to_string(level));
        run->SetHallvarShengWangLevel(level);
        RefreshNPCRoleGrowth(level);
        upgrade.levels.push_back({level, FeedbackOf(level)});
    }
    if (!upgrade.levels.empty()) {
        Tell(TerritoryLocationMapUIRefresh());
        // The flag governs only this display; levels and growth are already done.
        if (feedbackUI) Ask(upgrade);
    }
    Tell(HallvarShengWangChange());
}

void HallvarSystem::GrantAfterRewardShengWang(bool feedbackUI) {
    int fame = GetAfterRewardShengWang();
    if (fame <= 0) return;
    // Cleared before the grant, so that a call arriving through the messages of ChangeShengWang
    // can't pay it again.
    SetAfterRewardShengWang(0);
    ChangeShengWang(fame, false, feedbackUI);
    // Comes on top of the SUM_FAME entry that ChangeShengWang makes.
    AddFame(HallvarBook::HOUSE_FAME, fame);
}

}  // namespace Vellmoor

/*
 * Reads what an interaction is from its table row, and whom and when it concerns from its record.
 * The row is looked up by key each time, and the readers fall back on a default where it is
 * missing. Dates count in months of 30 days and years of 12 months.
 */
#include "adventure/map/map_interactions.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "game/records/screen_play_time_sp.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

// As the day for IsMatchTimes, it leaves only year and month to compare.
constexpr int anyDay = -1;

}  // namespace

Row<XXMapInteractionTable> TableOf(const XXMapInteractionSP& interaction) {
    return XXMapInteractionTable::GetTable(interaction.Key.Get());
}

XXMapInteractionType TypeOf(const XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    // A missing row and an unknown type both count as Event.
    return (row ? EnumFrom<XXMapInteractionType>(row->type) : std::nullopt)
        .value_or(XXMapInteractionType::Event);
}

XXMapInteractionMode ModeOf(const XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    return (row ? EnumFrom<XXMapInteractionMode>(row->interactionMode) : std::nullopt)
        .value_or(XXMapInteractionMode::Event);
}

int LevelOf(const XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    if (!row) return 1;
    bool isFixed = row->LevelMode() == "=";
    // With "=" the row's level stands as it is; otherwise it is added to ShengWangLv, so 4 and a
    // row with 2 give 6.
    return isFixed ? row->Level() : System<HallvarSystem>().GetShengWangLv() + row->Level();
}

std::vector<Shared<RoleSP>> InteractionTeam(const XXMapInteractionSP& interaction) {
    std::vector<Shared<RoleSP>> team;
    for (const auto& key : Lines(interaction.TargetValue.Get())) {
        // Keys that no longer lead to a role are skipped, so the main role is the first one still
        // found.
        if (auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(key)) team.push_back(role);
    }
    return team;
}

Shared<RoleSP> InteractionMainRole(const XXMapInteractionSP& interaction) {
    auto team = InteractionTeam(interaction);
    return team.empty() ? nullptr : team.front();
}

std::string StoryOf(const XXMapInteractionTable& row) {
    constexpr std::string_view tells = "RunAVGStory:";
    std::string_view script = row.interactionScripts;
    if (!script.starts_with(tells)) return "";
    // "RunAVGStory:abc", a line break and more gives "abc": 15 - 12 = 3 characters. Without a line
    // break the length stays huge and substr stops at the end.
    return std::string(script.substr(tells.size(), script.find('\n') - tells.size()));
}

void SetHappenTimes(XXMapInteractionSP& interaction, int year, int month, int day) {
    auto date = MakeShared<ScreenPlayTimeSP>();
    date->SetTime(year, month, day);
    interaction.HappenTimes = date;
}

void SetHappenTimesAfterDay(XXMapInteractionSP& interaction, int days) {
    // Day and month are counted from 0 here, so that division carries over. Day 25 of month 12 in
    // year 3, plus 10, gives 34 and 12, which is day 5 of month 1 in year 4.
    int day = GameDay() + days - 1, month = GameMonth() - 1 + day / 30;
    SetHappenTimes(interaction, GameYear() + month / 12, month % 12 + 1, day % 30 + 1);
}

bool IsMatchTimes(XXMapInteractionSP& interaction, int year, int month, int day) {
    const auto& date = interaction.HappenTimes.Find();
    // An interaction without a date matches no day.
    if (!date || date->Year != year || date->Month != month) return false;
    return day == anyDay || date->Day == day;
}

bool HappensToday(XXMapInteractionSP& interaction) {
    return IsMatchTimes(interaction, GameYear(), GameMonth(), GameDay());
}

}  // namespace Vellmoor

// Experience, silver and fame, by how strong those were who were beaten.
#include <cmath>

#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "battle/settlement/battle_requests.h"
#include "battle/settlement/settlement_of_fight.h"
#include "game/config/game_config_system.h"
#include "game/config/vellmoor_game_config.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// Learn walks this list twice by index, so weights[i] always belongs to attributes[i]. Whatever is
// added here also joins the sum that ShareExperience divides by.
constexpr const char* attributes[] = {"外功", "内功", "轻功", "智慧", "管理"};

// lrint follows the rounding mode, by default to the nearest whole number with halves going to the
// even one: 2.5 gives 2, 3.5 gives 4.
int32_t Rounded(float number) {
    return static_cast<int32_t>(std::lrint(number));
}

// Of all who stood there: so much for one of 武力 3 who leads, and for one who follows.
int32_t SumOver(const BattleTeams& teams, float growth, float adjust, float leader, float soldier) {
    int32_t sum = 0;
    for (const auto& [id, team] : teams.All()) {
        // Followers and helpers of the other side count as well, since All() holds every team and
        // not just those who were asked to fight.
        if (SideOfTeam(id) == BattleSide::Ours) continue;
        for (const auto& role : team) {
            bool isHero = role->XiaKeBattleIdentityValue.Get() == XiaKeBattleIdentity::Hero;
            // Strength grows by powers: with growth 2, 武力 6 gives 2^(6/3-1) = 2, so a leader worth
            // 15 counts 30. The cast keeps the thirds, so 武力 4 already counts more than 3.
            float power = std::pow(growth, static_cast<float>(GetXiaKeWuLi(*role)) / 3 - 1);
            sum += TruncateToInt(power * (isHero ? leader : soldier));
        }
    }
    // The field's adjustment is a share on top: 0.5 turns a sum of 40 into 60, and 0 leaves it as
    // it is.
    return TruncateToInt((adjust + 1) * static_cast<float>(sum));
}

// 智慧 learns half as much from it.
float WeightOf(RoleSP& hero, std::string_view attribute) {
    return GetXiaKBaseAttributeFinalNumber(hero, attribute) * (attribute == "智慧" ? 0.5f : 1.f);
}

// Each learns most of what he is best at.
void Learn(const Shared<RoleSP>& hero, float sumOfAll, BattleReport& report) {
    BattleReport::Growth growth{hero->Name(), {}};
    int32_t learnt = 0;
    std::array<float, std::size(attributes)> weights{};
    for (size_t i = 0; i < std::size(attributes); ++i) {
        weights[i] = WeightOf(*hero, attributes[i]);
        // The level before has to be noted here, ahead of any gain; `after` stays 0 until the last
        // loop fills it in.
        growth.steps.push_back({attributes[i], GetXiaKeBaseAttributeLv(*hero, attributes[i]), 0});
    }
    for (size_t i = 0; i < std::size(attributes); ++i) {
        // A weight of 20 in a sum of 200 takes a tenth: 15 of 150 experience.
        int32_t gain = Rounded(weights[i] / sumOfAll * static_cast<float>(report.experience));
        // What is counted as learnt is the returned amount, which may differ from the share that
        // was offered.
        learnt += Rounded(ChangeXiaKeBaseAttributeExp(*hero, attributes[i], static_cast<float>(gain)));
        GameDebug::Log("【经验获取】" + hero->Name() + " - " + attributes[i] + "：" + std::to_string(gain));
    }
    for (auto& step : growth.steps) step.after = GetXiaKeBaseAttributeLv(*hero, step.attribute);
    report.experienceOfEach.emplace_back(hero->Name(), learnt);
    report.growth.push_back(std::move(growth));
}

void ShareExperience(const Fight::Team& heroes, BattleReport& report) {
    float sum = 0;
    for (const auto& hero : heroes) {
        for (const auto* attribute : attributes) sum += WeightOf(*hero, attribute);
    }
    // Learn divides by this sum, so without any weight nothing is shared out.
    if (sum <= 0) return;
    // Learn reads report.experience as the whole pot, so it must keep its first value until the
    // last hero is done.
    for (const auto& hero : heroes) Learn(hero, sum, report);
    report.experience = 0;  // quick learners get more than their share, and the sum is that of all
    for (const auto& [name, learnt] : report.experienceOfEach) report.experience += learnt;
}

// Each keeps a little for himself. The rest belongs to whoever sent them, and is what they tell of.
void ShareMoney(const Fight::Team& heroes, int32_t found, BattleReport& report, bool isAtHome) {
    int32_t left = found;
    for (const auto& hero : heroes) {
        // With 100 found and three heroes each keeps Rounded(3.33) = 3, and 91 are left. The
        // division needs at least one hero, which SettleVictory makes sure of.
        int32_t kept = Rounded(static_cast<float>(found) / static_cast<float>(heroes.size()) * 0.1f);
        ChangePersonalMoney(*hero, Sign::Plus, kept);
        left -= kept;
    }
    left = std::abs(left);
    report.money = left;
    // The purse is asked first and only if somebody answers such requests; no answer counts as a
    // no. Once it has taken the money, nobody else may be paid.
    bool isTaken = IsAnswered<PutIntoTravelPurse>() && AskNow(PutIntoTravelPurse{left}).value_or(false);
    if (isTaken) return;
    if (isAtHome)
        System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, left);
    else
        ChangePersonalMoney(*heroes[0], Sign::Plus, left);
}

}  // namespace

void SettleVictory(const BattleTeams& teams, const BattleFieldConfigTable& field, Spoils& spoils,
                   BattleReport& report) {
    const auto& heroes = teams.HeroesOn(BattleSide::Ours);
    // Everything below relies on a first hero, who receives money and loot for the others.
    if (heroes.empty()) return;
    const auto& config = GameConfigSystem::Instance().GameConfig();
    // One adjustment serves experience and money alike; text that is no number counts as 0.
    auto adjust = static_cast<float>(ParseReal(field.expValue).value_or(0));
    report.experience = SumOver(teams, config.CONFIG_CONST_ExpRewardGrowthValue, adjust, 15, 5);
    int32_t found = SumOver(teams, config.CONFIG_CONST_MoneyRewardGrowthValue, adjust, 6, 2);
    ShareExperience(heroes, report);
    bool isAtHome =
        System<GameTerritorySystem>().CurrentEnterScene() == GameTerritorySystem::HALLVAR_SCENE_KEY;
    ShareMoney(heroes, found, report, isAtHome);

    bool isBout = field.battleType == "QieCuo" || field.battleType == "QieCuoSingle";
    // Bouts end here, with experience and money already given. The drops then stay in `spoils`,
    // and nobody loses anything from his bag.
    if (isBout) return;
    auto& sect = System<HallvarSystem>();
    if (isAtHome) {
        report.fame = GameConfigSystem::Instance().ComputeBattleShengWang(sect.GetShengWangLv());
        sect.ChangeShengWang(report.fame, false, true);
    }
    // This empties `spoils` and takes the articles out of the bags of the fallen.
    report.loot = spoils.HandOver(*heroes[0]);
}

}  // namespace Vellmoor

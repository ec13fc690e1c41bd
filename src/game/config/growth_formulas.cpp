// How fast fame and skill grow, and what an action point brings.
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"

namespace Vellmoor {

namespace {

constexpr float levelGrowth = 1.1255f;  // each fame level takes so many times as long as the one before

// Level 1 brings exactly the base, since the power is then 1. The fraction is dropped after the
// multiplication: base 10 and growth 1.5 at level 3 make 22.5, so 22.
int Reward(int lv, int base, float growth) {
    return TruncateToInt(Power(growth, lv - 1) * static_cast<float>(base));
}

}  // namespace

float GameConfigSystem::ComputeUpgradeShengWangLevelMonth(int lv) const {
    // Zero means that no scenario is current, so a caller that divides by the result has to check
    // for it.
    const auto* scenario = CurrentGameScreenPlayConfig();
    return scenario == nullptr ? 0 : ComputeUpgradeShengWangLevelMonth(lv, scenario->gameScreenLong);
}
float GameConfigSystem::ComputeUpgradeShengWangLevelMonth(int lv, int gameTimes) {
    // The division is between whole numbers and comes before the cast, so a length of 100 counts
    // as 5 and one below 18 as 0. A length of 180 gives 10 at level 1 and about 12.67 at level 3.
    return static_cast<float>(gameTimes / 18) * Power(levelGrowth, lv - 1);
}

int GameConfigSystem::ComputeUpgradeShengWangLevelCount(int lv) const {
    const auto* scenario = CurrentGameScreenPlayConfig();
    if (scenario == nullptr) return 0;
    const auto& config = GameConfig();
    // The length comes from the scenario and the rest from the balance settings. The overload
    // called here takes them all as arguments, so it can be worked out for other numbers without a
    // scenario.
    return ComputeUpgradeShengWangLevelCount(
        lv, scenario->gameScreenLong, config.CONFIG_CONST_ShengWangRewardBase,
        config.CONFIG_CONST_ShengWangRewardGrowthValue, config.CONFIG_CONST_ValidXiaKeNumber);
}
int GameConfigSystem::ComputeUpgradeShengWangLevelCount(int lv, int gameTimes, int swBaseValue, float swValue,
                                                        int xiakeNumber) {
    // What one member gathers at the base reward over the whole level; the growth of the reward
    // itself comes in the next line. Both growths therefore multiply: with length 180, base 10, 5
    // members and reward growth 1.2, level 1 takes 5 * 600 = 3000 and level 2 about 5 * 1.2 *
    // 675.3, so 4051.
    float eachMember = ComputeUpgradeShengWangLevelMonth(lv, gameTimes) * 6 * static_cast<float>(swBaseValue);
    return TruncateToInt(static_cast<float>(xiakeNumber) * Power(swValue, lv - 1) * eachMember);
}

int GameConfigSystem::ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv) const {
    const auto* scenario = CurrentGameScreenPlayConfig();
    if (scenario == nullptr) return 0;
    const auto& config = GameConfig();
    return ComputeAptitudelevelUpgradeLevelExp(aptitudeLv, lv, config.CONFIG_CONST_AptitudeValue,
                                               scenario->gameScreenLong, config.CONFIG_CONST_ExpRewardBase,
                                               config.CONFIG_CONST_ExpRewardGrowthValue,
                                               config.CONFIG_CONST_ExpAdjustValue);
}
int GameConfigSystem::ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv, float aptitudeValue,
                                                          int gameTimes, int expBaseValue, float expValue,
                                                          float expAdjustValue) {
    // This is already cut to a whole number before aptitude is applied, and the product is cut
    // once more. With 100 for the level, an aptitude value of 1.5 and grade 3, the result is 2.25
    // * 100 = 225 before the adjustment. Grade 1 leaves the level's figure as it is.
    double ofLevel = ComputeAttributeLevelUpgradeExp(lv, expBaseValue, expValue, gameTimes);
    return TruncateToInt(std::pow(static_cast<double>(aptitudeValue), aptitudeLv - 1) * ofLevel *
                         expAdjustValue);
}

// An attribute rises by two levels while fame rises by one.
int GameConfigSystem::ComputeAttributeLevelUpgradeExp(int lv, int expBaseValue, float expValue,
                                                      int gameTimes) {
    // The square root spreads the growth of one fame level, in reward and in duration, over two
    // attribute levels: two steps of it multiply to expValue * levelGrowth.
    double growth = std::sqrt(static_cast<double>(expValue * levelGrowth));
    // Here the division is not between whole numbers, because growth is a double. Dividing by
    // growth + 1 makes levels 1 and 2 together cost gameTimes / 3 * expBaseValue, the same as
    // gameTimes / 18 * 6 in the fame formula, so a change to 18 or 6 there calls for one to the 3
    // here. With growth 1.5, length 180 and base 10 they cost 240 and 360, together 600.
    return TruncateToInt(std::pow(growth, lv - 1) * (gameTimes / ((growth + 1) * 3) * expBaseValue));
}

int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardExp(int lv) const {
    // The reward doesn't depend on the scenario's length, but without a current scenario it is 0.
    // The overload that takes base and growth makes no such check.
    if (CurrentGameScreenPlayConfig() == nullptr) return 0;
    return Reward(lv, GameConfig().CONFIG_CONST_ExpRewardBase,
                  GameConfig().CONFIG_CONST_ExpRewardGrowthValue);
}
int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardExp(int lv, int expBaseValue,
                                                                         float expValue) {
    return Reward(lv, expBaseValue, expValue);
}

int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardMoney(int lv) const {
    if (CurrentGameScreenPlayConfig() == nullptr) return 0;
    return Reward(lv, GameConfig().CONFIG_CONST_MoneyRewardBase,
                  GameConfig().CONFIG_CONST_MoneyRewardGrowthValue);
}
int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardMoney(int lv, int moneyBaseValue,
                                                                           float moneyValue) {
    return Reward(lv, moneyBaseValue, moneyValue);
}

int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardShengWang(int lv) const {
    if (CurrentGameScreenPlayConfig() == nullptr) return 0;
    return Reward(lv, GameConfig().CONFIG_CONST_ShengWangRewardBase,
                  GameConfig().CONFIG_CONST_ShengWangRewardGrowthValue);
}
int GameConfigSystem::ComputeCurrentShengWangLevelEveryExectionRewardShengWang(int lv, int shengwangBaseValue,
                                                                               float shengwangValue) {
    return Reward(lv, shengwangBaseValue, shengwangValue);
}

int GameConfigSystem::ComputeCurrentShengWangLevelTravelFinishExp(int travelPoint, int lv) const {
    // Doubled and multiplied by the points after the fame reward was cut to a whole number: a
    // reward of 12.9 counts as 12, so 3 points give 72 and not 77. Without a scenario the reward,
    // and so the result, is 0.
    return travelPoint * ComputeCurrentShengWangLevelEveryExectionRewardShengWang(lv) * 2;
}
int GameConfigSystem::ComputeCurrentShengWangLevelEveryTravelRewardExp(int travelPoint, int lv,
                                                                       int shengwangBaseValue,
                                                                       float shengwangValue) {
    // Keeps the same order of cutting and multiplying as the method above, so equal numbers give
    // equal results in both.
    return travelPoint * Reward(lv, shengwangBaseValue, shengwangValue) * 2;
}

}  // namespace Vellmoor

// What people learn by practice, win in battle and cost the sect.
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"

namespace Vellmoor {

namespace {

// Who falls short of what the art wants learns much less; who has more than that, only a little more.
int PracticeExp(float attribute, float wanted) {
    // Both curves meet at a ratio of 1, which gives 10, so there is no jump there. Half of what is
    // wanted gives 4, twice as much gives 16. The wanted value divides and so must be above zero.
    float exponent = attribute >= wanted ? 0.7f : 1.5f;
    return Round(Power(attribute / wanted, exponent) * 10);
}

}  // namespace

int GameConfigSystem::ComputeLearnSkillRewarExp(int lv, float attr) {
    const auto& levels = Instance().GameConfig().TraitSkillLevelRequirement;
    // Level 1 and anything below it read the first entry, and level 4 reads the fourth. A level
    // past the end of the list raises an error.
    auto level = static_cast<size_t>(std::max(0, lv - 1));
    if (level >= levels.size()) throw IndexError("no skill goes as far as level " + std::to_string(lv));
    // The requirement counts without its fraction: 12.9 is taken as 12.
    return PracticeExp(attr, std::trunc(levels[level].y));
}

int GameConfigSystem::ComputeLearnWuXueRewarExp(float attr, float requirementAttr) {
    return PracticeExp(attr, requirementAttr);
}

Money GameConfigSystem::ComputeXiaKeWage(HallvarIdentityLevel identityLv, int sumAttribute) const {
    const auto& config = GameConfig();
    // A standing that the list doesn't name keeps the factor 1. If it is named twice, the later
    // entry wins.
    float factor = 1;
    for (const auto& post : config.CONFIG_CONST_XiaKeWagePostValues) {
        if (post.type == identityLv) factor = post.value;
    }
    float wage = factor * (config.CONFIG_CONST_XiaKeWageValue * static_cast<float>(sumAttribute) +
                           static_cast<float>(config.CONFIG_CONST_XiaKeBaseWage));
    int liang = TruncateToInt(wage);
    // The fraction becomes hundredths, cut and not rounded, so they don't reach 100: a wage of
    // 12.5 turns into 12 and 50.
    return {liang, TruncateToInt((wage - static_cast<float>(liang)) * 100)};
}

int GameConfigSystem::ComputeBattleExp(int lv, float adjustValue, int memberLv) const {
    // Grows by powers with lv but evenly with memberLv: growth 1.5, lv 3, adjustment 1 and
    // memberLv 2 give 2.25 * 20 * 2 = 90.
    return Round(Power(GameConfig().CONFIG_CONST_ExpRewardGrowthValue, lv - 1) * 20 * adjustValue *
                 static_cast<float>(memberLv));
}
int GameConfigSystem::ComputeBattleMoney(int lv, float adjustValue, int memberLv) const {
    return Round(Power(GameConfig().CONFIG_CONST_MoneyRewardGrowthValue, lv - 1) * 8 * adjustValue *
                 static_cast<float>(memberLv));
}
int GameConfigSystem::ComputeBattleShengWang(int shengwangLv) const {
    return Round(Power(GameConfig().CONFIG_CONST_ShengWangRewardGrowthValue, shengwangLv - 1) * 5);
}
int GameConfigSystem::ComputeBloodMoney(int swL, int count) const {
    // Rounded once, after the count: growth 1.25 at level 2 for 3 gives 37.5, so 38, where
    // rounding each share first would give 36.
    return Round(Power(GameConfig().CONFIG_CONST_MoneyRewardGrowthValue, swL - 1) * 10 *
                 static_cast<float>(count));
}

}  // namespace Vellmoor

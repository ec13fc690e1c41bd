/*
 * Turns a day of work into money, fame, experience or materials. WorkValue weighs the job's level,
 * the worker's skill and his attribute into one number, and every formula scales that number by
 * the adjust of its line of content. Fame and experience also pass through PerLiang, which
 * converts at the worth of money for the given level of fame. Nothing is stored, so the same input
 * gives the same result as long as the config stays the same.
 */
#include "work/work_rewards.h"

#include <cmath>

#include "game/config/rounding.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"

namespace Vellmoor {

namespace {

constexpr int chaishiBase = 4;
constexpr float chaishiAttrValue = 0.5f, chaishiSkillValue = 0.2f, chaishiLvValue = 0.2f;

// Skill and job level each add a fifth per step to the attribute's share, and these multiply; the
// flat part keeps some value even at attribute 0. Job level 2, skill 3, attribute 50: 0.5 * 50 *
// 1.6 * 1.4 = 56, plus (2 + 3) * 4 = 20, makes 76.
float WorkValue(int chaishiLv, int skillLv, float attr) {
    auto level = static_cast<float>(chaishiLv), skill = static_cast<float>(skillLv);
    return chaishiAttrValue * attr * (1 + chaishiSkillValue * skill) * (1 + chaishiLvValue * level) +
           static_cast<float>((chaishiLv + skillLv) * chaishiBase);
}

// A fraction counts as a whole one, so small but positive work still brings 1.
int RoundUp(float number) {
    return static_cast<int>(std::ceil(number));
}

// What a liang of work is worth in something else, at that level of fame.
float PerLiang(float base, float growth, int swLv) {
    const auto& config = GetVellmoorGameConfig();
    // At fame level 1 the exponent is 0 and only the ratio of the bases counts; each further level
    // multiplies by the ratio of the growths.
    return base / static_cast<float>(config.CONFIG_CONST_MoneyRewardBase) *
           Power(growth / config.CONFIG_CONST_MoneyRewardGrowthValue, swLv - 1);
}

}  // namespace

int WorkRewards::ComputeBehaviorWorkMoney(int chaishiLv, int skillLv, float attr, float adjust) {
    // A work value of 76 with adjust 1 gives 76 / 5 * 2 = 30.4, so 31.
    return RoundUp(WorkValue(chaishiLv, skillLv, attr) / 5 * adjust * 2);
}

int WorkRewards::ComputeBehaviorWorkShengWang(int chaishiLv, int skillLv, float attr, int swLv,
                                              float adjust) {
    const auto& config = GetVellmoorGameConfig();
    auto base = static_cast<float>(config.CONFIG_CONST_ShengWangRewardBase);
    // Not doubled at the end, as money and attribute experience are.
    return RoundUp(PerLiang(base, config.CONFIG_CONST_ShengWangRewardGrowthValue, swLv) *
                   WorkValue(chaishiLv, skillLv, attr) / 5 * adjust);
}

int WorkRewards::ComputeBehaviorWorkAttrExp(int chaishiLv, int skillLv, float attr, int swLv, float adjust) {
    const auto& config = GetVellmoorGameConfig();
    auto base = static_cast<float>(config.CONFIG_CONST_ExpRewardBase);
    return RoundUp(PerLiang(base, config.CONFIG_CONST_ExpRewardGrowthValue, swLv) *
                   WorkValue(chaishiLv, skillLv, attr) / 5 * adjust * 2);
}

int WorkRewards::ComputeBehaviorWorkWuXueSkillExp(int chaishiLv, int skillLv, float needAttr, float attr,
                                                  int swLv, float adjust) {
    constexpr float lesson = 60;
    // Keeps the division below from meeting a need of 0.
    float need = std::max(1.0f, needAttr);
    // Both curves give 1 where attr equals need, so there is no jump between them. Below the need
    // it falls steeply, above it rises slowly: half the need gives about 0.35, twice the need
    // about 1.62.
    float talent = Power(attr / need, attr < need ? 1.5f : 0.7f);
    return RoundUp(PerLiang(lesson, 1, swLv) * WorkValue(chaishiLv, skillLv, attr) * talent * adjust / 5 * 2);
}

float WorkRewards::ComputeBehaviorWorkGainMaterials(int chaishiLv, int skillLv, float attr, float adjust,
                                                    int lv) {
    constexpr std::array worth{50.0f, 100.0f, 150.0f, 250.0f, 500.0f};
    // Has to come before the array is read, since lv - 1 is the index.
    if (lv < 1 || lv > static_cast<int>(worth.size())) return 0;
    // The result stays a fraction instead of being rounded up. A work value of 76 with adjust 1
    // brings 3.04 of level 1, but only 0.304 of level 5.
    return WorkValue(chaishiLv, skillLv, attr) * 2 / worth[static_cast<size_t>(lv - 1)] * adjust;
}

}  // namespace Vellmoor

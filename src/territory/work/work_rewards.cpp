/*
 * Each function hands its name to NotBuilt and returns 0 without reading its arguments. Where that
 * 0 reaches Payday, PayOfWork comes to 0 as well, and WhoSuits is left to compare attributes
 * alone.
 */
#include "territory/work/work_rewards.h"

#include "base/not_built.h"

namespace Vellmoor::WorkRewards {

int ComputeBehaviorWorkMoney(int, int, float, float) {
    NotBuilt("ComputeBehaviorWorkMoney");
    return 0;
}

int ComputeBehaviorWorkShengWang(int, int, float, int, float) {
    NotBuilt("ComputeBehaviorWorkShengWang");
    return 0;
}

int ComputeBehaviorWorkAttrExp(int, int, float, int, float) {
    NotBuilt("ComputeBehaviorWorkAttrExp");
    return 0;
}

int ComputeBehaviorWorkWuXueSkillExp(int, int, float, float, int, float) {
    NotBuilt("ComputeBehaviorWorkWuXueSkillExp");
    return 0;
}

float ComputeBehaviorWorkGainMaterials(int, int, float, float, int) {
    NotBuilt("ComputeBehaviorWorkGainMaterials");
    return 0;
}

}  // namespace Vellmoor::WorkRewards

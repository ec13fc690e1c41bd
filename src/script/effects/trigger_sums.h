// What the effects of a machine come to for one attribute, place, work or mark. Each is named after the
// effect that it adds up: Get_TRGT1BuildAttrAdd_Number(machine, "防御").
#pragma once

#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

// The effect's name is used twice: ## builds the function's name from it, and # turns the same
// letters into the text that the machine is asked for. WHOLE_SUM(TRGT1BuildAttrAdd) thus defines
// Get_TRGT1BuildAttrAdd_Number, which asks for "TRGT1BuildAttrAdd". A changed spelling changes
// both at once, and the compiler can't check the text against the effects that content uses. The
// closing static_assert(true) takes the semicolon after each use.
#define WHOLE_SUM(effect)                                                                           \
    inline int32_t Get_##effect##_Number(GameScriptTriggerMachine& machine, std::string_view key) { \
        return machine.GetTriggersSumInt(#effect, 0, key, 1);                                       \
    }                                                                                               \
    static_assert(true)
// The same for effects whose fractions count: it asks GetTriggersSumDouble and returns a double,
// so nothing is cut off on the way out. Which of the two macros an effect stands under decides the
// type that callers get.
#define REAL_SUM(effect)                                                                           \
    inline double Get_##effect##_Number(GameScriptTriggerMachine& machine, std::string_view key) { \
        return machine.GetTriggersSumDouble(#effect, 0, key, 1);                                   \
    }                                                                                              \
    static_assert(true)

// Places and their work
WHOLE_SUM(TRGT1BuildAttrAdd);
// Decreases are an effect of their own. The sum is handed on as the machine gives it, neither
// negated nor set off against the Add sum, so whoever wants the net change has to put the two
// together.
WHOLE_SUM(TRGT1BuildAttrDecr);
WHOLE_SUM(TRGT1BuildEarningsAdd);
WHOLE_SUM(TRGT1BuildEarningsDecr);
// The Per sums are kept apart from the plain ones as well, and nothing here applies them to a
// value.
WHOLE_SUM(TRGT1BuildEarningsAddPer);
WHOLE_SUM(TRGT1BuildEarningsDecrPer);
WHOLE_SUM(TRGT1BuildWorkLvAdd);
WHOLE_SUM(TRGT1BuildWorkLvDecr);
WHOLE_SUM(TRGT1BuildWorkSeriesLvAdd);
WHOLE_SUM(TRGT1BuildWorkSeriesLvDecr);
WHOLE_SUM(TRGT1GlobalWorkLvAdd);
WHOLE_SUM(TRGT1GlobalWorkLvDecr);
WHOLE_SUM(TRGT1GlobalWorkSeriesLvAdd);
WHOLE_SUM(TRGT1GlobalWorkSeriesLvDecr);
WHOLE_SUM(TRGT1BuildWorkPositionAdd);
WHOLE_SUM(TRGT1BuildWorkPositionDecr);
WHOLE_SUM(TRGT1BuildWorkSeriesPositionAdd);
WHOLE_SUM(TRGT1BuildWorkSeriesPositionDecr);
WHOLE_SUM(TRGT1BuildWorkCostAdd);
WHOLE_SUM(TRGT1BuildWorkCostDecr);
WHOLE_SUM(TRGT1BuildWorkSeriesCostAdd);
WHOLE_SUM(TRGT1BuildWorkSeriesCostDecr);
WHOLE_SUM(TRGT1FunctionAttrAdd);
WHOLE_SUM(TRGT1FunctionAttrDecr);

// Heroes
REAL_SUM(TRGT1roleBaseAttrAdd);
REAL_SUM(TRGT1roleBaseAttrDecr);
// Unlike the two above, these come back as whole numbers.
WHOLE_SUM(TRGT1roleBaseAttrAddPer);
WHOLE_SUM(TRGT1roleBaseAttrDecrPer);
WHOLE_SUM(TRGT1roleHeightAttrAdd);
WHOLE_SUM(TRGT1roleHeightAttrDecr);
WHOLE_SUM(TRGT1roleResAttrAddPer);
WHOLE_SUM(TRGT1roleResAttrDecrPer);
WHOLE_SUM(TRGT1roleSpecialAttrAdd);
WHOLE_SUM(TRGT1roleSpecialAttrDecr);
WHOLE_SUM(TRGT1roleSpecialAttrAddPer);
WHOLE_SUM(TRGT1roleSpecialAttrDecrPer);
WHOLE_SUM(TRGT1roleDerivedAttrAdd);
WHOLE_SUM(TRGT1roleDerivedAttrDecr);
WHOLE_SUM(TRGT1roleDerivedAttrAddPer);
WHOLE_SUM(TRGT1roleDerivedAttrDecrPer);
WHOLE_SUM(TRGT1roleBattleAttrAdd);
WHOLE_SUM(TRGT1roleBattleAttrDecr);
WHOLE_SUM(TRGT1roleBattleAttrAddPer);
WHOLE_SUM(TRGT1roleBattleAttrDecrPer);

// Battles
WHOLE_SUM(TRGT1battleEffectProbAdd);
WHOLE_SUM(TRGT1battleEffectProbDecr);

#undef WHOLE_SUM
#undef REAL_SUM

// Written out because the macro would have added _Number to the name; the call to the machine has
// the same form.
inline int32_t Get_TRGT1BattleStateEffect(GameScriptTriggerMachine& machine, std::string_view key) {
    return machine.GetTriggersSumInt("TRGT1BattleStateEffect", 0, key, 1);
}
// The same effects as Get_TRGT1roleBattleAttrAdd_Number, with their fractions. Whichever is asked first
// decides for both until the machine changes.
inline float Get_TRGT1roleBattleAttrAdd_Number_Float(GameScriptTriggerMachine& machine,
                                                     std::string_view key) {
    return static_cast<float>(machine.GetTriggersSumDouble("TRGT1roleBattleAttrAdd", 0, key, 1));
}

// Marks of articles, such as how long a tea was roasted: shown, hidden and restoring ones together.
int32_t GetTRGT1AttributeAddMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag);
int32_t GetTRGT1AttributeAddPerMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag);
int32_t GetTRGT1AttributeDecrMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag);
int32_t GetTRGT1AttributeDecrPerMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag);
int32_t GetTRGT1AttributeMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag);

const GameScriptTriggerMachine::Triggers& TRGT3BattleSoldierSupport(const GameScriptTriggerMachine& machine);
// This one and the one above take a const machine, while the sums need one that may change.
bool TRGT3EffectFlag(const GameScriptTriggerMachine& machine, std::string_view flag);

}  // namespace Vellmoor

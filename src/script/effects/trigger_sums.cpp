/*
 * Adds up whole-number effects that share a tag across several script names. The machine sums each
 * name, so only effects switched on count, and plain and hidden variants are put together. The
 * overall number combines a flat part with a multiplying one.
 */
#include "script/effects/trigger_sums.h"

namespace Vellmoor {

namespace {

int32_t SumOf(GameScriptTriggerMachine& machine, std::string_view tag,
              std::initializer_list<std::string_view> effects) {
    int32_t sum = 0;
    // The tag stands at argument 0 and the amount at argument 1; a name without effects adds 0.
    for (auto effect : effects) sum += machine.GetTriggersSumInt(effect, 0, tag, 1);
    return sum;
}

}  // namespace

int32_t GetTRGT1AttributeAddMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag) {
    return SumOf(machine, tag,
                 {"TRGT1AttributeAddMark", "TRGT1AttributeRestoreMark", "TRGT1AttributeAddHideMark"});
}

int32_t GetTRGT1AttributeAddPerMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag) {
    return SumOf(
        machine, tag,
        {"TRGT1AttributeAddPerMark", "TRGT1AttributeRestorePerMark", "TRGT1AttributeAddPerHideMark"});
}

int32_t GetTRGT1AttributeDecrMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag) {
    return SumOf(machine, tag, {"TRGT1AttributeDecrMark", "TRGT1AttributeDecrHideMark"});
}

int32_t GetTRGT1AttributeDecrPerMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag) {
    return SumOf(machine, tag, {"TRGT1AttributeDecrPerMark", "TRGT1AttributeDecrPerHideMark"});
}

int32_t GetTRGT1AttributeMarkSumNumber(GameScriptTriggerMachine& machine, std::string_view tag) {
    int32_t number =
        GetTRGT1AttributeAddMarkSumNumber(machine, tag) - GetTRGT1AttributeDecrMarkSumNumber(machine, tag);
    // The multiplier starts from 1 and moves in whole steps. With 10 added, 2 taken, a per-mark
    // sum of 1 added and none taken, this gives (10 - 2) * (1 + 1 - 0) = 16.
    return number * (GetTRGT1AttributeAddPerMarkSumNumber(machine, tag) + 1 -
                     GetTRGT1AttributeDecrPerMarkSumNumber(machine, tag));
}

const GameScriptTriggerMachine::Triggers& TRGT3BattleSoldierSupport(const GameScriptTriggerMachine& machine) {
    return machine.GetTriggerList("TRGT3BattleSoldierSupport");
}

// Only asks whether the flag is there, so it also answers true while the effect's condition does
// not hold.
bool TRGT3EffectFlag(const GameScriptTriggerMachine& machine, std::string_view flag) {
    return machine.HasTriggetMatchMainKey("TRGT3EffectFlag", 0, flag);
}

}  // namespace Vellmoor

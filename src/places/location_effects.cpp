/*
 * Gathers the effect lines of a place's features into one trigger machine, keeps it on the place,
 * and works out the final scale from it. The kept machine is not compared with the feature list,
 * so it stays as it was until it is refreshed.
 */
#include "places/location_effects.h"

#include "base/lines.h"
#include "game/config/game_string_key_config.h"
#include "script/effects/trigger_sums.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_build_feature.h"

namespace Vellmoor {

GameScriptTriggerMachine& TriggerMachineOf(TerritoryLocationSP& location) {
    if (!location.triggerMachine) RefreshTriggerMachine(location);
    return *location.triggerMachine;
}

void RefreshTriggerMachine(TerritoryLocationSP& location) {
    // The old machine is replaced as a whole, so a reference got from TriggerMachineOf before must
    // not be used after this.
    location.triggerMachine = MakeShared<GameScriptTriggerMachine>(ExportTriggerMachine(location));
}

GameScriptTriggerMachine ExportTriggerMachine(const TerritoryLocationSP& location) {
    GameScriptTriggerMachine machine;
    for (const auto& feature : location.FeatureList) {
        auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey);
        // A feature without a row adds nothing; the others still count.
        if (row) machine.AddTriggerLines(Lines(row->effectTriggers));
    }
    return machine;
}

int FinalScaleLv(TerritoryLocationSP& location) {
    auto& machine = TriggerMachineOf(location);
    const auto& scale = GameStringKeyConfig::StringKey().BuildAttr_Scale;
    int level = location.CurrentScaleLv + Get_TRGT1BuildAttrAdd_Number(machine, scale) -
                Get_TRGT1BuildAttrDecr_Number(machine, scale);
    // Level 2 with 1 added and 5 taken off would be -2, and gives 0.
    return std::max(0, level);
}

}  // namespace Vellmoor

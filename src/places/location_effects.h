// What the features of a place come to.
#pragma once

#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

class TerritoryLocationSP;

// All effects of its features, made when they are first asked for.
GameScriptTriggerMachine& TriggerMachineOf(TerritoryLocationSP& location);
// Whenever a feature has come or gone.
void RefreshTriggerMachine(TerritoryLocationSP& location);
// A machine of its own, for whoever puts several places together.
GameScriptTriggerMachine ExportTriggerMachine(const TerritoryLocationSP& location);

// Its scale with what its features add to it; never below 0.
int FinalScaleLv(TerritoryLocationSP& location);

}  // namespace Vellmoor

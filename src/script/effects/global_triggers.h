// The effects of all places and of all states of the sect together, and which of them concern every hero.
#pragma once

#include <optional>

#include "script/effects/game_script_trigger_machine.h"

namespace Vellmoor {

// Both lie above the script language, which asks for what each of them brings.
struct TriggersOfLocations {
    using Answer = std::vector<Shared<GameScriptTriggerMachine>>;
};
struct TriggersOfHallvarStates {
    using Answer = std::vector<Shared<GameScriptTriggerMachine>>;
};

class GlobalTriggers {
  public:
    // Filled when they are first asked for.
    GameScriptTriggerMachine& AllLocationBuildTriggerMachine();
    GameScriptTriggerMachine& AllHallvarStateTriggerMachine();
    // To be called whenever a place or a state has changed.
    void RefreshAllLocationBuildTriggersMachine();
    void RefreshAllHallvarStateTriggersMachine();

    // Effects on heroes, soldiers, battles and behaviour.
    const GameScriptTriggerMachine::Triggers& ExportGlobalTriggerMachineAboutXiaKe();

  private:
    std::optional<GameScriptTriggerMachine> allLocations_, allStates_;
    GameScriptTriggerMachine::Triggers aboutXiaKe_;
    bool isStale_ = true;
};

// Of the game that is played.
GlobalTriggers& AllTriggers();

}  // namespace Vellmoor

// The effects of all places and of all states of the sect together, and which of them concern every hero.
#pragma once

#include <functional>
#include <optional>

#include "script/game_script_trigger_machine.h"

namespace Vellmoor {

class GlobalTriggers {
  public:
    // The effects of each place or state. The domains that have them say how to fetch them.
    using Source = std::function<std::vector<GameScriptTriggerMachine>()>;
    Source locations, hallvarStates;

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
    bool isStale_ = false;
};

// Of the game that is played.
GlobalTriggers& AllTriggers();

}  // namespace Vellmoor

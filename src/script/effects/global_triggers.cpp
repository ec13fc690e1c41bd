/*
 * Gathers the effects of all locations and all sect states into two machines and picks out those
 * whose names concern heroes. Each machine is filled when first asked for and again by its Refresh
 * method, which also marks the picked list as stale. That list is rebuilt only when stale, so a
 * new effect appears in it only after a Refresh call.
 */
#include "script/effects/global_triggers.h"

#include "app/core/requests/request.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

template <class Source>
void Fill(std::optional<GameScriptTriggerMachine>& all, const Source& source) {
    // Done before the request, so that the machine exists, though empty, even when no answer
    // comes; the getters dereference it.
    all.emplace();
    auto machines = AskNow(source);
    if (!machines) return;
    for (const auto& machine : *machines) all->ImporTriggerMachine(*machine);
}

bool IsAboutXiaKe(std::string_view effect) {
    return effect.starts_with("TRGT1role") || effect.starts_with("TRGT1soldier") ||
           effect.starts_with("TRGT1battleEffect") || effect.starts_with("TRGT1BehaviorWeight");
}

}  // namespace

GameScriptTriggerMachine& GlobalTriggers::AllLocationBuildTriggerMachine() {
    if (!allLocations_) RefreshAllLocationBuildTriggersMachine();
    return *allLocations_;
}

GameScriptTriggerMachine& GlobalTriggers::AllHallvarStateTriggerMachine() {
    if (!allStates_) RefreshAllHallvarStateTriggersMachine();
    return *allStates_;
}

void GlobalTriggers::RefreshAllLocationBuildTriggersMachine() {
    Fill(allLocations_, TriggersOfLocations());
    isStale_ = true;
}

void GlobalTriggers::RefreshAllHallvarStateTriggersMachine() {
    Fill(allStates_, TriggersOfHallvarStates());
    isStale_ = true;
}

const GameScriptTriggerMachine::Triggers& GlobalTriggers::ExportGlobalTriggerMachineAboutXiaKe() {
    if (!isStale_) return aboutXiaKe_;
    aboutXiaKe_.clear();
    for (const auto* machine : {&AllHallvarStateTriggerMachine(), &AllLocationBuildTriggerMachine()}) {
        for (const auto& [name, triggers] : machine->TriggerMap()) {
            if (IsAboutXiaKe(name)) aboutXiaKe_.insert(aboutXiaKe_.end(), triggers->begin(), triggers->end());
        }
    }
    // Reset only after the loop, since the getters used there may fill a machine for the first
    // time and set the flag again.
    isStale_ = false;
    return aboutXiaKe_;
}

GlobalTriggers& AllTriggers() {
    return ProcessWide<GlobalTriggers>();
}

}  // namespace Vellmoor

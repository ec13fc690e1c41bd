#include "script/delayed_scripts.h"

#include "game/records/game_runtime_data.h"

namespace Vellmoor {

void AddGameScriptDelayMachine(std::string_view key, DelayType type, int32_t number,
                               std::string_view script) {
    auto machine = MakeShared<GameScriptDelayMachine>();
    machine->MachineKey = Text(key);
    machine->DelayTypeValue = type;
    machine->DelayValue = number;
    machine->GameScriptValue = Text(script);
    GameRuntimeData::Instance()->GameScriptDelayMachineList.push_back(machine);
}

void RemoveGameScriptDelayMachine(std::string_view key) {
    std::erase_if(GameRuntimeData::Instance()->GameScriptDelayMachineList.Edit(),
                  [&](const auto& machine) { return machine->MachineKey.Get() == key; });
}

}  // namespace Vellmoor

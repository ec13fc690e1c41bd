/*
 * Keeps scripts waiting in the runtime data of the game and counts them down as time passes. A
 * call lowers only the entries of its own unit; turning hours into days or other units is left to
 * the caller. Counting is finished before the first script runs, so scripts may change the list.
 */
#include "script/delayed_scripts.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "script/game_script_system.h"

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

// A line may let time pass itself, or take others out, so each leaves the list before it runs.
void RunGameScriptDelayMachine(DelayType type, int32_t pass) {
    auto& waiting = GameRuntimeData::Instance()->GameScriptDelayMachineList;
    std::vector<Shared<GameScriptDelayMachine>> due;
    for (const auto& machine : waiting) {
        if (machine->DelayTypeValue != type) continue;
        machine->DelayValue -= pass;
        // An entry with 3 left that sees 2 pass stays with 1; one more makes it 0 and due. Passing
        // more than is left still runs it once.
        if (machine->DelayValue < 1) due.push_back(machine);
    }
    for (const auto& machine : due) {
        // Remove fails for an entry that an earlier script took out or already ran through a
        // nested call, which keeps it from running twice.
        if (!waiting.Remove(machine)) continue;
        GameDebug::Log("解析延时脚本：" + machine->MachineKey);
        System<GameScriptSystem>().ExcuteGameScript(machine->GameScriptValue);
    }
}

void RunHourPassLogic(int32_t number) {
    GameDebug::Log("==========================执行全局时辰更逻辑Start==========================");
    RunGameScriptDelayMachine(DelayType::Hour, number);
    GameDebug::Log("==========================执行全局时辰更逻辑End============================");
}

}  // namespace Vellmoor

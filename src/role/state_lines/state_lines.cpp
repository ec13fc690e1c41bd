// The lines of states that people go through: where they stand, and what they offer there.
#include <algorithm>
#include <map>
#include <set>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_line.h"
#include "role/tables/role_state_table.h"
#include "role/xiake_system.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"

namespace Vellmoor {

namespace {

constexpr char mainHall[] = "鹤鸣殿";

using Role = XiaKeSystem::Role;
using Line = Row<RoleStateLine>;
using State = Row<RoleStateTable>;

// The machine's lines, the most urgent first. One that content no longer has is passed over.
std::multimap<int, Line> LinesOf(RoleStateMachineSP& machine) {
    std::multimap<int, Line> lines;
    for (auto [key, state] : *machine.KeyValues) {
        auto parts = Split(key, ":");
        if (parts.size() < 2 || parts[0] != "[StateLine]") continue;
        if (auto line = RoleStateLine::GetStateLine(parts[1]))
            lines.emplace(FromText<int32_t>(line->priority), line);
    }
    return lines;
}

bool Holds(const Line& line, const Role& role) {
    return ConditionsHold(line->enterCondition, role);
}

// The most urgent of those that hold now and are less urgent than that; several, when they are equally
// urgent.
std::vector<Line> PossibleLines(const Role& role, int than) {
    std::vector<Line> possible;
    int urgency = 0;
    for (const auto& [priority, line] : LinesOf(*role->RoleStateMachine)) {
        if (priority <= than) continue;
        if (!possible.empty() && priority != urgency) break;
        if (!Holds(line, role)) continue;
        possible.push_back(line);
        urgency = priority;
    }
    return possible;
}

// Counts the periods of ten days, from another number for each member.
size_t TurnOf(const Role& role) {
    const auto& today = *GameRuntimeData::Instance()->CurrentGameTime;
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    auto place = std::ranges::find(members, role) - members.begin();
    return static_cast<size_t>(place + (today.Year * 12 + today.Month) * 3 + (today.Day - 1) / 10);
}

std::set<Text> LinesOfOthers(const Role& role) {
    std::set<Text> taken;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (member != role && member->RoleStateMachine.Find())
            taken.insert(member->RoleStateMachine->CurrentStateLineKey());
    }
    return taken;
}

// Every other period he does what only some would do, else what anybody does. Empty when others do all of it.
Line ChooseFree(std::vector<Line> equals, const Role& role) {
    auto taken = LinesOfOthers(role);
    std::erase_if(equals, [&](const Line& line) { return taken.contains(line->key); });
    if (equals.empty()) return nullptr;
    bool isOwnTurn = TurnOf(role) % 2 == 0;
    auto own = std::ranges::find_if(
        equals, [&](const Line& line) { return line->enterCondition.empty() != isOwnTurn; });
    return own == equals.end() ? equals[0] : *own;
}

// Where there is a choice, nobody does what another does already, as long as there is something else, however
// little it matters.
Line ChooseLine(const Role& role) {
    Line anyOf;
    for (int urgency = 0;;) {
        auto equals = PossibleLines(role, urgency);
        if (equals.empty()) return anyOf;
        if (equals.size() == 1) return equals[0];
        std::ranges::rotate(equals, equals.begin() + static_cast<long>(TurnOf(role) % equals.size()));
        if (auto line = ChooseFree(equals, role)) return line;
        if (!anyOf) anyOf = equals[0];
        urgency = FromText<int32_t>(equals[0]->priority);
    }
}

State CurrentState(RoleStateMachineSP& machine) {
    auto key = machine.CurrentStateKey();
    return key.empty() ? nullptr : RoleStateTable::GetStateTable(key);
}

Line CurrentLine(RoleStateMachineSP& machine) {
    auto key = machine.CurrentStateLineKey();
    return key.empty() ? nullptr : RoleStateLine::GetStateLine(key);
}

void BeIn(RoleStateMachineSP& machine, const Text& state) {
    machine.SetCurrentStateKey(state);
    machine.SetStateLineCurrentState(machine.CurrentStateLineKey(), state);
}

void Run(const Text& lines, const Role& role) {
    for (const auto& line : Split(lines, "\n")) {
        if (line.empty()) continue;
        auto content = GameScriptSystem::CreateGameScriptExcuteContent(line);
        content.MainRole = role;
        System<GameScriptSystem>().ExcuteGameScript(content);
    }
}

bool LivesOutside(const RoleSP& role) {
    auto isThere = [&](const auto& place) { return place->LocationID() == role.GlobalPos.Get(); };
    return role.RoleCtrlValue.Get() == RoleControlType::Member &&
           std::ranges::none_of(System<GameTerritorySystem>().GetHallvarLocationList(), isThere);
}

// Where his job is; empty when he has none.
GameTerritorySystem::Location WorkPlaceOf(const RoleSP& role) {
    for (const auto& job : GameRuntimeData::Instance()->WorkProjects) {
        if (job->GetWorker(role.Key)) return System<GameTerritorySystem>().LocationOf(*job);
    }
    return nullptr;
}

// Who is sent to a place that isn't there stays where he is; a newcomer waits at the hall until it is built.
void GoTo(RoleSP& role, const Text& position) {
    const auto& land = System<GameTerritorySystem>();
    if (position == "None") {
        role.GlobalPos = "";
    } else if (position == "WorkPlace") {
        auto place = WorkPlaceOf(role);
        role.GlobalPos = place ? place->LocationID() : "";
    } else if (!position.empty()) {
        auto place = position == "BirthPlaceEntity"
                         ? land.GetTerritoryLocationMatchBuildEntityKey(role.BirthPlaceEntity)
                         : land.GetTerritoryLocationForAction(position);
        if (!place && LivesOutside(role)) place = land.GetTerritoryLocationMatchBuildEntityKey(mainHall);
        if (place) role.GlobalPos = place->LocationID();
    }
    RefreshTerritoryLocationRoleInteraction(role);
}

void LogState(RoleSP& role) {
    auto& machine = *role.RoleStateMachine;
    GameDebug::Log(NameOf(role.RoleCtrlValue.Get()) + "当前角色【" + role.Name() + "】状态：" +
                   machine.CurrentStateLineKey() + " — " + std::string(machine.CurrentStateKey()));
}

}  // namespace

Role XiaKeSystem::InitRoleInteractionMachine(const Role& role, std::string_view machineKey) {
    GameDebug::Log("---初始化角色状态机：" + role->Name() + "@" + std::string(machineKey));
    auto machine = MakeShared<RoleStateMachineSP>();
    machine->InitBind();
    machine->MachineKey = Text(machineKey);
    for (const auto& line : RoleStateLine::GetStateLineMatchKey(std::string(machineKey)))
        machine->AddStateLine(line->key, "");
    role->RoleStateMachine = machine;
    RefreshRoleInteractionStateLine(role);
    return role;
}

void XiaKeSystem::RefreshRoleInteractionStateLine(const Role& role) {
    auto line = ChooseLine(role);
    if (!line) return;
    ChangeRoleInteractionStateLine(role, line, line->key != role->RoleStateMachine->CurrentStateLineKey());
}

// The scripts of lines run only when it is another line than before, those of states only when it is another
// state.
void XiaKeSystem::ChangeRoleInteractionStateLine(const Role& role, const Line& line, bool first) {
    auto& machine = *role->RoleStateMachine;
    GameDebug::Log((first ? "角色状态线变更【" : "角色状态线重复进入【") + role->Name() + "】：" +
                   machine.CurrentStateLineKey() + " -> " + line->key);
    auto next = machine.StateLineCurrentState(line->key);
    auto before = machine.CurrentStateKey();
    auto left = CurrentState(machine);
    if (left && left->key != next) Run(left->exitStateLineScript, role);
    if (auto leftLine = first ? CurrentLine(machine) : nullptr) Run(leftLine->exitStateLineScript, role);

    machine.SetCurrentStateLineKey(line->key);
    BeIn(machine, next.empty() ? line->startState : next);
    if (first) Run(line->enterStateLineScript, role);
    if (auto state = CurrentState(machine)) {
        if (state->key != before) Run(state->enterStateLineScript, role);
        GoTo(*role, state->position);
    }
    LogState(*role);
}

void XiaKeSystem::ChangeRoleInteractionState(const Role& role, const State& targetState) {
    auto& machine = *role->RoleStateMachine;
    if (auto left = CurrentState(machine)) Run(left->exitStateLineScript, role);
    BeIn(machine, targetState->key);
    Run(targetState->enterStateLineScript, role);
    GoTo(*role, targetState->position);
    LogState(*role);
}

}  // namespace Vellmoor

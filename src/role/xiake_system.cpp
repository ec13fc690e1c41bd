/*
 * Finds roles in the lists of the current GameRuntimeData, picks members by some condition, and
 * adds people of the world to those lists. Questions about members work on copies of the list, yet
 * the copies share the roles, so a change to a role found this way reaches the game. A search for
 * one role gives the first that fits, or an empty pointer. New people get their control type and
 * their interaction machine before they are listed.
 */
#include "role/xiake_system.h"

#include <map>
#include <ranges>

#include "base/find.h"
#include "base/utf8.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/memory/behavior_reports.h"
#include "role/requests.h"
#include "role/soldiers/soldier_groups.h"
#include "role/tables/role_structure_table.h"
#include "role/wuxue/martial_arts.h"
#include "sect/records/faction_sp.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"

namespace Vellmoor {

using Role = XiaKeSystem::Role;
using Roles = XiaKeSystem::Roles;

namespace {

// People without a faction come before those of factions, and factions in their order; of several
// with one key the first wins.
Role FindNpc(const GameRuntimeData& run, std::string_view key) {
    if (auto found = FindByKey(run.NPCRoles.Get(), key)) return found;
    for (const auto& faction : run.FactionList) {
        if (auto found = FindByKey(faction->FactionRoles.Get(), key)) return found;
    }
    return nullptr;
}

template <class Condition>
Roles MembersWho(Condition fit) {
    // A copy to strike members from, so that the run's own list stays whole; those who remain keep
    // their order.
    Roles members = GameRuntimeData::Instance()->XiaKeMembers.Get();
    std::erase_if(members, [&](const auto& member) { return !fit(*member); });
    return members;
}

void Append(Roles& roles, const Roles& more) {
    roles.insert(roles.end(), more.begin(), more.end());
}

// The machine that the role's template names for the world's people.
std::string MachineOfNpc(const RoleSP& role) {
    auto row = RoleStructureTable::GetTable(role.XmlRoleKey);
    for (const auto& line : Split(row ? row->interactionMachines : "", "\n")) {
        // Each line is a name, a colon and a machine: "A:m1" and "NPC:m2" on two lines give "m2".
        // A line that contains NPC needs the colon, since the part behind it is read.
        if (line.find("NPC") != line.npos) return Split(line, ":").at(1);
    }
    return "";
}

}  // namespace

// --- Who there is ---

Roles XiaKeSystem::GetXiaKeMembers() const {
    // By value, so that a caller can go through it while members join or leave.
    return GameRuntimeData::Instance()->XiaKeMembers.Get();
}

const Roles& XiaKeSystem::GetRoleGods() const {
    return GameRuntimeData::Instance()->GodRoles.Get();
}

const Roles& XiaKeSystem::GetNormalRoleNPCs() const {
    // The run's own list and no copy. AddXiaKeNPC may add to it, so nobody should be added while
    // going through it.
    return GameRuntimeData::Instance()->NPCRoles.Get();
}

Roles XiaKeSystem::GetRoleFactionNPCs() const {
    Roles roles;
    for (const auto& faction : GameRuntimeData::Instance()->FactionList)
        Append(roles, faction->FactionRoles.Get());
    return roles;
}

Roles XiaKeSystem::GetAlllRoleNPCs() const {
    // Copied first, so that people of factions are appended to the copy and not to the run's list.
    Roles roles = GetNormalRoleNPCs();
    Append(roles, GetRoleFactionNPCs());
    return roles;
}

// --- Members who ... ---

Roles XiaKeSystem::GetNoCdMembers() const {
    return GetXiaKeMembers();  // nobody has to rest any more
}

Roles XiaKeSystem::GetCanDoInteractionMembers(int execution) const {
    return MembersWho([&](RoleSP& member) {
        return XiaKeExtension::CanDoInteraction(member) && member.Exection >= execution;
    });
}

Roles XiaKeSystem::GetCanDoWorkMembers() const {
    return MembersWho(
        [](const RoleSP& member) { return member.BehaviorStateValue.Get() == XiaKeBehaviorState::None; });
}

Roles XiaKeSystem::GetLearningWuXueMembers(std::string_view wuxueKey) const {
    // An empty key finds the members who study nothing.
    return MembersWho([&](RoleSP& member) { return XiaKeExtension::GetLearningWuXue(member) == wuxueKey; });
}

Roles XiaKeSystem::GetXiaKesMemberNoMatchBehaviorTime(int year, int month, int day) const {
    return MembersWho([&](const RoleSP& member) {
        return !XiaKeExtension::HasBehaviorReportMatchTime(member, year, month, day);
    });
}

// --- One of them ---

bool XiaKeSystem::HasXiaKeMember(std::string_view key) const {
    return static_cast<bool>(FindByKey(GetXiaKeMembers(), key));
}

bool XiaKeSystem::HasXiaKeMemberMatchTemplate(std::string_view key) const {
    return static_cast<bool>(GetXiaKeMemberForTemplate(key));
}

Role XiaKeSystem::GetXiaKeMemberForTemplate(std::string_view roleTemplate) const {
    return FindFirst(GetXiaKeMembers(),
                     [&](const RoleSP& role) { return role.XmlRoleKey.Get() == roleTemplate; });
}

Role XiaKeSystem::GetXiaKeMemberWithPost(XiaKeHallvarPost post) const {
    return FindFirst(GetXiaKeMembers(), [&](const RoleSP& role) { return role.HallvarPost.Get() == post; });
}

Role XiaKeSystem::GetXiaKeMemberForKeyTag(std::string_view keyTag) const {
    // A short tag may fit several keys; the member who joined first is taken.
    return FindFirst(GetXiaKeMembers(),
                     [&](const RoleSP& role) { return role.Key.Get().find(keyTag) != std::string::npos; });
}

Role XiaKeSystem::GetGlobalXiaKeForKey(std::string_view key, bool npcFirst) const {
    if (key == userRole) return Leader();
    auto run = GameRuntimeData::Instance();
    // Both searches are wrapped up so that the second runs only when the first finds nobody.
    auto npc = [&] { return FindNpc(*run, key); };
    auto member = [&] { return FindByKey(run->XiaKeMembers.Get(), key); };
    auto found = npcFirst ? npc() : member();
    if (!found) found = npcFirst ? member() : npc();
    // Gods come last, whichever of the others was preferred.
    return found ? found : FindByKey(run->GodRoles.Get(), key);
}

// --- What concerns many ---

Roles XiaKeSystem::FiltrateSortRoleListFormAttribute(Roles roles, std::string_view attribute,
                                                     bool descending) {
    // A multimap keeps equal keys in the order in which they were put in. Descending order negates
    // the number instead of turning the result round, so equals keep their order there too:
    // numbers 3, 5, 3 for A, B, C give B, A, C, and ascending A, C, B.
    std::multimap<float, Role> sorted;
    for (const auto& role : roles) {
        float number = XiaKeExtension::GetXiaKeAttributeNumberForChinese(*role, attribute);
        sorted.emplace(descending ? -number : number, role);
    }
    // Every role gave exactly one entry, so the sorted ones fit over the old ones.
    std::ranges::copy(std::views::values(sorted), roles.begin());
    return roles;
}

void XiaKeSystem::RefreshAllXiaKeMemberTriggerMachine() {
    for (const auto& member : GetXiaKeMembers()) XiaKeExtension::RefreshTriggerMachine(*member);
}

void XiaKeSystem::InitNpcInteractionMachine(const Role& role) {
    // Without a machine in the template the role is left as it is.
    if (auto machine = MachineOfNpc(*role); !machine.empty()) InitRoleInteractionMachine(role, machine);
}

void XiaKeSystem::AddXiaKeNPC(const Role& role, std::string_view factionKey) {
    role->RoleCtrlValue = RoleControlType::NPC;
    GameDebug::Log("添加一个NPC：" + role->Key);
    InitNpcInteractionMachine(role);

    auto run = GameRuntimeData::Instance();
    // An empty key and one that no faction has both lead to the people without a faction. The role
    // isn't looked up first, so adding it twice lists it twice.
    auto faction = factionKey.empty() ? nullptr : FindByKey(run->FactionList, factionKey);
    (faction ? faction->FactionRoles : run->NPCRoles).push_back(role);
}

void XiaKeSystem::XiaKeGainLiuPaiSoldier(const Role& role) {
    AskNow(OpenSchools());
    for (const auto& school : GameRuntimeData::Instance()->HallvarLiuPaiTemplateList) {
        // Schools are tried in list order, and the first one missing ends the search with one
        // group added. A member who has them all gets nothing.
        if (XiaKeExtension::HasSoldierGroupTemplate(*role, school->LiuPaiIndex)) continue;
        return XiaKeExtension::AddSoldierGroup(*role, school->LiuPaiIndex, 1,
                                               XiaKeExtension::GetLeaderSoliderCount(*role));
    }
}

}  // namespace Vellmoor

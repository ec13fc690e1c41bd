// Who comes into being, joins the sect or the world, and leaves them again.
#include "app/core/systems/zr_game_system_manager.h"
#include "game/random_element_sets.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "role/creation/random_name_tool.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/memory/joining_report.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/wuxue/training.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Role = Shared<RoleSP>;
using Template = RowKey<RoleStructureTable>;
using BirthPlace = Written<"({BuildEntity})?">;
using OwnFaction = Written<"({FactionTable})?">;
using Names = Written<"Random|{text}#{text}">;  // surname and given name

// Makes people, brings them into the sect or the world, and takes them out again. A role comes
// from a template, from memory or from those already in the game. Members go in through Enlist,
// which also notes their joining and tells the player; NPCs go in by lines of their own, once
// their key has been found free. Memory keys carry a role from one line to a later one, and are
// cleared when he is placed or destroyed.
XiaKeSystem& Roles() {
    return System<XiaKeSystem>();
}

// In place of whoever was remembered there.
void Remember(const std::string& key, const Role& role) {
    System<GameMemorySystem>().SetData(GameMemeoryDataCreate::CreateRole(key, role),
                                       GameMemorySaveType::Save);
}

void Forget(const std::string& key) {
    // Somebody can also be named by a key that is no memory tag; then there is nothing to clear.
    if (VellmoorGameUtility::IsMemeoryDataTag(key)) System<GameMemorySystem>().RemoveData(key);
}

RandomName ReadNames(const Names& names) {
    auto [surname, givenName] = CutAt(names, '#');
    // A#B gives the surname A and the given name B. Without the '#', or with nothing behind it,
    // the given name is empty and the line fails.
    if (givenName.empty()) FailLine("姓名格式错误：" + names);
    return {std::string(surname), std::string(givenName)};
}

Role CreateCustom(const Template& key, const std::string& roleKey, const Names& names) {
    auto row = RoleStructureTable::GetTable(key);
    // An unknown template gives null, which the callers have to check before they use the role.
    if (!row) return nullptr;
    // Drawn first, because a random name and the face both depend on it, and the role has to get
    // the same gender.
    int gender = DrawGender(*row);
    auto [surname, givenName] = names == "Random" ? RandomNameTool::GetRandomNames(gender) : ReadNames(names);
    return Roles().CreateRoleInstanceCustom(key, roleKey, surname, givenName, gender, DrawFace(*row, gender));
}

bool IsAmong(const std::vector<Role>& roles, const Role& role) {
    // Compares the pointers, not the keys: a second role made from the same template isn't among
    // them.
    return std::ranges::find(roles, role) != roles.end();
}

void Enlist(ScriptCall& call, const Role& role, const std::string& how) {
    // Whoever is a member already is left alone: nothing is noted, logged or told.
    if (IsAmong(Roles().GetXiaKeMembers(), role)) return;
    AddXiaKeMember(role);
    RememberJoining(role);
    GameDebug::Log(how + "：" + role->Key);
    call.Tell({role->Name()});
}

// The first template of the set from which no member was made.
std::string DrawFreeTemplate(const std::string& set) {
    auto pool = RandomElementSets::CreateRandomElementSetsForElementSets(set);
    // Each element drawn leaves the pool, so the loop ends at the latest when the pool is empty.
    // In a set of A and B, where a member was made from A, drawing A goes on to B. If all are
    // taken, the empty text tells the caller so.
    while (auto element = pool.PopupElement()) {
        if (!Roles().HasXiaKeMemberMatchTemplate(element->key)) return element->key;
    }
    return "";
}

void EnlistNpc(ScriptCall& call, const RoleKey& key) {
    auto role = Roles().GetGlobalXiaKeForKey(key, true);
    if (!role) return GameDebug::LogWarning("NPC角色为空：" + key);
    // The search prefers NPCs but may still find somebody else under this key, for example a
    // member, and he must not be taken out of the NPCs.
    if (role->RoleCtrlValue != RoleControlType::NPC)
        return GameDebug::LogWarning("NPC角色类型错误：" + key + "：" + NameOf(role->RoleCtrlValue.Get()));
    // He leaves the NPCs before he joins, so that he doesn't stand in both lists.
    RemoveNpc(role);
    Enlist(call, role, "添加NPC角色伙伴");
}

// Doesn't return, so the callers can go on after their check as if the key were free.
[[noreturn]] void RefuseSecondNpc(const std::string& key) {
    GameDebug::LogError("添加NPC失败！有重复KEY的NPC：" + key);
    FailLine("添加NPC失败！有重复KEY的NPC：" + key);
}

void AddNpc(Template key, std::optional<BirthPlace> birthPlace, std::optional<OwnFaction> faction) {
    // The key of the template is also that of the NPC here, so one template serves for one NPC at
    // a time. AddCustomNpc takes a separate key and can use a template again.
    if (HasNpc(key)) RefuseSecondNpc(key);
    auto role = GenerateNPNXml(key, birthPlace.value_or(BirthPlace()), faction.value_or(OwnFaction()),
                               System<HallvarSystem>().GetShengWangLv());
    // Follows the creation, which can come back empty; then there is nobody to set it for.
    if (role) XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::InteractionNPC);
}

void AddRememberedNpc(Somebody somebody) {
    if (!somebody) return;
    // Checked before the memory is cleared: when the line is refused, the role is still remembered
    // and not lost.
    if (HasNpc(somebody.role->Key)) RefuseSecondNpc(somebody.role->Key);
    Forget(somebody.key);
    Roles().AddXiaKeNPC(somebody.role, "");
}

void AddCustomNpc(Template key, std::string roleKey, Names names, BirthPlace birthPlace,
                  std::optional<OwnFaction> faction) {
    // Checked before anything is made, so a refused line draws no name or face.
    if (HasNpc(roleKey)) RefuseSecondNpc(roleKey);
    auto role = CreateCustom(key, roleKey, names);
    if (!role) return;
    // Place and faction are written before he is added, so that he is complete when he comes among
    // the NPCs.
    role->BirthPlaceEntity = Text(birthPlace);
    role->LocationFaction = Text(faction.value_or(OwnFaction()));
    Roles().AddXiaKeNPC(role, "");
    GameDebug::Log("添加自定义模板NPC：" + key + "：" + role->Key);
}

// Whoever left long ago was only made anew from his template for this line.
void Remove(ScriptCall& call, const Role& role) {
    if (!IsAmong(GetGameAllRolesData(), role)) return;
    // The control type decides which list he is taken from, as members and NPCs are kept apart.
    role->RoleCtrlValue == RoleControlType::NPC ? RemoveNpc(role) : RemoveXiaKeMember(role);
    call.Tell({role->Name()});
}

}  // namespace

std::vector<Command> PeopleCommands() {
    return {
        Command("CreateRoleXml",
                [](Template key, MemoryKey memory) {
                    auto role = Roles().CreateRoleInstanceFromXml(key);
                    if (!role) return;
                    // The role joins nothing yet. The memory key is what later lines find him by,
                    // to make him a member or an NPC.
                    Remember(memory, role);
                    GameDebug::Log("创建Xml角色伙伴：" + role->Key + "：" + memory);
                }),
        Command("CreateRoleCustom",
                [](Template key, std::string roleKey, Names names, MemoryKey memory) {
                    auto role = CreateCustom(key, roleKey, names);
                    if (!role) return;
                    Remember(memory, role);
                    GameDebug::Log("创建自定义模板角色：" + key + "：" + role->Key + "：" + memory);
                }),
        Command("AddXiaKeMemberXML",
                [](ScriptCall& call, Template key) {
                    auto role = Roles().CreateRoleInstanceFromXml(key);
                    if (!role) return;
                    // Enlist compares pointers, and somebody newly made would pass there. So the
                    // key is compared here, after the making, since it is read from the role.
                    if (Roles().HasXiaKeMember(role->Key)) FailLine("已经在门下：" + role->Key);
                    Enlist(call, role, "添加Xml角色伙伴");
                }),
        Command("AddXiaKeMemberCache",
                [](ScriptCall& call, Somebody somebody) {
                    if (!somebody) return;
                    // Cleared even if Enlist then finds that he is a member already; the key has
                    // served its purpose either way.
                    Forget(somebody.key);
                    Enlist(call, somebody.role, "添加缓存角色伙伴");
                }),
        Command("AddXiaKeMemberCustom",
                [](ScriptCall& call, Template key, std::string roleKey, Names names) {
                    auto role = CreateCustom(key, roleKey, names);
                    if (!role) return;
                    // Done before he joins, so that he comes with his arts. Those made from XML or
                    // taken from memory join as they are.
                    XiaKeExtension::TeachFirstArts(*role);
                    Enlist(call, role, "添加自定义模板角色：" + key);
                }),
        Command("AddXiaKeMemberRandomCustom",
                [](ScriptCall& call, SetOf<RoleStructureTable> set) {
                    auto key = DrawFreeTemplate(set);
                    // Every template of the set already has its member, so the line does nothing.
                    if (key.empty()) return;
                    auto role = Roles().CreateRoleInstanceRandomCustom(key);
                    if (!role) return;
                    XiaKeExtension::TeachFirstArts(*role);
                    Enlist(call, role, "添加自定义模板角色：" + key);
                }),
        Command("AddNPCToMember", EnlistNpc),
        Command("AddNPCXML", AddNpc),
        Command("AddNPCCache", AddRememberedNpc),
        Command("AddNPCCustom", AddCustomNpc),
        Command("DestroyXiaKe",
                [](ScriptCall& call, Somebody somebody) {
                    if (!somebody) return;
                    Remove(call, somebody.role);
                    // Here the memory goes too, so no later line can bring him back by this key.
                    Forget(somebody.key);
                }),
        Command("RemoveXiaKe",
                [](ScriptCall& call, Somebody somebody, MemoryKey memory) {
                    if (!somebody) return;
                    // Remembered before he is taken from the lists, so a later AddXiaKeMemberCache
                    // or AddNPCCache can bring the same person back.
                    Remember(memory, somebody.role);
                    Remove(call, somebody.role);
                }),
        Command("XiaKeWaitRemoveMark",
                [](Somebody somebody, XiaKeWaitRemoveTag tag) {
                    // Sets the mark and nothing more; he stays in his list after this line.
                    if (somebody) XiaKeExtension::SetWaitRemoveTag(*somebody.role, tag);
                }),
    };
}

}  // namespace Vellmoor

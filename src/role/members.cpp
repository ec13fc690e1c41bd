/*
 * Moves roles into and out of the lists of the running game: members, people of the world, those
 * of a faction, and gods. AddXiaKeMember prepares a role before it is listed, and only then lets
 * relations and news tell of it. The Create functions just build a role, while the Generate
 * functions also list it. Leaving goes by marks: CheackWaitRemoveRole finds who is marked, and
 * Leave sends him on to RemoveNpc or RemoveXiaKeMember.
 */
#include "role/members.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/find.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/game_over_mark.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "places/location_interactions.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/relations/relation_texts.h"
#include "role/requests.h"
#include "role/role_messages.h"
#include "role/tables/role_structure_table.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "script/flags/recent_news.h"
#include "sect/records/faction_sp.h"

namespace Vellmoor {

namespace {

template <class List>
bool IsListed(const List& list, const Shared<RoleSP>& role) {
    return std::ranges::find(list, role) != list.end();
}

// Somebody of the world starts anew in the sect, and what he brings along stays his own.
void LeaveTheWorld(RoleSP& role) {
    RemoveInteractionMatchRoleKey(role.Key);
    auto machine = MakeShared<RoleStateMachineSP>();
    machine->InitBind();
    role.RoleStateMachine = machine;
    // The private mark lasts as long as he stays; LeaveEverything lifts it again when his things
    // go to the warehouse.
    for (const auto& article : XiaKeExtension::GetArticleList(role)) article->SetIsPrivate(true);
}

// What may happen between the sect and this member, by its template.
void InitMemberMachine(const Shared<RoleSP>& role) {
    // The first line that contains "Member" decides, and the rest are not read. Its part after the
    // colon names the machine, so "Member:abc" hands over "abc"; such a line must have a colon,
    // since at(1) needs a second part. A template without a row, or without such a line, gets no
    // machine here.
    auto row = RoleStructureTable::GetTable(role->XmlRoleKey);
    for (const auto& line : Split(row ? row->interactionMachines : "", "\n")) {
        if (line.find("Member") == line.npos) continue;
        System<XiaKeSystem>().InitRoleInteractionMachine(role, Split(line, ":").at(1));
        return;
    }
}

// Who is there from the first day on is no newcomer.
bool IsFirstDay() {
    auto run = GameRuntimeData::Instance();
    return run->CurrentGameTime->ToString() == run->GameStartTime->ToString();
}

// Now that everybody can find him, they know what to say of each other.
void TellOfNewcomer(RoleSP& role) {
    // Works in both directions: first what he says of the others, then what each member with a
    // relation to his key says of him. Members without one are skipped.
    XiaKeExtension::UpdateRelationDesc(role);
    for (const auto& member : GameRuntimeData::Instance()->XiaKeMembers) {
        if (auto relation = XiaKeExtension::GetRelationTable(*member, role.Key))
            relation->RelationDescTableID = SelectRelationDescID(*member, role.Key);
    }
}

}  // namespace

void AddXiaKeMember(const Shared<RoleSP>& role) {
    // Nothing has been changed yet at this point, so adding a member a second time resets neither
    // his wage nor his day of joining.
    if (IsListed(GameRuntimeData::Instance()->XiaKeMembers, role)) return;
    // Has to be asked before the next line, which overwrites the NPC value it depends on.
    if (role->RoleCtrlValue.Get() == RoleControlType::NPC) LeaveTheWorld(*role);
    // The player's own hero keeps UserRole, because RemoveXiaKeMember tells by it that the game is
    // lost.
    if (role->RoleCtrlValue.Get() != RoleControlType::UserRole) role->RoleCtrlValue = RoleControlType::Member;
    XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::UserXiaKe);
    role->IdentityLevel = HallvarIdentityLevel::NeiMen;
    role->JoinedOn = GameRuntimeData::Instance()->CurrentGameTime->InDays();
    role->XiaKeBattleIdentityValue = XiaKeBattleIdentity::Hero;
    // The wage is computed from the identity level, so it must come after that was set above.
    XiaKeExtension::SetWage(*role, GameConfigSystem::Instance().ComputeXiaKeWage(
                                       role->IdentityLevel, XiaKeExtension::GetXiaKeSumBaseAttribute(*role)));
    bool hasSchools = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_LIUPAI_ENTER);
    if (hasSchools && role->SoldierGroupList.empty()) System<XiaKeSystem>().XiaKeGainLiuPaiSoldier(role);
    InitMemberMachine(role);

    // He must be listed before TellOfNewcomer, which expects that the others can find him by now.
    GameRuntimeData::Instance()->XiaKeMembers.push_back(role);
    TellOfNewcomer(*role);
    XiaKeExtension::EffectsChanged(*role);  // from now on he feels what the sect is like
    if (!IsFirstDay()) {
        BecomeNews("来了新人");
        StayOnMind(*role, "刚来");
    }
    Tell(HallvarXiaKeChange());
}

// Losing the player's hero ends the game instead of shortening the list: he stays listed, and no
// duties are released. For anybody else who is not a member, nothing happens.
void RemoveXiaKeMember(const Shared<RoleSP>& role) {
    if (role->RoleCtrlValue.Get() == RoleControlType::UserRole) {
        SetGameOverTag(true, "你倒在血泊中，身体逐渐失去了意识......", "failed");
        Ask(EndLostGame());
        return;
    }
    auto run = GameRuntimeData::Instance();
    if (!IsListed(run->XiaKeMembers, role)) return;
    // Asked for while he is still a member and still holds his post; both are taken from him only
    // afterwards.
    AskNow(ReleaseFromDuties{role});
    role->HallvarPost = XiaKeHallvarPost::None;
    GameDebug::Log("移除侠客伙伴：" + role->Key);
    RemoveInteractionMatchRoleKey(role->Key);
    run->XiaKeMembers.Remove(role);
    BecomeNews("走了人");
    Tell(HallvarXiaKeChange());
}

// --- People of the world ---

Shared<RoleSP> CreateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                            std::string_view selfFaction, int sLv) {
    auto& people = System<XiaKeSystem>();
    auto row = RoleStructureTable::GetTable(roleTemplate);
    if (!row) return nullptr;
    // Only a template with a diffLevel grows with sLv. For the others the level passed in has no
    // effect.
    auto role = row->diffLevel.empty() ? people.CreateRoleInstanceFromXml(roleTemplate)
                                       : people.CreateRoleInstanceFromXmlGrouth(roleTemplate, sLv);
    if (!role) return nullptr;
    role->BirthPlaceEntity = Text(birthPlaceEntity);
    role->LocationFaction = Text(selfFaction);
    role->RoleCtrlValue = RoleControlType::NPC;
    return role;
}

Shared<RoleSP> GenerateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                              std::string_view selfFaction, int sLv) {
    auto role = CreateNPNXml(roleTemplate, birthPlaceEntity, selfFaction, sLv);
    // A role that could not be created is not listed, and the caller gets the null.
    if (role) System<XiaKeSystem>().AddXiaKeNPC(role, "");
    return role;
}

// Looks among the people without a faction first, then through the factions, and stops at the
// first list that has him. Who is in none of them is passed over silently.
void RemoveNpc(const Shared<RoleSP>& role) {
    auto run = GameRuntimeData::Instance();
    if (IsListed(run->NPCRoles, role)) {
        GameDebug::Log("移除NPC：" + role->Key);
        RemoveInteractionMatchRoleKey(role->Key);
        run->NPCRoles.Remove(role);
        return;
    }
    for (const auto& faction : run->FactionList) {
        if (!IsListed(faction->FactionRoles, role)) continue;
        GameDebug::Log("移除势力NPC：" + role->Key);
        faction->FactionRoles.Remove(role);
        return;
    }
}

bool HasNpc(std::string_view key) {
    return static_cast<bool>(FindByKey(System<XiaKeSystem>().GetAlllRoleNPCs(), key));
}

// Null for the type None or when the template yields no role, so GenerateGodRole lists nothing in
// either case.
Shared<RoleSP> CreateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible) {
    if (type == RoleGodType::None) return nullptr;
    auto god = System<XiaKeSystem>().CreateRoleInstanceFromXml(roleTemplate);
    if (!god) return nullptr;
    god->RoleGodValue = type;
    god->Visible = visible;
    return god;
}

Shared<RoleSP> GenerateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible) {
    auto god = CreateGodRole(type, roleTemplate, visible);
    if (!god) return nullptr;
    GameRuntimeData::Instance()->GodRoles.push_back(god);
    GameDebug::Log("生成神明角色：" + NameOf(type) + ":" + std::string(roleTemplate));
    return god;
}

// --- Who was marked as leaving ---

namespace {

// Hands all he has to the sect. The marks for private, equipped and in the backpack are cleared
// and the article leaves his own list before the warehouse takes it, so that it arrives without an
// owner's traces.
void LeaveEverything(RoleSP& role) {
    for (const auto& article : XiaKeExtension::GetArticleList(role)) {
        article->SetIsPrivate(false);
        article->SetIsEquiped(false);
        article->SetInBackpack(false);
        role.ArticleList.Remove(article);
        System<ArticleSystem>().AddArticleWareHouse(article);
    }
}

// A marked player's hero is neither NPC nor Member and stays where he is, so a mark alone does not
// end the game through here. Only members leave a legacy: an NPC with the same mark is just
// removed.
void Leave(const Shared<RoleSP>& role) {
    if (role->RoleCtrlValue.Get() == RoleControlType::NPC) return RemoveNpc(role);
    if (role->RoleCtrlValue.Get() != RoleControlType::Member) return;
    if (role->XiaKeWaitRemoveTagValue.Get() == XiaKeWaitRemoveTag::DestroyAndLegacy) LeaveEverything(*role);
    RemoveXiaKeMember(role);
}

}  // namespace

void CheackWaitRemoveRole() {
    auto& people = System<XiaKeSystem>();
    // This has to be a copy, as Leave takes roles out of the very lists they come from. It also
    // keeps each role alive until its turn is over.
    auto roles = people.GetXiaKeMembers();
    const auto& others = people.GetNormalRoleNPCs();
    roles.insert(roles.end(), others.begin(), others.end());
    for (const auto& role : roles) {
        if (role->XiaKeWaitRemoveTagValue.Get() != XiaKeWaitRemoveTag::None) Leave(role);
    }
}

// --- All of them ---

std::vector<Shared<RoleSP>>& ReadySelectXiaKes() {
    // The list is handed out by reference: what a caller adds or removes is what
    // GetGameAllRolesData sees next.
    struct Candidates {
        std::vector<Shared<RoleSP>> roles;
    };
    return ProcessWide<Candidates>().roles;
}

std::vector<Shared<RoleSP>> GetGameAllRolesData() {
    // Builds a new list in the order members, NPCs, gods, candidates, so a caller may change the
    // originals while walking through it. Doubles are not sifted out: who stands in two of them
    // comes twice.
    auto run = GameRuntimeData::Instance();
    auto roles = run->XiaKeMembers.Get();
    for (const auto& more :
         {System<XiaKeSystem>().GetAlllRoleNPCs(), run->GodRoles.Get(), ReadySelectXiaKes()})
        roles.insert(roles.end(), more.begin(), more.end());
    return roles;
}

std::string GetEffectStringFormRoleAttrTag(std::string_view tag, RoleSP& role) {
    // "attr:智慧" splits into "attr" and "智慧", and the second part is both the label and the
    // attribute looked up. A bare "attr" has no second part and gives an empty text.
    auto parts = Split(tag, ":");
    if (parts[0] != "attr" || parts.size() < 2) return "";
    return Format("{0}：{1}", {parts[1], XiaKeExtension::GetXiaKeAttributeNumberForChinese(role, parts[1])});
}

// Renews only what the members say; relations held by people of the world keep their words.
void TellRelationsAnew() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        XiaKeExtension::UpdateRelationDesc(*member);
}

}  // namespace Vellmoor

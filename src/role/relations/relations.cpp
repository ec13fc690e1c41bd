/*
 * Keeps one record for each person a role knows, with a number for the feeling and separate fields
 * for family, love, friendship and rivalry. Changes of number or tie go through FindOrMeet, which
 * makes the record when it is needed, while reading and removing never make one. A changed number
 * is passed on to be remembered with its occasion; a changed tie has its wording chosen anew. A
 * record is one-sided: nothing here writes to that of the other person.
 */
#include "role/relations/relations.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/find.h"
#include "game/config/game_string_key_config.h"
#include "game/leader.h"
#include "game/texts/display_texts.h"
#include "log/game_debug.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/relations/changes_of_heart.h"
#include "role/relations/relation_texts.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;
using namespace VellmoorGameUtility;

namespace {

using Relation = Shared<RoleRelationTableSP>;

bool IsRivalWord(std::string_view word) {
    return word == GameStringKeyConfig::StringKey().Relation_RivalInlove;
}

// The drawn row is kept in the record, so the wording stays until a tie changes or
// UpdateRelationDesc draws again. A new number alone doesn't change it.
void ChooseText(RoleSP& role, RoleRelationTableSP& relation) {
    relation.RelationDescTableID = SelectRelationDescID(role, relation.TargerRoleKey);
}

// Whoever is new to the role is somebody it has met.
Relation FindOrMeet(RoleSP& role, std::string_view memberKey) {
    if (auto known = GetRelationTable(role, memberKey)) return known;
    auto relation = MakeShared<RoleRelationTableSP>();
    relation->InitBind();
    relation->TargerRoleKey = Text(memberKey);
    relation->ParentChildRelationShipsType = ParentChildRelationShips::None;
    relation->LoveRelationShipsType = LoveRelationShips::None;
    relation->FriendRelationShipsType = FriendRelationShips::Met;
    // The record must be in the list, with its key set, before the text is chosen:
    // SelectRelationDescID looks it up there and would answer -1 for a stranger.
    role.RelationTableList.push_back(relation);
    ChooseText(role, *relation);
    return relation;
}

// Met is not None, so two who have merely met keep their record.
bool IsNothing(const RoleRelationTableSP& relation) {
    return relation.ParentChildRelationShipsType.Get() == ParentChildRelationShips::None &&
           relation.LoveRelationShipsType.Get() == LoveRelationShips::None &&
           relation.FriendRelationShipsType.Get() == FriendRelationShips::None && !relation.IsRivalInlove;
}

// The number and all that is remembered go with the record. If the two meet again, they start as
// strangers.
void Forget(RoleSP& role, const Relation& relation) {
    GameDebug::Log("所有关系为空，自动移除关系表：" + role.Key + "—>" + relation->TargerRoleKey.Get());
    role.RelationTableList.Remove(relation);
}

}  // namespace

Relation XiaKeExtension::GetRelationTable(const RoleSP& role, std::string_view memberKey) {
    return FindFirst(role.RelationTableList,
                     [&](const RoleRelationTableSP& each) { return each.TargerRoleKey.Get() == memberKey; });
}

void XiaKeExtension::RemoveRelationTable(RoleSP& role, std::string_view memberKey) {
    if (auto relation = GetRelationTable(role, memberKey)) role.RelationTableList.Remove(relation);
}

// --- What the role thinks ---

int32_t XiaKeExtension::GetRelationNumberWithSb(RoleSP& role, std::string_view memberKey) {
    auto relation = GetRelationTable(role, memberKey);
    // Without a record the traits aren't counted either, so 0 can mean a stranger as well as
    // indifference.
    if (!relation) return GameDebug::Log("没有对应角色的关系表，返回关系值0"), 0;
    const auto& own = XiaKeAttr(role);
    // For example, 40 stored, 5 for the role's view of everybody, -10 for a trait of the other and
    // 3 for how everybody sees the other make 38. Only the stored part is held between -100 and
    // 100; the sum isn't clamped.
    int32_t sum = relation->RelationNumber + own.RelationWithAllSbReward();
    auto other = System<XiaKeSystem>().GetGlobalXiaKeForKey(memberKey);
    if (!other) return sum;
    for (const auto& trait : other->RoleTraitList) {
        if (auto row = TraitData(*trait)) sum += own.RelationWithTraitReward(row->name);
    }
    return sum + XiaKeAttr(*other).RelationFromAllSbReward();
}

void XiaKeExtension::ChangeRelationNumber(RoleSP& role, std::string_view memberKey, int32_t number,
                                          bool isSet) {
    auto relation = FindOrMeet(role, memberKey);
    int32_t before = relation->RelationNumber;
    // The limits apply to the result, not to the step: 95 and 10 more become 100.
    relation->RelationNumber = std::clamp(isSet ? number : before + number, -100, 100);
    // What is remembered is the real difference, 5 in that case, or -30 when 50 is set to 20. It
    // comes after the new number is stored, because the first impression is worked out as that
    // number less the change.
    RememberChangeOfHeart(role, *relation, relation->RelationNumber - before);
}

void XiaKeExtension::ChangeRelationNumber(RoleSP& role, std::string_view memberKey, Sign sign,
                                          int32_t number) {
    // Multiplying isn't done here, and leaving this early means that no record is made for a
    // stranger.
    if (sign == Sign::Times) return;
    int32_t amount = std::abs(number);
    // The direction comes from the sign alone: Minus takes 5 away for 5 and for -5.
    ChangeRelationNumber(role, memberKey, sign == Sign::Minus ? -amount : amount, sign == Sign::Becomes);
}

void XiaKeExtension::ChangeRelationNumberWithZhangMen(RoleSP& role, int32_t number) {
    if (auto leader = Leader()) ChangeRelationNumber(role, leader->Key, number, false);
}

Shared<RoleSP> XiaKeExtension::WhoLikesBest(const RoleSP& role) {
    auto members = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(members, [&](const auto& member) { return member.Get() == &role; });
    // Who doesn't know the role counts with 0 and so comes before those who dislike him. Among
    // equals, the first in the list wins.
    auto fondest = std::ranges::max_element(
        members, {}, [&](const auto& member) { return GetRelationNumberWithSb(*member, role.Key); });
    return fondest == members.end() ? nullptr : *fondest;
}

// --- What they are to each other ---

bool XiaKeExtension::CheackIsRalationShipType(const RoleRelationTableSP& relation, std::string_view word) {
    if (IsRivalWord(word)) return relation.IsRivalInlove;
    // The word is tried as family, then love, then friendship; the first kind that knows it
    // decides.
    auto family = ParentChildRelationShipsChineseToType(word);
    if (family != ParentChildRelationShips::None)
        return relation.ParentChildRelationShipsType.Get() == family;
    auto love = LoveRelationShipsChineseToType(word);
    if (love != LoveRelationShips::None) return relation.LoveRelationShipsType.Get() == love;
    auto friendship = FriendRelationShipsChineseToType(word);
    // A word that no kind knows ends as None. Without this test it would match everybody who has
    // no friendship.
    return friendship != FriendRelationShips::None && relation.FriendRelationShipsType.Get() == friendship;
}

void XiaKeExtension::ChangeRelationShip(RoleSP& role, std::string_view memberKey, std::string_view word) {
    auto relation = FindOrMeet(role, memberKey);
    if (IsRivalWord(word)) {
        relation->IsRivalInlove = true;
    } else {
        // All three are written from the same word, so a word for love also clears family and
        // friendship. Rivalry is left as it was.
        relation->ParentChildRelationShipsType = ParentChildRelationShipsChineseToType(word);
        relation->LoveRelationShipsType = LoveRelationShipsChineseToType(word);
        relation->FriendRelationShipsType = FriendRelationShipsChineseToType(word);
    }
    // Only now, since the word under which the pair is told depends on the fields just set.
    ChooseText(role, *relation);
}

void XiaKeExtension::RemoveRelationShip(RoleSP& role, std::string_view memberKey, std::string_view word) {
    auto relation = GetRelationTable(role, memberKey);
    if (!relation) return;
    // This goes even for ties that the checks below would have kept.
    if (word == "All") return Forget(role, relation);

    if (IsRivalWord(word)) relation->IsRivalInlove = false;
    // The word only names the kind: any word for family ends whatever family tie there is, even a
    // different one. The same holds for love and friendship.
    if (ParentChildRelationShipsChineseToType(word) != ParentChildRelationShips::None)
        relation->ParentChildRelationShipsType = ParentChildRelationShips::None;
    if (LoveRelationShipsChineseToType(word) != LoveRelationShips::None)
        relation->LoveRelationShipsType = LoveRelationShips::None;
    if (FriendRelationShipsChineseToType(word) != FriendRelationShips::None)
        relation->FriendRelationShipsType = FriendRelationShips::None;
    // When the last tie is gone, the record goes too, whatever number it held; otherwise the
    // remaining ties need a new wording.
    IsNothing(*relation) ? Forget(role, relation) : ChooseText(role, *relation);
}

// Every relation is drawn again, so a wording can change though the relation didn't. Whoever can't
// be found gets -1.
void XiaKeExtension::UpdateRelationDesc(RoleSP& role) {
    WordsOfRole words(role);
    for (const auto& relation : role.RelationTableList)
        relation->RelationDescTableID = words.ChooseFor(*relation);
}

}  // namespace Vellmoor

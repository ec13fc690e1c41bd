// Love and jealousy leave their marks: who has a lover, and who has too many rivals, bears a trait for it.
#include "app/core/systems/zr_game_system_manager.h"
#include "role/members.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/traits/traits.h"
#include "role/xiake_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr char inLove[] = "Sys恋爱", betrayed[] = "Sys绿帽", amused[] = "Sys帽子戏法";

// A rival in love does not count as a lover, and neither does a relation that also carries a
// parent or child tie.
bool IsLover(const RoleRelationTableSP& relation) {
    return !relation.IsRivalInlove && relation.LoveRelationShipsType.Get() == LoveRelationShips::Lover &&
           relation.ParentChildRelationShipsType.Get() == ParentChildRelationShips::None;
}

// Takes away one trait at most: the first if it is held, otherwise the second. Where a role holds
// both, the second stays until another call.
void RemoveOneOf(RoleSP& role, const char* first, const char* second) {
    if (HasTrait(role, first)) return RemoveTrait(role, first);
    if (HasTrait(role, second)) RemoveTrait(role, second);
}

void MarkRivalry(RoleSP& role) {
    auto rivals = std::ranges::count_if(role.RelationTableList,
                                        [](const auto& relation) { return relation->IsRivalInlove.Get(); });
    // One rival is not enough for a mark. With 0 or 1, a mark gained earlier is taken back; from 2
    // on, one is given.
    if (rivals < 2) return RemoveOneOf(role, amused, betrayed);
    bool takesItLightly = HasTrait(role, "Sys孟德之好") || HasTrait(role, "Sys南子之好");
    GainTrait(role, takesItLightly ? amused : betrayed, RoleTraitPermission::Public);
}

void MarkLove(RoleSP& role) {
    bool hasLover =
        std::ranges::any_of(role.RelationTableList, [](const auto& relation) { return IsLover(*relation); });
    if (hasLover) {
        GainTrait(role, inLove, RoleTraitPermission::Public);
    } else if (HasTrait(role, inLove)) {
        RemoveTrait(role, inLove);
    }
}

}  // namespace

void RefreshXiaKeAutoGainTraitXun() {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        // A member without any relations is passed over, and neither gains nor loses a trait here.
        if (member->RelationTableList.empty()) continue;
        MarkRivalry(*member);
        MarkLove(*member);
    }
}

}  // namespace Vellmoor

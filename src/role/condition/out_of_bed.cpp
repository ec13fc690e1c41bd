/*
 * Decides who may be about by checking a condition text kept in ElementSets, and thins out the
 * members that XiaKeSystem offers for a cost in points.
 */
#include "role/condition/out_of_bed.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "game/tables/element_sets.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/conditions.h"

namespace Vellmoor {

bool IsOutOfBed(const Shared<RoleSP>& role) {
    return ConditionsHold(ElementSets::GetElementSetsStrValue("下得了床"), role);
}

std::vector<Shared<RoleSP>> WhoCanComeAlong(int points) {
    auto members = System<XiaKeSystem>().GetCanDoInteractionMembers(points);
    // The leader skips only the bed test; he still has to be in the list from XiaKeSystem.
    std::erase_if(members, [](const auto& member) { return member != Leader() && !IsOutOfBed(member); });
    return members;
}

}  // namespace Vellmoor

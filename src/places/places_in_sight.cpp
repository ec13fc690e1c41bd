/*
 * Decides which groups of land the player knows and lists their visible places. The carriage
 * switch writes the same group state that this decision reads.
 */
#include "places/places_in_sight.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"

namespace Vellmoor {

// The two groups named by key count whatever their state is; a group in Discovery otherwise
// doesn't.
bool IsInSight(const TerritoryLocationGroupSP& group) {
    std::string_view key = group.GroupKey.Get();
    return key == GameTerritorySystem::HOUSHAN_GROUP_KEY || key == GameTerritorySystem::HALLVAR_GROUP_KEY ||
           group.State == TerritoryLocationGroupState::LinkDisply ||
           group.State == TerritoryLocationGroupState::Disply;
}

GameTerritorySystem::Locations PlacesInSight() {
    GameTerritorySystem::Locations places;
    for (const auto& group : System<GameTerritorySystem>().GetTerritoryLocationGroupList(
             GameTerritorySystem::HALLVAR_SCENE_KEY)) {
        if (!IsInSight(*group)) continue;
        // A known group is not enough, each place must allow its display too.
        std::ranges::copy_if(group->TerritoryMapList, std::back_inserter(places),
                             [](const auto& place) { return place->EnableDisply(); });
    }
    return places;
}

// The former state is not kept: a group in Disply that gets false goes to Discovery.
void LetCarriageDriveTo(TerritoryLocationGroupSP& group, bool drives) {
    group.State = drives ? TerritoryLocationGroupState::LinkDisply : TerritoryLocationGroupState::Discovery;
}

}  // namespace Vellmoor

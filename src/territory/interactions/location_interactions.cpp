/*
 * Each function here passes its own name to NotBuilt and does nothing else with its arguments;
 * those with a result then return an empty Interaction or false.
 */
#include "territory/interactions/location_interactions.h"

#include "base/not_built.h"

namespace Vellmoor {

Interaction AddTerritoryLocationInteraction(TerritoryLocationSP&, std::string_view, std::string_view) {
    NotBuilt("AddTerritoryLocationInteraction");
    // The return after the report gives the function a defined result should NotBuilt come back.
    // An empty Interaction has to be checked before it is used.
    return {};
}

void AddTerritoryLocationInteractionToEntity(std::string_view, std::string_view, std::string_view) {
    NotBuilt("AddTerritoryLocationInteractionToEntity");
}

Interaction GetInteractionMatchTableKey(std::string_view) {
    NotBuilt("GetInteractionMatchTableKey");
    return {};
}

Interaction GetInteractionMatchRoleKey(std::string_view) {
    NotBuilt("GetInteractionMatchRoleKey");
    return {};
}

void RemoveInteractionMatchTableKey(std::string_view) {
    NotBuilt("RemoveInteractionMatchTableKey");
}

// Both overloads report the same name, so the report alone doesn't tell whether a location was
// given.
void RemoveInteractionMatchTableKey(TerritoryLocationSP&, std::string_view) {
    NotBuilt("RemoveInteractionMatchTableKey");
}

void RemoveInteractionMatchRoleKey(std::string_view) {
    NotBuilt("RemoveInteractionMatchRoleKey");
}

void CheackRemoveInteraction(const Interaction&) {
    NotBuilt("CheackRemoveInteraction");
}

bool CheackInteractionHappenModeEnable(const TerritoryLocationInteractionTable&) {
    NotBuilt("CheackInteractionHappenModeEnable");
    // False reads as "not enabled" to a caller, just as it reads as "not yet" in the two functions
    // below.
    return false;
}

bool InteractionHasDisplyed(std::string_view) {
    NotBuilt("InteractionHasDisplyed");
    return false;
}

bool InteractionHasHappenedDo(std::string_view) {
    NotBuilt("InteractionHasHappenedDo");
    return false;
}

void MarkDisplyStory(std::string_view) {
    NotBuilt("MarkDisplyStory");
}

void MarkHappenDoStory(std::string_view) {
    NotBuilt("MarkHappenDoStory");
}

void RefreshTerritoryLocationRoleInteraction(RoleSP&) {
    NotBuilt("RefreshTerritoryLocationRoleInteraction");
}

void RefreshTerritoryAllRoleInteraction() {
    NotBuilt("RefreshTerritoryAllRoleInteraction");
}

}  // namespace Vellmoor

// What can be done at each place of the territory: how it comes there, and how it goes. How it is done:
// territory/happenings/.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationInteractionSP;
class TerritoryLocationInteractionTable;
class TerritoryLocationSP;

using Interaction = Shared<TerritoryLocationInteractionSP>;

// The role is whom the player meets there. Empty, with an error in the log, when there is no such row.
Interaction AddTerritoryLocationInteraction(TerritoryLocationSP& location, std::string_view tableKey,
                                            std::string_view roleKey = "");
// At the first place of that building, if there is one.
void AddTerritoryLocationInteractionToEntity(std::string_view buildEntityKey, std::string_view tableKey,
                                             std::string_view roleKey = "");

// Anywhere in the territory; empty when there is none.
Interaction GetInteractionMatchTableKey(std::string_view tableKey);
Interaction GetInteractionMatchRoleKey(std::string_view roleKey);

// For scripts, which only know the key: the last one that has it.
void RemoveInteractionMatchTableKey(std::string_view tableKey);
void RemoveInteractionMatchTableKey(TerritoryLocationSP& location, std::string_view tableKey);
void RemoveInteractionMatchRoleKey(std::string_view roleKey);

// Whether it won't be there any more in the next ten days.
bool LeavesSoon(const TerritoryLocationInteractionSP& interaction);
// Takes it away when it has been done, or has stayed, as long as its row says.
void CheackRemoveInteraction(TerritoryLocationSP& location, const Interaction& interaction);

// Rows that happen once remember whether they were offered, and whether they were done.
bool CheackInteractionHappenModeEnable(const TerritoryLocationInteractionTable& row);
void MarkDisplyStory(std::string_view tableKey);
void MarkHappenDoStory(std::string_view tableKey);

// A role can be met where it stands, in the way that its state says. To be called when either changes.
void RefreshTerritoryLocationRoleInteraction(RoleSP& role);
void RefreshTerritoryAllRoleInteraction();

}  // namespace Vellmoor

// Whom an interaction of the adventure map is about. They belong to the map as long as it lasts: nobody meets
// them anywhere else, and no other interaction takes them.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class FactionSP;
class RoleSP;
class XXMapInteractionSP;
enum class RoleDriveState : int32_t;

namespace InteractionTargets {

// As its row says: nobody, a role, or some people of a faction. False when they have no time, or aren't
// there.
bool Bind(XXMapInteractionSP& interaction);
void SetDriveState(const XXMapInteractionSP& interaction, RoleDriveState state);
// Only those who still belong to the map: somebody may have found them another place meanwhile.
void Free(const XXMapInteractionSP& interaction);

// At most so many of a faction's people who have time, by chance. They belong to the map from now on.
std::vector<Shared<RoleSP>> TakeFromFaction(const FactionSP& faction, int count);
void Free(const std::vector<Shared<RoleSP>>& roles);

}  // namespace InteractionTargets

}  // namespace Vellmoor

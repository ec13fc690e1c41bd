// What becomes of a place as soon as a plan for it begins.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class BuildingPlanSP;
class TerritoryLocationSP;

// Tells the player, too.
void CarryOut(const Shared<TerritoryLocationSP>& location, BuildingPlanSP& plan);
// As it is called once it stands.
std::string NameOfNewBuilding(const BuildingPlanSP& plan);

}  // namespace Vellmoor

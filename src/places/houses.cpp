/*
 * Tells the sect's built houses from its ruins by the structure type of a place and by whether a
 * build team key is stored there.
 */
#include "places/houses.h"

#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"

namespace Vellmoor {

namespace {

// A place without a structure is no house, so both questions below answer false for it.
bool IsHouse(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    return structure && structure->StructureType() == BuildingStructureType::Hallvar;
}

}  // namespace

bool IsStanding(const TerritoryLocationSP& location) {
    return IsHouse(location) && !location.CurrentBuildTeamKey.Get().empty();
}

bool IsRuin(const TerritoryLocationSP& location) {
    return IsHouse(location) && location.CurrentBuildTeamKey.Get().empty();
}

}  // namespace Vellmoor

/*
 * Names the groups of a scene and keeps their places in map order: new ones go in at either end,
 * and a group is found by its key.
 */
#include "territory/records/territory_location_scene_sp.h"

#include "base/find.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/location_group_table.h"

namespace Vellmoor {

namespace {

// The sect's own land has no row.
std::string NameWithoutRow(std::string_view groupKey) {
    if (groupKey == "HallvarGroup") return "门派";
    return groupKey == "HouShanGroup" ? "后山" : "";
}

}  // namespace

// The two sect groups are answered before the table is asked; another group without a row gets an
// empty name.
std::string TerritoryLocationGroupSP::Name() const {
    auto name = NameWithoutRow(GroupKey);
    if (!name.empty()) return name;
    auto row = LocationGroupTable::GetTable(GroupKey);
    return row ? row->name : Text("");
}

// For the sect's groups the picture key is the same word as the name.
std::string TerritoryLocationGroupSP::Pic() const {
    auto name = NameWithoutRow(GroupKey);
    if (!name.empty()) return name;
    auto row = LocationGroupTable::GetTable(GroupKey);
    return row ? row->pic : Text("");
}

// Shifts the places already there, so an index kept from before no longer fits.
void TerritoryLocationGroupSP::AddLocationLeft(const Shared<TerritoryLocationSP>& location) {
    auto& locations = TerritoryMapList.Edit();
    locations.insert(locations.begin(), location);
}

void TerritoryLocationGroupSP::AddLocationRight(const Shared<TerritoryLocationSP>& location) {
    TerritoryMapList.push_back(location);
}

// With equal keys the first group wins.
Shared<TerritoryLocationGroupSP> TerritoryLocationSceneSP::GetTerritoryGroup(
    std::string_view groupKey) const {
    return FindFirst(TerritoryGroupList,
                     [groupKey](const auto& group) { return group.GroupKey.Get() == groupKey; });
}

}  // namespace Vellmoor

// Features mark a place, and bring what can be done there, jobs and effects along. The first nodes of a
// building's extension tree are set here, too.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class TerritoryBuildExtensionTable;
class TerritoryBuildFeature;
class TerritoryBuildFeatureSP;
class TerritoryLocationSP;

// What comes with a new building. On new land the jobs have to wait until the place is on the map.
void InitTerritoryLocationFeature(TerritoryLocationSP& location, bool configWork);
void InitTerritoryLocationExtensionTableRecord(TerritoryLocationSP& location, bool configWork);
// The jobs of all its features.
void InitNewLocationWorkConfig(TerritoryLocationSP& location);

// The row of what was added. Empty when the place has it already, or there is no such feature.
Shared<const TerritoryBuildFeature> AddTerritoryLocationFeature(TerritoryLocationSP& location,
                                                                std::string_view featureKey, bool configWork);
// With what can be done there because of it, and its jobs.
void RemoveTerritoryLocationFeature(TerritoryLocationSP& location,
                                    const Shared<TerritoryBuildFeatureSP>& feature);

// One key a line; "Random#a#b" is one of the two.
std::vector<std::string> GetBuildStructInitFeatures(std::string_view text);
// All nodes of a building's tree, in the table's order.
std::vector<Shared<const TerritoryBuildExtensionTable>> GetExtensionTableMatchKey(std::string_view key);

}  // namespace Vellmoor

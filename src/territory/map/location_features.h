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

// Those of a new building. Its jobs come with `configWork`, or later, once it stands on the map.
void InitTerritoryLocationFeature(TerritoryLocationSP& location, bool configWork);
void InitTerritoryLocationExtensionTableRecord(TerritoryLocationSP& location);

// The row of what was added. Empty when the place has it already, or there is no such feature.
Shared<const TerritoryBuildFeature> AddTerritoryLocationFeature(TerritoryLocationSP& location,
                                                                std::string_view featureKey, bool configWork);
void RemoveTerritoryLocationFeature(TerritoryLocationSP& location,
                                    const Shared<TerritoryBuildFeatureSP>& feature);
// The jobs of all its features.
void InitNewLocationWorkConfig(TerritoryLocationSP& location);

// One key a line; "Random#a#b" is one of the two.
std::vector<std::string> GetBuildStructInitFeatures(std::string_view text);
// All nodes of a building's tree, in the table's order.
std::vector<Shared<const TerritoryBuildExtensionTable>> GetExtensionTableMatchKey(std::string_view key);

}  // namespace Vellmoor

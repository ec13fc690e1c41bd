#include "territory/map/location_features.h"

#include "base/not_built.h"

namespace Vellmoor {

void InitTerritoryLocationFeature(TerritoryLocationSP&, bool) {
    NotBuilt("InitTerritoryLocationFeature");
}

void InitTerritoryLocationExtensionTableRecord(TerritoryLocationSP&) {
    NotBuilt("InitTerritoryLocationExtensionTableRecord");
}

Shared<const TerritoryBuildFeature> AddTerritoryLocationFeature(TerritoryLocationSP&, std::string_view,
                                                                bool) {
    NotBuilt("AddTerritoryLocationFeature");
    return {};
}

void RemoveTerritoryLocationFeature(TerritoryLocationSP&, const Shared<TerritoryBuildFeatureSP>&) {
    NotBuilt("RemoveTerritoryLocationFeature");
}

void InitNewLocationWorkConfig(TerritoryLocationSP&) {
    NotBuilt("InitNewLocationWorkConfig");
}

std::vector<std::string> GetBuildStructInitFeatures(std::string_view) {
    NotBuilt("GetBuildStructInitFeatures");
    return {};
}

std::vector<Shared<const TerritoryBuildExtensionTable>> GetExtensionTableMatchKey(std::string_view) {
    NotBuilt("GetExtensionTableMatchKey");
    return {};
}

}  // namespace Vellmoor

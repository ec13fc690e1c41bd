#include "territory/map/territory_map.h"

#include "base/not_built.h"

namespace Vellmoor {

void GenerateTerritoryScene(std::string_view) {
    NotBuilt("GenerateTerritoryScene");
}

void GenerateTerritoryGroup(std::string_view, std::string_view, std::string_view) {
    NotBuilt("GenerateTerritoryGroup");
}

void GenerateTerritoryWithSctipt(std::string_view, std::string_view, std::string_view) {
    NotBuilt("GenerateTerritoryWithSctipt");
}

void AddTerritoryLocationTo(std::string_view, std::string_view, std::string_view) {
    NotBuilt("AddTerritoryLocationTo");
}

void AddTerritoryBuildEntityTo(std::string_view, std::string_view, std::string_view, std::string_view) {
    NotBuilt("AddTerritoryBuildEntityTo");
}

void SetTerritoryLocationDisplyState(std::string_view, bool) {
    NotBuilt("SetTerritoryLocationDisplyState");
}

Shared<TerritoryLocationSP> SetBuildEntityDisplyState(std::string_view, bool) {
    NotBuilt("SetBuildEntityDisplyState");
    return {};
}

void LogTerritoryMapString(std::string_view) {
    NotBuilt("LogTerritoryMapString");
}

}  // namespace Vellmoor

// Makes new places for a group of the territory, as a geographical structure describes them: one place, or a
// main one with others around it. They still have to be put on the map.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class GeographicalStructure;
class TerritoryLocationSP;
enum class TerritoryPropertyType : int32_t;
enum class TerritoryTerrainType : int32_t;

class PlaceGeneration {
  public:
    using Place = Shared<TerritoryLocationSP>;
    using Places = std::vector<Place>;  // from left to right

    PlaceGeneration(std::string_view sceneKey, std::string_view groupKey, TerritoryPropertyType property)
        : sceneKey_(sceneKey), groupKey_(groupKey), property_(property) {}

    // One building. Empty, with an error in the log, when there is no such building.
    Place CreateTerritoryLocation(TerritoryTerrainType terrain, std::string_view entityKey) const;
    // Empty where its conditions don't hold, or no building is left for it.
    Places GenerateTerritoryLocationList(std::string_view structureKey) const;

  private:
    Place Main(const GeographicalStructure& structure) const;
    Places WithSurroundings(const Place& main, const GeographicalStructure& structure) const;
    void AddRandom(const GeographicalStructure& structure, Places& places) const;
    Places Sets(std::string_view structureKey) const;

    std::string sceneKey_, groupKey_;
    TerritoryPropertyType property_;
};

}  // namespace Vellmoor

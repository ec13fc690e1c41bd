// Chooses what waits on a cell: first of which kind it is, by the weights of the terrain, and then one of
// those elements whose conditions hold for whoever travels.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/random_element_sets.h"
#include "persist/tables/row_type.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_terrain_element.h"

namespace Vellmoor {

// How often it has come on this journey.
struct DrawnElement {
    static constexpr XmlForm xmlForm{.attributes = true};

    FIELD(Text, key);
    FIELD(int32_t, count);
};

class ElementDraw {
  public:
    explicit ElementDraw(std::vector<DrawnElement>& drawn) : drawn_(drawn) {}

    using Element = Row<TravelTerrainElement>;

    // These are empty where nothing fits.
    Element GetRandomElement(TerrainType terrain, bool enableBarrier, bool enableBattle);
    Element GetRandomElement(const RandomElementSets& pool);
    const RandomElementSets& GetElementConfigSets(TerrainType terrain, ElementType type);

  private:
    using Pools = std::map<TerrainType, std::map<ElementType, RandomElementSets>>;

    const Pools& AllPools();
    DrawnElement& RecordOf(const std::string& key);

    std::vector<DrawnElement>& drawn_;
    Pools pools_;  // the same for all journeys, and made for the first
};

}  // namespace Vellmoor

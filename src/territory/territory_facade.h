// What the whole game asks of the land: to come into being, group by group, as content describes it.
#pragma once

#include <string_view>

namespace Vellmoor {

class TerritoryFacade {
  public:
    void GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                                std::string_view groupKey);
    void GenerateTerritoryScene(std::string_view sceneKey);
};

}  // namespace Vellmoor

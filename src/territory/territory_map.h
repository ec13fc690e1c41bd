// How the land comes into being, group by group, as content describes it.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class TerritoryLocationSP;

void GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                            std::string_view groupKey);
void GenerateTerritoryScene(std::string_view sceneKey);
// The location whose building has that key; "[$InteractionBuild]" is where something is being done. Empty
// when there is none.
Shared<TerritoryLocationSP> GetSctiptTargetLocation(std::string_view targetKey);

}  // namespace Vellmoor

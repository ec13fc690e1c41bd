// How the land comes into being, group by group, as content describes it; and how scripts add to it, show it
// and hide it.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class TerritoryLocationSP;

void GenerateTerritoryScene(std::string_view sceneKey);
void GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                            std::string_view groupKey);
// One line of a group, such as "Location:柳溪镇".
void GenerateTerritoryWithSctipt(std::string_view sceneKey, std::string_view groupKey,
                                 std::string_view configScript);
// The places of that geographical structure, or one building on such a terrain.
void AddTerritoryLocationTo(std::string_view sceneKey, std::string_view groupKey,
                            std::string_view locationKey);
void AddTerritoryBuildEntityTo(std::string_view sceneKey, std::string_view groupKey,
                               std::string_view buildEntityKey, std::string_view terrain);
// A building that the group's row has, for a game that began before it had it.
void AddMissingBuilding(std::string_view configGroupKey, std::string_view groupKey,
                        std::string_view buildEntityKey);

// All places of that geographical structure.
void SetTerritoryLocationDisplyState(std::string_view geographicalKey, bool display);
// The first place of that building; empty when there is none.
Shared<TerritoryLocationSP> SetBuildEntityDisplyState(std::string_view buildEntityKey, bool display);

void LogTerritoryMapString(std::string_view sceneKey);

}  // namespace Vellmoor

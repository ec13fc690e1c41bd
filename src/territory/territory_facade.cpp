/*
 * Both calls hand a label and the caller's keys to NotBuilt and do nothing else, so no land comes
 * into being through them.
 */
#include "territory/territory_facade.h"

#include "base/not_built.h"

namespace Vellmoor {

void TerritoryFacade::GenerateTerritoryGroup(std::string_view sceneKey, std::string_view configGroupKey,
                                             std::string_view groupKey) {
    NotBuilt("VellmoorGame.GenerateTerritoryGroup", {sceneKey, configGroupKey, groupKey});
}

void TerritoryFacade::GenerateTerritoryScene(std::string_view sceneKey) {
    NotBuilt("VellmoorGame.GenerateTerritoryScene", {sceneKey});
}

}  // namespace Vellmoor

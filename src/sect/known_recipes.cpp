/*
 * Gives an empty list for either lookup, whatever the role or type, once NotBuilt has returned.
 */
#include "sect/known_recipes.h"

#include "base/not_built.h"

namespace Vellmoor {

Recipes GetMatchCompositionTable(const RoleSP&) {
    NotBuilt("VellmoorGame.GetMatchCompositionTable");
    return {};
}
Recipes GetMatchCompositionTable(const RoleSP&, ArticleCompositionTableType) {
    NotBuilt("VellmoorGame.GetMatchCompositionTable");
    return {};
}

}  // namespace Vellmoor

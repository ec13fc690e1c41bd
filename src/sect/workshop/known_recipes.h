// Which recipes somebody knows by his skills and traits.
#pragma once

#include "articles/recipes.h"

namespace Vellmoor {

class RoleSP;

Recipes GetMatchCompositionTable(const RoleSP& role);
Recipes GetMatchCompositionTable(const RoleSP& role, ArticleCompositionTableType type);

}  // namespace Vellmoor

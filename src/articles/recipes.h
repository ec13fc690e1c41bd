// What can be made of two materials, and the making of it.
#pragma once

#include "articles/tables/article_composition_table.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

class ArticleInstanceSP;

using Recipes = std::vector<Row<ArticleCompositionTable>>;

// By the skill that they need, and then by trait and level: "NormalL2", "天工巧手L3".
OrderedMap<OrderedMap<Recipes>> GetCompositionTableDic();
Recipes GetAllCompositionTables();
ArticleCompositionTableType TableTypeOf(const ArticleCompositionTable& recipe);

// Those for which the articles have the materials.
Recipes FiltrateEnableCompositionTables(const std::vector<Shared<ArticleInstanceSP>>& articles,
                                        const Recipes& recipes);
std::vector<Shared<ArticleInstanceSP>> GetCompositionMaterial(
    const std::vector<Shared<ArticleInstanceSP>>& articles, std::string_view tag);

// Of what comes out. It is never above 5, whatever this says.
int ComputeCompositionLv(int m1Lv, int m2Lv, int producerLevel);
Shared<ArticleInstanceSP> GenerateCompositionAriticle(const ArticleCompositionTable& recipe,
                                                      ArticleInstanceSP& m1, ArticleInstanceSP& m2,
                                                      int producerLevel);

}  // namespace Vellmoor

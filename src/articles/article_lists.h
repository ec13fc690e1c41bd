// Orders and filters articles for whoever looks at them: the warehouse, a bag, the goods of a shop.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
enum class ArticleType : int32_t;
using ArticleList = std::vector<Shared<ArticleInstanceSP>>;

// Those of one type, the same names together, and of one name the lowest level first.
ArticleList FiltrateSortArticleMatchType(const ArticleList& list, ArticleType type);
ArticleList SortFacilityEquipmentList(const ArticleList& list);  // weapons, armour, jewellery, sundries
ArticleList SortFacilityConsumable(const ArticleList& list);
ArticleList SortFacilityMaterial(const ArticleList& list);
ArticleList SortFacilityIntelligence(const ArticleList& list);
ArticleList SortFacilityOther(const ArticleList& list);

// By "ArticleType", "HasFeature" or "HasTag" and what is asked for. Any other class keeps them all.
ArticleList ConditionClassifyArticleList(const ArticleList& articles, std::string_view classType,
                                         const std::vector<std::string>& args);

}  // namespace Vellmoor

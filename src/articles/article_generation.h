// Makes articles from their rows. On the way one may become a treasure, of which there is only one in the
// sect, or get an affix that makes it better or worse.
#pragma once

#include <string_view>

#include "base/enum_names.h"
#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;

NAMED_ENUM(ArticleGainFrom, Normal, Composition, Transaction);

// These are empty for a key that names no article, with the reason in the log.

// Plain. Without `commonInit` its counters still have to be set.
Shared<ArticleInstanceSP> GenerateNativeAriticle(std::string_view key, bool commonInit = true);
// A treasure by half a chance, else with an affix of that level.
Shared<ArticleInstanceSP> GenerateNativeAriticleFromGain(std::string_view key, int affixLv);
// With that affix, also one of a treasure. Without one it may be a treasure, or get any affix.
Shared<ArticleInstanceSP> GenerateNativeAffixAriticle(std::string_view affix, std::string_view key);
inline Shared<ArticleInstanceSP> GenerateNativeAffixAriticle(std::string_view key) {
    return GenerateNativeAffixAriticle("", key);
}

// The level of an affix, -3 to 3, by how the article's level compares with that of whoever gains it: the
// sect's fame, or the producer's skill.
int ComputerArticleAffixGainLv(int lv0, int lv1, ArticleGainFrom fromType = ArticleGainFrom::Normal);

// Steps of the above
void GenerateCommonInit(ArticleInstanceSP& article);  // how often it can be used
void DecisionTreasure(ArticleInstanceSP& article);    // while one of its names is free
void InitAriticleAffixGainFrom(ArticleInstanceSP& article, int lv, bool isComposition);
void InitRandomOrTargetAriticleAffix(ArticleInstanceSP& article, std::string_view affix);

}  // namespace Vellmoor

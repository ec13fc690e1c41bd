#include "articles/article_effects.h"

#include "articles/tables/article_table.h"
#include "base/not_built.h"

namespace Vellmoor {

ArticleType ArticleEffects::Type(ArticleInstanceSP&) {
    NotBuilt("ArticleInstanceSP.Type");
    return ArticleType::Erron;
}

std::vector<std::string> ArticleEffects::GetAllEffectScript(ArticleInstanceSP&) {
    NotBuilt("ArticleInstanceSP.GetAllEffectScript");
    return {};
}

std::string ArticleEffects::DescEffects(ArticleInstanceSP&) {
    NotBuilt("ArticleInstanceSP.DescEffects");
    return "";
}

}  // namespace Vellmoor

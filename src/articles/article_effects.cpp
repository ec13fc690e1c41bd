/*
 * Answers questions about an article's effects from the rows that belong to it. Texts are taken
 * from the rows as they are, while sums and features are asked of the rows' trigger machine.
 */
#include "articles/article_effects.h"

#include "articles/article_rows.h"
#include "articles/records/article_instance_sp.h"
#include "base/utf8.h"
#include "game/config/game_string_key_config.h"
#include "game/config/running_config.h"

namespace Vellmoor::ArticleEffects {

namespace {

int Sum(ArticleInstanceSP& article, std::string_view effect, std::string_view attributeTag) {
    return TriggerMachine(article).GetTriggersSumInt(effect, 0, attributeTag, 1);
}

}  // namespace

// The reference leads into the article's rows, so a caller who needs the list for longer than they
// last must copy it.
const std::vector<std::string>& GetAllEffectScript(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).effects;
}

std::string GetAllEffectScriptStr(ArticleInstanceSP& article) {
    return Join(GetAllEffectScript(article), "\n");
}

std::string DescEffects(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).descEffects;
}

GameScriptTriggerMachine& TriggerMachine(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Machine();
}

// Additions of 5 and 3 with a decrease of 2 give 6. The result is negative where more is taken
// than added.
int GetTRGT1articleAttrNumberSum(ArticleInstanceSP& article, std::string_view attributeTag) {
    return Sum(article, "TRGT1articleAttrAdd", attributeTag) -
           Sum(article, "TRGT1articleAttrDecr", attributeTag);
}

// Counts in whole percent: 20 added and 5 taken give 15, which ArticleFacts::Worth applies as 115
// hundredths.
int GetTRGT1articleAttrPercentSum(ArticleInstanceSP& article, std::string_view attributeTag) {
    return Sum(article, "TRGT1articleAttrAddPer", attributeTag) -
           Sum(article, "TRGT1articleAttrDecrPer", attributeTag);
}

int GetTRGT1BuildPlanAttributeSum(ArticleInstanceSP& article, std::string_view attributeTag) {
    return Sum(article, "TRGT1BuildPlanAttributeAdd", attributeTag) -
           Sum(article, "TRGT1BuildPlanAttributeDecr", attributeTag);
}

int GetExtensionCount(ArticleInstanceSP& article) {
    // Decreases may outweigh additions: 1 added and 2 taken come to -1, which counts as no
    // extension.
    return std::max(0,
                    GetTRGT1BuildPlanAttributeSum(article, GetStringKeyConfig().BuildPlanAttr_KuoJianCiShu));
}

std::string GetBuildPlanAddFeatures(ArticleInstanceSP& article) {
    std::vector<std::string> features;
    // Takes the first parameter of each trigger, so a feature that two triggers add is listed
    // twice.
    for (const auto& effect : TriggerMachine(article).GetTriggerList("TRGT2BuildPlanAddFeature"))
        features.push_back(effect->GetParamString(0));
    return Join(features, "\n");
}

}  // namespace Vellmoor::ArticleEffects

/*
 * Works out the facts about an article from its rows. A composed article is read from its recipe
 * and two materials, another from its native row and, where it has one, its affix. Plain facts are
 * single cells picked from the native or the recipe table, while the name, the tags and the worth
 * are put together from several sources, the worth also from the article's effects.
 */
#include "articles/article_facts.h"

#include "articles/article_effects.h"
#include "articles/article_rows.h"
#include "articles/records/article_instance_sp.h"
#include "articles/treasures.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/running_config.h"
#include "game/config/vellmoor_game_config.h"

namespace Vellmoor::ArticleFacts {

namespace {

using Native = ArticleTable;
using Recipe = ArticleCompositionTable;

// Text that can't be read as a number gives 0, so it adds nothing to a worth.
int Number(const std::string& text) {
    return ParseInt(text).value_or(0);
}

int WorthOfNative(const ArticleRows& rows) {
    int worth = Number(rows.native->worth) + (rows.affix ? Number(rows.affix->worth) : 0);
    if (!rows.isTreasure) return worth;
    // The factor applies to the affix's share too: 100 with an affix of 20 and a factor of 1.5
    // gives 180. A factor that can't be read counts as 1.
    auto factor = ParseReal(FindTreasure(*rows.native, rows.affixKey).worthFactor);
    return TruncateToInt(worth * factor.value_or(1));
}

int WorthOfComposed(const ArticleRows& rows) {
    const auto& byLevel = GetVellmoorGameConfig().ManufactureLevelWorth;
    // Levels count from 1 and the list from 0. A level without an entry, 0 included, makes at()
    // throw.
    double work =
        ParseReal(rows.recipe->worth).value_or(0) * byLevel.at(static_cast<size_t>(rows.Level() - 1));
    // The level raises only the recipe's share: materials of 10 and 20 with a recipe of 50 at 1.5
    // give 105.
    return Number(rows.material1->worth) + Number(rows.material2->worth) + TruncateToInt(work);
}

bool IsOneOf(const std::vector<std::string>& texts, std::string_view text) {
    return std::ranges::find(texts, text) != texts.end();
}

}  // namespace

ArticleType Type(ArticleInstanceSP& article) {
    return FromText<ArticleType>(ArticleRows::Of(article).Cell(&Native::type, &Recipe::articleType));
}

bool IsMaterial(ArticleInstanceSP& article) {
    return Type(article) == ArticleType::Material;
}

AtcleInteractionType InteractionType(ArticleInstanceSP& article) {
    const auto& name = ArticleRows::Of(article).Cell(&Native::interactionType, &Recipe::interactionType);
    // Unlike the type, this cell may be empty, which stands for no interaction.
    return name.empty() ? AtcleInteractionType::None : FromText<AtcleInteractionType>(name);
}

std::string Name(ArticleInstanceSP& article) {
    const auto& rows = ArticleRows::Of(article);
    // A composed article shows the affix key itself. A native one shows the name from the affix
    // row and falls back on the key where there is no such row.
    if (rows.recipe) return rows.affixKey + rows.recipe->compositionArticleName;
    const auto& name = rows.native->name;
    std::string_view affix = rows.affix ? std::string_view(rows.affix->name) : rows.affixKey;
    return std::string(affix) + (name.empty() ? "无名之物" : name.c_str());
}

std::string Icon(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::Icon, &Recipe::Icon);
}

std::string Desc(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::desc, &Recipe::desc);
}

int Level(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Level();
}

int Worth(ArticleInstanceSP& article) {
    const auto& rows = ArticleRows::Of(article);
    int worth = rows.recipe ? WorthOfComposed(rows) : WorthOfNative(rows);
    // Fixed amounts come before the percentage, so that it applies to them as well: 200 with 50
    // added and 10 percent more gives 275.
    worth += ArticleEffects::GetTRGT1articleAttrNumberSum(article, "价值");
    double percent = ArticleEffects::GetTRGT1articleAttrPercentSum(article, "价值");
    // The double `percent` keeps the fraction until it is rounded. Halves go to the even number:
    // 25 less 10 percent is 22.5 and becomes 22.
    double sum = RoundHalfToEven((100 + percent) * worth / 100);
    // What is partly used up is worth its rest.
    int uses = Type(article) == ArticleType::Consumable ? article.MaxUseCount() : 0;
    // With 2 of 3 uses left, 275 becomes 183. Other types and articles without a maximum have 0
    // uses here and skip the division.
    if (uses > 0) sum = RoundHalfToEven(sum * article.CurrentUseCount() / uses);
    // Decreases can bring the sum to zero or below, but the result is at least 1.
    return std::max(1, TruncateToInt(sum));
}

std::string Features(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::features, &Recipe::features);
}

bool HasFeature(ArticleInstanceSP& article, std::string_view feature) {
    auto features = Features(article);
    // Compares whole pieces between the # marks, so a part of a feature's name doesn't match. An
    // article without features has none, even when asked for an empty one.
    return !features.empty() && IsOneOf(Split(features, "#"), feature);
}

std::vector<std::string> Tags(ArticleInstanceSP& article) {
    auto tags = Lines(ArticleRows::Of(article).Cell(&Native::tag, &Recipe::tag));
    // Comes from the article itself and not from its row, and HasTag finds it as well.
    if (article.IsPresent()) tags.emplace_back("DisableGift");
    return tags;
}

bool HasTag(ArticleInstanceSP& article, std::string_view tag) {
    return IsOneOf(Tags(article), tag);
}

std::string UseCount(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::useCount, &Recipe::useCount);
}

std::string UseInfoScript(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::useInfos, &Recipe::useInfos);
}

std::string InteractionCondition(ArticleInstanceSP& article) {
    return ArticleRows::Of(article).Cell(&Native::interactionConditions, &Recipe::interactionConditions);
}

std::string Configs(ArticleInstanceSP& article) {
    const auto& rows = ArticleRows::Of(article);
    // Read from the native row alone; an article without one gets an empty text.
    return rows.native ? rows.native->config : "";
}

int AffixLevel(ArticleInstanceSP& article) {
    const auto& rows = ArticleRows::Of(article);
    // No affix and an affix whose level can't be read both give 0.
    return rows.affix ? Number(rows.affix->level) : 0;
}

}  // namespace Vellmoor::ArticleFacts

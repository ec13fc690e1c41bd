/*
 * Makes an article from its source key and then decides, largely by chance, whether it becomes a
 * treasure, gets an affix or stays plain. The makers start with a bare record, try the treasure
 * first, fall back on an affix and set the counters last, because the number of uses takes in a
 * sum over the article's effects. A change of affix also drops the article's cached rows, so later
 * questions see the new state.
 */
#include "articles/article_generation.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_affix_table.h"
#include "articles/tables/article_table.h"
#include "articles/treasures.h"
#include "base/field_text.h"
#include "base/numbers.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"

namespace Vellmoor {

namespace {

constexpr double TREASURE_DEF_PROB = 0.5;
constexpr double AFFIX_DEF_WEIGHT_VALUE = 0.7;
constexpr char everything[] = "All";
constexpr char pool[] = "default";

// The key and the flag belong together: ArticleRows takes the key for a treasure's name or for an
// affix row depending on the flag.
void SetAffix(ArticleInstanceSP& article, std::string_view affix, bool isTreasure) {
    article.SetAffixKey(Text(affix));
    article.SetIsTreasure(isTreasure);
    article.rows = nullptr;  // they were those of a plain one
}

// Materials are merged by source key into one warehouse stack, which could not keep an affix for
// each piece.
bool MayHaveAffix(ArticleInstanceSP& article) {
    auto type = ArticleFacts::Type(article);
    return type != ArticleType::Intelligence && type != ArticleType::IntelligenceMsg &&
           type != ArticleType::Material;
}

std::vector<std::string> FeaturesOf(ArticleInstanceSP& article) {
    auto features = ArticleFacts::Features(article);
    return features.empty() ? std::vector<std::string>() : Split(features, "#");
}

bool IsNone(const ArticleAffixTable& affix) {
    return affix.key.find("None") != std::string::npos;
}

bool Fits(const ArticleAffixTable& affix, const std::vector<std::string>& features) {
    auto matching = Split(affix.matchFeatures, "#");
    return std::ranges::any_of(matching, [&](const auto& feature) {
        return feature == everything || std::ranges::find(features, feature) != features.end();
    });
}

template <class IsCandidate>
void DrawAffix(ArticleInstanceSP& article, IsCandidate isCandidate) {
    RandomElementSets candidates(pool);
    for (const auto& affix : ConfigTable::GetAll<ArticleAffixTable>()) {
        if (isCandidate(*affix))
            candidates.AddElment(affix->key, affix->key, FromText<int32_t>(affix->weight));
    }
    auto drawn = candidates.GetRandomElement();
    // Without a candidate the article stays as it was, whereas a drawn None row sets an empty
    // affix.
    if (!drawn) return;
    bool isPlain = drawn->key.find("None") != std::string::npos;
    SetAffix(article, isPlain ? "" : drawn->key, false);
}

int DrawUseCount(const std::string& useCount) {
    auto range = Split(useCount, "#");
    // "2#4" draws between 2 and 4, while "3" is both front and back and gives 3. Empty text or
    // more than two parts count as 1.
    if (range.size() > 2 || useCount.empty()) return 1;
    return SharedRandom().Integer(FromText<int32_t>(range.front()), FromText<int32_t>(range.back()));
}

}  // namespace

Shared<ArticleInstanceSP> GenerateNativeAriticle(std::string_view key, bool commonInit) {
    if (!ArticleTable::GetArticleTable(key)) {
        GameDebug::LogError(std::string("物品生成失败：").append(key));
        return nullptr;
    }
    auto article = MakeShared<ArticleInstanceSP>();
    article->SetComeFormType(AticleComeFormType::Native);
    article->SetSourceKey(Text(key));
    if (commonInit) GenerateCommonInit(*article);
    return article;
}

Shared<ArticleInstanceSP> GenerateNativeAriticleFromGain(std::string_view key, int affixLv) {
    auto article = GenerateNativeAriticle(key, false);
    if (!article) return nullptr;
    // No name may be free even when the chance comes up. So the flag is asked afterwards, and such
    // an article goes on to the affix.
    if (SharedRandom().Chance(TREASURE_DEF_PROB)) DecisionTreasure(*article);
    if (!article->IsTreasure() && MayHaveAffix(*article)) InitAriticleAffixGainFrom(*article, affixLv, false);
    GenerateCommonInit(*article);
    return article;
}

Shared<ArticleInstanceSP> GenerateNativeAffixAriticle(std::string_view affix, std::string_view key) {
    auto article = GenerateNativeAriticle(key, false);
    if (!article) return nullptr;
    bool isNamed = !affix.empty();
    if (isNamed && !FindTreasure(*ArticleTable::GetArticleTable(key), affix).name.empty())
        SetAffix(*article, affix, true);
    else if (!isNamed && SharedRandom().Chance(TREASURE_DEF_PROB))
        DecisionTreasure(*article);
    if (!article->IsTreasure()) InitRandomOrTargetAriticleAffix(*article, affix);
    GenerateCommonInit(*article);
    return article;
}

int ComputerArticleAffixGainLv(int lv0, int lv1, ArticleGainFrom fromType) {
    double k = fromType == ArticleGainFrom::Composition ? 5 : 10;
    // Equal levels give a base of 10, so levels 0 to 3 weigh 100, 20, 4 and 1. A composition has a
    // base of 5 and gets 100, 32, 11 and 3, which makes affixes more frequent. The higher lv0 is
    // against lv1, the rarer they are. Counting levels below 1 as 1 also avoids a division by
    // zero.
    double base = k * std::max(lv0, 1) / std::max(lv1, 1);
    auto weight = [&](int level) {
        return TruncateToInt(RoundHalfToEven(100 / std::pow(base, AFFIX_DEF_WEIGHT_VALUE * level)));
    };
    RandomElementSets levels(pool);
    for (int level = 0; level <= 3; ++level) {
        auto key = std::to_string(level);
        levels.AddElment(key, key, weight(level));
    }
    int drawn = FromText<int32_t>(levels.GetRandomElement()->key);
    // The weight of level 1 sets the sign too: 20 gives 0.2^0.2, a chance of about 0.72 to stay
    // positive. A drawn 0 is 0 either way.
    return SharedRandom().Chance(std::pow(weight(1) / 100.0, 0.2)) ? drawn : -drawn;
}

void GenerateCommonInit(ArticleInstanceSP& article) {
    int uses = 1;
    if (ArticleFacts::Type(article) == ArticleType::Consumable) {
        uses = DrawUseCount(ArticleFacts::UseCount(article));
        // Effects may lower the number, but one use remains: a drawn 2 with a sum of -3 ends at 1.
        uses = std::max(1, uses + ArticleEffects::GetTRGT1articleAttrNumberSum(article, "使用次数"));
    }
    article.SetMaxUseCount(uses);
    article.SetCurrentUseCount(uses);
    article.SetArticleCount(1);
    article.SetIsPrivate(false);
    article.SetInBackpack(false);
}

void DecisionTreasure(ArticleInstanceSP& article) {
    // The source key of a composed article names a recipe, so no article row could supply treasure
    // names.
    if (article.ComeFormType() == AticleComeFormType::Composition) return;
    RandomElementSets names(pool);
    for (const auto& treasure : GetTreasureAffixList(*ArticleTable::GetArticleTable(article.SourceKey())))
        names.AddElment(treasure.name, treasure.name, treasure.weight);

    auto plainName = ArticleFacts::Name(article);
    // HasArticleMatchName compares whole names, so the drawn name is put before the plain one.
    // When the names run out, the article stays as it is.
    while (auto drawn = names.PopupRandomElemnt()) {
        if (System<ArticleSystem>().HasArticleMatchName(drawn->key + plainName)) continue;
        return SetAffix(article, drawn->key, true);
    }
}

void InitAriticleAffixGainFrom(ArticleInstanceSP& article, int lv, bool isComposition) {
    auto features = FeaturesOf(article);
    if (features.empty()) return;
    DrawAffix(article, [&](const ArticleAffixTable& affix) {
        if (isComposition && affix.composition != "1") return false;
        if (lv == 0 && IsNone(affix)) return true;
        return ParseInt(affix.level) == lv && Fits(affix, features);
    });
}

void InitRandomOrTargetAriticleAffix(ArticleInstanceSP& article, std::string_view affix) {
    if (!MayHaveAffix(article)) return;
    auto features = FeaturesOf(article);
    if (features.empty()) return;
    // A known affix that does not fit leaves the article without one; no random affix replaces it.
    // Only an empty key, or one without a row, reaches the draw below.
    if (auto named = ConfigTable::Get<ArticleAffixTable>(affix); named && !affix.empty()) {
        bool fits = std::ranges::any_of(features, [&](const auto& feature) {
            return named->matchFeatures.find(feature) != std::string::npos;
        });
        if (fits) SetAffix(article, affix, false);
        return;
    }
    DrawAffix(article, [&](const ArticleAffixTable& any) { return IsNone(any) || Fits(any, features); });
}

}  // namespace Vellmoor

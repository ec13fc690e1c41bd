/*
 * Sorts recipes by what they demand of a role, picks those that a set of articles can supply, and
 * makes the product. Supply is counted by tag, so a recipe never names a particular article. The
 * finished article keeps only the keys of the recipe and of both materials, with its producer; its
 * affix is drawn from the levels of these three.
 */
#include "articles/recipes.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_lists.h"
#include "articles/records/article_instance_sp.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

constexpr char normal[] = "Normal";
constexpr char levelMark[] = "L";

struct Requirement {
    std::string skill, condition = normal, level;
};

// A line with an L is a skill and its level, and one without is a trait: "天工巧手" replaces "Normal",
// while a skill line ending in "L3" sets level "3". A later line of the same sort overwrites the
// earlier one.
Requirement RequirementOf(const ArticleCompositionTable& recipe) {
    Requirement needed;
    for (const auto& line : Lines(recipe.matchTag)) {
        auto parts = Split(line, levelMark);
        if (parts.size() < 2) {
            needed.condition = line;
        } else {
            needed.skill = parts[0];
            needed.level = parts[1];
        }
    }
    return needed;
}

template <class Value>
Value& At(OrderedMap<Value>& map, const std::string& key) {
    // Add is called for a new key only, so a key met before keeps the recipes gathered under it.
    auto* value = map.Find(key);
    return value == nullptr ? map.Add(key, {}) : *value;
}

}  // namespace

OrderedMap<OrderedMap<Recipes>> GetCompositionTableDic() {
    OrderedMap<OrderedMap<Recipes>> bySkill;
    for (const auto& recipe : GetAllCompositionTables()) {
        auto needed = RequirementOf(*recipe);
        At(At(bySkill, needed.skill), needed.condition + levelMark + needed.level).push_back(recipe);
    }
    return bySkill;
}

Recipes GetAllCompositionTables() {
    return ConfigTable::GetAll<ArticleCompositionTable>();
}

ArticleCompositionTableType TableTypeOf(const ArticleCompositionTable& recipe) {
    if (auto type = EnumFrom<ArticleCompositionTableType>(recipe.type)) return *type;
    // An unknown type is logged and becomes None, so one bad row doesn't stop the caller.
    GameDebug::LogError("配方类型配置错误：" + recipe.type);
    return ArticleCompositionTableType::None;
}

Recipes FiltrateEnableCompositionTables(const std::vector<Shared<ArticleInstanceSP>>& articles,
                                        const Recipes& recipes) {
    std::map<std::string, int> counts;
    for (const auto& material : SortFacilityMaterial(articles)) {
        // A stack adds its whole count to each of its tags: five pieces with two tags give 5 to
        // both.
        for (const auto& tag : ArticleFacts::Tags(*material)) counts[tag] += material->ArticleCount();
    }
    Recipes enabled;
    std::ranges::copy_if(recipes, std::back_inserter(enabled), [&](const auto& recipe) {
        // Two materials of the same tag need two pieces, which may come from one stack. A tag that
        // no article has reads as 0 here.
        if (recipe->material1 == recipe->material2) return counts[recipe->material1] >= 2;
        return counts[recipe->material1] >= 1 && counts[recipe->material2] >= 1;
    });
    return enabled;
}

std::vector<Shared<ArticleInstanceSP>> GetCompositionMaterial(
    const std::vector<Shared<ArticleInstanceSP>>& articles, std::string_view tag) {
    auto materials = SortFacilityMaterial(articles);
    // Erasing in place keeps the order that SortFacilityMaterial gave; the caller's list stays as
    // it was.
    std::erase_if(materials, [&](const auto& material) { return !ArticleFacts::HasTag(*material, tag); });
    return materials;
}

int ComputeCompositionLv(int m1Lv, int m2Lv, int producerLevel) {
    // Dividing by 3.0 keeps the fraction for the rounding: 3, 3 and 2 make 2.67 and so 3, where
    // whole numbers would give 2.
    return TruncateToInt(RoundHalfToEven((m1Lv + m2Lv + producerLevel) / 3.0));
}

Shared<ArticleInstanceSP> GenerateCompositionAriticle(const ArticleCompositionTable& recipe,
                                                      ArticleInstanceSP& m1, ArticleInstanceSP& m2,
                                                      int producerLevel) {
    auto product = MakeShared<ArticleInstanceSP>();
    product->SetComeFormType(AticleComeFormType::Composition);
    // This key is a recipe's, not an article's; the form type set above records that.
    product->SetSourceKey(recipe.key);
    product->SetCompositionMaterial1(m1.SourceKey());
    product->SetCompositionMaterial2(m2.SourceKey());
    product->SetProducerLevel(producerLevel);
    product->SetProducerName("无名氏");

    // Whole division drops the half, so levels 2 and 3 count as 2.
    int materialLevel = (ArticleFacts::Level(m1) + ArticleFacts::Level(m2)) / 2;
    int affixLevel = ComputerArticleAffixGainLv(materialLevel, producerLevel, ArticleGainFrom::Composition);
    InitAriticleAffixGainFrom(*product, affixLevel, true);
    GenerateCommonInit(*product);
    return product;
}

}  // namespace Vellmoor

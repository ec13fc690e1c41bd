/*
 * Picks articles out of a list by type, feature or tag, and puts those of one type in order. The
 * facility sorts all rest on one function that groups by name and then by level, while the
 * classifying filter keeps the order it was given. Each function returns a new list that shares
 * its records with the one passed in.
 */
#include "articles/article_lists.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

ArticleList FiltrateSortArticleMatchType(const ArticleList& list, ArticleType type) {
    OrderedMap<std::multimap<int, Shared<ArticleInstanceSP>>> byName;  // and by level
    for (const auto& article : list) {
        if (ArticleFacts::Type(*article) != type) continue;
        auto name = ArticleFacts::Name(*article);
        auto* same = byName.Find(name);
        if (same == nullptr) same = &byName.Add(name, {});
        // The multimap holds several articles of one level and keeps them in the order in which
        // they were added.
        same->emplace(ArticleFacts::Level(*article), article);
    }
    ArticleList sorted;
    for (const auto& [name, same] : byName) {
        for (const auto& [level, article] : same) sorted.push_back(article);
    }
    return sorted;
}

ArticleList SortFacilityEquipmentList(const ArticleList& list) {
    ArticleList sorted;
    // The order here is the order of the result, and a type that is not named drops out.
    for (auto type : {ArticleType::Weapon, ArticleType::Armor, ArticleType::Jewelry, ArticleType::Sundrie}) {
        auto part = FiltrateSortArticleMatchType(list, type);
        sorted.insert(sorted.end(), part.begin(), part.end());
    }
    return sorted;
}

ArticleList SortFacilityConsumable(const ArticleList& list) {
    return FiltrateSortArticleMatchType(list, ArticleType::Consumable);
}
ArticleList SortFacilityMaterial(const ArticleList& list) {
    return FiltrateSortArticleMatchType(list, ArticleType::Material);
}
ArticleList SortFacilityIntelligence(const ArticleList& list) {
    return FiltrateSortArticleMatchType(list, ArticleType::Intelligence);
}
ArticleList SortFacilityOther(const ArticleList& list) {
    return FiltrateSortArticleMatchType(list, ArticleType::Other);
}

ArticleList ConditionClassifyArticleList(const ArticleList& articles, std::string_view classType,
                                         const std::vector<std::string>& args) {
    ArticleList kept;
    // The three known classes need an entry in args: at(0) throws on an empty one as soon as there
    // is an article to check.
    std::ranges::copy_if(articles, std::back_inserter(kept), [&](const auto& article) {
        if (classType == "ArticleType")
            return ArticleFacts::Type(*article) == FromText<ArticleType>(args.at(0));
        if (classType == "HasFeature") return ArticleFacts::HasFeature(*article, args.at(0));
        if (classType == "HasTag") return ArticleFacts::HasTag(*article, args.at(0));
        return true;
    });
    return kept;
}

}  // namespace Vellmoor

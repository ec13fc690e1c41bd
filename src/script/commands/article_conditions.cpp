// What may depend on articles: who has them, and what they are.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

// Supplies the conditions by which script lines ask about articles: whether the warehouse or a
// role holds one, and what type, worth, level, tag or feature a given article has.
// ArticleConditions pairs command names with callables, whose typed parameters state what a
// command takes. Questions of where something is held go through HasWhere, which picks the
// warehouse or the role. Most numeric questions are built by ArticleNumber and end in a comparison
// of the number found with the number wanted. IsComplete looks in the warehouse alone, which is
// reached through this accessor.
ArticleSystem& WareHouse() {
    return System<ArticleSystem>();
}

// The warehouse, or what somebody carries.
template <class InWarehouse, class OfRole>
bool HasWhere(const Place& place, InWarehouse inWarehouse, OfRole ofRole) {
    // The warehouse goes before an owner if a place has both. Just one of the two callables runs,
    // so the other side isn't searched.
    if (place.isWareHouse) return inWarehouse();
    if (place.owner) return ofRole(*place.owner.role);
    // With neither warehouse nor owner the condition is merely false, and the key that led to
    // nobody is logged.
    GameDebug::LogWarning("检测角色为空：" + place.owner.key);
    return false;
}

// What is asked of an article in a memory; one that isn't there is nothing.
template <class Number>
Command ArticleNumber(std::string name, Number number) {
    // The number function is captured by copy, since the command outlives this call. The article's
    // number is the left side: with a worth of 30 and 20 wanted, compare gets (30, 20).
    return {std::move(name), [=](Something article, Comparison compare, int32_t wanted) {
                return article && compare(number(*article.article), wanted);
            }};
}

// A treasure, or an article without an affix, fails here whatever the comparison is: asking for a
// level below 3 doesn't match it either.
bool AffixFits(Something something, Comparison compare, int32_t level) {
    if (!something || something.article->AffixKey().empty() || something.article->IsTreasure()) return false;
    return compare(ArticleFacts::AffixLevel(*something.article), level);
}

// Whether the warehouse holds it with all that belongs to it.
bool IsComplete(RowKey<ArticleTable> key) {
    auto has = [](const std::string& each) { return WareHouse().HasArticleInWareHouseMatchSourceKey(each); };
    if (!has(key)) return false;
    auto config = ArticleTable::GetArticleTable(key)->config;
    // The config lists further keys, one to a line. With "a\nb" the key itself, a and b must all
    // be in the warehouse; with an empty config the key alone is enough. The listed keys aren't
    // followed into their own configs.
    return config.empty() || std::ranges::all_of(Split(config, "\n"), has);
}

}  // namespace

std::vector<Command> ArticleConditions() {
    return {
        Command("CDTHasPrivateArticleCount",
                [](RoleSP& role, Comparison compare, int32_t count, bool withEquipped,
                   std::optional<std::string> exceptTags) {
                    // The optional argument joins its tags with #, so "a#b" gives two; where it is
                    // left out the list is empty.
                    auto tags = exceptTags ? Split(*exceptTags, "#") : std::vector<std::string>();
                    auto own = GetArticleList(role, withEquipped, tags);
                    return compare(static_cast<int32_t>(std::ranges::count_if(
                                       own, [](const auto& article) { return article->IsPrivate(); })),
                                   count);
                }),
        Command("CDTHasEquipArticle",
                [](RoleSP& role, RowKey<ArticleTable> key) {
                    auto article = GetArticleMatchSourceKey(role, key);
                    return article && article->IsEquiped();
                }),
        Command("CDTHasArticleWhere",
                [](Place place, RowKey<ArticleTable> key) {
                    // The lambdas may capture by reference because HasWhere calls them before it
                    // returns.
                    return HasWhere(
                        place, [&] { return WareHouse().HasArticleInWareHouseMatchSourceKey(key); },
                        [&](const RoleSP& role) { return HasArticleMatchSourceKey(role, key); });
                }),
        Command("CDTHasArticleTagWhere",
                [](Place place, std::string tag) {
                    return HasWhere(
                        place, [&] { return WareHouse().HasArticleInWareHouseMatchTag(tag); },
                        [&](const RoleSP& role) {
                            // The name speaks of the warehouse, but this function is given the
                            // role and answers for him.
                            return XiaKeExtension::HasArticleInWareHouseMatchTag(role, tag);
                        });
                }),
        Command("CDTHasArticleFeatureWhere",
                [](Place place, std::string feature) {
                    return HasWhere(
                        place, [&] { return WareHouse().HasArticleInWareHouseMatchFeature(feature); },
                        [&](const RoleSP& role) {
                            return XiaKeExtension::HasArticleInWareHouseMatchFeature(role, feature);
                        });
                }),
        Command("CDTArticleKeyIs",
                [](Something article, RowKey<ArticleTable> key) {
                    // The article is tested first, so that an unset one gives false and isn't
                    // dereferenced.
                    return article && article.article->SourceKey() == key;
                }),
        Command("CDTIsArticleType",
                [](Something article, ArticleType type) {
                    return article && ArticleFacts::Type(*article.article) == type;
                }),
        ArticleNumber("CDTArticleWorthNumber", [](auto& article) { return ArticleFacts::Worth(article); }),
        ArticleNumber("CDTArticleUseNumber", [](auto& article) { return article.CurrentUseCount(); }),
        ArticleNumber("CDTArticleLevelNumber", [](auto& article) { return ArticleFacts::Level(article); }),
        Command("CDTArticleAffixLvNumber", AffixFits),
        Command("CDTArticleIsTreasure",
                [](Something article) { return article && article.article->IsTreasure(); }),
        Command("CDTHasArticleTag",
                [](Something article, std::string tag) {
                    return article && ArticleFacts::HasTag(*article.article, tag);
                }),
        Command("CDTHasArticleFeatures",
                [](Something article, std::string feature) {
                    return article && ArticleFacts::HasFeature(*article.article, feature);
                }),
        Command("CDTIntelligenceFinish", IsComplete),
    };
}

}  // namespace Vellmoor

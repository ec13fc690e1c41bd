// What may depend on articles: who has them, and what they are.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_affix_table.h"
#include "articles/tables/article_table.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;

ArticleSystem& Articles() {
    return System<ArticleSystem>();
}

// The warehouse, or what somebody carries.
template <class InWarehouse, class OfRole>
bool HasWhere(const Place& place, InWarehouse inWarehouse, OfRole ofRole) {
    if (place.isWareHouse) return inWarehouse();
    if (place.owner) return ofRole(*place.owner.role);
    GameDebug::LogWarning("检测角色为空：" + place.owner.key);
    return false;
}

// What is asked of an article in a memory; one that isn't there is nothing.
template <class Number>
Command ArticleNumber(std::string name, Number number) {
    return {std::move(name), [=](Something article, Comparison compare, int32_t wanted) {
                return article && compare(number(*article.article), wanted);
            }};
}

bool Holds(const std::string& list, const char* separator, const std::string& item) {
    auto items = Split(list, separator);
    return !list.empty() && std::ranges::find(items, item) != items.end();
}

bool AffixFits(Something something, Comparison compare, int32_t level) {
    if (!something || something.article->AffixKey().Get().empty() || something.article->IsTreasure()) return false;
    auto affix = ArticleAffixTable::GetTable(something.article->AffixKey());
    return affix && compare(ReadInt(affix->level), level);
}

// Whether the warehouse holds it with all that belongs to it.
bool IsComplete(KeyOf<ArticleTable> key) {
    auto has = [](const std::string& each) { return Articles().HasArticleInWareHouseMatchSourceKey(each); };
    if (!has(key)) return false;
    auto config = ArticleTable::GetArticleTable(key)->config;
    return config.empty() || std::ranges::all_of(Split(config, "\n"), has);
}

}  // namespace

std::vector<Command> ArticleConditions() {
    return {
        Command("CDTHasPrivateArticleCount",
                [](RoleSP& role, Comparison compare, int32_t count, bool withEquipped,
                   std::optional<std::string> exceptTags) {
                    auto tags = exceptTags ? Split(*exceptTags, "#") : std::vector<std::string>();
                    auto own = GetArticleList(role, withEquipped, tags);
                    return compare(static_cast<int32_t>(std::ranges::count_if(
                                       own, [](const auto& article) { return article->IsPrivate().Get(); })),
                                   count);
                }),
        Command("CDTHasEquipArticle",
                [](RoleSP& role, KeyOf<ArticleTable> key) {
                    auto article = GetArticleMatchSourceKey(role, key);
                    return article && article->IsEquiped();
                }),
        Command("CDTHasArticleWhere",
                [](Place place, KeyOf<ArticleTable> key) {
                    return HasWhere(
                        place, [&] { return Articles().HasArticleInWareHouseMatchSourceKey(key); },
                        [&](const RoleSP& role) { return HasArticleMatchSourceKey(role, key); });
                }),
        Command("CDTHasArticleTagWhere",
                [](Place place, std::string tag) {
                    return HasWhere(
                        place, [&] { return Articles().HasArticleInWareHouseMatchTag(tag); },
                        [&](const RoleSP& role) { return HasArticleMatchTag(role, tag); });
                }),
        Command("CDTHasArticleFeatureWhere",
                [](Place place, std::string feature) {
                    return HasWhere(
                        place, [&] { return Articles().HasArticleInWareHouseMatchFeature(feature); },
                        [&](const RoleSP& role) { return HasArticleMatchFeature(role, feature); });
                }),
        Command("CDTArticleKeyIs",
                [](Something article, KeyOf<ArticleTable> key) {
                    return article && article.article->SourceKey().Get() == key;
                }),
        Command("CDTIsArticleType",
                [](Something article, ArticleType type) {
                    return article && ArticleEffects::Type(*article.article) == type;
                }),
        ArticleNumber("CDTArticleWorthNumber", [](auto& article) { return ArticleSystem::Worth(article); }),
        ArticleNumber("CDTArticleUseNumber", [](auto& article) { return article.CurrentUseCount().Get(); }),
        ArticleNumber("CDTArticleLevelNumber", [](auto& article) { return ArticleSystem::Level(article); }),
        Command("CDTArticleAffixLvNumber", AffixFits),
        Command("CDTArticleIsTreasure",
                [](Something article) { return article && article.article->IsTreasure(); }),
        Command("CDTHasArticleTag",
                [](Something article, std::string tag) {
                    return article && Holds(ArticleEffects::TagValue(*article.article), "\n", tag);
                }),
        Command("CDTHasArticleFeatures",
                [](Something article, std::string feature) {
                    return article && Holds(ArticleEffects::Features(*article.article), "#", feature);
                }),
        Command("CDTIntelligenceFinish", IsComplete),
    };
}

}  // namespace Vellmoor

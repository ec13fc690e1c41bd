/*
 * Keeps the sect's articles in one list of the game's runtime data and answers questions by
 * searching that list for the first match. Adding depends on the type: materials are merged into a
 * stack for their source key, a message is taken once and brings its intelligence along, and the
 * rest go in as they are. Removal takes a count that matters for materials alone. No search result
 * is cached here, so each call sees the current list.
 */
#include "articles/article_system.h"

#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/stable.h"
#include "articles/tables/article_table.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

constexpr char buildPlan[] = "BuildPlan";

SavedList<Shared<ArticleInstanceSP>>& WareHouse() {
    return GameRuntimeData::Instance()->HallvarWareHouse;
}

auto IsCalled(std::string_view name) {
    return [name](ArticleInstanceSP& article) { return ArticleFacts::Name(article) == name; };
}

// A message is worth nothing without what it belongs to.
void AddIntelligenceOf(ArticleSystem& system, ArticleInstanceSP& message) {
    // The config of a message is the source key of its intelligence.
    auto intelligence = ArticleFacts::Configs(message);
    if (system.HasArticleInWareHouseMatchSourceKey(intelligence)) return;
    if (auto made = GenerateNativeAriticle(intelligence)) {
        WareHouse().push_back(made);
        GameDebug::Log("成功自动添加情报数据：" + intelligence);
    } else {
        GameDebug::Log("自动添加情报数据失败：" + intelligence);
    }
}

}  // namespace

const ArticleSystem::Articles& ArticleSystem::GetWareHouseArticleList() const {
    return WareHouse().Get();
}

void ArticleSystem::AddArticleWareHouse(std::string_view key) {
    if (auto article = GenerateNativeAriticle(key)) AddArticleWareHouse(article);
}

void ArticleSystem::AddArticleWareHouse(const Shared<ArticleInstanceSP>& article) {
    // In the warehouse an article is neither in a bag nor worn, whatever its marks said before.
    article->SetInBackpack(false);
    article->SetIsEquiped(false);
    auto type = ArticleFacts::Type(*article);
    auto same = GetArticleInWareHouseMatchSourceKey(article->SourceKey());
    if (type == ArticleType::IntelligenceMsg) {
        // This comes before the intelligence is looked for, so a repeated message does not bring
        // back one that has gone since.
        if (same) return;
        AddIntelligenceOf(*this, *article);
    }
    if (type != ArticleType::Material) return WareHouse().push_back(article);

    // A stack of 5 that gets 3 becomes 8. The passed record itself is not stored.
    if (same) return same->SetArticleCount(same->ArticleCount() + article->ArticleCount());
    // A fresh record keeps the stack apart from the caller's own, whose count may go on changing.
    // It starts with a count of 1, hence the next line.
    auto stack = GenerateNativeAriticle(article->SourceKey());
    stack->SetArticleCount(article->ArticleCount());
    WareHouse().push_back(stack);
}

void ArticleSystem::RemoveArticleWareHouse(const Shared<ArticleInstanceSP>& article, int count) {
    if (ArticleFacts::Type(*article) != ArticleType::Material) {
        if (HasEquipedHorse(*article)) UnEquipHorse(*article);  // its power leaves with it
        WareHouse().Remove(article);
        return;
    }
    // The stack is found by key, so the passed record need not be the stored one. Taking 5 or 7
    // from a stack of 5 leaves 0 or -2, and both remove it.
    auto stack = GetArticleInWareHouseMatchSourceKey(article->SourceKey());
    if (!stack) return;
    stack->SetArticleCount(stack->ArticleCount() - count);
    if (stack->ArticleCount() <= 0) WareHouse().Remove(stack);
}

void ArticleSystem::RemoveArticleWareHouse(std::string_view articleKey, int count) {
    auto article = GetArticleInWareHouseMatchSourceKey(articleKey);
    // The overload above, in contrast, passes over a missing material in silence.
    if (!article) throw Error("the warehouse has no " + std::string(articleKey));
    RemoveArticleWareHouse(article, count);
}

Shared<ArticleInstanceSP> ArticleSystem::GetArticleInWareHouseMatchSourceKey(std::string_view key) const {
    return FindFirst(GetWareHouseArticleList(), [&](auto& article) { return article.SourceKey() == key; });
}

Shared<ArticleInstanceSP> ArticleSystem::GetArticleInWareHouseMatchName(std::string_view name) const {
    return FindFirst(GetWareHouseArticleList(), IsCalled(name));
}

bool ArticleSystem::HasArticleInWareHouseMatchSourceKey(std::string_view key) const {
    return GetArticleInWareHouseMatchSourceKey(key) != nullptr;
}

bool ArticleSystem::HasArticleInWareHouseMatchSourceName(std::string_view name) const {
    return GetArticleInWareHouseMatchName(name) != nullptr;
}

bool ArticleSystem::HasArticleInWareHouseMatchTag(std::string_view tag) const {
    return FindFirst(GetWareHouseArticleList(),
                     [&](auto& article) { return ArticleFacts::HasTag(article, tag); }) != nullptr;
}

bool ArticleSystem::HasArticleInWareHouseMatchFeature(std::string_view feature) const {
    return FindFirst(GetWareHouseArticleList(),
                     [&](auto& article) { return ArticleFacts::HasFeature(article, feature); }) != nullptr;
}

ArticleSystem::Articles ArticleSystem::GetBuildPlanArticle() const {
    Articles plans;
    std::ranges::copy_if(GetWareHouseArticleList(), std::back_inserter(plans), [](const auto& article) {
        return ArticleFacts::Type(*article) == ArticleType::Other &&
               ArticleFacts::HasTag(*article, buildPlan);
    });
    return plans;
}

// DecisionTreasure relies on this to keep a treasure's name unique, so any new place that holds
// articles has to be searched here as well.
bool ArticleSystem::HasArticleMatchName(std::string_view name) const {
    if (HasArticleInWareHouseMatchSourceName(name)) return true;
    return std::ranges::any_of(GameRuntimeData::Instance()->XiaKeMembers, [&](const auto& member) {
        return FindFirst(member->ArticleList.Get(), IsCalled(name)) != nullptr;
    });
}

}  // namespace Vellmoor

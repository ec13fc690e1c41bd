/*
 * Gives one interface to two stores: the bag of a role if there is an owner, otherwise the sect's
 * warehouse. TakenArticle takes a piece out of such a stock on construction and can put it back
 * through GiveBack.
 */
#include "sect/article_stock.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

std::vector<Shared<ArticleInstanceSP>> ArticleStock::Articles() const {
    if (owner_) return XiaKeExtension::GetArticleList(*owner_, false, {}, static_cast<int>(part_));
    auto all = System<ArticleSystem>().GetWareHouseArticleList();
    // Equipped pieces are dropped from the local list only; the warehouse itself stays as it is.
    std::erase_if(all, [](const Article& article) { return article->Equiped() || article->IsEquiped(); });
    return all;
}

void ArticleStock::Add(const Article& article) const {
    if (owner_)
        XiaKeExtension::AddArticle(*owner_, article);
    else
        System<ArticleSystem>().AddArticleWareHouse(article);
}

void ArticleStock::Remove(const Article& article, int count) const {
    if (owner_)
        XiaKeExtension::RemoveArticle(*owner_, article, count);
    else
        System<ArticleSystem>().RemoveArticleWareHouse(article, count);
}

// --- A piece of it ---

TakenArticle::TakenArticle(ArticleStock stock, const Shared<ArticleInstanceSP>& article)
    : stock_(std::move(stock)) {
    article_ = article;
    // A material is held as a new record made from its source key, so its private mark and
    // permission have to be carried over by hand.
    if (ArticleFacts::IsMaterial(*article)) {
        article_ = GenerateNativeAriticle(article->SourceKey(), true);
        article_->SetIsPrivate(article->IsPrivate());
        article_->SetPermission(article->Permission());
    }
    stock_.Remove(article);
}

// Empties the other object, so that one piece can't be given back twice.
TakenArticle::TakenArticle(TakenArticle&& other) noexcept
    : stock_(std::move(other.stock_)), article_(std::exchange(other.article_, nullptr)) {}

TakenArticle& TakenArticle::operator=(TakenArticle&& other) noexcept {
    if (this == &other) return *this;
    // Must happen before stock_ is replaced, or the old piece would go to the wrong stock.
    GiveBack();
    stock_ = std::move(other.stock_);
    article_ = std::exchange(other.article_, nullptr);
    return *this;
}

void TakenArticle::GiveBack() {
    if (auto article = Use()) stock_.Add(article);
}

}  // namespace Vellmoor

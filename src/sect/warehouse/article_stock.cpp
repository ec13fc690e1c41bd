/*
 * Routes reading, adding and removing to a role's bag when an owner is set and to the warehouse
 * otherwise, and holds single pieces taken out of such a stock. Taking a piece removes it from the
 * stock at once and keeps it in a Hand, which listens to the save signals: it lays the piece back
 * before writing and takes it again afterwards. Giving back, destroying or overwriting the holder
 * returns the piece, while using it drops the Hand and returns nothing.
 */
#include "sect/warehouse/article_stock.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/signal.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "role/belongings/bag.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

std::vector<Shared<ArticleInstanceSP>> ArticleStock::Articles() const {
    if (owner_) return XiaKeExtension::GetArticleList(*owner_, false, {}, static_cast<int>(part_));
    auto all = System<ArticleSystem>().GetWareHouseArticleList();
    // Either flag is enough to leave an article out. Only the local list shrinks, not the
    // warehouse.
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

class TakenArticle::Hand : public Listener {
  public:
    Hand(ArticleStock stock, const Article& article) : stock_(std::move(stock)) {
        Take(article);
        auto& saves = VellmoorGameSaveMgr::Instance();
        // The signals are given the address of this Hand, so it must not move. TakenArticle keeps
        // it behind a unique_ptr, and moving the holder leaves the Hand where it is.
        saves.beforeWriting.Add(this, &Hand::LayBack);
        saves.afterWriting.Add(this, &Hand::TakeAgain);
    }

    const Article& Piece() const { return piece_; }
    void LayBack() { stock_.Add(piece_); }

  private:
    void Take(const Article& article) {
        piece_ = article;
        // A material is a stack in one record, so a single new piece is generated from its key,
        // with the private flag and permission copied for the way back. Anything else is held as
        // the record itself.
        if (ArticleFacts::IsMaterial(*article)) {
            piece_ = GenerateNativeAriticle(article->SourceKey(), true);
            piece_->SetIsPrivate(article->IsPrivate());
            piece_->SetPermission(article->Permission());
        }
        stock_.Remove(article);
    }

    // A material has gone into a stack with others of its kind.
    void TakeAgain() {
        auto all = stock_.Articles();
        auto found = std::ranges::find_if(all, [this](const Article& article) {
            return article == piece_ ||
                   (ArticleFacts::IsMaterial(*article) && article->SourceKey() == piece_->SourceKey() &&
                    article->IsPrivate() == piece_->IsPrivate());
        });
        if (found != all.end()) Take(*found);
    }

    ArticleStock stock_;
    Article piece_;
};

TakenArticle::TakenArticle() = default;
TakenArticle::TakenArticle(ArticleStock stock, const Article& article)
    : hand_(std::make_unique<Hand>(std::move(stock), article)) {}

TakenArticle::TakenArticle(TakenArticle&& other) noexcept = default;
TakenArticle::~TakenArticle() {
    GiveBack();
}

TakenArticle& TakenArticle::operator=(TakenArticle&& other) noexcept {
    // Without this check a self-assignment would lay the piece back and leave the holder empty.
    if (this == &other) return *this;
    GiveBack();
    hand_ = std::move(other.hand_);
    return *this;
}

const TakenArticle::Article& TakenArticle::Get() const {
    static const Article nothing;
    return hand_ ? hand_->Piece() : nothing;
}

TakenArticle::Article TakenArticle::Use() {
    // Emptying hand_ first means the destructor finds nothing to give back later. The result is
    // null if nothing was held.
    auto hand = std::exchange(hand_, nullptr);
    return hand ? hand->Piece() : nullptr;
}

void TakenArticle::GiveBack() {
    if (auto hand = std::exchange(hand_, nullptr)) hand->LayBack();
}

}  // namespace Vellmoor

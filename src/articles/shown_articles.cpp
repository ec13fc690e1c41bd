/*
 * Wraps an article so that a window can show it without knowing its class, and unwraps it again.
 * ShownArticle makes the wrapper and ArticleOf gets the article back from it.
 */
#include "articles/shown_articles.h"

#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "ui/framework/widgets/shown_article.h"

namespace Vellmoor {

namespace {

class ArticleInSlot final : public IShownArticle {
  public:
    explicit ArticleInSlot(const Shared<ArticleInstanceSP>& article) : article(article) {}

    // The look is put together anew at each call, so counts and flags are those of the moment; a
    // look kept by the caller doesn't follow later changes.
    ArticleLook Look() const override {
        auto type = ArticleFacts::Type(*article);
        // Equip and the other uses exclude each other: TagetUse, Use and WuXueMiJi set CanBeUsed,
        // Equip sets CanBeEquipped, and None sets neither.
        auto use = ArticleFacts::InteractionType(*article);
        return {.Name = ArticleFacts::Name(*article),
                .Icon = ArticleFacts::Icon(*article),
                .Features = ArticleFacts::Features(*article),
                .Level = ArticleFacts::Level(*article),
                .IsTreasure = article->IsTreasure(),
                .IsPrivate = article->IsPrivate(),
                .IsMaterial = type == ArticleType::Material,
                .ArticleCount = article->ArticleCount(),
                .IsConsumable = type == ArticleType::Consumable,
                .CurrentUseCount = article->CurrentUseCount(),
                .MaxUseCount = article->MaxUseCount(),
                .CanBeEquipped = use == AtcleInteractionType::Equip,
                .CanBeUsed = use != AtcleInteractionType::None && use != AtcleInteractionType::Equip};
    }

    const Shared<ArticleInstanceSP> article;
};

}  // namespace

Shared<IShownArticle> ShownArticle(const Shared<ArticleInstanceSP>& article) {
    return MakeShared<ArticleInSlot>(article);
}

Shared<ArticleInstanceSP> ArticleOf(const Shared<IShownArticle>& shown) {
    // Another kind of IShownArticle gives an empty result instead of a wrong article.
    auto slot = shown.As<ArticleInSlot>();
    return slot ? slot->article : nullptr;
}

}  // namespace Vellmoor

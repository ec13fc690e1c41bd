// One article in full, and how many of it the player wants, where it is for sale.
#pragma once

#include "articles/article_requests.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/look_at_article.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

class UILookArticleDetailPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UILookArticleDetailPopUpWin);

    void Bind(const LookAtArticle& asked);
    void Bind(const TradeArticle& asked, const ReplyTo<TradeArticle>& reply);

  private:
    void OnOpen() override;
    void ShowArticle(const Shared<ArticleInstanceSP>& article);
    void ShowNumber();

    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Label>, priceText);
    FIELD(Handle<Node>, numberGo);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Button>, addBtn);
    FIELD(Handle<Button>, reduceBtn);
    FIELD(Handle<Button>, interactionBtn);
    FIELD(Handle<Label>, interactionText);
    FIELD(Handle<Button>, cancelBtn);

    int price_ = 0, maxNumber_ = 1, number_ = 1;
};

}  // namespace Vellmoor

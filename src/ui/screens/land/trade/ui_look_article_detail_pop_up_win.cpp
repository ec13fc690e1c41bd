/*
 * Shows one article, either just to look at or to trade in some number. The Bind for the request
 * decides which controls are seen, the buttons set in OnOpen change number_, and ShowNumber
 * redraws number and total after each change.
 */
#include "ui/screens/land/trade/ui_look_article_detail_pop_up_win.h"

#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"

namespace Vellmoor {

void UILookArticleDetailPopUpWin::OnOpen() {
    WhileInUse(cancelBtn->clicked, [this] { Close(); });
    WhileInUse(addBtn->clicked, [this] {
        // Stops at the limit: with maxNumber_ 3, a press at 3 stays at 3. The other button stops
        // at 1.
        number_ = std::min(number_ + 1, maxNumber_);
        ShowNumber();
    });
    WhileInUse(reduceBtn->clicked, [this] {
        number_ = std::max(number_ - 1, 1);
        ShowNumber();
    });
}

void UILookArticleDetailPopUpWin::ShowArticle(const Shared<ArticleInstanceSP>& article) {
    lookedAt->Show(article);
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
}

void UILookArticleDetailPopUpWin::Bind(const LookAtArticle& asked) {
    ShowArticle(asked.article);
    // Both Binds set these three, so neither depends on which one ran before.
    priceText->GetNode().SetActive(false);
    numberGo->SetActive(false);
    interactionBtn->GetNode().SetActive(false);
}

void UILookArticleDetailPopUpWin::Bind(const TradeArticle& asked, const ReplyTo<TradeArticle>& reply) {
    ShowArticle(asked.article);
    price_ = asked.price;
    maxNumber_ = asked.maxNumber;
    number_ = 1;
    priceText->GetNode().SetActive(true);
    numberGo->SetActive(true);
    interactionBtn->GetNode().SetActive(true);
    interactionText->SetText(asked.action);
    ShowNumber();
    // number_ is read at the click, not when bound.
    WhileInUse(interactionBtn->clicked, [this, reply] { CloseWith(reply, number_); });
}

void UILookArticleDetailPopUpWin::ShowNumber() {
    priceText->SetText(Format("价格：{0}", {number_ * price_}));
    numberText->SetText(std::to_string(number_));
}

}  // namespace Vellmoor

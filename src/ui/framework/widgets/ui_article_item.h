// The slot in which an article lies: in the warehouse, a backpack, a shop or a list of rewards. Its window
// binds it in one of four modes after each AddWidget(), and then sets the callbacks that it needs.
#pragma once

#include "base/shared.h"
#include "ui/framework/widgets/shown_article.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// Which button a selected slot offers. Normal: what the article itself is good for.
NAMED_ENUM(AricleItemInteractionType, None, Normal, GiveBack, Carry, Transaction);

class UIArticleItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIArticleItem);
    using Callback = std::function<void(UIArticleItem& item)>;

    void SelectBind(Shared<IShownArticle> article);
    // Nothing but the icon can be touched.
    void OnlyReadBind(Shared<IShownArticle> article);
    void NormalBind(Shared<IShownArticle> article, AricleItemInteractionType iType);
    void TransactionBind(Shared<IShownArticle> article, int nPrice);
    // "{0}两", with the price in it.
    void SetTransactionPriceFormat(std::string_view format);
    void RefreshArticleInfo();

    const Shared<IShownArticle>& Article() const { return article_; }

    int32_t interactionPrice = 0;
    int32_t interactionCount = 0;
    Callback OnSelectLookCallback;    // it was selected
    Callback OnSelectingOnCallback;   // it was marked for a trade
    Callback OnSelectingOffCallback;  // and isn't any more
    Callback OnInteractionCallback;   // one of its buttons was pressed, or its icon

    FIELD(Handle<Toggle>, toggle);
    FIELD(Handle<Toggle>, selectToggle);
    FIELD(Handle<Label>, lableText);
    FIELD(Handle<Label>, numberText);

  private:
    void OnSpawn() override;
    void OnDespawn() override;
    void Bind(Shared<IShownArticle> article, AricleItemInteractionType type);
    void ForgetArticle();
    void ShowNoButtons();
    void Offer(const Handle<Button>& button);
    void OnSelectLookNormal(bool isOn);
    void OnSelecting(bool isOn);
    void OnInteractionClick();
    void Call(const Callback& callback);

    FIELD(Handle<Group>, canvaGroup);
    FIELD(Handle<Image>, bcakgroundImage);
    FIELD(Handle<Image>, cheackMarkImage);
    FIELD(Handle<Image>, iconImage);
    FIELD(Handle<Node>, lockIcon);
    FIELD(Handle<Button>, IconBtn);
    FIELD(Handle<Node>, interactionGo);
    FIELD(Handle<Button>, equipBtn);
    FIELD(Handle<Button>, useBtn);
    FIELD(Handle<Button>, giveBackBtn);
    FIELD(Handle<Button>, carryBtn);
    FIELD(Handle<Node>, transactionGo);
    FIELD(Handle<Node>, transactionNormalBg);
    FIELD(Handle<Node>, transactionTreasureBg);
    FIELD(Handle<Label>, transactionNumberText);

    AricleItemInteractionType interactionType_ = AricleItemInteractionType::None;
    Shared<IShownArticle> article_;
};

}  // namespace Vellmoor

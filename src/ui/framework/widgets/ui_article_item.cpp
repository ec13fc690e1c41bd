/*
 * Fills a reused slot with an article and offers the buttons that suit its mode. The public ways
 * of binding all lead through Bind, which ends the former use, stores article and mode and draws
 * the look; each mode then connects its signals for as long as this use lasts. What the player
 * does comes back through these handlers to the owner's callbacks. OnSpawn clears the slot, so
 * binding has to follow it.
 */
#include "ui/framework/widgets/ui_article_item.h"

#include "base/format.h"
#include "base/utf8.h"
#include "resource/paths/picture_paths.h"

namespace Vellmoor {

using Type = AricleItemInteractionType;

namespace {

std::string ShortName(const std::string& name) {
    // Up to six characters stay whole; a name of seven becomes its first five and "...". It counts
    // characters, not bytes, so that no Chinese character is cut in two.
    return CharacterCount(name) < 7 ? name : std::string(Characters(name, 0, 5)) + "...";
}

std::string CountOf(const ArticleLook& look) {
    // A stack of 3 gives "X3", and a consumable with 2 and a maximum of 5 gives "2/5". Being a
    // material is asked first; a single piece or a single use shows nothing.
    if (look.IsMaterial && look.ArticleCount > 1) return Format("X{0}", {look.ArticleCount});
    if (look.IsConsumable && look.MaxUseCount > 1)
        return Format("{0}/{1}", {look.CurrentUseCount, look.MaxUseCount});
    return "";
}

// One thing at a time is looked at in a list, whatever else is ticked there.
void JoinListAround(engine::Toggle& looked) {
    // Climbs from the parent and joins the nearest group; when there is none up to the root, the
    // toggle stays as it is.
    for (auto node = looked.GetNode().Parent(); node; node = node->Parent()) {
        if (auto list = node->Get<engine::ToggleGroup>()) return looked.SetGroup(list);
    }
}

}  // namespace

// --- Its service ---

void UIArticleItem::OnSpawn() {
    // Comes first, so that switching the toggles off below finds no callback left to call.
    ForgetArticle();
    canvaGroup->SetInteractable(false);
    for (const auto* one : {&toggle, &selectToggle}) {
        (*one)->LeaveGroup();
        (*one)->SetOn(false);
    }
    IconBtn->GetNode().SetActive(false);
    transactionGo->SetActive(false);
    ShowNoButtons();
    Hide();
}

void UIArticleItem::OnDespawn() {
    // Lets go of the article and of whatever the callbacks have captured while the slot lies
    // unused.
    ForgetArticle();
}

void UIArticleItem::ForgetArticle() {
    article_ = nullptr;
    interactionPrice = interactionCount = 0;
    OnSelectLookCallback = OnSelectingOnCallback = OnSelectingOffCallback = OnInteractionCallback = nullptr;
}

// --- Modes ---

void UIArticleItem::Bind(Shared<IShownArticle> article, Type type) {
    EndUse();  // of the article that was bound before
    Show();
    canvaGroup->SetInteractable(true);
    if (!toggle->GetGroup()) JoinListAround(*toggle);
    // Must not be empty: RefreshArticleInfo and the handlers look at it without asking.
    article_ = std::move(article);
    interactionType_ = type;
    RefreshArticleInfo();
}

void UIArticleItem::SelectBind(Shared<IShownArticle> article) {
    // With None, selecting offers no button and only calls OnSelectLookCallback.
    NormalBind(std::move(article), Type::None);
}

void UIArticleItem::OnlyReadBind(Shared<IShownArticle> article) {
    Bind(std::move(article), Type::None);
    // The toggle can't be switched here; a click on the icon button goes straight to
    // OnInteractionCallback instead.
    toggle->SetInteractable(false);
    IconBtn->GetNode().SetActive(true);
    WhileInUse(IconBtn->clicked, &UIArticleItem::OnInteractionClick);
}

void UIArticleItem::NormalBind(Shared<IShownArticle> article, Type iType) {
    Bind(std::move(article), iType);
    // The same slot may have been bound by OnlyReadBind before, which turns this off.
    toggle->SetInteractable(true);
    WhileInUse(toggle->changed, &UIArticleItem::OnSelectLookNormal);
    for (const auto* button : {&equipBtn, &useBtn, &giveBackBtn, &carryBtn})
        WhileInUse((*button)->clicked, &UIArticleItem::OnInteractionClick);
}

void UIArticleItem::TransactionBind(Shared<IShownArticle> article, int nPrice) {
    Bind(std::move(article), Type::Transaction);
    interactionPrice = nPrice;
    // The background goes by the word among the features, while the frame drawn in
    // RefreshArticleInfo goes by IsTreasure.
    bool isTreasure = article_->Look().Features.find("珍宝") != std::string::npos;
    transactionGo->SetActive(true);
    transactionNormalBg->SetActive(!isTreasure);
    transactionTreasureBg->SetActive(isTreasure);
    // Two toggles work side by side: this one for looking at the article, the other for picking
    // it, each with its own callbacks.
    WhileInUse(toggle->changed, &UIArticleItem::OnSelectLookNormal);
    WhileInUse(selectToggle->changed, &UIArticleItem::OnSelecting);
}

void UIArticleItem::SetTransactionPriceFormat(std::string_view format) {
    // Needs the price that TransactionBind stores, so it has to be called after it. With a price
    // of 50, "{0}两" becomes "50两".
    transactionNumberText->SetText(Format(format, {interactionPrice}));
}

// --- Look ---

void UIArticleItem::RefreshArticleInfo() {
    using namespace VellmoorPathSetting;
    ArticleLook look = article_->Look();
    lableText->SetText(ShortName(look.Name));
    numberText->SetText(CountOf(look));
    lockIcon->SetActive(look.IsPrivate);
    bcakgroundImage->SetSprite(
        Format(look.IsTreasure ? ArticleTreasureFrameFileFormat : ArticleFrameFileFormat, {look.Level}));
    cheackMarkImage->SetSprite(Format(
        look.IsTreasure ? ArticleTreasureLightFrameFileFormat : ArticleLightFrameFileFormat, {look.Level}));
    iconImage->SetSprite(Format(ArticleIconPath, {look.Icon}));
}

void UIArticleItem::ShowNoButtons() {
    interactionGo->SetActive(false);
    for (const auto* button : {&equipBtn, &useBtn, &giveBackBtn, &carryBtn})
        (*button)->GetNode().SetActive(false);
}

void UIArticleItem::Offer(const Handle<Button>& button) {
    interactionGo->SetActive(true);
    button->GetNode().SetActive(true);
}

// --- What the player does ---

void UIArticleItem::OnSelectLookNormal(bool isOn) {
    // Clears the buttons in both cases: switching off leaves none, and switching on begins without
    // those of an earlier look.
    ShowNoButtons();
    if (!isOn) return;
    ArticleLook look = article_->Look();
    if (interactionType_ == Type::Carry) Offer(carryBtn);
    if (interactionType_ == Type::GiveBack) Offer(giveBackBtn);
    // In this mode both buttons may appear, for an article that can be equipped and used.
    if (interactionType_ == Type::Normal && look.CanBeEquipped) Offer(equipBtn);
    if (interactionType_ == Type::Normal && look.CanBeUsed) Offer(useBtn);
    Call(OnSelectLookCallback);
}

void UIArticleItem::OnSelecting(bool isOn) {
    // Either callback may be unset; Call then does nothing.
    Call(isOn ? OnSelectingOnCallback : OnSelectingOffCallback);
}

void UIArticleItem::OnInteractionClick() {
    Call(OnInteractionCallback);
}

// A copy is called: the callback may give this slot back.
void UIArticleItem::Call(const Callback& callback) {
    // Giving the slot back sets the stored callbacks to null, which would destroy the function
    // while it is still running.
    if (auto call = callback) call(*this);
}

}  // namespace Vellmoor

/*
 * Fills two kinds of shop from a story card: a trader with goods to buy and sell, and a list paid
 * for with travel points. The trader's page redraws all its rows from the shared shop after each
 * trade or switch of a toggle, so the rows keep no state that could grow stale. A click on a row
 * asks how many, and the answer trades and redraws. The travel items ask for a plain yes or no,
 * then switch off their own button and have the page refresh its points.
 */
#include "ui/screens/story/cards/shop_page.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_requests.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/utf8.h"
#include "log/game_debug.h"
#include "resource/paths/picture_paths.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

std::string ShortName(const std::string& name) {
    // Six characters stay whole; seven become the first five and three dots.
    constexpr size_t most = 6, kept = 5;
    return CharacterCount(name) > most ? std::string(Characters(name, 0, kept)) + "..." : name;
}

// A stack of three materials reads "X3" and a single one nothing; other articles show current and
// greatest use count, if they can be used more than once.
std::string CountOf(ArticleInstanceSP& article) {
    if (ArticleFacts::IsMaterial(article))
        return article.ArticleCount() > 1 ? Format("X{0}", {article.ArticleCount()}) : "";
    if (article.MaxUseCount() > 1)
        return Format("{0}/{1}", {article.CurrentUseCount(), article.MaxUseCount()});
    return "";
}

}  // namespace

// --- A trader ---

void CarGood::Bind(const CarShop::Good& good, std::function<void()> touched) {
    // A row is bound again on every redraw, so the former click has to be let go before a new one
    // is connected.
    EndUse();
    GetNode().SetActive(true);
    bool isThere = good.article != nullptr;
    icon->GetNode().SetActive(isThere);
    goodBtn->SetInteractable(isThere);
    priceText->SetText(isThere ? std::to_string(good.price) + "两" : "已售");
    nameText->SetText(isThere ? ShortName(ArticleFacts::Name(*good.article)) : "");
    numberText->SetText(isThere ? CountOf(*good.article) : "");
    // A good that is sold has no article: what follows would dereference null, and its button
    // needs no click.
    if (!isThere) return;
    icon->SetSprite(Format(VellmoorPathSetting::ArticleIconPath, {ArticleFacts::Icon(*good.article)}));
    WhileInUse(goodBtn->clicked, std::move(touched));
}

void CarGood::Empty() {
    EndUse();
    GetNode().SetActive(false);
}

void ShopPage::Bind(const Shared<StoryCar>& car) {
    EndUse();
    shop_ = car->shop;
    descText->SetText(car->desc);
    bool hasOnlyOwn = CarShop::HasOnlyOwnPurse();
    moneySwitchToggles[0]->SetInteractable(!hasOnlyOwn);
    // The first toggle stands for the shared money, the second for the own purse. With only the
    // own purse the first is locked and the second chosen.
    moneySwitchToggles[hasOnlyOwn ? 1 : 0]->SetOn(true);
    buyOrSellToggles[0]->SetOn(true);
    // Connected after the toggles are set, so that setting them does not already draw; the call
    // below draws once.
    for (const auto& toggle : buyOrSellToggles) WhileInUse(toggle->changed, [this](auto...) { ShowGoods(); });
    ShowGoods();
}

void ShopPage::ShowGoods() {
    moneyGo->SetActive(IsBuying());
    for (size_t i = 0; i < moneySwitchTexts.size(); ++i)
        moneySwitchTexts[i]->SetText(std::to_string(CarShop::GetMoney(i == 1)) + "两");
    auto& shown = IsBuying() ? shop_->goods : shop_->own;
    for (size_t i = 0; i < goods.size(); ++i) {
        if (i < shown.size())
            goods[i]->Bind(shown[i], [this, &good = shown[i]] { Trade(good); });
        else
            goods[i]->Empty();
    }
}

void ShopPage::Trade(CarShop::Good& good) {
    bool isBuying = IsBuying();
    // Materials can be traded up to the whole stack, anything else one at a time.
    int most = ArticleFacts::IsMaterial(*good.article) ? good.article->ArticleCount() : 1;
    TradeArticle asked{good.article, isBuying ? "购买" : "卖出", good.price, most};
    // Holding the shop keeps the good's list alive while the question is open, even if the page is
    // bound to another card. Buying or selling is fixed when asked; the purse is read when the
    // answer comes.
    Ask(this, asked, [this, &good, isBuying, shop = shop_](std::optional<int> count) {
        if (!count) return;
        isBuying ? shop->Buy(good, *count, IsOwnPurse()) : shop->Sell(good, *count);
        // The page may show another shop by now, and then there is nothing to redraw.
        if (shop == shop_) ShowGoods();
    });
}

// --- What the points of a journey buy ---

void TravelShopItem::Bind(const TravelExploreShopItems& item, std::function<void()> whenBought) {
    EndUse();
    // Kept as a copy, since the purchase happens later, after the question is answered.
    item_ = item;
    whenBought_ = std::move(whenBought);
    Desc->SetText(item.desc);
    NeedPointText->SetText(std::to_string(item.costPoint));
    executeButton->SetInteractable(true);
    WhileInUse(executeButton->clicked, &TravelShopItem::OnExecute);
}

void TravelShopItem::OnExecute() {
    UIUtility::OpenSystemPopUpPanel2TwoSelect("是否确认购买?", "确认", "取消", [this] {
        if (!System<TravelSystem>().BuyTravelShopItem(item_))
            return UIUtility::DisplyPopUpText("远行点数不够！");
        GameDebug::Log("购买远行商品");
        // Bought once, the item stays locked until it is bound again.
        executeButton->SetInteractable(false);
        whenBought_();
    });
}

void TravelShopPage::Bind(const Shared<StoryCar>& car) {
    for (size_t i = 0; i < cards.size(); ++i) {
        bool isThere = i < car->travelShop.size();
        cards[i]->GetNode().SetActive(isThere);
        if (isThere) cards[i]->Bind(car->travelShop[i], [this] { ShowPoints(); });
    }
    ShowPoints();
}

void TravelShopPage::ShowPoints() {
    ownPointText->SetText(Format("游历点{0}", {System<TravelSystem>().Now().travelPoint}));
}

}  // namespace Vellmoor

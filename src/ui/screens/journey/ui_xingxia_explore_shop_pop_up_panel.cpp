/*
 * Sells cards for the points earned on the journey. Binding the panel makes a ShopCardItem for
 * each card on offer; a click on one asks the player, pays through TravelSystem, and turns the
 * card over to show what was bought. The card calls back to the panel after a purchase, so that
 * the remaining points are shown anew.
 */
#include "ui/screens/journey/ui_xingxia_explore_shop_pop_up_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

std::string IconOf(const TravelExploreShopItems& card) {
    return Format("Assets/art/icons/{0}.svg", {card.icon});
}

}  // namespace

void ShopCardItem::Bind(const TravelExploreShopItems& card, std::function<void()> bought) {
    config_ = card;
    bought_ = std::move(bought);
    Title->SetText(card.showName);
    Desc->SetText(card.desc);
    NeedPointText->SetText(Format("游历点：{0}", {card.costPoint}));
    // Until it is bought, a card shows this common picture; its own icon appears in TurnOver.
    cardImage->SetSprite("Assets/art/icons/scroll-tied.svg");
    buyText->SetText("换取");
    buyBtn->SetInteractable(true);
    WhileInUse(buyBtn->clicked, [this] { Start(OfferToBuy()); });
}

engine::Routine ShopCardItem::OfferToBuy() {
    // The answer is the index of the chosen button, so anything but 0 means no.
    if (co_await AskPlayer("是否确认购买?", {"确认", "取消"}) != 0) co_return;
    auto paid = System<TravelSystem>().BuyTravelShopItem(config_);
    if (!paid) {
        UIUtility::DisplyPopUpText(paid.Why());
        co_return;
    }
    // Locked before the turning starts, since that takes over half a second and the card must not
    // be sold twice meanwhile.
    buyBtn->SetInteractable(false);
    bought_();
    co_await TurnOver();
}

// On its other side stands what it was.
engine::Routine ShopCardItem::TurnOver() {
    auto& node = cardImage->GetNode();
    auto narrow = [&node](float share) { node.SetLocalScale({share, 1, 1}); };
    for (float share = 1; share > 0; share -= 0.1f) {
        narrow(share);
        co_await engine::Seconds(0.03f);
    }
    // The picture and texts change while the card is at its narrowest, so the swap isn't noticed.
    cardImage->SetSprite(IconOf(config_));
    buyText->SetText("已购买");
    Desc->SetText(config_.feedbackInfo);
    for (float share = 0; share < 1; share += 0.1f) {
        narrow(share);
        co_await engine::Seconds(0.03f);
    }
    // The loop ends with a share of about 0.9, so the full width has to be set here.
    narrow(1);
}

void UIXingxiaExploreShopPopUpPanel::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
}

void UIXingxiaExploreShopPopUpPanel::Bind(const ShowExploreShop& asked) {
    // Cards of an earlier offer go first, or they would pile up when the panel is bound again.
    DestroyAllWidget<ShopCardItem>();
    for (const auto& offered : asked.cards)
        AddWidget<ShopCardItem>(card, cardContent).Bind(offered, [this] { ShowPoints(); });
    ShowPoints();
}

void UIXingxiaExploreShopPopUpPanel::ShowPoints() {
    pointText->SetText(Format("当前游历点数：{0}", {System<TravelSystem>().Now().travelPoint}));
}

}  // namespace Vellmoor

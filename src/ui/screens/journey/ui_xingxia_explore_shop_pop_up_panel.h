// A shop on the way, in which the points of the journey are the money.
#pragma once

#include "travel/travel_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

// One card on offer, which sells itself and stays in place, turned over, once it is sold.
class ShopCardItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ShopCardItem);

    // Calls bought after a payment has succeeded, before the card turns; a refusal or a failed
    // payment doesn't call it.
    void Bind(const TravelExploreShopItems& card, std::function<void()> bought);

  private:
    engine::Routine OfferToBuy();
    engine::Routine TurnOver();

    FIELD(Handle<Label>, Title);
    FIELD(Handle<Label>, Desc);
    FIELD(Handle<Label>, NeedPointText);
    FIELD(Handle<Image>, cardImage);
    FIELD(Handle<Button>, buyBtn);
    FIELD(Handle<Label>, buyText);

    // A copy, as it is needed again when the player buys, long after Bind.
    TravelExploreShopItems config_;
    std::function<void()> bought_;
};

class UIXingxiaExploreShopPopUpPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingxiaExploreShopPopUpPanel);

    void Bind(const ShowExploreShop& asked);

  private:
    void OnOpen() override;
    void ShowPoints();

    FIELD(Handle<Label>, pointText);
    FIELD(Handle<Node>, cardContent);
    // The pattern from which the cards in cardContent are made.
    FIELD(Handle<Node>, card);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor

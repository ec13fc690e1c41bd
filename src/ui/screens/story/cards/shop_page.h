// A trader, or what the points of a journey buy.
#pragma once

#include "adventure/cards/car_shop.h"
#include "ui/screens/story/cards/car_page.h"

namespace Vellmoor {

// One row of the trader's list. It is handed a good and what to do when touched, and knows neither
// the shop nor whether it is bought or sold.
class CarGood final : public ReusedView {
  public:
    COMPONENT_FIELDS(CarGood);

    void Bind(const CarShop::Good& good, std::function<void()> touched);
    void Empty();

  private:
    FIELD(Handle<Button>, goodBtn);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, priceText);
};

// The toggles themselves hold the choice of direction and purse; there is no second copy that
// would have to be kept in step.
class ShopPage final : public CarPage {
  public:
    COMPONENT_FIELDS(ShopPage);

    void Bind(const Shared<StoryCar>& car) override;

  private:
    // The order in the list matters: first buying, then selling.
    bool IsBuying() const { return buyOrSellToggles[0]->IsOn(); }
    // Here the own purse comes second, as in the texts that show the money.
    bool IsOwnPurse() const { return moneySwitchToggles[1]->IsOn(); }
    void ShowGoods();
    void Trade(CarShop::Good& good);

    FIELD(Handle<Label>, descText);
    FIELD(std::vector<Handle<Toggle>>, buyOrSellToggles);
    FIELD(Handle<Node>, moneyGo);
    FIELD(std::vector<Handle<Toggle>>, moneySwitchToggles);
    FIELD(std::vector<Handle<Label>>, moneySwitchTexts);
    FIELD(std::vector<Handle<CarGood>>, goods);

    // Shared with an open question, which compares it to tell whether the page still shows the
    // same shop.
    std::shared_ptr<CarShop> shop_;
};

// An item offered for travel points.
class TravelShopItem final : public ReusedView {
  public:
    COMPONENT_FIELDS(TravelShopItem);

    void Bind(const TravelExploreShopItems& item, std::function<void()> whenBought);

  private:
    void OnExecute();

    FIELD(Handle<Label>, Desc);
    FIELD(Handle<Label>, NeedPointText);
    FIELD(Handle<Button>, executeButton);

    TravelExploreShopItems item_;
    // Called after a purchase that succeeded, not after a refused one.
    std::function<void()> whenBought_;
};

// Cards beyond the number of items are hidden.
class TravelShopPage final : public CarPage {
  public:
    COMPONENT_FIELDS(TravelShopPage);

    void Bind(const Shared<StoryCar>& car) override;

  private:
    void ShowPoints();

    FIELD(Handle<Label>, ownPointText);
    FIELD(std::vector<Handle<TravelShopItem>>, cards);
};

}  // namespace Vellmoor

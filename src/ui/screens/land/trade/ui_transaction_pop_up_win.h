// A shop: its goods on the counter, sorted by kind, and what the sect could sell there. The player ticks what
// he wants, and sees what it costs beside what he has.
#pragma once

#include "sect/money/deals.h"
#include "story/scenes/scene_windows.h"
#include "ui/framework/widgets/ui_article_item.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/cards/looked_at.h"

namespace Vellmoor {

class TransactionGoodSP;
enum class CurrencyType : int32_t;

class UITransactionPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UITransactionPopUpWin);

    void Bind(const TradeWith& asked);

  private:
    using Good = Shared<TransactionGoodSP>;
    struct Shelf {
        std::string name, tag;
        bool operator==(const Shelf&) const = default;
    };

    void OnOpen() override;
    void OnClose() override;

    // The customer: whose purse pays, and whose goods are for sale
    void PayWith(CurrencyType currency);
    void ChangeCurrency();
    std::vector<Shelf> ShelvesToBuy() const;
    std::vector<Shelf> ShelvesToSell() const;

    // What lies on the counter
    void Turn(bool isBuying);
    void ShowShelves();
    void ShowShelf(size_t index);
    std::string TickedBeside(const std::vector<Good>& goods) const;
    void PutBackTicked();
    std::string WhenGoodsCome() const;
    const std::vector<Good>& Goods() const;
    engine::Routine AddGoods(std::vector<Good> goods);
    void AddGood(const Good& good);
    void LookAt(UIArticleItem& item);
    void RefreshCount();
    void ChangeCount(int by);
    void TakeAll();
    int MostOf(const UIArticleItem& item) const;

    // The deal
    DealItems Ticked() const;
    void RefreshMoney();
    void Confirm();
    void TellPurchase(const DealItems& items) const;
    void Restock();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Node>, switchBuyOrSell);
    FIELD(Handle<Toggle>, buyToggle);
    FIELD(Handle<Toggle>, sellToggle);
    FIELD(std::vector<Handle<Label>>, moneyText);
    FIELD_AS("articleTypeSwitchToggle", std::vector<Handle<Toggle>>, shelfToggles);
    FIELD(Handle<ScrollArea>, scroll);
    FIELD(Handle<Node>, articleContent);
    FIELD(Handle<LookedAt>, lookedAt);
    FIELD(Handle<Node>, numberGo);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Button>, addBtn);
    FIELD(Handle<Button>, reduceBtn);
    FIELD(Handle<Button>, allBtn);
    FIELD(Handle<Button>, refreshGoodsBtn);
    FIELD(Handle<Label>, refreshCountText);
    FIELD(Handle<Button>, changeHuobiBtn);
    FIELD(Handle<Label>, huobiText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    TradeWith asked_;
    CurrencyType currency_{};
    bool isTraveling_ = false, isBuying_ = true;
    std::unique_ptr<Customer> customer_;
    std::vector<Good> recycleList_;
    std::vector<Shelf> shelves_;
    size_t shelf_ = 0;
    DealItems onOtherShelves_;  // and ticked there
    Handle<UIArticleItem> looked_;
    engine::RoutineHandle listing_;
};

}  // namespace Vellmoor

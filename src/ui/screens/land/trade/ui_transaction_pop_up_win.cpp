/*
 * Runs a shop window where goods are ticked shelf by shelf and dealt with together. Bind picks the
 * currency, PayWith makes the customer for it, Turn chooses between buying and selling, and
 * ShowShelf lays out one shelf. Ticks on the visible shelf live in the item widgets, the others in
 * onOtherShelves_; Ticked joins the two, and the sums and Confirm work from that list.
 * RefreshMoney brings the sums, the buttons and the count panel up to date after a change. Bind
 * must come before any use of the shelves, which read asked_ and customer_.
 */
#include "ui/screens/land/trade/ui_transaction_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "articles/article_facts.h"
#include "articles/effect_descriptions.h"
#include "articles/records/article_instance_sp.h"
#include "articles/shown_articles.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/texts/display_texts.h"
#include "game/texts/gs_text.h"
#include "game/texts/gs_text_key.h"
#include "role/records/role_sp.h"
#include "sect/money/shops.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"
#include "travel/travel_customer.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"
#include "ui/screens/land/building/promise_of_house.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Without a '#', find returns npos and the whole line comes back; "药材#5" gives "药材".
std::string BeforeNumber(const std::string& line) {
    return line.substr(0, line.find('#'));
}

// Of a material one takes as many as one likes.
bool IsCounted(const UIArticleItem& item) {
    // A missing article gives false, so once this is true the caller may use the article
    // unchecked.
    auto article = ArticleOf(item.Article());
    return article && item.selectToggle->IsOn() && ArticleFacts::IsMaterial(*article);
}

std::string Without(std::string text, std::string_view part) {
    auto at = text.find(part);
    return at == std::string::npos ? text : text.erase(at, part.size());
}

}  // namespace

void UITransactionPopUpWin::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(confirmBtn->clicked, &UITransactionPopUpWin::Confirm);
    WhileInUse(addBtn->clicked, [this] { ChangeCount(1); });
    WhileInUse(reduceBtn->clicked, [this] { ChangeCount(-1); });
    WhileInUse(allBtn->clicked, &UITransactionPopUpWin::TakeAll);
    WhileInUse(refreshGoodsBtn->clicked, &UITransactionPopUpWin::Restock);
    WhileInUse(changeHuobiBtn->clicked, &UITransactionPopUpWin::ChangeCurrency);
    WhileInUse(buyToggle->changed, [this](bool isOn) { Turn(isOn); });
    for (size_t i = 0; i < shelfToggles.size(); ++i) {
        // i is captured by value, as the loop is long over when a click comes. A toggle going off
        // is ignored; the one going on does the showing.
        WhileInUse(shelfToggles[i]->changed, [this, i](bool isOn) {
            if (isOn) ShowShelf(i);
        });
    }
}

void UITransactionPopUpWin::OnClose() {
    // The routine stops first, since it could otherwise add goods to a closed window on a later
    // frame.
    listing_.Stop();
    asked_ = {};
    customer_.reset();
    recycleList_.clear();
    shelves_.clear();
    onOtherShelves_.clear();
    looked_ = {};
}

void UITransactionPopUpWin::Bind(const TradeWith& asked) {
    asked_ = asked;
    // Scenes also say so when they lead on to another one, at home: only a journey has its purse.
    isTraveling_ = asked.isTraveling && GameLoadingState::s_targetState() == GameStatus::Travel;
    titleText->SetText(asked_.shop->Key.Get());
    auto currency = FromText<CurrencyType>(TransactionTable::GetTable(asked_.shop->Key.Get())->currencyType);
    bool isFree = currency == CurrencyType::HallvarAndPersonalMoney;
    changeHuobiBtn->GetNode().SetActive(isFree);
    PayWith(isFree ? CurrencyType::HallvarMoney : currency);
}

// --- Who pays ---

void UITransactionPopUpWin::PayWith(CurrencyType currency) {
    currency_ = currency;
    auto buyer = asked_.buyer;
    // The order of the tests matters: favour and personal money are settled before travel is asked
    // about, so a traveller who pays for himself gets a PersonCustomer limited to the private
    // part, not a TravelCustomer. On a journey without a buyer the sect pays.
    if (currency == CurrencyType::RenQing)
        customer_ = std::make_unique<FavourCustomer>(
            System<GameWorldSystem>().GetFaction(asked_.shop->OwnerKey.Get()));
    else if (currency == CurrencyType::PersonalMoney)
        customer_ = std::make_unique<PersonCustomer>(
            buyer, isTraveling_ ? ArticleStock::Part::Private : ArticleStock::Part::All);
    else if (isTraveling_ && buyer)
        customer_ = std::make_unique<TravelCustomer>(buyer);
    else
        customer_ = std::make_unique<SectCustomer>();
    huobiText->SetText(currency == CurrencyType::PersonalMoney ? "付钱：个人资金" : "付钱：门派资金");

    bool canSell = !ShelvesToSell().empty(), canBuy = !ShelvesToBuy().empty();
    switchBuyOrSell->SetActive(canSell && canBuy);
    // A toggle that already stands right would report no change, so Turn is called directly.
    // Otherwise the change reaches Turn through the handler from OnOpen, which listens to
    // buyToggle alone.
    if (buyToggle->IsOn() == canBuy) return Turn(canBuy);
    (canBuy ? buyToggle : sellToggle)->SetOn(true);  // which turns the counter
}

void UITransactionPopUpWin::ChangeCurrency() {
    // PayWith leads to Turn, which puts back all ticks: goods to sell come from the customer's
    // stock, and the customer has just been replaced.
    PayWith(currency_ == CurrencyType::HallvarMoney ? CurrencyType::PersonalMoney
                                                    : CurrencyType::HallvarMoney);
}

// "[Fix]图纸#..." is the shelf 图纸; several lines can fill one shelf.
std::vector<UITransactionPopUpWin::Shelf> UITransactionPopUpWin::ShelvesToBuy() const {
    std::vector<Shelf> list;
    for (const auto& line : Split(TransactionTable::GetTable(asked_.shop->Key.Get())->saleSets, "\n")) {
        if (line.empty()) continue;
        auto name = Without(Without(BeforeNumber(line), "[Fix]"), "Tag:");
        // The first line with a name decides its place, and later ones add no shelf: "[Fix]图纸#2"
        // and "图纸#1" both give 图纸.
        if (Shelf shelf{name, name}; std::ranges::find(list, shelf) == list.end()) list.push_back(shelf);
    }
    return list;
}

std::vector<UITransactionPopUpWin::Shelf> UITransactionPopUpWin::ShelvesToSell() const {
    std::vector<Shelf> list;
    // An empty list makes PayWith hide the switch, so favour can be spent here but not earned by
    // selling.
    if (currency_ == CurrencyType::RenQing) return list;
    for (const auto& line : Split(TransactionTable::GetTable(asked_.shop->Key.Get())->purchasTags, "\n")) {
        // The name loses "Tag:" but the tag keeps it: "Tag:药材#5" gives 药材 and "Tag:药材". ShowShelf
        // compares the tag with that of the goods, so both must have the same form.
        if (!line.empty()) list.push_back({Without(BeforeNumber(line), "Tag:"), BeforeNumber(line)});
    }
    return list;
}

// --- The counter ---

void UITransactionPopUpWin::Turn(bool isBuying) {
    // The toggle can report a change before Bind has made a customer, and there is nothing to show
    // then.
    if (!customer_) return;
    PutBackTicked();
    isBuying_ = isBuying;
    shelves_ = isBuying ? ShelvesToBuy() : ShelvesToSell();
    bool canRestock = TransactionTable::GetTable(asked_.shop->Key.Get())->manualRefreshCount != "0";
    refreshGoodsBtn->GetNode().SetActive(isBuying && canRestock);
    // Built once for the whole turn; ShowShelf filters it by tag, and Confirm strikes out what is
    // gone.
    if (!isBuying) {
        recycleList_ = GenerateTransactionRecycleGoodsList(
            customer_->Stock().Articles(), TransactionTable::GetTable(asked_.shop->Key.Get())->purchasTags);
    }
    ShowShelves();
}

void UITransactionPopUpWin::ShowShelves() {
    for (size_t i = 0; i < shelfToggles.size(); ++i) {
        shelfToggles[i]->GetNode().SetActive(i < shelves_.size());
        if (i >= shelves_.size()) continue;
        for (const auto& face : shelfToggles[i]->GetNode().Children()) {
            if (auto label = face->Get<Label>()) label->SetText(shelves_[i].name);
        }
    }
    if (shelfToggles[0]->IsOn())
        ShowShelf(0);
    else
        shelfToggles[0]->SetOn(true);
}

std::string UITransactionPopUpWin::WhenGoodsCome() const {
    auto owner = FromText<OwnerType>(TransactionTable::GetTable(asked_.shop->Key.Get())->ownerType);
    std::string when = owner == OwnerType::Faction ? "每旬换一批货。" : "每月初一换一批货。";
    return currency_ == CurrencyType::RenQing
               ? when + "这里只认人情。相熟以后，在「概况」里派个管事来，一旬一旬攒得下。"
               : when;
}

const std::vector<Shared<TransactionGoodSP>>& UITransactionPopUpWin::Goods() const {
    return isBuying_ ? asked_.shop->GoodsList.Get() : recycleList_;
}

void UITransactionPopUpWin::ShowShelf(size_t index) {
    // Ticked must be read before PutBackTicked, which destroys the items and clears
    // onOtherShelves_. Afterwards all ticks wait in onOtherShelves_, even those of the shelf being
    // shown, and AddGood takes them out again as it lays the goods.
    auto ticked = Ticked();
    PutBackTicked();
    onOtherShelves_ = std::move(ticked);
    shelf_ = index;
    std::vector<Good> goods;
    if (index < shelves_.size()) {
        std::ranges::copy_if(Goods(), std::back_inserter(goods),
                             [&](const Good& good) { return good->Tag.Get() == shelves_[index].tag; });
    }
    // This has to come before AddGoods, which takes over the goods and removes from
    // onOtherShelves_ the ones it ticks again.
    auto elsewhere = TickedBeside(goods);
    // A routine still laying out the former shelf would mix its goods with the new ones.
    listing_.Stop();
    listing_ = Start(AddGoods(std::move(goods)));
    scroll->SetScrolled({});
    auto advice = isBuying_ ? "随意看。点一样东西，细瞧；勾上，便是要买。\n" + WhenGoodsCome()
                            : "要出手什么？点一样东西，细瞧；勾上，便是要卖。";
    lookedAt->Clear(elsewhere.empty() ? advice : "别的架上勾了" + elsewhere + "，都算数。看好了，一起成交。");
    RefreshMoney();
}

// The names of what is ticked and lies on another shelf than these goods.
std::string UITransactionPopUpWin::TickedBeside(const std::vector<Good>& goods) const {
    std::vector<std::string> names;
    for (const auto& item : onOtherShelves_) {
        if (std::ranges::none_of(
                goods, [&](const Good& good) { return good->AticleInstance.Get() == item.article; }))
            names.push_back(ArticleFacts::Name(*item.article));
    }
    return Join(names, "、");
}

void UITransactionPopUpWin::PutBackTicked() {
    // The items take their counts with them, so whoever wants to keep the ticks reads Ticked
    // first. looked_ refers to one of these items and has to be cleared along with them.
    DestroyAllWidget<UIArticleItem>();
    onOtherShelves_.clear();
    looked_ = {};
}

// They are laid out a few at a time, so that a full shop doesn't hold up the game.
engine::Routine UITransactionPopUpWin::AddGoods(std::vector<Good> goods) {
    // The goods come by value because the routine lives on after ShowShelf returns. 20 goods are
    // laid in lots of 8, 8 and 4, with a frame between them. A ticked one still waiting stays in
    // onOtherShelves_, so the sum is right meanwhile.
    constexpr size_t inOneFrame = 8;
    for (size_t i = 0; i < goods.size(); ++i) {
        if (i > 0 && i % inOneFrame == 0) co_await engine::NextFrame();
        AddGood(goods[i]);
    }
}

void UITransactionPopUpWin::AddGood(const Good& good) {
    auto& item = AddWidget<UIArticleItem>(OriginalOf<UIArticleItem>(), articleContent);
    item.TransactionBind(ShownArticle(good->AticleInstance.Get()), good->Price);
    item.SetTransactionPriceFormat(currency_ == CurrencyType::RenQing ? "{0}人情" : "{0}两");
    // A tick made earlier returns with its count and then leaves onOtherShelves_, or Ticked would
    // count it twice. This is done before the callbacks are set, as OnSelectingOnCallback would
    // put the count back to 1.
    auto ticked = std::ranges::find(onOtherShelves_, good->AticleInstance.Get(), &DealItem::article);
    if (ticked != onOtherShelves_.end()) {
        item.selectToggle->SetOn(true);
        item.interactionCount = ticked->count;
        onOtherShelves_.erase(ticked);
    }
    item.OnSelectLookCallback = [this](UIArticleItem& looked) { LookAt(looked); };
    item.OnSelectingOnCallback = [this](UIArticleItem& ticked) {
        ticked.interactionCount = 1;
        LookAt(ticked);
    };
    item.OnSelectingOffCallback = [this](UIArticleItem& ticked) {
        // Ticked goes by the count and not by the toggle, so 0 is what takes the good out of the
        // deal.
        ticked.interactionCount = 0;
        RefreshMoney();
    };
}

void UITransactionPopUpWin::LookAt(UIArticleItem& item) {
    looked_ = &item;
    auto article = ArticleOf(item.Article());
    lookedAt->Show(article);
    lookedAt->AddLines(VellmoorGameUtility::ExtractArticleTriggerDesc(*article));
    lookedAt->AddLines(FactsOfHousePlan(*article, isBuying_ ? item.interactionPrice : 0));
    RefreshMoney();
}

void UITransactionPopUpWin::RefreshCount() {
    bool isCounted = looked_ && IsCounted(*looked_);
    numberGo->SetActive(isCounted);
    if (isCounted) {
        int count = looked_->interactionCount;
        numberText->SetText(std::to_string(count));
        reduceBtn->SetInteractable(count > 1);
        addBtn->SetInteractable(count < ArticleOf(looked_->Article())->ArticleCount());
    }
    auto ticked = GetWidgetList<UIArticleItem>();
    bool sellsMany = !isBuying_ && std::ranges::any_of(ticked, [](auto& item) { return IsCounted(*item); });
    allBtn->GetNode().SetActive(isCounted || sellsMany);
}

void UITransactionPopUpWin::ChangeCount(int by) {
    auto article = looked_ ? ArticleOf(looked_->Article()) : nullptr;
    if (!article) return;
    // The inner max keeps the upper bound from falling below 1, which std::clamp needs. With 5 in
    // stock, 5 + 1 stays 5, and 1 - 1 stays 1.
    looked_->interactionCount =
        std::clamp(looked_->interactionCount + by, 1, std::max(1, article->ArticleCount()));
    RefreshMoney();
}

// Whoever sells wants to be rid of all that he has ticked. Whoever buys means what he looks at.
void UITransactionPopUpWin::TakeAll() {
    for (const auto& item : GetWidgetList<UIArticleItem>()) {
        // MostOf reckons anew for each item, so what the first one takes is no longer there for
        // the next. If the shop has 100 and two materials at 10 are ticked once each, with 8 of
        // each in stock, the first goes to 8 and the second to 2. Where money is short MostOf can
        // give 0 or less, and the count is then 1.
        if (IsCounted(*item) && (!isBuying_ || item == looked_))
            item->interactionCount = std::max(1, MostOf(*item));
    }
    RefreshMoney();
}

// As many as there are, and as whoever pays has money for beside all else that is ticked.
int UITransactionPopUpWin::MostOf(const UIArticleItem& item) const {
    // The item's own share is taken out of the sum, as its count is what is being worked out.
    int others = PriceOf(Ticked()) - item.interactionCount * item.interactionPrice;
    int money = (isBuying_ ? customer_->Purse() : asked_.shop->CurrentMoney.Get()) - others;
    int count = ArticleOf(item.Article())->ArticleCount();
    // A price of 0 would mean dividing by zero, so the stock alone is the limit there.
    return item.interactionPrice > 0 ? std::min(count, money / item.interactionPrice) : count;
}

// --- The deal ---

DealItems UITransactionPopUpWin::Ticked() const {
    // AddGood moves a tick from this list to its widget, so adding the widgets doesn't count it
    // twice.
    DealItems items = onOtherShelves_;
    for (const auto& item : GetWidgetList<UIArticleItem>()) {
        if (item->interactionCount > 0)
            items.push_back({ArticleOf(item->Article()), item->interactionCount, item->interactionPrice});
    }
    return items;
}

void UITransactionPopUpWin::RefreshMoney() {
    auto ticked = Ticked();
    confirmBtn->SetInteractable(!ticked.empty());
    auto sum = std::to_string(PriceOf(ticked)), purse = std::to_string(customer_->Purse());
    bool isFavour = currency_ == CurrencyType::RenQing;
    std::string whose = isFavour                                   ? "人情："
                        : currency_ == CurrencyType::PersonalMoney ? "个人资金："
                        : isTraveling_                             ? "携带资金："
                                                                   : "门派资金：";
    moneyText[0]->SetText(whose + purse);
    moneyText[1]->SetText((isFavour ? "花费人情：" : isBuying_ ? "花费金额：" : "获得银两：") + sum);
    moneyText[2]->SetText(isFavour ? "" : "店铺金额：" + std::to_string(asked_.shop->CurrentMoney));
    refreshCountText->SetText("X" + std::to_string(asked_.shop->CurrentRefreshCount));
    refreshGoodsBtn->SetInteractable(asked_.shop->CurrentRefreshCount > 0);
    RefreshCount();
}

void UITransactionPopUpWin::Confirm() {
    auto items = Ticked();
    auto verdict = isBuying_ ? Buy(*asked_.shop, *customer_, items) : Sell(*asked_.shop, *customer_, items);
    if (verdict && isBuying_) TellPurchase(items);
    if (verdict && !isBuying_) {
        UIUtility::DisplyPopUpText(GSText::GetText(GSTextKey::SaleGoods, {PriceOf(items)}));
        // A good sold only in part is still in stock and stays on the counter; one that is gone
        // must not be offered again.
        std::erase_if(recycleList_, [this](const Good& good) {
            auto stock = customer_->Stock().Articles();
            return std::ranges::find(stock, good->AticleInstance.Get()) == stock.end();
        });
    }
    // After a refusal the ticks stay, and ShowShelf carries them over for the player to change.
    if (verdict) PutBackTicked();
    ShowShelf(shelf_);
    if (!verdict) UIUtility::OpenSystemPopUpPanelTips(verdict.Why());
}

void UITransactionPopUpWin::TellPurchase(const DealItems& items) const {
    auto currency = FromText<CurrencyType>(TransactionTable::GetTable(asked_.shop->Key.Get())->currencyType);
    for (const auto& item : items) {
        // One message for each entry, with the price of the whole lot: 3 at 20 shows 60.
        UIUtility::DisplyPopUpText(GSText::GetText(
            GSTextKey::BuyGoods, {VellmoorGameUtility::TransactionCurrencyTypeToChinese(currency),
                                  item.price * item.count, ArticleFacts::Name(*item.article), item.count}));
    }
}

void UITransactionPopUpWin::Restock() {
    if (!RestockByHand(*asked_.shop)) return;
    // The ticks go first, or ShowShelf would carry them over to a counter whose goods may have
    // changed.
    PutBackTicked();
    ShowShelf(shelf_);
}

}  // namespace Vellmoor

/*
 * Moves money and goods between a shop and a customer, who may pay from the sect's money, a
 * person's own or a faction's favours. Both directions first add up the price and compare it with
 * the payer's means, and a refusal comes before anything has changed. Buying then takes each item
 * off the shelf and hands it to the customer; selling takes it out of his stock and pays him. The
 * customer classes decide which purse is meant and where goods go.
 */
#include "sect/money/deals.h"

#include <algorithm>
#include <numeric>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/article_generation.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "sect/hallvar_system.h"
#include "sect/money/shops.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

namespace {

constexpr const char* tooExpensive = "超出支付额度，无法确定！";

// What leaves the shelf: the piece itself, or so many of a stack.
Shared<ArticleInstanceSP> TakeFromShelf(TransactionTableSP& shop, const DealItem& item) {
    auto bought = item.article;
    // A stack is shared out by making a new one, so that the buyer's count and the shelf's don't
    // hang together: 3 bought from a pile of 10 become a new stack of 3, and 7 remain. Anything
    // else changes hands as the very same record.
    if (ArticleFacts::IsMaterial(*item.article)) {
        bought = GenerateNativeAriticle(item.article->SourceKey(), true);
        bought->SetArticleCount(item.count);
    }
    // The shelf is searched for the article of the item, not for the new stack, which it has never
    // held.
    ReduceGoods(shop, *item.article, item.count);
    return bought;
}

}  // namespace

// Prices are for one piece: 2 at 33 and 1 at 10 make 76. An empty list costs 0.
int PriceOf(const DealItems& items) {
    return std::accumulate(items.begin(), items.end(), 0,
                           [](int sum, const DealItem& item) { return sum + item.price * item.count; });
}

// --- Customers ---

int SectCustomer::Purse() const {
    return System<HallvarSystem>().GetHallvarMoney().liang;
}
void SectCustomer::ChangePurse(Sign sign, int amount) {
    System<HallvarSystem>().ChangeHallvarMoney(sign, amount);
}

int PersonCustomer::Purse() const {
    // Without a role the purse holds 0, so whatever has a price above 0 is refused.
    return role_ ? XiaKeExtension::GetPersonalMoneyLiang(*role_) : 0;
}
void PersonCustomer::ChangePurse(Sign sign, int amount) {
    if (role_) XiaKeExtension::ChangePersonalMoney(*role_, sign, amount);
}
void PersonCustomer::Receive(const Shared<ArticleInstanceSP>& article) {
    // The mark is set before the piece goes into the stock, so that it enters as his own and not
    // the sect's.
    article->SetIsPrivate(true);
    Stock().Add(article);
}

int FavourCustomer::Purse() const {
    return faction_ ? faction_->RenQingNumber.Get() : 0;
}
void FavourCustomer::ChangePurse(Sign sign, int amount) {
    if (faction_)
        faction_->RenQingNumber = faction_->RenQingNumber + (sign == Sign::Minus ? -amount : amount);
}

// --- The deal ---

Verdict Buy(TransactionTableSP& shop, Customer& customer, const DealItems& items) {
    int price = PriceOf(items);
    // A purse that holds just the price is enough.
    if (customer.Purse() < price) return Verdict::No(tooExpensive);
    customer.ChangePurse(Sign::Minus, price);
    shop.CurrentMoney = shop.CurrentMoney + price;
    for (const auto& item : items) customer.Receive(TakeFromShelf(shop, item));
    return Verdict::Yes();
}

Verdict Sell(TransactionTableSP& shop, Customer& customer, const DealItems& items) {
    int price = PriceOf(items);
    if (shop.CurrentMoney < price) return Verdict::No(tooExpensive);
    shop.CurrentMoney = shop.CurrentMoney - price;
    // The pieces leave the customer's stock, but the shop's list of goods isn't changed here.
    for (const auto& item : items) customer.Stock().Remove(item.article, item.count);
    customer.ChangePurse(Sign::Plus, price);
    return Verdict::Yes();
}

}  // namespace Vellmoor

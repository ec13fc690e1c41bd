// Buying and selling in a shop, whoever does it and whatever he pays with:
//     SectCustomer sect;
//     if (auto sold = Sell(*shop, sect, {{ginseng, 2, 33}}); !sold) Tell(sold.Why());
#pragma once

#include "base/sign.h"
#include "base/verdict.h"
#include "sect/warehouse/article_stock.h"

namespace Vellmoor {

class FactionSP;
class TransactionTableSP;

struct DealItem {
    Shared<ArticleInstanceSP> article;
    int count = 1;
    int price = 0;  // of one
};
using DealItems = std::vector<DealItem>;

int PriceOf(const DealItems& items);

// Who stands before the counter: his purse, and where his goods lie.
class Customer {
  public:
    virtual ~Customer() = default;
    virtual int Purse() const = 0;
    virtual void ChangePurse(Sign sign, int amount) = 0;
    virtual ArticleStock Stock() const { return {}; }
    virtual void Receive(const Shared<ArticleInstanceSP>& article) { Stock().Add(article); }
};

class SectCustomer final : public Customer {
  public:
    int Purse() const override;
    void ChangePurse(Sign sign, int amount) override;
};

// With his own money, for himself. Without anybody the purse is empty.
class PersonCustomer final : public Customer {
  public:
    explicit PersonCustomer(Shared<RoleSP> role, ArticleStock::Part sells = ArticleStock::Part::All)
        : role_(std::move(role)), sells_(sells) {}
    int Purse() const override;
    void ChangePurse(Sign sign, int amount) override;
    ArticleStock Stock() const override { return ArticleStock(role_, sells_); }
    void Receive(const Shared<ArticleInstanceSP>& article) override;

  private:
    Shared<RoleSP> role_;
    ArticleStock::Part sells_;
};

// The sect, with the favours that a faction owes it.
class FavourCustomer final : public Customer {
  public:
    explicit FavourCustomer(Shared<FactionSP> faction) : faction_(std::move(faction)) {}
    int Purse() const override;
    void ChangePurse(Sign sign, int amount) override;

  private:
    Shared<FactionSP> faction_;
};

// All of it or nothing. A material is bought as a stack of its own.
Verdict Buy(TransactionTableSP& shop, Customer& customer, const DealItems& items);
Verdict Sell(TransactionTableSP& shop, Customer& customer, const DealItems& items);

}  // namespace Vellmoor

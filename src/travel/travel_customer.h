// Who trades on a journey: he pays from the travel purse, and the goods lie in his bag.
#pragma once

#include "sect/money/deals.h"

namespace Vellmoor {

class TravelCustomer final : public Customer {
  public:
    explicit TravelCustomer(Shared<RoleSP> traveller) : traveller_(std::move(traveller)) {}
    int Purse() const override;
    void ChangePurse(Sign sign, int amount) override;
    ArticleStock Stock() const override { return ArticleStock(traveller_, ArticleStock::Part::Public); }

  private:
    Shared<RoleSP> traveller_;
};

}  // namespace Vellmoor

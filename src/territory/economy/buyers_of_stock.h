// Which shops in sight would take what lies in the warehouse more than once, and for how much: each thing is
// for the one that pays most for it today. One of each is kept: it may be a keepsake, or what somebody will
// come to ask for.
//     for (const auto& buyer : BuyersOfStock()) Offer(buyer.place, buyer.liang);
#pragma once

#include <vector>

#include "base/shared.h"
#include "sect/money/deals.h"

namespace Vellmoor {

class TerritoryLocationSP;

struct BuyerOfStock {
    Shared<TerritoryLocationSP> place;
    int liang = 0;  // as far as the shop's own silver goes
};
std::vector<BuyerOfStock> BuyersOfStock();
DealItems SpareStockFor(const TerritoryLocationSP& place);
Verdict SellSpareStock(TerritoryLocationSP& place);

}  // namespace Vellmoor

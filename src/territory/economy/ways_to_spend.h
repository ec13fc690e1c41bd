// What silver to spare could become so that one sees it: a whole roof, the next storey, a house whose drawing
// lies in the store, a feast, a school in the valley. The books name it beside what earns.
#pragma once

#include <string>
#include <vector>

#include "base/enum_names.h"
#include "base/shared.h"
#include "persist/tables/base_bean.h"

namespace Vellmoor {

class GoodDeedTable;
class TerritoryLocationSP;
struct TenDaysAhead;
struct WayToEarn;

NAMED_ENUM(SpendingOn, Repair, House, Step, Deed);

struct WayToSpend {
    SpendingOn on = SpendingOn::Deed;
    std::string what, seen;
    int cost = 0, everyTenDays = 0;     // at once, and from then on
    Shared<TerritoryLocationSP> place;  // where it is built
    Row<GoodDeedTable> deed = nullptr;
};

// All that leaves enough for the next wages and those after them, the cheapest first.
std::vector<WayToSpend> WaysToSpend(const TenDaysAhead& ahead);
// What the books name of it beside those ways to earn: something small, the next good work, and the
// largest that the purse can bear.
std::vector<WayToSpend> WishesOfBooks(const TenDaysAhead& ahead, const std::vector<WayToEarn>& earning);

}  // namespace Vellmoor

// The goods of a shop: how its lists are drawn, and what a piece costs.
#pragma once

#include <string_view>

#include "sect/money/shops.h"

namespace Vellmoor {

bool IsFixedSaleSet(std::string_view tag);  // "[Fix]图纸"

// By a line of `saleSets`: all that it names, or as many draws as there is room for, none of them worth more
// than the limit.
GoodsList GenerateFixTransactionGoodsList(std::string_view line);
std::vector<std::string> KeysOfFixedGoods(std::string_view line);
GoodsList GenerateTransactionGoodsList(std::string_view line, int count, int worthLimit);

// All but prices of their own.
void Reprice(TransactionTableSP& shop, int relation);

}  // namespace Vellmoor

// Shops of places, factions and people: what they offer, what they pay, and how they restock.
//     auto shop = CreateTransaction("柳溪杂货铺", buildEntityKey);
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class FactionSP;
class TerritoryLocationSP;
class TransactionGoodSP;
class TransactionTableSP;
using GoodsList = std::vector<Shared<TransactionGoodSP>>;

// A new one, with its first goods. Its owner is a build entity, a faction or a role, and keeps it in his
// list.
Shared<TransactionTableSP> CreateTransaction(std::string_view key, std::string_view ownerKey);
// The place keeps its shop; the first visit opens it.
Shared<TransactionTableSP> ShopOfPlace(TerritoryLocationSP& place, std::string_view key);
// Goods and money. The first time it also gets its restocks by hand. False when its owner is gone.
bool RefreshTransactionTable(TransactionTableSP& shop, bool first);
// The goods alone.
void RefreshTransactionTableGoodList(TransactionTableSP& shop);
void RefreshTransactionTableGoodList(TransactionTableSP& shop, int worthLimit);
// What the player may ask for a few times, until the shop restocks by itself. False when it no longer does.
bool RestockByHand(TransactionTableSP& shop);
// By how the owner stands to the sect. People don't change their prices.
void RefreshTransactionPrice(const TerritoryLocationSP& location, TransactionTableSP& shop);
void RefreshTransactionPrice(const FactionSP& faction, TransactionTableSP& shop);

// What the player may sell there, by the lines of `purchasTags`.
GoodsList GenerateTransactionRecycleGoodsList(const std::vector<Shared<ArticleInstanceSP>>& articles,
                                              std::string_view tags);

// Prices of one piece. The second one also becomes the good's price, which is never below 1.
int ComputeTransactionRecyclePrice(TransactionGoodSP& good);
int ComputeTransactionGoodPrice(TransactionGoodSP& good, float changeValue, int relation);

// The shelves
void PutawayGoods(TransactionTableSP& shop, std::string_view tag, const Shared<ArticleInstanceSP>& article,
                  int price);
void RemoveGoods(TransactionTableSP& shop, const Shared<TransactionGoodSP>& good);
Shared<TransactionGoodSP> GetGoodMatchArticle(const TransactionTableSP& shop,
                                              const ArticleInstanceSP& article);
void ClearGoods(TransactionTableSP& shop);
// Takes so many off a stack, or the good itself.
void ReduceGoods(TransactionTableSP& shop, const ArticleInstanceSP& article, int count);

}  // namespace Vellmoor

/*
 * Hands the name of each shop operation to NotBuilt and does nothing else: no shop, good or price
 * is touched, and no argument is read. Where a result is due, the function returns the empty value
 * of its type, which is a null pointer, an empty list, 0 or false. No state is shared between the
 * functions, and they can be called in any order.
 */
#include "sect/shops.h"

#include "articles/records/article_instance_sp.h"
#include "base/not_built.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

Shared<TransactionTableSP> CreateTransaction(std::string_view, std::string_view) {
    NotBuilt("VellmoorGame.CreateTransaction");
    return {};
}
bool RefreshTransactionTable(TransactionTableSP&, bool) {
    NotBuilt("VellmoorGame.RefreshTransactionTable");
    return {};
}
void RefreshTransactionTableGoodList(TransactionTableSP&) {
    NotBuilt("VellmoorGame.RefreshTransactionTableGoodList");
}
// Reports the same name as the overload without a limit, so the name alone doesn't tell which of
// the two was called.
void RefreshTransactionTableGoodList(TransactionTableSP&, int) {
    NotBuilt("VellmoorGame.RefreshTransactionTableGoodList");
}
void RefreshTransactionPrice(const TerritoryLocationSP&, TransactionTableSP&) {
    NotBuilt("VellmoorGame.RefreshTransactionPrice");
}
// Shares its reported name with the overload for places.
void RefreshTransactionPrice(const FactionSP&, TransactionTableSP&) {
    NotBuilt("VellmoorGame.RefreshTransactionPrice");
}
GoodsList GenerateTransactionRecycleGoodsList(const std::vector<Shared<ArticleInstanceSP>>&,
                                              std::string_view) {
    NotBuilt("VellmoorGame.GenerateTransactionRecycleGoodsList");
    return {};
}
int ComputeTransactionRecyclePrice(const TransactionGoodSP&) {
    NotBuilt("VellmoorGame.ComputeTransactionRecyclePrice");
    return {};
}
int ComputeTransactionGoodPrice(TransactionGoodSP&, float, int) {
    NotBuilt("VellmoorGame.ComputeTransactionGoodPrice");
    return {};
}
void PutawayGoods(TransactionTableSP&, std::string_view, const Shared<ArticleInstanceSP>&, int) {
    NotBuilt("VellmoorGame.PutawayGoods");
}
void RemoveGoods(TransactionTableSP&, const Shared<TransactionGoodSP>&) {
    NotBuilt("VellmoorGame.RemoveGoods");
}
Shared<TransactionGoodSP> GetGoodMatchArticle(const TransactionTableSP&, const ArticleInstanceSP&) {
    NotBuilt("VellmoorGame.GetGoodMatchArticle");
    return {};
}
void ClearGoods(TransactionTableSP&) {
    NotBuilt("VellmoorGame.ClearGoods");
}
void ReduceGoods(TransactionTableSP&, const ArticleInstanceSP&, int) {
    NotBuilt("VellmoorGame.ReduceGoods");
}

}  // namespace Vellmoor

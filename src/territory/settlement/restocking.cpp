/*
 * Refreshes the goods of each given shop and resets its refresh count from its table.
 */
#include "territory/settlement/restocking.h"

#include "base/field_text.h"
#include "log/game_debug.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"

namespace Vellmoor {

void RestockShops(const std::vector<Shared<TransactionTableSP>>& shops) {
    for (const auto& shop : shops) {
        GameDebug::Log("【交易数据刷新】" + shop->Key);
        RefreshTransactionTable(*shop, false);
        // A shop without a row still gets its goods, but keeps its old count.
        if (auto row = TransactionTable::GetTable(shop->Key))
            shop->CurrentRefreshCount = FromText<int32_t>(row->manualRefreshCount);
    }
}

}  // namespace Vellmoor

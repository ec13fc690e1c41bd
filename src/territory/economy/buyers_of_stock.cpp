#include "territory/economy/buyers_of_stock.h"

#include <algorithm>
#include <limits>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "script/script_values.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/places/places_in_sight.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

// "RunTransaction:柳溪杂货铺,柳溪杂货铺". Empty where nothing is traded, or not now.
std::string ShopAt(const TerritoryLocationInteractionSP& interaction) {
    auto row = interaction.Table();
    if (!row || row->TableType() != InteractionTableType::Transaction || !IsInteractionShown(interaction) ||
        !CanDoInteraction(interaction))
        return "";
    return Split(CutAt(row->configScripts, ':').second, ",").front();
}

std::string ShopAt(const TerritoryLocationSP& place) {
    for (const auto& interaction : place.InteractionTables) {
        auto shop = ShopAt(*interaction);
        auto row = shop.empty() ? nullptr : TransactionTable::GetTable(shop);
        if (row && FromText<CurrencyType>(row->currencyType) == CurrencyType::HallvarMoney) return shop;
    }
    return "";
}

// Whoever buys such wares waits for the season in which they are dear.
bool WaitsForItsPrice(ArticleInstanceSP& article) {
    auto wares = ElementSets::GetElementSets("等价钱的货");
    return wares && std::ranges::count(wares->GetAllElement(), article.SourceKey()) > 0;
}

}  // namespace

DealItems SpareStockFor(const TerritoryLocationSP& place) {
    auto key = ShopAt(place);
    if (key.empty()) return {};
    auto shop = place.GetTransaction(key);  // there is none before the first visit
    int silver = shop ? shop->CurrentMoney.Get() : std::numeric_limits<int>::max();
    DealItems spare;
    for (const auto& good :
         GenerateTransactionRecycleGoodsList(System<ArticleSystem>().GetWareHouseArticleList(),
                                             TransactionTable::GetTable(key)->purchasTags)) {
        if (WaitsForItsPrice(*good->AticleInstance)) continue;
        int price = std::max(1, good->Price.Get());
        int count = std::min(good->AticleInstance->ArticleCount() - 1, silver / price);
        if (count < 1) continue;
        spare.push_back({good->AticleInstance.Get(), count, price});
        silver -= count * price;
    }
    return spare;
}

Verdict SellSpareStock(TerritoryLocationSP& place) {
    auto key = ShopAt(place);
    if (key.empty()) return Verdict::No("这里眼下不收东西。");
    auto shop = ShopOfPlace(place, key);
    SectCustomer sect;
    return Sell(*shop, sect, SpareStockFor(place));
}

std::vector<BuyerOfStock> BuyersOfStock() {
    std::vector<BuyerOfStock> buyers;
    for (const auto& place : PlacesInSight()) {
        if (int liang = PriceOf(SpareStockFor(*place)); liang > 0) buyers.push_back({place, liang});
    }
    return buyers;
}

}  // namespace Vellmoor

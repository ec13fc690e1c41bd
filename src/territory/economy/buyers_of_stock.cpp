#include "territory/economy/buyers_of_stock.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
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

// One of each is kept: it may be a keepsake, or what somebody will come to ask for.
int PaysForStock(const TerritoryLocationSP& place, const std::string& shopKey) {
    auto row = TransactionTable::GetTable(shopKey);
    if (!row || FromText<CurrencyType>(row->currencyType) != CurrencyType::HallvarMoney) return 0;
    int sum = 0;
    for (const auto& good : GenerateTransactionRecycleGoodsList(
             System<ArticleSystem>().GetWareHouseArticleList(), row->purchasTags))
        sum += good->Price * (good->AticleInstance->ArticleCount() - 1);
    auto shop = place.GetTransaction(shopKey);  // there is none before the first visit
    return shop ? std::min(sum, shop->CurrentMoney.Get()) : sum;
}

}  // namespace

std::vector<BuyerOfStock> BuyersOfStock() {
    std::vector<BuyerOfStock> buyers;
    for (const auto& place : PlacesInSight()) {
        for (const auto& interaction : place->InteractionTables) {
            auto shop = ShopAt(*interaction);
            if (shop.empty()) continue;
            if (int liang = PaysForStock(*place, shop); liang > 0) buyers.push_back({place, liang});
        }
    }
    return buyers;
}

}  // namespace Vellmoor

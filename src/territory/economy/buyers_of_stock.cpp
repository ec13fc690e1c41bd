/*
 * Works out which shops in sight should get the spare stock, and sells one place its share.
 * ShopsAt finds the shops through the interactions open right now, BidsFor asks each for its
 * prices, and BestSales shares the goods out among all of them at once. SpareStockFor,
 * SellSpareStock and BuyersOfStock each run BestSales afresh, so they agree only as long as stock,
 * prices and silver stay the same. Only SellSpareStock carries out a deal.
 */
#include "territory/economy/buyers_of_stock.h"

#include <algorithm>
#include <functional>
#include <iterator>
#include <map>
#include <unordered_map>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "game/tables/element_sets.h"
#include "places/places_in_sight.h"
#include "script/script_values.h"
#include "sect/money/shops.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"
#include "story/scenes/interaction_menu.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

constexpr char trade[] = "RunTransaction";

// "RunTransaction:柳溪杂货铺,柳溪杂货铺". Empty where nothing is traded for the sect's silver.
std::string ShopIn(std::string_view script) {
    auto [command, arguments] = CutAt(script, ':');
    // The shop is the part before the first comma; in the example above both parts are the same.
    // Another command or an unknown shop gives no row, and so an empty name.
    auto row = command == trade ? ConfigTable::Get<TransactionTable>(CutAt(arguments, ',').first) : nullptr;
    bool paysSect = row && FromText<CurrencyType>(row->currencyType) == CurrencyType::HallvarMoney;
    return paysSect ? std::string(row->key) : "";
}

// A market has several, each in its own season.
std::vector<std::string> ShopsAt(const TerritoryLocationSP& place) {
    std::vector<std::string> shops;
    auto add = [&](std::string_view script) {
        if (auto shop = ShopIn(script); !shop.empty()) shops.push_back(shop);
    };
    for (const auto& interaction : place.InteractionTables) {
        auto row = interaction->Table();
        bool trades = row && row->configScripts.find(trade) != std::string::npos;
        if (!trades || !IsInteractionShown(*interaction) || !CanDoInteraction(*interaction)) continue;
        if (row->TableType() == InteractionTableType::Transaction) add(row->configScripts);
        if (row->TableType() != InteractionTableType::Menu) continue;
        // A menu keeps its trades in its items, so each enabled one goes through the same test in
        // ShopIn.
        for (const auto& item : ReadInteractionMenu(row->configScripts))
            if (item.isEnabled) add(item.action);
    }
    return shops;
}

// Whoever buys such wares waits for the season in which they are dear.
bool WaitsForItsPrice(ArticleInstanceSP& article) {
    auto wares = ElementSets::GetElementSets("等价钱的货");
    // Without that set nothing waits, and all spare wares are offered.
    return wares && std::ranges::count(wares->GetAllElement(), article.SourceKey()) > 0;
}

// What a shop would pay for something that the sect has more than once.
struct Bid {
    size_t sale;
    Shared<ArticleInstanceSP> article;
    int price;
};

struct Sale {
    Shared<TerritoryLocationSP> place;
    std::string shop;
    int silver;     // that the shop has left
    int worth = 0;  // of all that it would take
    DealItems goods = {};
};

// Of 4 pieces 3 are spare; of a single one, none.
int Spare(ArticleInstanceSP& article) {
    return article.ArticleCount() - 1;
}

std::vector<Bid> BidsFor(std::vector<Sale>& sales) {
    std::vector<Bid> bids;
    auto stock = System<ArticleSystem>().GetWareHouseArticleList();
    std::erase_if(stock,
                  [](const auto& article) { return Spare(*article) < 1 || WaitsForItsPrice(*article); });
    for (size_t i = 0; i < sales.size(); ++i) {
        auto row = TransactionTable::GetTable(sales[i].shop);
        for (const auto& good : GenerateTransactionRecycleGoodsList(stock, row->purchasTags)) {
            // At least 1, since BestSales divides the shop's silver by the price.
            bids.push_back({i, good->AticleInstance.Get(), std::max(1, good->Price.Get())});
            // Counts the whole spare stock, whether or not the shop has silver for it; BestSales
            // uses the sum to break ties.
            sales[i].worth += bids.back().price * Spare(*bids.back().article);
        }
    }
    return bids;
}

// Each thing goes to whoever pays most for it, and what he has no silver for to the next. Of two who pay the
// same, one takes all.
std::vector<Sale> BestSales() {
    std::vector<Sale> sales;
    for (const auto& place : PlacesInSight()) {
        for (const auto& shop : ShopsAt(*place)) sales.push_back({place, shop, SilverOfShop(*place, shop)});
    }
    std::multimap<std::pair<int, int>, Bid, std::greater<>> best;
    // BidsFor is finished before the first bid is ranked, so worth is complete by then. At price
    // 10, a shop with worth 300 comes before one with 120, whatever the article.
    for (const auto& bid : BidsFor(sales)) best.emplace(std::pair(bid.price, sales[bid.sale].worth), bid);
    std::unordered_map<Shared<ArticleInstanceSP>, int> sold;
    for (const auto& [rank, bid] : best) {
        const auto& [sale, article, price] = bid;
        auto& buyer = sales[sale];
        // With 6 spare at price 10 and 45 silver, the shop takes 4 and keeps 5 silver; the next
        // bid for that article finds 2 left.
        int count = std::min(Spare(*article) - sold[article], buyer.silver / price);
        if (count < 1) continue;
        buyer.goods.push_back({article, count, price});
        buyer.silver -= count * price;
        sold[article] += count;
    }
    return sales;
}

}  // namespace

DealItems SpareStockFor(const TerritoryLocationSP& place) {
    DealItems spare;
    for (const auto& sale : BestSales()) {
        if (sale.place.Get() == &place) std::ranges::copy(sale.goods, std::back_inserter(spare));
    }
    return spare;
}

Verdict SellSpareStock(TerritoryLocationSP& place) {
    auto verdict = Verdict::No("这里眼下不收东西。");
    SectCustomer sect;
    for (const auto& sale : BestSales()) {
        if (sale.place.Get() != &place || sale.goods.empty()) continue;
        verdict = Sell(*ShopOfPlace(place, sale.shop), sect, sale.goods);
        // Stops at the first refusal; what earlier shops took stays sold.
        if (!verdict) return verdict;
    }
    return verdict;
}

std::vector<BuyerOfStock> BuyersOfStock() {
    std::vector<BuyerOfStock> buyers;
    for (const auto& sale : BestSales()) {
        int liang = PriceOf(sale.goods);
        if (liang < 1) continue;
        // BestSales lists shops place by place, so those of one place are neighbours and comparing
        // with the last entry is enough.
        if (!buyers.empty() && buyers.back().place == sale.place)
            buyers.back().liang += liang;
        else
            buyers.push_back({sale.place, liang});
    }
    return buyers;
}

}  // namespace Vellmoor

// A shop's owner says how much money, how many goods and how good ones it has.
#include "sect/money/shops.h"

#include <array>

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/records/role_sp.h"
#include "script/conditions.h"
#include "script/script_names.h"
#include "sect/hallvar_system.h"
#include "sect/money/shop_goods.h"
#include "sect/records/faction_sp.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"
#include "territory/records/territory_location_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

constexpr char automatic[] = "auto";

Row<TransactionTable> RowOf(const TransactionTableSP& shop) {
    return TransactionTable::GetTable(shop.Key);
}

int Fame() {
    return System<HallvarSystem>().GetShengWangLv();
}

// What its owner makes of a shop where its row says "auto".
struct Standing {
    // The functions below fill these by position, so their order must not change.
    int money, goodsCount, worthLimit;
};

std::optional<Standing> OfPlace(const TransactionTableSP& shop) {
    // The shop knows its place only by the key of the building. If no place has it, the shop has
    // no standing and can't be refreshed.
    auto place = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(shop.OwnerKey.Get());
    if (!place) return std::nullopt;
    int scale = FinalScaleLv(*place);
    return Standing{GameConfigSystem::ComputeTransactionInitialMoney(scale),
                    System<GameConfigSystem>().ComputeTransactionGoodsCount(scale),
                    GameConfigSystem::ComputeTransactionGoodsWorthLimitEvery(scale)};
}

// Money and worth limit follow both the faction's level and the sect's fame, the number of goods
// the level alone.
std::optional<Standing> OfFaction(const TransactionTableSP& shop) {
    auto faction = System<GameWorldSystem>().GetFaction(shop.OwnerKey.Get());
    if (!faction) return std::nullopt;
    return Standing{GameConfigSystem::ComputeTransactionInitialMoneyFaction(faction->Level, Fame()),
                    GameConfigSystem::ComputeRanQingTransactionGoodsCount2Faction(faction->Level),
                    GameConfigSystem::ComputeFactionTransactionGoodsWorthLimitEvery(faction->Level, Fame())};
}

std::optional<Standing> OfPerson(const TransactionTableSP& shop) {
    if (shop.OwnerKey.Get().empty()) {
        GameDebug::LogWarning("个人商店拥有者KEY为空：" + shop.Key);
        return std::nullopt;
    }
    // The owner is looked up only to see that he exists; the numbers below come from the sect's
    // fame and not from him.
    if (!GetScriptTargetValueRole(shop.OwnerKey.Get(), false)) {
        GameDebug::LogWarning("个人商店没有获取到拥有者：" + shop.OwnerKey);
        return std::nullopt;
    }
    return Standing{GameConfigSystem::ComputeTransactionInitialMoney(Fame()),
                    System<GameConfigSystem>().ComputeTransactionGoodsCount(Fame()),
                    GameConfigSystem::ComputePersonnelTransactionGoodsWorthLimitEvery(Fame())};
}

// Nothing when its owner is gone, or content has no such shop any more.
std::optional<Standing> StandingOf(const TransactionTableSP& shop) {
    auto row = RowOf(shop);
    if (!row) return std::nullopt;
    // The type of owner in the row decides which of the three lookups the owner key is meant for.
    switch (FromText<OwnerType>(row->ownerType)) {
        case OwnerType::Territory:
            return OfPlace(shop);
        case OwnerType::Faction:
            return OfFaction(shop);
        case OwnerType::Personnel:
            return OfPerson(shop);
    }
    return std::nullopt;
}

// A row can mix both: "auto" takes the owner's number, while "300" stays 300 for every owner.
int NumberOr(const std::string& text, int ifAutomatic) {
    return text == automatic ? ifAutomatic : FromText<int32_t>(text);
}

template <class Shops>
bool IsOnShelfOf(const Shops& shops, const std::string& name) {
    // Works for lists of shared records and for plain pointers alike, since it uses nothing but
    // the arrow. Goods without an article are passed over.
    return std::ranges::any_of(shops, [&](const auto& shop) {
        return std::ranges::any_of(shop->GoodsList, [&](const auto& good) {
            return good->AticleInstance.Get() && ArticleFacts::Name(*good->AticleInstance.Get()) == name;
        });
    });
}

// A treasure is one of its kind: what lies on any shelf is taken.
bool IsTaken(ArticleInstanceSP& article, const TransactionTableSP& shop) {
    // Ordinary things may lie on many shelves, so the long search below is spared for them.
    if (!article.IsTreasure()) return false;
    auto name = ArticleFacts::Name(article);
    auto isSoldBy = [&](const auto& owner) { return IsOnShelfOf(owner->TransactionTableList, name); };
    const auto& run = *GameRuntimeData::Instance();
    // The shop itself is looked at first, because a new one is filled before it is put into its
    // owner's list and the other searches wouldn't find it.
    return IsOnShelfOf(std::array{&shop}, name) ||
           std::ranges::any_of(System<GameTerritorySystem>().GetTerritoryMapList(), isSoldBy) ||
           std::ranges::any_of(System<GameWorldSystem>().GetFactionList(), isSoldBy) ||
           std::ranges::any_of(run.XiaKeMembers, isSoldBy) || std::ranges::any_of(run.NPCRoles, isSoldBy);
}

bool IsSold(const std::vector<std::string>& saleSet) {
    // A sale set may have a third part with conditions, joined by "&". With any other number of
    // parts the line is sold without a condition.
    return saleSet.size() != 3 || JudgeConditionList(CreateConditionList(saleSet[2], '&'));
}

// People ask what a thing is worth. Whoever has a place or a faction behind him asks by that.
void RefreshTransactionPrice(TransactionTableSP& shop) {
    auto row = RowOf(shop);
    // A place has no relation to reckon with, so 0 stands for it. Shops of persons pass both tests
    // and keep the prices that the goods were made with.
    if (row->ownerType == NameOf(OwnerType::Territory)) Reprice(shop, 0);
    if (row->ownerType != NameOf(OwnerType::Faction)) return;
    // If the faction can't be found, the prices stay as they are.
    if (auto faction = System<GameWorldSystem>().GetFaction(shop.OwnerKey.Get()))
        RefreshTransactionPrice(*faction, shop);
}

}  // namespace

// Both keys must be set before the refresh, which finds the row by one and the owner by the other.
// If either finds nothing, the shop is still returned, but without goods.
Shared<TransactionTableSP> CreateTransaction(std::string_view key, std::string_view ownerKey) {
    auto shop = MakeShared<TransactionTableSP>();
    shop->Key = key;
    shop->OwnerKey = ownerKey;
    RefreshTransactionTable(*shop, true);
    return shop;
}

Shared<TransactionTableSP> ShopOfPlace(TerritoryLocationSP& place, std::string_view key) {
    // A shop is made when it is first asked for; after that the same record is returned, with its
    // money and goods as they were left.
    if (auto shop = place.GetTransaction(key)) return shop;
    auto shop = CreateTransaction(key, place.BuildEntityKey.Get());
    place.TransactionTableList.push_back(shop);
    return shop;
}

// The standing is found before anything is written, so a return of false leaves the shop as it
// was.
bool RefreshTransactionTable(TransactionTableSP& shop, bool first) {
    auto standing = StandingOf(shop);
    if (!standing) return false;
    auto row = RowOf(shop);
    shop.CurrentMoney = NumberOr(row->starMoney, standing->money);
    shop.CurrentGoodsCount = NumberOr(row->goodsCount, standing->goodsCount);
    shop.AutoRefreshTimeCount = 0;
    // Only a new shop gets its number of restocks by hand; later refreshes don't give back those
    // that have been used.
    if (first) shop.CurrentRefreshCount = FromText<int32_t>(row->manualRefreshCount);
    // Comes after the goods count is set, since the draws read it from the shop.
    RefreshTransactionTableGoodList(shop, standing->worthLimit);
    return true;
}

void RefreshTransactionTableGoodList(TransactionTableSP& shop) {
    if (auto standing = StandingOf(shop)) RefreshTransactionTableGoodList(shop, standing->worthLimit);
}

// Costs one restock and changes only the goods; the shop's money isn't filled up. At 0 nothing
// happens and the caller is told so.
bool RestockByHand(TransactionTableSP& shop) {
    if (shop.CurrentRefreshCount <= 0) return false;
    shop.CurrentRefreshCount = shop.CurrentRefreshCount - 1;
    RefreshTransactionTableGoodList(shop);
    return true;
}

// Fills the shelf anew from the lines of the row whose conditions hold. The row must exist; the
// callers here make sure of it by asking for the standing first.
void RefreshTransactionTableGoodList(TransactionTableSP& shop, int worthLimit) {
    // This comes before the shelf is cleared, so a shop without an owner keeps what it has.
    if (shop.OwnerKey.Get().empty()) return;
    // The old goods must go before new ones are tested, or a treasure that lay here would count as
    // taken and couldn't come back.
    ClearGoods(shop);
    auto row = RowOf(shop);
    for (const auto& line : Lines(row->saleSets)) {
        auto saleSet = Split(line, "#");
        if (!IsSold(saleSet)) continue;
        // The goods count holds for each drawn line and not for the whole shop: two such lines
        // with a count of 5 can bring 10 goods. A fixed line takes no notice of it or of the
        // limit.
        auto goods = IsFixedSaleSet(saleSet[0])
                         ? GenerateFixTransactionGoodsList(line)
                         : GenerateTransactionGoodsList(line, shop.CurrentGoodsCount, worthLimit);
        for (const auto& good : goods) {
            // Each good is on the shelf before the next is tested, so a treasure that was drawn
            // twice is put there once.
            if (!IsTaken(*good->AticleInstance.Get(), shop)) shop.GoodsList.push_back(good);
        }
    }
    // Comes last, because it sets prices on the goods that lie on the shelf by now.
    RefreshTransactionPrice(shop);
}

void RefreshTransactionPrice(const TerritoryLocationSP& /*location*/, TransactionTableSP& shop) {
    Reprice(shop, 0);
}

// The relation goes into the factor of each price, so this has to be called again when it changes,
// or the shelf keeps the old prices.
void RefreshTransactionPrice(const FactionSP& faction, TransactionTableSP& shop) {
    Reprice(shop, faction.RelationNumber);
}

}  // namespace Vellmoor

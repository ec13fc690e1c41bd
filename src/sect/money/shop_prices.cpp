// What a piece costs in a shop, and what the shop pays for the player's own.
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "articles/tables/article_table.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "sect/money/shop_goods.h"
#include "sect/records/transaction_table_sp.h"
#include "sect/tables/transaction_table.h"

namespace Vellmoor {

namespace {

// Articles with this tag aren't taken into the list of what the player can sell.
constexpr char notForSale[] = "DisableTransaction";

// Sundries count as equipment here, but "杂物" also names them alone.
bool IsEquipment(ArticleType type) {
    return type == ArticleType::Weapon || type == ArticleType::Armor || type == ArticleType::Jewelry ||
           type == ArticleType::Sundrie;
}

// A category is the group "装备", the name of a single type, or a tag written as "Tag:" and its
// name. The group and the types are tried first; a word that fits none of these matches nothing.
bool IsOfCategory(ArticleInstanceSP& article, std::string_view category) {
    static const std::map<std::string_view, ArticleType> types = {
        {"武器", ArticleType::Weapon},       {"防具", ArticleType::Armor},
        {"饰品", ArticleType::Jewelry},      {"杂物", ArticleType::Sundrie},
        {"消耗品", ArticleType::Consumable}, {"情报", ArticleType::IntelligenceMsg},
        {"材料", ArticleType::Material},     {"其他", ArticleType::Other}};
    auto type = ArticleFacts::Type(article);
    if (category == "装备") return IsEquipment(type);
    if (auto known = types.find(category); known != types.end()) return known->second == type;
    if (category.find("Tag") == category.npos) return false;
    auto parts = Split(category, ":");
    return parts.size() > 1 && ArticleFacts::HasTag(article, parts[1]);
}

}  // namespace

// Each line takes its articles out of the pool, so a piece is listed once, under the first line
// that fits, and the order of the lines decides its price.
GoodsList GenerateTransactionRecycleGoodsList(const std::vector<Shared<ArticleInstanceSP>>& articles,
                                              std::string_view tags) {
    GoodsList goods;
    auto pool = articles;
    for (const auto& line : Lines(tags)) {
        auto parts = Split(line, "#");
        // The second part is a share on top of the usual price: "武器#0.5" pays half as much again.
        float more = parts.size() == 2 ? FromText<float>(parts[1]) : 0;
        std::vector<Shared<ArticleInstanceSP>> others;
        for (const auto& article : pool) {
            if (!IsOfCategory(*article, parts[0])) {
                others.push_back(article);
                continue;
            }
            // It has matched, so it isn't handed on to the later lines either.
            if (ArticleFacts::HasTag(*article, notForSale)) continue;
            auto good = MakeShared<TransactionGoodSP>();
            good->AticleInstance = article;
            good->Tag = parts[0];
            // The share is put on the rounded price and the fraction dropped: 33 with 0.5 more is
            // 49.5 and gives 49. The tag and article are set first, since the price is worked out
            // from the good.
            good->Price = std::max(
                1, TruncateToInt((more + 1) * static_cast<float>(ComputeTransactionRecyclePrice(*good))));
            goods.push_back(good);
        }
        // What no line has matched so far is all that the next one sees.
        pool = std::move(others);
    }
    return goods;
}

int ComputeTransactionRecyclePrice(TransactionGoodSP& good) {
    auto factor = GameConfigSystem::Instance().GameConfig().transactionRecyclePriceVlue;
    auto worth = static_cast<float>(ArticleFacts::Worth(*good.AticleInstance));
    // Halves go to the even number: 2.5 becomes 2 and 3.5 becomes 4. Even a worthless piece brings
    // 1.
    return std::max(1, TruncateToInt(RoundHalfToEven(factor * worth)));
}

// The change is added to the factor of the relation, not multiplied with it: 1.0 and 0.2 make 60
// of a worth of 50.
int ComputeTransactionGoodPrice(TransactionGoodSP& good, float changeValue, int relation) {
    float factor =
        GameConfigSystem::Instance().GetCurrentFactionTransactionPriceValue(relation) + changeValue;
    auto worth = static_cast<float>(ArticleFacts::Worth(*good.AticleInstance));
    int price = TruncateToInt(RoundHalfToEven(factor * worth));
    // The good never costs less than 1, while the returned number is the one before this bound.
    // Whoever needs the price to pay reads it from the good.
    good.Price = std::max(1, price);
    return price;
}

void Reprice(TransactionTableSP& shop, int relation) {
    auto row = TransactionTable::GetTable(shop.Key);
    // The row must exist, as it isn't tested here. An empty field adds 1 to the factor, so a
    // relation that gives 0.2 leads to 1.2 times the worth.
    float change = row->priceChangeValue.empty() ? 1 : FromText<float>(row->priceChangeValue);
    for (const auto& good : shop.GoodsList) {
        if (!good->IsFixPrice) ComputeTransactionGoodPrice(*good, change, relation);
    }
}

}  // namespace Vellmoor

#include "sect/money/where_sold.h"

#include <algorithm>

#include "articles/tables/article_table.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "role/belongings/hobbies.h"
#include "role/records/role_sp.h"
#include "sect/money/shop_goods.h"
#include "sect/tables/transaction_table.h"

namespace Vellmoor {

namespace {

bool HasTag(const std::string& article, const std::string& tag) {
    auto row = ConfigTable::Get<ArticleTable>(article);
    return row && std::ranges::count(Lines(row->tag), tag) > 0;
}

bool AlwaysSells(const TransactionTable& shop, const std::string& tag) {
    return std::ranges::any_of(Lines(shop.saleSets), [&](const std::string& line) {
        return IsFixedSaleSet(line) && std::ranges::any_of(KeysOfFixedGoods(line), [&](const auto& article) {
                   return HasTag(article, tag);
               });
    });
}

std::vector<std::string> LikingsOf(const RoleSP& role) {
    std::vector<std::string> likings;
    for (const auto& [tag, number] : XiaKeExtension::GetHobbyDic(role)) {
        if (number > 0) likings.push_back(tag);
    }
    return likings;
}

}  // namespace

std::string WhereToBuyFor(const RoleSP& role) {
    std::vector<std::string> places;
    auto wanted = LikingsOf(role);
    for (const auto& shop : ConfigTable::GetAll<TransactionTable>()) {
        if (shop->where.empty()) continue;
        std::vector<std::string> here;
        std::ranges::copy_if(wanted, std::back_inserter(here),
                             [&](const std::string& tag) { return AlwaysSells(*shop, tag); });
        std::erase_if(wanted, [&](const std::string& tag) { return std::ranges::count(here, tag) > 0; });
        if (!here.empty()) places.push_back(shop->where + "有" + Join(here, "、"));
    }
    return Join(places, "，");
}

}  // namespace Vellmoor

/*
 * Builds one sentence that names shops where a role's likings can be had. The likings are gathered
 * as tags, each shop in table order strikes off the tags that one of its fixed goods carries, and
 * the names of those goods form its part of the sentence. A tag struck off is gone for later
 * shops, so the first fitting shop gets it.
 */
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

// The name of something like that which always lies there. Empty where there is none.
std::string AlwaysSoldIn(const TransactionTable& shop, const std::string& tag) {
    for (const auto& line : Lines(shop.saleSets)) {
        for (const auto& key : IsFixedSaleSet(line) ? KeysOfFixedGoods(line) : std::vector<std::string>()) {
            auto article = ConfigTable::Get<ArticleTable>(key);
            if (article && std::ranges::count(Lines(article->tag), tag) > 0) return article->name;
        }
    }
    return "";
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
        // Passed over before any tag is struck off; otherwise such a shop would use up a tag
        // without a place to name.
        if (shop->where.empty()) continue;
        std::vector<std::string> here;
        std::erase_if(wanted, [&](const std::string& tag) {
            auto article = AlwaysSoldIn(*shop, tag);
            // Two tags can lead to the same article: it is named once, and both tags go.
            if (!article.empty() && std::ranges::count(here, article) == 0) here.push_back(article);
            return !article.empty();
        });
        if (!here.empty()) places.push_back(shop->where + "有" + Join(here, "、"));
    }
    return Join(places, "，");
}

}  // namespace Vellmoor

/*
 * Reads the three sets of treasure columns of an article's row into one list, and searches that
 * list by name.
 */
#include "articles/treasures.h"

#include "articles/tables/article_table.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

std::vector<Treasure> GetTreasureAffixList(const ArticleTable& row) {
    std::vector<Treasure> treasures;
    auto add = [&](const Text& affix, const Text& worth, const Text& effects) {
        // A set without a name is skipped, so the list may hold fewer than three, or none.
        if (affix.empty()) return;
        auto parts = Split(affix, "^");
        // "X^3" gives X the weight 3; a missing or unreadable number counts as 1.
        int weight = parts.size() > 1 ? ParseInt(parts[1]).value_or(1) : 1;
        treasures.push_back({parts[0], weight, worth, effects});
    };
    add(row.treasureAffix1, row.treasureWorth1, row.treasureEffect1);
    add(row.treasureAffix2, row.treasureWorth2, row.treasureEffect2);
    add(row.treasureAffix3, row.treasureWorth3, row.treasureEffect3);
    return treasures;
}

Treasure FindTreasure(const ArticleTable& row, std::string_view name) {
    for (auto& treasure : GetTreasureAffixList(row)) {
        if (treasure.name == name) return treasure;
    }
    // The empty result has weight 0 and no name.
    return {};
}

}  // namespace Vellmoor

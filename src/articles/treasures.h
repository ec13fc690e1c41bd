// The names under which an article can be a treasure, and what each makes of it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleTable;

struct Treasure {
    std::string name;
    int weight;
    std::string worthFactor;  // may be empty
    std::string effects;
};

std::vector<Treasure> GetTreasureAffixList(const ArticleTable& row);
// Without effects for a name that the row doesn't have.
Treasure FindTreasure(const ArticleTable& row, std::string_view name);

}  // namespace Vellmoor

// What a house will bring, told before anybody pays for its plan or its walls.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;

// For that price, in so many periods paid back. Empty where nothing is known of it.
std::string PromiseOfHouse(std::string_view buildEntityKey, int cost);
std::vector<std::string> FactsOfHousePlan(ArticleInstanceSP& plan);  // none for any other article

}  // namespace Vellmoor

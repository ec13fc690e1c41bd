// What a house will bring, told before anybody pays for its plan or its walls.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;

// For what the walls cost, and the plan if it still has to be paid, in so many periods paid back. Empty where
// nothing is known of it.
std::string PromiseOfHouse(std::string_view buildEntityKey, int cost, int priceOfPlan = 0);
std::vector<std::string> FactsOfHousePlan(ArticleInstanceSP& plan, int price = 0);  // none for others

}  // namespace Vellmoor

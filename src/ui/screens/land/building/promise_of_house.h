// What a house will bring, told before anybody pays for its plan or its walls.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;

std::string PromiseOfHouse(std::string_view buildEntityKey);         // empty where nothing is known of it
std::vector<std::string> FactsOfHousePlan(ArticleInstanceSP& plan);  // none for any other article

}  // namespace Vellmoor

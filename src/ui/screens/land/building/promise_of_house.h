// What a house and its features will bring, told before anybody pays for its plan or its walls.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

class ArticleInstanceSP;
class TerritoryBuildFeature;

// With the features that it is built with. For what the walls cost, and the plan if it still has to be paid,
// in so many periods paid back. Empty where nothing is known of it.
std::string PromiseOfHouse(std::string_view buildEntityKey, const std::vector<std::string>& features,
                           int cost, int priceOfPlan = 0);
std::vector<std::string> FactsOfHousePlan(ArticleInstanceSP& plan, int price = 0);  // none for others

// A team is busy for days, but whatever it builds serves from the first one on.
inline constexpr char usedAtOnce[] = "（边盖边用）";

// "门派资金：151", and beside it the wages that are due next, where too little would be left for them.
std::string PurseBeforeBuilding(int cost);

// Its story, and below it what it does: "银两收入+15%".
std::string WhatFeatureIs(const TerritoryBuildFeature& feature);

}  // namespace Vellmoor

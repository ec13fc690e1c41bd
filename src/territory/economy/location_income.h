// What a place yields and costs in ten days, with its steward and its effects. Nothing changes here: the
// settlement takes it, and windows show it.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class BuildingStructure;
class RoleSP;
class TerritoryLocationSP;

int ComputeLocationMoneyInComeEveryXun(TerritoryLocationSP& location);
int ComputeLocationShengWangInComeEveryXun(TerritoryLocationSP& location);
int ComputeLocationRenCaiPointInComeEveryXun(TerritoryLocationSP& location);
int ComputeLocationRenCaiPoint(TerritoryLocationSP& location);  // as it is shown, without the steward
int ComputeLocationMaintenanceCostEveryXun(TerritoryLocationSP& location);
int ComputeLocationRewardExpEveryXun(TerritoryLocationSP& location);  // for its steward

// What ten days at a place mean for the sect's purse. All that pay or tell it ask here.
struct PlaceAccount {
    int income = 0, upkeep = 0;
    int keptWen = 0;  // sticks to the steward's fingers

    int Received() const;  // whole liang
    int Gain() const { return Received() - upkeep; }
};
// Nothing at a ruin, nor at somebody else's place without a steward.
PlaceAccount AccountOf(TerritoryLocationSP& location);
// As it would be if it stood and he looked after it; nobody, where the role is empty.
PlaceAccount AccountWith(TerritoryLocationSP& location, const Shared<RoleSP>& steward);
// What it would bring more in ten days if it were larger by so much, and had that feature, too, or none.
int GainOfExtension(TerritoryLocationSP& house, int scale, std::string_view feature);

// What a house of the sect gives more of when it is larger: "越大，声望、稳定越高". Empty where there is
// none.
std::string WhatScaleRaises(const TerritoryLocationSP& location);

// What a house of the sect begins with, with the features that it is built with, before it has a steward or
// is extended.
struct HouseIncome {
    int money = 0, fame = 0, upkeep = 0;
};
HouseIncome IncomeOfNewHouse(const BuildingStructure& structure, const std::vector<std::string>& features);

// Of the money that the sect has put into it: what is used up, and what it grows by.
int ComputeLocationInvestmentSpendMoneyEveryXun(TerritoryLocationSP& location);
int ComputeLocationInvestmentToLocationExpEveryXun(TerritoryLocationSP& location);
int ComputeExpOfInvestment(TerritoryLocationSP& location, int liang);  // none where nothing is to be gained
int ComputeLocationRenQingEveryXun(TerritoryLocationSP& location);     // favours of its faction

}  // namespace Vellmoor

// How settled the sect is, from -100 to 100. It follows slowly what its states, fame, chivalry, buildings and
// size come to.
#pragma once

#include "base/sign.h"

namespace Vellmoor {

class TerritoryLocationSP;

int GetHallvarWenDing();
void ChangeHallvarWenDing(Sign sign, int wending);

// Where it tends to, and what adds up to that.
int GetBaseHallvarWenDing();
int GetBaseHallvarWenDingFromHallvarState();
int GetBaseHallvarWenDingFromShengWang();
int GetBaseHallvarWenDingFromHallvarXiaYi();
int GetBaseHallvarWenDingFromBuilding();
int GetBaseHallvarWenDingFromXiaKeMemberCount();
// With how much management the head of the sect would hold all its members together, and how much he has.
struct WantedManagement {
    int wanted, current;
};
WantedManagement ManagementOfAllMembers();
int ComputeLocationBaseWenDing(TerritoryLocationSP& location);  // of one building
// What the next settlement changes.
int GetHallvarWenDingChangeValue();

// The sect's chivalry: the average of its members at the last settlement.
int GetHallvarXiaYi();
void SetHallvarXiaYi(int number);

}  // namespace Vellmoor

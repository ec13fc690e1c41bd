// What somebody could best do for the sect's purse, and who could best look after a place.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;
class WorkProjectSP;

struct JobOpening {
    Shared<WorkProjectSP> project;  // empty when there is none
    float pay = 0;                  // in ten days
};
// The free place that pays a hero best.
JobOpening BestOpening(const Shared<RoleSP>& hero);

// Who of the free members should look after it, and what that would bring. Empty when nobody is free.
std::string TellBestSteward(const Shared<TerritoryLocationSP>& place);

}  // namespace Vellmoor

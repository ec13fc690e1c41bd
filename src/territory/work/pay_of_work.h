// What a job can be expected to pay, before anybody has tried it.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;

// Liang on a day of work: what its events pay on average.
float PayOfWork(const WorkProjectSP& project, const RoleSP& worker);
// Liang in the next ten days, of which he spends some on himself. Nothing for the leader, who is on the road.
float PayInTenDays(const WorkProjectSP& project, const Shared<RoleSP>& worker);
// Whoever is free and earns most, or is best at it where it earns nothing. Not the leader.
Shared<RoleSP> WhoSuits(const WorkProjectSP& project);

}  // namespace Vellmoor

// What a job can be expected to pay, before anybody has tried it.
#pragma once

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;

// Liang on a day of work: what its events pay on average.
float PayOfWork(const WorkProjectSP& project, const RoleSP& worker);
// Liang in ten days, of which he spends some on himself.
float PayInTenDays(const WorkProjectSP& project, const RoleSP& worker);

}  // namespace Vellmoor

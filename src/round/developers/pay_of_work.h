// What a job can be expected to pay, before anybody has tried it.
#pragma once

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;

// Liang on a day of work: what its events pay, by how often they happen.
float PayOfWork(const WorkProjectSP& project, const RoleSP& worker);

}  // namespace Vellmoor

// How a mission of the lineage reads in its list.
#pragma once

#include <string>

namespace Vellmoor {

class LineageMissionSP;

std::string GetMissionTitleName(const LineageMissionSP& mission);
std::string GetMissionDetail(const LineageMissionSP& mission);
// Harder worlds count for more.
std::string SumOfLineage(int score, int worldLevel);

}  // namespace Vellmoor

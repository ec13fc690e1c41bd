// The dated lines in which a place remembers who built there, and what.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class BuildingPlanSP;
class ReportMessageSP;
class TerritoryLocationSP;

// That work has begun, or that it is finished, once the plan has no days left.
Shared<ReportMessageSP> GenerateConstructionReport(TerritoryLocationSP& location, const BuildingPlanSP& plan);
// Of today.
Shared<ReportMessageSP> CreateReport(const std::string& text);

}  // namespace Vellmoor

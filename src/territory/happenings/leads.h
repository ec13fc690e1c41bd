// Who on the sect's land knows more about a place that is being explored: what happens there now and brings
// points for it.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class TerritoryLocationSP;

struct Lead {
    Shared<TerritoryLocationSP> place;
    std::string title;  // as it stands there
};
std::vector<Lead> LeadsTo(std::string_view exploreTree);

}  // namespace Vellmoor

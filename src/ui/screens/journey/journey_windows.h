// The windows of journeys: each has its line here.
#pragma once

namespace Vellmoor {

void AddJourneyWindows();

}  // namespace Vellmoor

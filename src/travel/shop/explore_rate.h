// How well a region is known by now. What is found out there comes at certain percentages, once each.
#pragma once

#include <cstdint>
#include <string_view>

namespace Vellmoor {

class TravelExploreRateTable;

void AddExploreRate(const TravelExploreRateTable& region, std::string_view key, int32_t rate);

}  // namespace Vellmoor

// What the time on the road does to the traveller: with supplies he recovers, without them he starves.
#pragma once

#include <cstdint>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

namespace Hardship {

inline constexpr char TRAVEL_TIXU_STATE[] = "Travel体虚";

void TravelXiaKeRestore(RoleSP& traveller, int32_t time, bool hasSupply);
void TravelXiaKePunishment(RoleSP& traveller, int32_t time, bool hasSupply);
void RestoreXiaKeStatePunishment(RoleSP& traveller, bool displyText);
// He can't take another step.
bool HasStarved(const RoleSP& traveller, bool hasSupply);

}  // namespace Hardship

}  // namespace Vellmoor

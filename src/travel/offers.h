// Journeys that the player may send a hero on. Each is on offer for some ten-day periods.
#pragma once

#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class RoleSP;
class TravelGlobalConfig;

namespace TravelOffers {

// Those whose time is over lapse, with what follows from that.
void CheckAndRemovePassedTravel();
// Whether the horses are up to it, and then whether he is. He pays his action points, and packs.
Verdict CanBegin(const TravelGlobalConfig& travel);
Verdict SendOn(const TravelGlobalConfig& travel, const Shared<RoleSP>& hero);
// Somebody has been on it: it may be gone, or rest until the next xun.
void ProcessTravelSP(const TravelGlobalConfig& travel);
// Another ten days have gone by.
void Renew();

}  // namespace TravelOffers

}  // namespace Vellmoor

// Which pages there are about a place, and which of them have anything to say, so that the player begins
// where something can be done.
#pragma once

#include "base/enum_names.h"
#include "base/shared.h"
#include "ui/framework/utility/detail_view_requests.h"

namespace Vellmoor {

class TerritoryLocationSP;

NAMED_ENUM(LookMode, HallvarBuild, HallvarSpaceAndNatural, SpaceAndNatural, Circum);

LookMode LookModeOf(const TerritoryLocationSP& place);
bool IsPageOffered(LookAtBuild::Page page, TerritoryLocationSP& place);
bool IsAnythingOn(LookAtBuild::Page page, TerritoryLocationSP& place);
LookAtBuild::Page PageToBeginWith(TerritoryLocationSP& place);

// Whether hands can gather or earn something there at all, now or at another time.
bool IsForCollecting(const TerritoryLocationSP& place);

}  // namespace Vellmoor

// One thing that the player can do at a location.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class TerritoryLocationInteractionTable;

class TerritoryLocationInteractionSP : public SaveablePojo<TerritoryLocationInteractionSP> {
  public:
    TerritoryLocationInteractionSP();

    SAVED(Text, InteractionTableKey);
    SAVED(Text, InteractionRoleKey);  // the role that it follows about
    SAVED(int32_t, StayTimes);        // ten-day periods
    SAVED(int32_t, InteractionCount);
    SAVED(int32_t, CurrentTimeInteractionCount);  // in this period

    Shared<const TerritoryLocationInteractionTable> Table() const;
};

}  // namespace Vellmoor

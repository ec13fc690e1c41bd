// A condition that the whole sect is in: a blessing, a crisis, a mood.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class HallvarStateSP : public SaveablePojo<HallvarStateSP> {
  public:
    HallvarStateSP();

    SAVED(Text, Key);
    SAVED(int32_t, Duration);         // days or ten-day periods that are left
    SAVED(int32_t, OverlayEffectLv);  // how often it was gained again
};

}  // namespace Vellmoor

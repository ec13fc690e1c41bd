// A martial art that a role knows or studies.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(WuXueSPState, None = -1, Practice, Idle, FirstPos, SecondPos, ThirdPos, HallvarWuXue);

class WuXueSP : public SaveablePojo<WuXueSP> {
  public:
    WuXueSP();

    SAVED(Text, Key);
    SAVED_AS("WuXueStateValue", WuXueSPState, WuXueState);
    SAVED(int32_t, PracticeExp);
};

}  // namespace Vellmoor

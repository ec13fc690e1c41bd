// A long-term goal of a run, worth a score that later runs can spend.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class LineageMissionSP : public SaveablePojo<LineageMissionSP> {
  public:
    LineageMissionSP();

    SAVED(Text, Key);
    SAVED(Text, Finished);     // "true" or "false" since the last check, "0" before the first
    SAVED(int32_t, SysScore);  // of a mission that only takes points away
    SAVED_LIST(LineageMissionSP, ChildList);
};

}  // namespace Vellmoor

// A martial art that the sect itself holds, for its members to practise.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class HallvarWuXueSP : public SaveablePojo<HallvarWuXueSP> {
  public:
    HallvarWuXueSP();

    SAVED(Text, WuXueKey);
    SAVED(int32_t, XiuLianBoxIndex);  // the practice box that it lies in; 0: none
};

}  // namespace Vellmoor

// A school of the sect: what its outer disciples fight with and look like.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class HallvarLiuPaiTemplateSP : public SaveablePojo<HallvarLiuPaiTemplateSP> {
  public:
    HallvarLiuPaiTemplateSP();

    SAVED(int32_t, LiuPaiIndex);  // its hall, 1 to 4
    SAVED(Text, Name);
    SAVED(Text, BattleModel);
    SAVED(Text, WaiGongKey);
    SAVED(Text, NeiGongKey);
    SAVED(Text, QingGongKey);
    SAVED(Text, LiuPaiTraits);
};

}  // namespace Vellmoor

// How a move of a technique is seen, and how long it takes. The fight goes by the seconds alone.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

class BattleClipTable : public KeyedPojo {
  public:
    FORM_FIELD("{FighterMove}(:{int})? ...", Text, poses);  // of the drawn fighters: "turn sweep sword:4"
    FORM_FIELD("{real}", Text, seconds);
};

}  // namespace Vellmoor

// A script line that runs later: it counts down and is then taken out of its list.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

NAMED_ENUM(DelayType, AfterDay, AfterXun, AfterMonth, Hour);

class GameScriptDelayMachine : public SaveablePojo<GameScriptDelayMachine> {
  public:
    GameScriptDelayMachine();

    SAVED(Text, MachineKey);  // several may share it, and are then removed together
    SAVED(DelayType, DelayTypeValue);
    SAVED(int32_t, DelayValue);  // units that are left
    SAVED(Text, GameScriptValue);
};

}  // namespace Vellmoor

// A journey that the player may send a hero on.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class TravelGlobalSP : public SaveablePojo<TravelGlobalSP> {
  public:
    TravelGlobalSP();

    SAVED(Text, Key);
    SAVED(int32_t, LeftXun);  // ten-day periods until it lapses
    SAVED(bool, CanExecuteCurrentXun);
};

}  // namespace Vellmoor

// How likely something succeeds, in one word and one colour wherever the player reads it.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class ChanceLabel final : public ReusedView {
  public:
    COMPONENT_FIELDS(ChanceLabel);

    void Tell(int32_t percent);

  private:
    FIELD(Handle<Label>, words);
    FIELD(engine::Color, likely);
    FIELD(engine::Color, open);
    FIELD(engine::Color, daring);
};

}  // namespace Vellmoor

// Makes its node as wide as the whole screen, so that what is tied to its sides stands at the edges of a wide
// window, whatever its shape. Its parent has the width of the game.
#pragma once

#include "engine/scene/component.h"

namespace Vellmoor::engine {

class ScreenWide final : public Component {
  public:
    COMPONENT_FIELDS(ScreenWide);

  protected:
    void OnEnable() override { Fit(); }
    void OnFrame() override { Fit(); }  // the window may have another shape by now

  private:
    void Fit() const;
};

}  // namespace Vellmoor::engine

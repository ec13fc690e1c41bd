// The card before the game: it comes out of the paper, stays for a while, and goes again.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIStartAnimationPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIStartAnimationPanel);

  private:
    engine::Routine EnterAnim() override;
    engine::Routine ExitAnim() override;

    FIELD(Handle<Group>, rootCanvasGroup);
};

}  // namespace Vellmoor

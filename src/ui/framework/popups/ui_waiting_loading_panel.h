// Says that the game is busy: an icon that turns for as long as the window is open.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIWaitingLoadingPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIWaitingLoadingPanel);

  private:
    void OnFrame() override;

    FIELD(Handle<Node>, iconRect);
    FIELD(float, RotateSpeed, 120.f);  // degrees a second
};

}  // namespace Vellmoor

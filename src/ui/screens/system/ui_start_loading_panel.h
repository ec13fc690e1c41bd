// Shows how the game's start comes along.
#pragma once

#include "ui/framework/popups/progress_panel.h"

namespace Vellmoor {

class UIStartLoadingPanel final : public ProgressPanel {
  public:
    COMPONENT_FIELDS(UIStartLoadingPanel);
    UIStartLoadingPanel() : ProgressPanel(0.01f) {}
};

}  // namespace Vellmoor

// Shows how far the next status of the game has been loaded.
#pragma once

#include "ui/framework/popups/progress_panel.h"

namespace Vellmoor {

class UIGameStateLoadingPanel final : public ProgressPanel {
  public:
    COMPONENT_FIELDS(UIGameStateLoadingPanel);
    UIGameStateLoadingPanel() : ProgressPanel(0.02f) {}
};

}  // namespace Vellmoor

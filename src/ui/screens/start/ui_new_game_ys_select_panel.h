// Tells with which opening a new game begins. Nothing opens it yet.
#pragma once

#include "ui/screens/start/sliding_choice_panel.h"

namespace Vellmoor {

class UINewGameYSSelectPanel final : public SlidingChoicePanel {
  public:
    COMPONENT_FIELDS(UINewGameYSSelectPanel);

  private:
    void ConfirmNext() override { Tell(NewGameConfirmYSSelect()); }
};

}  // namespace Vellmoor

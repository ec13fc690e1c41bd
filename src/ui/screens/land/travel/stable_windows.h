// The sect's stable, and the choice of a horse for it.
#pragma once

#include "ui/screens/land/travel/stalls_window.h"
#include "ui/screens/land/travel/thing_picker_window.h"

namespace Vellmoor {

class UIStablePopUpWin final : public StallsWindow {
  public:
    COMPONENT_FIELDS(UIStablePopUpWin);

  private:
    std::vector<Stall> Taken() const override;
    size_t StallCount() const override;
    std::string Title() const override;
    void AskForNew(std::function<void()> taken) override;
};

class UISelectHorsePopUpWin final : public ThingPickerWindow {
  public:
    COMPONENT_FIELDS(UISelectHorsePopUpWin);

  private:
    std::vector<PickedThing> Things() const override;
};

}  // namespace Vellmoor

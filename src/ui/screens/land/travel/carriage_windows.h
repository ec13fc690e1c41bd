// The towns to which the sect's carriages go, and the choice of another one.
#pragma once

#include "ui/screens/land/travel/stalls_window.h"
#include "ui/screens/land/travel/thing_picker_window.h"

namespace Vellmoor {

class TerritoryLocationGroupSP;

class UICarriagePopUpWin final : public StallsWindow {
  public:
    COMPONENT_FIELDS(UICarriagePopUpWin);

  private:
    std::vector<Stall> Taken() const override;
    size_t StallCount() const override { return lineCount; }
    std::string Title() const override;
    void AskForNew(std::function<void()> taken) override;
    void OnOpen() override;
    void OnConfirm() override;
    void OnShown() override;
    void DriveEverywhere();

    FIELD(Handle<Button>, everywhereBtn);  // as long as there are carriages for all

    static constexpr size_t lineCount = 6;

    std::vector<Shared<TerritoryLocationGroupSP>> reachedBefore_;
};

class UISelectLinkLocationPopUpWin final : public ThingPickerWindow {
  public:
    COMPONENT_FIELDS(UISelectLinkLocationPopUpWin);

  private:
    std::vector<PickedThing> Things() const override;
};

}  // namespace Vellmoor

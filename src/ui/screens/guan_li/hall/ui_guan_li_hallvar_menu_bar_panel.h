// The tabs under which the player governs his sect. Each opens its own views and takes those of the last one
// away, with all that was opened from there.
#pragma once

#include <vector>

#include "script/script_messages.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGuanLiHallvarMenuBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiHallvarMenuBarPanel);

    // Also where that tab is open already. With false they do nothing.
    void ShowHallvarView(bool active);
    void ShowXiaKeView(bool active);
    void ShowItemView(bool active);
    void ShowTargetView(bool active);
    void ShowRegularView(bool active);

  private:
    void OnOpen() override;
    void OnShow() override { ShowOpenTabs(); }
    void OnDespawn() override { currentShowViews_.clear(); }

    void OnSystemFlagChange(const SystemFlagChange&) { ShowOpenTabs(); }
    void ShowOpenTabs();
    void TurnOn(Toggle& tab);
    void OpenViews(Toggle& tab, const std::vector<std::string>& views);
    void CloseCurrentShowUI();
    engine::Routine ActiveClickOnceThere(Handle<ZRUIBase> view);

    FIELD(Handle<Toggle>, hallvarToggle);
    FIELD(Handle<Toggle>, xiakeToggle);
    FIELD(Handle<Toggle>, itemsToggle);
    FIELD(Handle<Toggle>, targetToggle);
    FIELD(Handle<Toggle>, regularToggle);
    FIELD(Handle<Button>, systemButton);

    std::vector<Handle<ZRUIBase>>
        currentShowViews_;    // of the tab that is on, in the order in which they opened
    bool isTurning_ = false;  // the toggles move because code moves them
};

}  // namespace Vellmoor

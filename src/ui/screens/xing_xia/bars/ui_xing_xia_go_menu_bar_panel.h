// The tabs below the adventure map: the map itself, the heroes and the store. Time passes only on the map.
#pragma once

#include <memory>

#include "script/script_messages.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIXingXiaGoMenuBarPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXingXiaGoMenuBarPanel);

    void ShowMapView(bool isOn);
    void ShowXiaKeView(bool isOn);
    void ShowItemView(bool isOn);

  private:
    void OnOpen() override;
    void OnShow() override { CheackSystemFun(); }
    void OnClose() override;
    void OnSystemFlagChange(const SystemFlagChange&) { CheackSystemFun(); }
    void CheackSystemFun();
    void OpenView(Toggle& tab, const char* view);

    FIELD(Handle<Toggle>, mapToggle);
    FIELD(Handle<Toggle>, xiakeToggle);
    FIELD(Handle<Toggle>, itemsToggle);

    Handle<ZRUIBase> view_;
    std::shared_ptr<void> hold_;  // while the map isn't in front
    bool isTurning_ = false;      // the toggles move because code moves them
};

}  // namespace Vellmoor

// Stands in for a window that is still to be written, so that the screens around it can be walked through: a
// page with the window's name and a way back.
#pragma once

#include <functional>
#include <string>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UnbuiltWindow final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UnbuiltWindow);

    static UnbuiltWindow& Make(const std::string& uiName);
    // What leads back from here, where closing this window alone would not.
    void SetWayBack(std::function<void()> wayBack) { wayBack_ = std::move(wayBack); }

  private:
    void OnOpen() override;
    void OnCloseClick();

    FIELD(Handle<Label>, title);
    FIELD(Handle<Button>, closeBtn);

    std::function<void()> wayBack_;
};

}  // namespace Vellmoor

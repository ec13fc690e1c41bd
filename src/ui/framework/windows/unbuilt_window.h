// Stands in for a window that is still to be written, so that the screens around it can be walked through: a
// page with the window's name and a way back.
#pragma once

#include <functional>
#include <string>

#include "app/core/requests/request.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UnbuiltWindow final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UnbuiltWindow);

    static UnbuiltWindow& Make(const std::string& uiName);
    // With what leads back from it, where closing this window alone would not.
    static void Open(const std::string& uiName, std::function<void()> wayBack);

  private:
    void OnOpen() override;
    void OnCloseClick();

    FIELD(Handle<Button>, closeBtn);

    std::function<void()> wayBack_;
};

// Until a window answers the request, a page with that window's name does.
template <Request R>
void AskOrStandIn(const R& request, const std::string& uiName, std::function<void()> wayBack = {}) {
    if (IsAnswered<R>())
        Ask(request);
    else
        UnbuiltWindow::Open(uiName, std::move(wayBack));
}

}  // namespace Vellmoor

// Something to press:
//     confirm->clicked.Add(this, &NameWindow::OnConfirm);
#pragma once

#include "base/signal.h"
#include "engine/widgets/control.h"

namespace Vellmoor::engine {

class Button final : public Control {
  public:
    COMPONENT_FIELDS(Button);

    Signal<> clicked;

    void OnClick(PointerEvent& event) override;
};

}  // namespace Vellmoor::engine

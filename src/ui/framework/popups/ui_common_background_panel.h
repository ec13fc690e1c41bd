// A picture behind everything else: one of those that its layout holds.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UICommonBackgroundPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICommonBackgroundPanel);

    // None for an index that is out of range.
    void SetBg(int index);

  private:
    void OnOpen() override { SetBg(0); }

    FIELD(std::vector<Handle<Node>>, bgGos);
};

}  // namespace Vellmoor

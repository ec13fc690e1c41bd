// The mountains behind the main menu and the choices of a new game. They do nothing but be there.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIMainBackgroundPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIMainBackgroundPanel);
};

}  // namespace Vellmoor

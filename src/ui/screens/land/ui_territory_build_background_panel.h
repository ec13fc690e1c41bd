// What lies behind the land and its pages.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UITerritoryBuildBackgroundPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UITerritoryBuildBackgroundPanel);
};

}  // namespace Vellmoor

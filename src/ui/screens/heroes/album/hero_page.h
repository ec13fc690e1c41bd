// One page of a hero's album. The frame around the pages says whom it shows, again whenever something of him
// has changed, and which of its views.
#pragma once

#include "app/core/events/messages.h"
#include "base/shared.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

// The player turned to another view of the open page.
struct RoleDetailPanelSecondTypeToggleIndex {
    int index;
};

class HeroPage : public ZRUIBase {
  public:
    using Role = Shared<RoleSP>;
    virtual void Bind(const Role& role) = 0;

  protected:
    static constexpr char cantChange[] = "当前角色处于无法改动状态！";
};

}  // namespace Vellmoor

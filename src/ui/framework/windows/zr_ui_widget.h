// A small thing that a window shows many times: a row, an icon, a slot, a line of text. It is copied from a
// hidden original and kept for reuse by its window's pools.
#pragma once

#include "ui/framework/windows/reused_view.h"

namespace Vellmoor {

class ZRUIWidget : public ReusedView {
  public:
    // Which pool of its window it belongs to, and whether it is in use.
    const std::string& GroupName() const { return groupName_; }
    bool InService() const { return isInService_; }

    // It is shown already when it begins its service, and is hidden when that has ended.
    virtual void OnSpawn() {}
    virtual void OnDespawn() {}

  private:
    friend class WidgetPools;
    std::string groupName_;
    bool isInService_ = false;
};

}  // namespace Vellmoor

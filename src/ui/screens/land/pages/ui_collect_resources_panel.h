// Collects what grows at a place, alone or with somebody who helps.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

class UICollectResourcesPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICollectResourcesPanel);

    void Bind(const Shared<TerritoryLocationSP>& location) { location_ = location; }

  private:
    void OnOpen() override;
    void OnClose() override { location_ = nullptr; }
    void Collect(const Shared<RoleSP>& helper);
    void CollectWithHelp();

    FIELD(Handle<Button>, AssistCollectBtn);
    FIELD(Handle<Button>, CollectBtn);
    FIELD(Handle<Button>, CloseBtn);

    Shared<TerritoryLocationSP> location_;
};

}  // namespace Vellmoor

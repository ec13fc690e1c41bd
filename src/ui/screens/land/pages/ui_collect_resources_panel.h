// Collects what grows at a place, alone or with somebody who helps. A touch on a face is enough.
#pragma once

#include <functional>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

class UICollectResourcesPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICollectResourcesPanel);

    // Tells when somebody goes: who only looked in has lost nothing.
    void Bind(const Shared<TerritoryLocationSP>& location, std::function<void()> going) {
        location_ = location;
        going_ = std::move(going);
    }

  private:
    void OnOpen() override;
    void OnClose() override { Bind(nullptr, nullptr); }
    void Collect(const Shared<RoleSP>& helper);
    void CollectWithHelp();
    void ShowHelpers();

    FIELD(Handle<Node>, helperContent);
    FIELD(Handle<Button>, AssistCollectBtn);
    FIELD(Handle<Button>, CollectBtn);
    FIELD(Handle<Button>, CloseBtn);

    Shared<TerritoryLocationSP> location_;
    std::function<void()> going_;
};

}  // namespace Vellmoor

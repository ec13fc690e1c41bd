// Collects what grows at a place, alone or with somebody who helps, and on the way wherever else there is
// something.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;

class UICollectResourcesPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICollectResourcesPanel);

    void Bind(const Shared<TerritoryLocationSP>& location);

  private:
    void OnOpen() override;
    void OnClose() override { location_ = nullptr; }
    void Collect(const Shared<RoleSP>& helper);
    void CollectWithHelp();
    void ShowHelpers();
    Shared<RoleSP> Companion() const;  // the face that is touched; nobody at first
    void ShowWhoGoes();

    FIELD(Handle<Node>, helperContent);
    FIELD(Handle<Toggle>, everywhere);
    FIELD(Handle<Label>, everywhereText);
    FIELD(Handle<Button>, AssistCollectBtn);
    FIELD(Handle<Button>, CollectBtn);
    FIELD(Handle<Label>, collectText);
    FIELD(Handle<Button>, CloseBtn);

    Shared<TerritoryLocationSP> location_;
};

}  // namespace Vellmoor

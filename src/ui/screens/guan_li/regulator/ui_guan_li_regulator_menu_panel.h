// What the leader can set in order: his people, the land, and how the sect stands to others.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGuanLiRegulatorMenuPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorMenuPanel);

    void DisplyMenu() { menuRect->SetActive(true); }
    void HidMenu() { menuRect->SetActive(false); }

  private:
    void OnOpen() override;
    template <class View>
    void OpenView();

    FIELD(Handle<Node>, menuRect);
    FIELD(Handle<Button>, roleRegulatorBtn);
    FIELD(Handle<Button>, locationRegulatorBtn);
    FIELD(Handle<Button>, factionRegulatorBtn);
};

}  // namespace Vellmoor

// Where the player spends his legacy points on a new game. For now everybody starts with the same leader.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINewGamePointSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UINewGamePointSelectPanel);

  private:
    void OnOpen() override { WhileInUse(nextButton->clicked, &UINewGamePointSelectPanel::ConfirmNext); }
    void ConfirmNext();

    FIELD(Text, leaderTemplate);
    FIELD(Handle<Button>, nextButton);
};

}  // namespace Vellmoor

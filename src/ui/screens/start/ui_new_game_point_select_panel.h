// The second step to a new game: what the leader has been until now. The points of earlier runs can't be
// spent here yet.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINewGamePointSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UINewGamePointSelectPanel);

  private:
    void OnOpen() override;
    void ConfirmNext();

    FIELD(Handle<Button>, nextButton);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, descText);

    std::string roleTemplate_;
};

}  // namespace Vellmoor

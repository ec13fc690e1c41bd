// The last step to a new game: the names of the sect and of its leader. Those of the last new game stand
// there already.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UINewGameInfoSettingPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UINewGameInfoSettingPanel);

  private:
    using Vector2 = engine::Vector2;

    void OnOpen() override;
    engine::Routine EnterAnim() override;

    void RandomHallvarName();
    void RandomUserName();
    void Confirm();
    bool HasForbiddenName();

    FIELD(Handle<Rect>, carRect);
    FIELD(Handle<Rect>, confirmButtonRect);
    FIELD(Handle<TextInput>, hallvarNameInputA);
    FIELD(Handle<TextInput>, hallvarNameInputB);
    FIELD(Handle<TextInput>, userNameInputA);
    FIELD(Handle<TextInput>, userNameInputB);
    FIELD(Handle<Button>, hallvarNameRandomButton);
    FIELD(Handle<Button>, userNameRandomButton);
    FIELD(Handle<Button>, returnButton);
    FIELD(Handle<Button>, confirmButton);
    FIELD(Vector2, car_HidePos);
    FIELD(Vector2, car_ShowPos);
    FIELD(Vector2, confirmButton_HidePos);
    FIELD(Vector2, confirmButton_ShowPos);
    FIELD(float, animationTimes, 0.8f);

    bool wasHere_ = false;  // since the main menu opened
};

}  // namespace Vellmoor

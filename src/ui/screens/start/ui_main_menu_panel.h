// The first choice of every visit: a new game, or one that was saved. It only tells what was chosen.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIMainMenuPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIMainMenuPanel);

  private:
    using Vector2 = engine::Vector2;

    void OnOpen() override;
    engine::Routine EnterAnim() override;
    engine::Routine ExitAnim() override;

    void OnNewGame();
    engine::Routine AskForNewGame();
    static void OnContinueGame();

    FIELD(Handle<Rect>, leftMenuRect);
    FIELD(Handle<Button>, newGameButton);
    FIELD(Handle<Button>, continueGameButtion);
    FIELD(Handle<Label>, versionText);
    FIELD(Vector2, leftMenu_HidePos);
    FIELD(Vector2, leftMenu_ShowPos);
    FIELD(float, leftMenuAnimationTimes, 1.f);
};

}  // namespace Vellmoor

// What the choices of a story and of its opening have in common: their parts slide in from the sides, and a
// button goes on.
#pragma once

#include "ui/framework/windows/window.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

class SlidingChoicePanel : public ZRUIBase {
  protected:
    using Vector2 = engine::Vector2;

    struct Part {
        Handle<Rect> rect;
        Vector2 hidePos, showPos;
    };
    virtual std::vector<Part> Parts() const {
        return {{descWinRect, descWinRect_HidePos, descWinRect_ShowPos}};
    }
    virtual void ConfirmNext() = 0;  // what the button tells the game

  private:
    void OnOpen() override;
    engine::Routine EnterAnim() override;
    engine::Routine ExitAnim() override;

    FIELD(Handle<Button>, nextButton);
    FIELD(Handle<Rect>, descWinRect);
    FIELD(Vector2, descWinRect_HidePos);
    FIELD(Vector2, descWinRect_ShowPos);
    FIELD(float, animationMoveTimes, 1.2f);
};

}  // namespace Vellmoor

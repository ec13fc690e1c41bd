// Short news for the player: line after line rises over whatever is on the screen, and fades.
#pragma once

#include <deque>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIFeedbackPopUpTextItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIFeedbackPopUpTextItem);

    FIELD(Handle<Group>, canvas);
    FIELD(Handle<Label>, text);
};

class UICommonFeedbackPopuWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICommonFeedbackPopuWin);

    // Each line waits for its turn.
    void AddFeedbackText(std::string_view txt);
    // Shows one line at once.
    void AddFeedbackPopUpText(std::string_view txt);
    // What it tells belongs to something that is over.
    void Forget();

  private:
    void OnClose() override;
    void OnFrame() override;
    // False once it has come to its end.
    bool Rise(UIFeedbackPopUpTextItem& line) const;

    FIELD(Handle<Node>, singlePopUpContent);
    FIELD(Handle<Node>, uiFeedbackPopUpTextItem);
    // Heights above the place where a line appears. It begins to fade at the first and is gone just below the
    // second; it comes there ever more slowly.
    FIELD(float, fadePosY);
    FIELD(float, removePosY);
    FIELD(float, moveSpeed);  // the part of the way, or of its opacity, that it makes in a second
    FIELD(float, fadeSpeed);
    FIELD(float, rateTime);  // from one line to the next

    std::deque<std::string> waiting_;
    float times_ = 0;  // since the last line
};

}  // namespace Vellmoor

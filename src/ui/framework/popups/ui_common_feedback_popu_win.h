// Short news for the player. They pass one after the other in a strip of their own on top of the screen,
// where no window has anything to read. While a scene is on they wait. Those that wait share the strip.
#pragma once

#include <deque>

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIFeedbackPopUpTextItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIFeedbackPopUpTextItem);

    // The same news once more joins those that are there.
    void Bind(std::string_view news, int times);
    const std::string& News() const { return news_; }
    int Times() const { return times_; }

    FIELD(Handle<Group>, canvas);
    FIELD(Handle<Label>, text);
    bool tellsCost = false;

  private:
    std::string news_;
    int times_ = 0;
};

class UICommonFeedbackPopuWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UICommonFeedbackPopuWin);

    // Each line waits until those before it have gone.
    void AddFeedbackText(std::string_view txt);
    // Behind all others: what something has brought comes before what it has cost.
    void AddCost(std::string_view txt);
    // Shows one line at once.
    void AddFeedbackPopUpText(std::string_view txt, int times = 1);
    // What it tells belongs to something that is over.
    void Forget();
    // The strip, also while nothing passes there.
    engine::Node& Strip() const { return *singlePopUpContent; }

  private:
    struct Waiting {
        std::string text;
        int times = 1;
        bool isCost = false;
        float waited = 0;  // in seconds, while it could have been shown
    };

    void OnClose() override;
    void OnFrame() override;
    bool JoinsTheSame(std::string_view line);
    void Wait();
    void DropCostsOfWhatIsOver();
    void DropWhatIsOld();
    Waiting TakeNext();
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
    FIELD(float, rateTime);  // from one line to the next, at least

    std::deque<Waiting> waiting_;
    float untilNext_ = 0;
};

}  // namespace Vellmoor

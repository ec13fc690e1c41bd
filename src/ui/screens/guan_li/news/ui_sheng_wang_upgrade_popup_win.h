// The sect's name has spread: each level that it reached is shown for itself, with what people say. Only the
// last one waits for a touch. What rises meanwhile joins the queue. A scene that brought it is heard to its
// end.
#pragma once

#include <deque>

#include "engine/loop/routine.h"
#include "engine/loop/tween.h"
#include "sect/sect_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class FeedbackLine final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(FeedbackLine);
    void Bind(const std::string& text) { feedbackText->SetText(text); }

  private:
    FIELD(Handle<Label>, feedbackText);
};

class UIShengWangUpgradePopupWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIShengWangUpgradePopupWin);

    void Bind(const ShowShengWangUpgrade& upgrade);

  private:
    void OnClose() override;
    void LiftVeil();
    engine::Routine ShowFeedback();
    void ShowLevel(const ShowShengWangUpgrade::Level& level);
    engine::Tween SlideTo(float height);

    FIELD(Handle<Node>, frameRect);
    FIELD(Handle<Image>, titleNumber);
    FIELD(Handle<Node>, feedbackContent);
    FIELD(Handle<Node>, feedbackLine);
    FIELD(float, displyPosY);
    FIELD(float, hidePosY, 1500.f);
    FIELD(float, animationTimes, 0.75f);

    std::deque<ShowShengWangUpgrade::Level> waiting_;
    engine::RoutineHandle showing_;
    bool wasTouched_ = false;
    bool isVeiled_ = false;
};

}  // namespace Vellmoor

// Two covers. One lies over the whole screen while the game changes scenes or waits for something; it fades
// in and out by real time, for the game may stand still, and game steps wait for it. The other lies behind a
// pop-up and takes the touches beside it.
//
// Each callback is called exactly once: when the cover is fully up, or gone. One that a newer request
// overtakes is called at once, and one that asks for what is there already, too.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "base/enum_names.h"
#include "engine/geometry.h"
#include "engine/loop/routine.h"
#include "engine/scene/links.h"
#include "engine/widgets/button.h"
#include "engine/widgets/group.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

NAMED_ENUM(ZRUIOcclusionMode, None, Transparency, BlackTranslucence, Black, Waiting);

class ZRUIOcclusionManager final : public engine::Component {
  public:
    COMPONENT_FIELDS(ZRUIOcclusionManager);
    using Action = std::function<void()>;

    // A cover that is up, or on its way, keeps the look that it has.
    void OpenOcclusion(ZRUIOcclusionMode mode, float openTimes, Action callback = {});
    void CloseOcclusion(float closeTimes, Action callback = {});
    bool IsOpen() const { return isOpen_; }
    bool IsFading() const { return fade_.IsRunning(); }
    // Who can't see the cover touches what he sees below it: now that it is gone, that is touched.
    void PassTouchOn();

    // With `returnActive`, a touch on it runs the callback: once, until touches are allowed again.
    void OpenPopUpWinOcclusion(float alpha, Action callback, bool returnActive);
    void ActiveOpenPopUpWinOcclusionInteraction(bool active);
    void ClosePopUpWinOcclusion();

  protected:
    void OnCreate() override;

  private:
    void Turn(bool open, float seconds, Action callback);
    engine::Routine Fade(float seconds);
    void Settle();
    void ShowMode(ZRUIOcclusionMode mode);
    const engine::Color& ColorOf(ZRUIOcclusionMode mode) const;
    engine::Routine TurnIcon();
    void PopUpOcclusionBtnClick();

    FIELD(engine::Handle<engine::Group>, canvasGroup);
    FIELD(engine::Handle<engine::Image>, Bg);
    FIELD(engine::Handle<engine::Node>, iconRect);
    FIELD(engine::Handle<engine::Node>, waitingText);
    FIELD(engine::Color, TransparencyModeColor);
    FIELD(engine::Color, BlackTranslucenceModeColor);
    FIELD(engine::Color, BlackModeColor);
    FIELD(engine::Color, WaitingModeColor);
    FIELD(engine::Handle<engine::Node>, popUpOcclusion);
    FIELD(engine::Handle<engine::Image>, popUpOcclusionBg);
    FIELD(engine::Handle<engine::Button>, popUpOcclusionBtn);
    FIELD(engine::Handle<engine::Node>, popUpOcclusionTips);

    bool isOpen_ = false;  // from the request to open until the one to close
    engine::RoutineHandle fade_, icon_;
    std::vector<Action> whenFaded_;
    std::optional<engine::Vector2> touched_;  // the last place, since the cover came
    Action popUpCallback_;
    Subscription touches_;
};

}  // namespace Vellmoor

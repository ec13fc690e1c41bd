/*
 * Fades a cover over the whole screen in and out, and shows a second, independent one behind
 * pop-ups. Opening and closing both go through Turn, which flips isOpen_, keeps the callbacks in
 * whenFaded_ and either starts Fade or settles at once. Settle sets the final opacity and, after
 * closing, takes the look away; the callbacks run after it. The last touch on Bg is remembered, so
 * that PassTouchOn can replay it after closing.
 */
#include "ui/framework/manager/zr_ui_occlusion_manager.h"

#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "engine/scene/node.h"
#include "engine/screen/screen.h"
#include "engine/widgets/input.h"
#include "engine/widgets/pointer_listener.h"

namespace Vellmoor {

using engine::Color;
using engine::Routine;

namespace {

constexpr float rotateSpeed = 60;       // degrees a second
constexpr float settleSeconds = 0.02f;  // from the end of a fade until the game goes on

// Takes a list already detached from whenFaded_, because a callback may call Turn and so change
// that member during the loop. Empty callbacks are skipped, as the default argument is one.
void Run(const std::vector<ZRUIOcclusionManager::Action>& callbacks) {
    for (const auto& callback : callbacks) {
        if (callback) engine::Guarded("what waited for the cover", callback);
    }
}

}  // namespace

void ZRUIOcclusionManager::OnCreate() {
    popUpOcclusionBtn->clicked.Add(this, &ZRUIOcclusionManager::PopUpOcclusionBtnClick);
    touches_ = engine::PointerListener::On(Bg->GetNode())
                   .pressed.Add([this](engine::PointerEvent& event) { touched_ = event.place; });
}

// --- Over the whole screen ---

void ZRUIOcclusionManager::OpenOcclusion(ZRUIOcclusionMode mode, float openTimes, Action callback) {
    // During a closing fade isOpen_ is already false, so a new request then does change the look.
    if (!isOpen_) {
        touched_.reset();
        ShowMode(mode);
    }
    Turn(true, openTimes, std::move(callback));
}

void ZRUIOcclusionManager::CloseOcclusion(float closeTimes, Action callback) {
    Turn(false, closeTimes, std::move(callback));
}

void ZRUIOcclusionManager::Turn(bool open, float seconds, Action callback) {
    if (open == isOpen_) {
        whenFaded_.push_back(std::move(callback));
        // With a fade under way towards the same state, the callback waits for its end, and the
        // new time is ignored.
        if (!IsFading()) Run(std::exchange(whenFaded_, {}));
        return;
    }
    isOpen_ = open;
    auto overtaken = std::exchange(whenFaded_, {std::move(callback)});
    std::exchange(fade_, {}).Stop();
    if (seconds > 0)
        fade_ = Start(Fade(seconds));
    else
        Settle();
    // Run only after the new state is complete, because these callbacks may ask for another turn.
    // That is also why IsFading is asked again below.
    Run(overtaken);
    if (!IsFading()) Run(std::exchange(whenFaded_, {}));
}

void ZRUIOcclusionManager::PassTouchOn() {
    using Kind = engine::InputEvent::Kind;
    auto place = std::exchange(touched_, {});
    if (!place || isOpen_) return;
    auto& input = engine::TheInput();
    // Without a finger on the screen a press alone would never end, so the lift is sent as well.
    bool isStillDown = input.IsPressed();  // then he lifts the finger himself
    input.Take({Kind::PointerDown, *place});
    if (!isStillDown) input.Take({Kind::PointerUp, *place});
}

Routine ZRUIOcclusionManager::Fade(float seconds) {
    // Starting from the present opacity avoids a jump when a fade is reversed: closing from 0.4
    // within 0.5 seconds passes 0.2 after 0.25.
    float from = canvasGroup->Alpha(), to = isOpen_ ? 1 : 0;
    for (float passed = 0; passed < seconds; passed += engine::TheClock().RealFrameTime()) {
        canvasGroup->SetAlpha(engine::Between(from, to, passed / seconds));
        co_await engine::NextFrame();
    }
    canvasGroup->SetAlpha(to);
    co_await engine::RealSeconds(settleSeconds);
    // Cleared before the callbacks run, so that IsFading is false for them and a request for the
    // same state is answered at once.
    fade_ = {};
    Settle();
    Run(std::exchange(whenFaded_, {}));
}

void ZRUIOcclusionManager::Settle() {
    canvasGroup->SetAlpha(isOpen_ ? 1 : 0);
    if (!isOpen_) ShowMode(ZRUIOcclusionMode::None);
}

void ZRUIOcclusionManager::ShowMode(ZRUIOcclusionMode mode) {
    bool isShown = mode != ZRUIOcclusionMode::None, isWaiting = mode == ZRUIOcclusionMode::Waiting;
    Bg->SetColor(ColorOf(mode));
    Bg->GetNode().SetActive(isShown);
    iconRect->SetActive(isWaiting);
    waitingText->SetActive(isWaiting);
    // Reopening during a closing fade can find the icon still turning; a second routine would
    // double its speed.
    icon_.Stop();
    if (isWaiting) icon_ = Start(TurnIcon());
}

const Color& ZRUIOcclusionManager::ColorOf(ZRUIOcclusionMode mode) const {
    // Static, because a reference to it is returned.
    static const Color white;
    switch (mode) {
        case ZRUIOcclusionMode::Transparency:
            return TransparencyModeColor;
        case ZRUIOcclusionMode::BlackTranslucence:
            return BlackTranslucenceModeColor;
        case ZRUIOcclusionMode::Black:
            return BlackModeColor;
        case ZRUIOcclusionMode::Waiting:
            return WaitingModeColor;
        case ZRUIOcclusionMode::None:
            break;
    }
    return white;
}

Routine ZRUIOcclusionManager::TurnIcon() {
    for (;;) {
        co_await engine::NextFrame();
        // A frame of 0.05 seconds turns it by 3 degrees.
        float degrees = rotateSpeed * engine::TheClock().RealFrameTime();
        iconRect->SetLocalRotation(iconRect->LocalRotation() * engine::Rotation::About({0, 0, 1}, degrees));
    }
}

// --- Behind a pop-up ---

void ZRUIOcclusionManager::OpenPopUpWinOcclusion(float alpha, Action callback, bool returnActive) {
    popUpOcclusion->SetActive(true);
    popUpOcclusion->MoveToFront();
    popUpCallback_ = std::move(callback);
    popUpOcclusionBg->SetColor({0, 0, 0, alpha});
    ActiveOpenPopUpWinOcclusionInteraction(returnActive);
}

void ZRUIOcclusionManager::ActiveOpenPopUpWinOcclusionInteraction(bool active) {
    popUpOcclusionBtn->SetInteractable(active);
    popUpOcclusionTips->SetActive(active);
}

void ZRUIOcclusionManager::PopUpOcclusionBtnClick() {
    popUpOcclusionBtn->SetInteractable(false);
    // The copy keeps the function alive if it closes this cover, which clears the member. Touches
    // are switched off first, so that the callback can allow them again.
    if (auto callback = popUpCallback_) callback();
}

void ZRUIOcclusionManager::ClosePopUpWinOcclusion() {
    popUpCallback_ = nullptr;
    popUpOcclusion->SetActive(false);
}

}  // namespace Vellmoor

/*
 * Plays a window's enter or exit animation and then runs what is to follow it. Start() leaves the
 * follow-up in the window itself, and End() takes it out and calls it, whether Play() has come to
 * its end or someone cuts it short. `isAnimating_` tells whether a follow-up is still owed.
 */
#include "ui/framework/manager/zr_ui_animation_manager.h"

#include "engine/platform/log.h"
#include "engine/widgets/group.h"

namespace Vellmoor {

using engine::Routine;

namespace {

void TakeInputAgain(ZRUIBase& ui) {
    ui.PanelCanvas().SetBlocksInput(true);
    ui.PanelCanvas().SetInteractable(true);
}

}  // namespace

void ZRUIAnimationManager::StartEnterAnim(ZRUIBase& ui, ZRUICallBack callBack) {
    // Must come before input is blocked: the follow-up of an earlier animation turns input on
    // again.
    End(ui);
    ui.PanelCanvas().SetBlocksInput(false);
    Start(ui, ui.EnterAnim(), [&ui, callBack = std::move(callBack)] {
        TakeInputAgain(ui);
        engine::Guarded("OnCompleteEnterAnim of " + ui.UIName(), [&] { ui.OnCompleteEnterAnim(); });
        if (callBack) engine::Guarded("what follows the opening of " + ui.UIName(), [&] { callBack(ui); });
    });
}

void ZRUIAnimationManager::StartExitAnim(ZRUIBase& ui, ZRUICallBack callBack) {
    End(ui);
    ui.PanelCanvas().SetBlocksInput(false);
    ui.PanelCanvas().SetInteractable(false);
    Start(ui, ui.ExitAnim(), [&ui, callBack = std::move(callBack)] {
        TakeInputAgain(ui);
        engine::Guarded("OnCompleteExitAnim of " + ui.UIName(), [&] { ui.OnCompleteExitAnim(); });
        if (callBack) callBack(ui);
    });
}

void ZRUIAnimationManager::Forget(ZRUIBase& ui) {
    if (!ui.isAnimating_) return;
    // Replacing the follow-up drops the callback and the OnComplete hook, while End() still stops
    // the routine.
    ui.whenAnimated_ = [&ui] { TakeInputAgain(ui); };
    End(ui);
}

// The routine belongs to the window's group, so that a window may end all of its own.
void ZRUIAnimationManager::Start(ZRUIBase& ui, Routine animation, std::function<void()> whenOver) {
    // Both are set before the routine starts, because it may be over at once and End() needs them.
    // In that case the finished routine isn't kept.
    ui.isAnimating_ = true;
    ui.whenAnimated_ = std::move(whenOver);
    auto playing = ui.PanelCanvas().Start(Play(ui, std::move(animation)));
    if (playing.IsRunning()) ui.animation_ = playing;
}

Routine ZRUIAnimationManager::Play(ZRUIBase& ui, Routine animation) {
    try {
        co_await std::move(animation);
    } catch (...) {
        engine::LogCurrentError("the animation of " + ui.UIName());
    }
    End(ui);
}

void ZRUIAnimationManager::End(ZRUIBase& ui) {
    if (!ui.isAnimating_) return;
    // Flag and members are cleared before the follow-up runs, so it may start another animation on
    // this window, and a second End() finds nothing to do.
    ui.isAnimating_ = false;
    std::exchange(ui.animation_, {}).Stop();
    std::exchange(ui.whenAnimated_, nullptr)();
}

}  // namespace Vellmoor

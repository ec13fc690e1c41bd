/*
 * Opens a tip at once when none is waiting and the way is free; otherwise it joins a queue that a
 * single coroutine empties from the front. CanOneOpen is the gate on both ways. When the manager
 * reports all windows closed, the queue is cleared, so the coroutine has to look at it again after
 * each wait.
 */
#include "ui/framework/utility/waiting_tips.h"

#include "engine/platform/log.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_system_pop_up_tips_panel.h"

namespace Vellmoor {

namespace {

bool IsAnyOpen() {
    auto& manager = ZRUIManager::Instance();
    return manager.GetUI<UISystemPopUpTipsPanel>() || manager.GetUI<UISystemPopUpTipsPanelLocalRes>();
}

// While the screen is covered, the game is on its way elsewhere and may destroy all windows.
bool CanOneOpen() {
    return !IsAnyOpen() && !ZRUIManager::Instance().uiOcclusionManager->IsOpen();
}

}  // namespace

WaitingTips::WaitingTips() {
    ZRUIManager::Instance().allClosed.Add(this, &WaitingTips::Forget);
}

void WaitingTips::Show(Tip tip) {
    // The queue has to be empty as well, or a new tip could slip in ahead of older ones just after
    // a pop-up has closed.
    if (waiting_.empty() && CanOneOpen()) return Open(std::move(tip));
    waiting_.push_back(std::move(tip));
    if (!showing_.IsRunning()) showing_ = engine::StartRoutine(ShowInTurn());
}

engine::Routine WaitingTips::ShowInTurn() {
    while (!waiting_.empty()) {
        co_await engine::Until(&CanOneOpen);
        if (waiting_.empty()) break;  // forgotten meanwhile
        Tip next = std::move(waiting_.front());
        // Removed before it opens, so a tip that fails is not tried again and the loop goes on to
        // the next.
        waiting_.pop_front();
        engine::Guarded("a tip that waited", [&] { Open(std::move(next)); });
    }
}

void WaitingTips::Open(Tip tip) {
    auto& manager = ZRUIManager::Instance();
    auto fill = [&](TipsPopUp& popUp) {
        popUp.InitPopupUp(tip.info, tip.btnInfo1, tip.btnInfo2, std::move(tip.callback1),
                          std::move(tip.callback2));
        popUp.LetLeave(tip.leave);
    };
    if (tip.isBuiltIn)
        fill(manager.OpenUI<UISystemPopUpTipsPanelLocalRes>());
    else
        fill(manager.OpenUI<UISystemPopUpTipsPanel>());
}

}  // namespace Vellmoor

/*
 * Plays the levels of fame one after another in a frame that slides in and out. Bind only queues
 * levels and starts the routine if none is running; the routine takes them from the queue until it
 * is empty, then closes the window. OnClose stops it and drops what still waits.
 */
#include "ui/screens/guan_li/news/ui_sheng_wang_upgrade_popup_win.h"

#include "game/texts/tag_translation.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/widgets/quiet.h"
#include "ui/screens/guan_li/hall/fame_pictures.h"

namespace Vellmoor {

void UIShengWangUpgradePopupWin::Bind(const ShowShengWangUpgrade& upgrade) {
    std::ranges::copy(upgrade.levels, std::back_inserter(waiting_));
    if (!showing_.IsRunning()) showing_ = engine::StartRoutine(*this, ShowFeedback());
}

// A game that ends meanwhile closes all windows.
void UIShengWangUpgradePopupWin::OnClose() {
    showing_.Stop();
    waiting_.clear();
    LiftVeil();
}

// Clears the flag as it reads it, so the occlusion is closed once although both the routine's end
// and OnClose come here.
void UIShengWangUpgradePopupWin::LiftVeil() {
    if (std::exchange(isVeiled_, false)) ZRUIManager::Instance().ClosePopUpWinOcclusion();
}

engine::Routine UIShengWangUpgradePopupWin::ShowFeedback() {
    auto& manager = ZRUIManager::Instance();
    Rect::Of(*frameRect)->SetPosition({0, hidePosY});
    // The frame waits out of sight until quiet is over, and levels bound meanwhile join the queue.
    co_await engine::Until([] { return !Quiet::Reigns(); });
    Tell(XingXiaTimeProgressPause());
    manager.OpenPopUpOcclusion([this] { wasTouched_ = true; }, false);
    isVeiled_ = true;
    GetNode().MoveToFront();
    while (!waiting_.empty()) {
        // Must read the front before it is popped; after that, an empty queue means this level is
        // the last.
        ShowLevel(waiting_.front());
        waiting_.pop_front();
        wasTouched_ = false;
        co_await SlideTo(displyPosY);
        if (waiting_.empty()) {
            manager.ActiveOpenPopUpWinOcclusionInteraction(true);
            // A level that arrives now ends the wait just as a touch does.
            co_await engine::Until([this] { return wasTouched_ || !waiting_.empty(); });
            manager.ActiveOpenPopUpWinOcclusionInteraction(false);
        } else {
            // With the default of 0.75 this is 1.5 seconds.
            co_await engine::Seconds(2 * animationTimes);
        }
        co_await SlideTo(hidePosY);
    }
    LiftVeil();
    Tell(XingXiaTimeProgressGo());
    Close();
}

void UIShengWangUpgradePopupWin::ShowLevel(const ShowShengWangUpgrade::Level& level) {
    titleNumber->SetSprite(LargeFameNumber(level.level));
    DestroyAllWidget<FeedbackLine>();
    for (const auto& line : level.feedback)
        AddWidget<FeedbackLine>(feedbackLine, feedbackContent)
            .Bind(VellmoorGameUtility::TranslationDescMatchLabel(line));
}

engine::Tween UIShengWangUpgradePopupWin::SlideTo(float height) {
    auto& rect = *Rect::Of(*frameRect);
    // Starts from where the frame stands at the call: from 1500 to 300, half way is 900.
    return engine::Tween(*this, animationTimes, [&rect, from = rect.Position().y, height](float part) {
        rect.SetPosition({0, from + (height - from) * part});
    });
}

}  // namespace Vellmoor

/*
 * Lets a loading bar follow the last reported progress by a fixed step a frame.
 */
#include "ui/framework/popups/ui_game_state_loading_panel.h"

namespace Vellmoor {

void UIGameStateLoadingPanel::OnOpen() {
    currentProgress_ = 0;
    loadingProgress->SetValue(0);
    RefreshLoadingProgress(0, "加载中...");
}

void UIGameStateLoadingPanel::RefreshLoadingProgress(float p, std::string_view txt) {
    textTips->SetText(txt);
    targetProgress_ = p;
}

void UIGameStateLoadingPanel::OnFrame() {
    constexpr float step = 0.02f;  // a frame, however long it took
    if (AnimationFinish()) return;
    currentProgress_ += step;
    loadingProgress->SetValue(currentProgress_);
    // For a target of 0.05 the value goes 0.02, 0.04, 0.06 and is cut to 0.05, which ends the
    // movement.
    currentProgress_ = std::min(currentProgress_, targetProgress_);
}

}  // namespace Vellmoor

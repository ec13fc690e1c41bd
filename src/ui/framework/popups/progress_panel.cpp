#include "ui/framework/popups/progress_panel.h"

#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void ProgressPanel::OnOpen() {
    // It floats above everything, and whoever showed it may have no more time to hide it.
    UIUtility::HideFlotageTipsWin();
    currentProgress_ = 0;
    loadingProgress->SetValue(0);
    RefreshLoadingProgress(0, "加载中...");
}

void ProgressPanel::RefreshLoadingProgress(float p, std::string_view txt) {
    textTips->SetText(txt);
    targetProgress_ = p;
}

void ProgressPanel::OnFrame() {
    if (AnimationFinish()) return;
    currentProgress_ += step_;
    loadingProgress->SetValue(currentProgress_);
    currentProgress_ = std::min(currentProgress_, targetProgress_);
}

}  // namespace Vellmoor

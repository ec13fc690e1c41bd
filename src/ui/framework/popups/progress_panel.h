// A bar with a line of text that tells how far the game has got, and with what it is busy. What the bar shows
// follows by and by, and never goes back.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class ProgressPanel : public ZRUIBase {
  public:
    void RefreshLoadingProgress(float p, std::string_view txt);  // from 0 to 1
    bool AnimationFinish() const { return currentProgress_ >= targetProgress_; }

  protected:
    // The bar moves by so much a frame, however long that took.
    explicit ProgressPanel(float step) : step_(step) {}

  private:
    void OnOpen() override;
    void OnFrame() override;

    FIELD(Handle<Label>, textTips);
    FIELD(Handle<Slider>, loadingProgress);

    float step_;
    float currentProgress_ = 0, targetProgress_ = 0;
};

}  // namespace Vellmoor

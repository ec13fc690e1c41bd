// Shows how far the next status of the game has been loaded, and with what the loader is busy.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGameStateLoadingPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGameStateLoadingPanel);

    // From 0 to 1. What is shown comes there by and by, and never goes back.
    void RefreshLoadingProgress(float p, std::string_view txt);
    bool AnimationFinish() const { return currentProgress_ >= targetProgress_; }

  private:
    void OnOpen() override;
    void OnFrame() override;

    FIELD(Handle<Label>, textTips);
    FIELD(Handle<Slider>, loadingProgress);

    float currentProgress_ = 0, targetProgress_ = 0;
};

}  // namespace Vellmoor

// The bar above an adventure of stories. It also marks the days on which one waits.
#pragma once

#include "adventure/stories/adventure_messages.h"
#include "ui/screens/xing_xia/bars/adventure_top_bar.h"

namespace Vellmoor {

class UIXingXiaTopBarPanel final : public AdventureTopBar {
  public:
    COMPONENT_FIELDS(UIXingXiaTopBarPanel);

  private:
    void OnOpen() override;
    void OnStoryDayLineChange(const XingXiaStoryDayLineChange& told);

    float TimePassScale() const override;
    void SetTimePassScale(float scale) override;
    std::vector<float> Scales() const override { return {0.5f, 1, 1.5f}; }
    std::shared_ptr<void> HoldTime() override;
};

}  // namespace Vellmoor

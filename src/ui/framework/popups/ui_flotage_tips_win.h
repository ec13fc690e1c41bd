// A tip that floats above the point that the player touches, for as long as he does.
#pragma once

#include "engine/geometry.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIFlotageTipsWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIFlotageTipsWin);

    // `position` is a point of the screen.
    void DisplyFlotage(std::string_view title, std::string_view desc, engine::Vector2 position);
    void HideFlotage();
    // Where it would lie: in the middle, above that point and wholly on the screen.
    engine::Vector2 ComputeWinPosition(engine::Vector2 position) const;

  private:
    void OnOpen() override;
    void OnClose() override { HideFlotage(); }

    FIELD(Handle<Rect>, winRect);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
};

}  // namespace Vellmoor

// Tells which story a new game will play. Nothing opens it yet.
#pragma once

#include "ui/screens/start/sliding_choice_panel.h"

namespace Vellmoor {

class UINewGameStorySelectPanel final : public SlidingChoicePanel {
  public:
    COMPONENT_FIELDS(UINewGameStorySelectPanel);

  private:
    void ConfirmNext() override { Tell(NewGameConfirmStorySelect()); }
    std::vector<Part> Parts() const override {
        auto parts = SlidingChoicePanel::Parts();
        parts.push_back({listWinRect, listWinRect_HidePos, listWinRect_ShowPos});
        return parts;
    }

    FIELD(Handle<Rect>, listWinRect);
    FIELD(Vector2, listWinRect_HidePos);
    FIELD(Vector2, listWinRect_ShowPos);
};

}  // namespace Vellmoor

// Floats over a fighter: his health, his name where the player leads him, and words that rise from him, one
// after the other.
#pragma once

#include <queue>

#include "engine/widgets/image.h"
#include "engine/widgets/label.h"

namespace Vellmoor {

class BattleUnit;

void FillSlowly(engine::Image& bar, float wanted);  // once a frame

class BattleUnitUI final : public engine::Component {
  public:
    COMPONENT_FIELDS(BattleUnitUI);

    void Follow(const engine::Handle<engine::Node>& figure, BattleUnit& unit);
    // "-30", or the name of a BattleResultStateKey.
    void AddFeedbackText(std::string_view text, float scale);
    // The name of a technique that will come in a second.
    void AddAoYiPopUp(std::string_view skill);

  protected:
    void OnFrame() override;

  private:
    struct PopuText {
        std::string txt;
        float scale;
    };
    void PopUp(const std::string& text, float size, const engine::Color& color, float seconds);

    FIELD(engine::Handle<engine::Node>, fillBar);
    FIELD(engine::Handle<engine::Image>, hpFill);
    FIELD(engine::Handle<engine::Image>, shieldFill);
    FIELD(engine::Handle<engine::Label>, nameText);
    FIELD(engine::Handle<engine::Label>, popuText);  // the hidden original

    BattleUnit* unit_ = nullptr;
    engine::Handle<engine::Node> figure_;
    std::queue<PopuText> waiting_;
    float times_ = 0;
    bool numbersAside_ = false;
};

}  // namespace Vellmoor

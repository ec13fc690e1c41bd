// Floats over a fighter: his health, and his name where the player leads him. What is to be told of him rises
// from there, one word after the other.
#pragma once

#include <queue>

#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "ui/screens/battle/floating_words.h"

namespace Vellmoor {

class BattleUnit;

void FillSlowly(engine::Image& bar, float wanted);  // once a frame

class BattleUnitUI final : public engine::Component {
  public:
    COMPONENT_FIELDS(BattleUnitUI);

    void Follow(const engine::Handle<engine::Node>& figure, BattleUnit& unit, FloatingWords& words);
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
    void PopUp(const PopuText& next);

    FIELD(engine::Handle<engine::Node>, fillBar);
    FIELD(engine::Handle<engine::Node>, head);  // where it is seen, with the bar over it
    FIELD(engine::Handle<engine::Image>, hpFill);
    FIELD(engine::Handle<engine::Image>, shieldFill);
    FIELD(engine::Handle<engine::Label>, nameText);

    BattleUnit* unit_ = nullptr;
    engine::Handle<engine::Node> figure_;
    engine::Handle<FloatingWords> words_;
    std::queue<PopuText> waiting_;
    float times_ = 0;
};

}  // namespace Vellmoor

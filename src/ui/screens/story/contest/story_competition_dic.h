// A wooden die on the table: it shows its points, and by its face how good it is.
#pragma once

#include "engine/loop/routine.h"
#include "story/contests/dice.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class StoryCompetitionDic final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(StoryCompetitionDic);

    void OnSpawn() override;  // as it lies there at first
    void SetLv(int32_t lv);
    void SetRange(const DicePointRange& range);
    void SetPosition(engine::Vector2 position);

    // Both take their time; it is busy until then.
    void ChangeLv(int32_t lv, DicePointRange range);
    // Into the hand, where it stays so long, and out on the table.
    void Roll(engine::Vector2 hand, float held, engine::Vector2 end, int32_t number);
    bool RollFinish() const { return !rolling_.IsRunning(); }
    bool ChangeFinish() const { return !changing_.IsRunning(); }

    void Shine();

  private:
    engine::Routine RunChange(int32_t lv, DicePointRange range);
    engine::Routine RunRoll(engine::Vector2 hand, float held, engine::Vector2 end, int32_t number);

    FIELD(std::vector<Handle<Image>>, lvFaces);
    FIELD(Handle<Image>, lightImage);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, rangeNumberText);
    FIELD(float, rollTimes, 1.f);
    FIELD(float, maxScale, 1.3f);

    int32_t currentLv_ = 0;
    DicePointRange range_;
    engine::RoutineHandle rolling_, changing_;
};

}  // namespace Vellmoor

/*
 * Moves and labels a single die. Changing and rolling each run as a routine whose handle tells
 * whether the die is busy, and the owner is expected to ask before starting the next one. The die
 * decides nothing: level, range and final number are given to it, and the numbers that flicker
 * past while it rolls are mere show.
 */
#include "ui/screens/story/contest/story_competition_dic.h"

#include <algorithm>

#include "base/format.h"
#include "base/random.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

void StoryCompetitionDic::OnSpawn() {
    // Whatever still ran would go on moving the die, so it is stopped before scale and turn are
    // reset.
    rolling_.Stop();
    changing_.Stop();
    GetNode().SetLocalScale({1, 1, 1});
    GetNode().SetLocalRotation({});
    numberText->SetText("");
    lightImage->GetNode().SetActive(false);
    rangeNumberText->GetNode().SetActive(true);
    SetLv(0);
}

void StoryCompetitionDic::SetLv(int32_t lv) {
    currentLv_ = lv;
    for (size_t i = 0; i < lvFaces.size(); ++i)
        lvFaces[i]->GetNode().SetActive(static_cast<int32_t>(i) + 1 == std::max(lv, 1));
}

void StoryCompetitionDic::SetRange(const DicePointRange& range) {
    range_ = range;
    rangeNumberText->SetText(Format("{0}-{1}", {range.least, range.most}));
}

void StoryCompetitionDic::SetPosition(engine::Vector2 position) {
    Rect::Of(GetNode())->SetPosition(position);
}

void StoryCompetitionDic::ChangeLv(int32_t lv, DicePointRange range) {
    // A die whose level has not risen stays still and is not busy, so all five can be called
    // alike.
    if (lv > currentLv_) changing_ = engine::StartRoutine(*this, RunChange(lv, range));
}

engine::Routine StoryCompetitionDic::RunChange(int32_t lv, DicePointRange range) {
    Shine();
    co_await engine::ScaleTo(GetNode(), {maxScale, maxScale, 1}, 0.25f);
    // Face and range change while the die is largest, between growing and shrinking.
    SetLv(lv);
    SetRange(range);
    co_await engine::ScaleTo(GetNode(), {1, 1, 1}, 0.25f);
}

void StoryCompetitionDic::Shine() {
    lightImage->GetNode().SetActive(true);
    lightImage->SetColor(lightImage->GetColor().WithAlpha(0));
    engine::Sequence({engine::FadeTo(*lightImage, 1, 0.2f), engine::FadeTo(*lightImage, 0, 0.5f)});
}

void StoryCompetitionDic::Roll(engine::Vector2 hand, float held, engine::Vector2 end, int32_t number) {
    rolling_ = engine::StartRoutine(*this, RunRoll(hand, held, end, number));
}

engine::Routine StoryCompetitionDic::RunRoll(engine::Vector2 hand, float held, engine::Vector2 end,
                                             int32_t number) {
    auto& rect = *Rect::Of(GetNode());
    rangeNumberText->GetNode().SetActive(false);
    numberText->SetText("");
    co_await engine::MoveTo(rect, hand, 0.25f);
    co_await engine::Shake(GetNode(), held, 18);

    // Moving, turning and growing run side by side; growing is done after two thirds of the time.
    auto moving = engine::MoveTo(rect, end, rollTimes).With(engine::Ease::OutCirc);
    auto turn = static_cast<float>(SharedRandom().Real(-20, 20));
    auto turning = engine::RotateTo(GetNode(), engine::Rotation::About({0, 0, 1}, turn), rollTimes);
    auto growing = engine::Sequence({engine::ScaleTo(GetNode(), {maxScale, maxScale, 1}, rollTimes / 3),
                                     engine::ScaleTo(GetNode(), {1, 1, 1}, rollTimes / 3)});
    // A new number every 0.08 seconds, about a dozen in the default second.
    while (moving.IsRunning()) {
        numberText->SetText(std::to_string(RollDice(range_)));
        co_await engine::Seconds(0.08f);
    }
    // The number given replaces the last random one, so that the die ends on what was counted.
    numberText->SetText(std::to_string(number));
    Shine();
}

}  // namespace Vellmoor

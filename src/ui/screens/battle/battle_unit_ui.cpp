/*
 * Keeps the bars and the name over one fighter in step with his unit, and lets out what is to be
 * told of him at a readable pace. Follow ties the widget to figure, unit and words, and has to
 * come first: until then OnFrame does nothing and PopUp has nothing to work with. AddFeedbackText
 * fills a queue that OnFrame empties one entry at a time through PopUp; AddAoYiPopUp goes past the
 * queue.
 */
#include "ui/screens/battle/battle_unit_ui.h"

#include "battle/field/battle_field.h"
#include "engine/loop/clock.h"
#include "engine/stage/overhead.h"
#include "ui/screens/battle/battle_colors.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float overHead = 2.55f;  // in units of the ground, as the camera leans

// In the order of BattleResultStateKey.
constexpr std::array<const char*, 12> stateWords{"暴击", "打断", "定身", "格挡", "环斩", "击退",
                                                 "减速", "连击", "闪避", "眩晕", "中毒", "奥义"};

const Color& ColorOf(BattleSide side) {
    return side == BattleSide::Ours ? azurite : cinnabar;
}

// These are told in his own side's colour, the other states in that of the other side.
bool IsHisOwnDeed(BattleResultStateKey state) {
    using enum BattleResultStateKey;
    return state == SHAN_BI || state == GE_DANG || state == HUANG_ZHANG || state == LIAN_JI;
}

}  // namespace

void FillSlowly(Image& bar, float wanted) {
    constexpr float factor = 5;
    bar.SetFill(Between(bar.Fill(), wanted, std::min(1.f, TheClock().FrameTime() * factor)));
}

void BattleUnitUI::Follow(const Handle<Node>& figure, BattleUnit& unit, FloatingWords& words) {
    figure_ = figure;
    words_ = &words;
    for (const auto& widget : {head, Handle<Node>(&nameText->GetNode())}) words.KeepClear(widget);
    unit_ = &unit;
    GetNode().Get<Overhead>()->Follow(figure, {0, overHead});
    hpFill->SetColor(ColorOf(unit.Side()));
    // Set outright, or the bars would creep here from whatever they showed before.
    hpFill->SetFill(unit.GetHpPercent());
    shieldFill->SetFill(unit.GetShieldPercent());
    nameText->SetText(unit.Name());
    OnFrame();
}

void BattleUnitUI::OnFrame() {
    constexpr float rateTime = 0.24f, sizeOfOthers = 0.618f;
    if (unit_ == nullptr) return;
    FillSlowly(*hpFill, unit_->GetHpPercent());
    FillSlowly(*shieldFill, unit_->GetShieldPercent());
    bool leads = unit_->Field().GetMainBattleUnit(unit_->Side()) == unit_;
    float size = leads ? 1 : sizeOfOthers;
    fillBar->SetActive(unit_->IsHero() && !unit_->IsDead());
    head->SetActive(fillBar->IsActiveSelf());
    fillBar->SetLocalScale({size, size, 1});
    nameText->GetNode().SetActive(leads && unit_->Side() == BattleSide::Ours && !unit_->IsDead());

    // At least 0.24 seconds lie between two words that wait together, so they don't rise on top of
    // each other.
    times_ += TheClock().FrameTime();
    if (waiting_.empty() || times_ < rateTime) return;
    times_ = 0;
    auto next = std::move(waiting_.front());
    waiting_.pop();
    PopUp(next);
}

void BattleUnitUI::AddFeedbackText(std::string_view text, float scale) {
    if (waiting_.empty()) times_ = 1;  // after a quiet spell it is seen at once
    waiting_.push({std::string(text), scale});
}

// In the colour of whoever did it, so that one reads from afar who is hurt and who hurts.
void BattleUnitUI::PopUp(const PopuText& next) {
    // A leading sign marks a number; other text has to be the name of a state. "-30" at scale 1
    // rises in size 44 for 0.9 seconds.
    constexpr float number = 44, word = 38, largeWord = 64, brief = 0.9f, longer = 1.5f;
    auto others = ColorOf(OtherSide(unit_->Side()));
    if (next.txt.starts_with("-") || next.txt.starts_with("+")) {
        words_->Rise(figure_, {next.txt, number * next.scale, others, next.scale > 1 ? longer : brief});
        return;
    }
    // A name that is no state is dropped without a word.
    auto state = EnumFrom<BattleResultStateKey>(next.txt);
    if (!state) return;
    // What became of a technique must not be missed.
    bool isOfTechnique = next.scale > 1 || *state == BattleResultStateKey::DA_DUAN;
    // The value of the state is the index, so a new state needs its word at the same position in
    // stateWords.
    words_->Rise(figure_,
                 {stateWords[static_cast<size_t>(*state)], isOfTechnique ? largeWord : word,
                  IsHisOwnDeed(*state) ? ColorOf(unit_->Side()) : others, isOfTechnique ? longer : brief});
}

void BattleUnitUI::AddAoYiPopUp(std::string_view skill) {
    constexpr float size = 64, seconds = 1.5f;
    words_->Rise(figure_, {std::string(skill), size, ColorOf(unit_->Side()), seconds});
}

}  // namespace Vellmoor

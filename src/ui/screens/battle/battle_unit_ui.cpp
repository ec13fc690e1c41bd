#include "ui/screens/battle/battle_unit_ui.h"

#include "base/utf8.h"
#include "battle/field/battle_field.h"
#include "engine/loop/clock.h"
#include "engine/stage/overhead.h"
#include "engine/widgets/widget_tweens.h"
#include "ui/screens/battle/battle_colors.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float overHead = 2.55f;  // in units of the ground, as the camera leans

// In the order of BattleResultStateKey.
constexpr std::array<const char*, 12> stateWords{"暴击", "打断", "定身", "格挡", "环斩", "击退",
                                                 "减速", "连击", "闪避", "眩晕", "中毒", "奥义"};

}  // namespace

void FillSlowly(Image& bar, float wanted) {
    constexpr float factor = 5;
    bar.SetFill(Between(bar.Fill(), wanted, std::min(1.f, TheClock().FrameTime() * factor)));
}

void BattleUnitUI::Follow(const Handle<Node>& figure, BattleUnit& unit) {
    figure_ = figure;
    unit_ = &unit;
    GetNode().Get<Overhead>()->Follow(figure, {0, overHead});
    bool isOurs = unit.Side() == BattleSide::Ours;
    hpFill->SetColor(isOurs ? azurite : cinnabar);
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
    fillBar->SetLocalScale({size, size, 1});
    nameText->GetNode().SetActive(leads && unit_->Side() == BattleSide::Ours && !unit_->IsDead());

    times_ += TheClock().FrameTime();
    if (waiting_.empty() || times_ < rateTime) return;
    times_ = 0;
    auto [text, scale] = waiting_.front();
    waiting_.pop();
    constexpr float usual = 40, word = 42, brief = 0.9f, longer = 1.5f;
    bool isNumber = text.starts_with("-") || text.starts_with("+");
    auto state = isNumber ? std::nullopt : EnumFrom<BattleResultStateKey>(text);
    if (!isNumber && !state) return;
    if (state)
        PopUp(stateWords[static_cast<size_t>(*state)], word, azurite, brief);
    else
        PopUp(text, usual * scale, ink, scale > 1 ? longer : brief);
}

void BattleUnitUI::AddFeedbackText(std::string_view text, float scale) {
    if (waiting_.empty()) times_ = 1;  // after a quiet spell it is seen at once
    waiting_.push({std::string(text), scale});
}

void BattleUnitUI::AddAoYiPopUp(std::string_view skill) {
    constexpr float size = 64, seconds = 1.5f;
    PopUp(std::string(skill), size, cinnabar, seconds);
}

void BattleUnitUI::PopUp(const std::string& text, float size, const Color& color, float seconds) {
    constexpr float aside = 0.6f, further = 0.8f, large = 60;
    bool isNumber = color == ink, isWord = color == azurite, isLarge = isNumber && size > large;
    if (isNumber) numbersAside_ = !numbersAside_;  // so that one doesn't cover the last one
    // Numbers rise on one side, words on the other. What a technique does flies away from whoever used it, so
    // that those who stand together can be told apart.
    float x = isNumber ? aside + (numbersAside_ ? further : 0) : isWord ? -aside : 0;
    if (isLarge) x = std::clamp(unit_->Place().x - unit_->LastResult.senderPos.x, -further, further);
    float from = isLarge ? 1.1f : overHead + 0.2f, rise = isLarge ? 0.9f : 1.8f;
    auto node = popuText->GetNode().Copy(GetNode().Parent());
    auto label = node->Get<Label>();
    label->SetText(text);
    label->SetFontSize(size);
    label->SetColor(color);
    node->SetActive(true);
    Handle<Overhead> overhead = node->Get<Overhead>();
    Tween(*label, seconds, [overhead, label, color, x, from, rise, figure = figure_](float part) {
        if (figure) overhead->Follow(figure, {x, from + rise * part});
        label->SetColor(color.WithAlpha(std::min(1.f, 3 * (1 - part))));
    });
    node->Destroy(seconds);
}

}  // namespace Vellmoor

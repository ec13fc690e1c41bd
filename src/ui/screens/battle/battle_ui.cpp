/*
 * The window over a fight: both leaders, the heroes to choose from, the techniques of whoever
 * leads, and the stick to aim with. AddUnit is called while the scene is being built, and Bind
 * comes after it. From then on OnFrame reads the field and refreshes the widgets, some in each
 * frame and the costlier ones about ten times a second. Touches go the other way, to the field or
 * to our side's executor and its indicator. Without a scene, before Bind and after OnClose, frames
 * do nothing.
 */
#include "ui/screens/battle/battle_ui.h"

#include <cmath>

#include "base/format.h"
#include "battle/field/battle_field.h"
#include "battle/skills/battle_skill_excute.h"
#include "engine/loop/clock.h"
#include "engine/widgets/widget_tweens.h"
#include "role/records/role_sp.h"
#include "ui/screens/battle/battle_colors.h"
#include "ui/screens/battle/battle_scene.h"
#include "ui/screens/battle/worth_knowing.h"

namespace Vellmoor {

using namespace engine;

namespace {

// 鹤唳长空 stands in two lines.
std::string InTwoLines(const std::string& name) {
    // The name is cut by bytes, and such a character takes three of them in UTF-8. Four characters
    // are 12 bytes and break after the sixth; two characters stay in one line.
    constexpr size_t perLine = 2, bytes = 3;
    return name.size() > perLine * bytes
               ? name.substr(0, perLine * bytes) + "\n" + name.substr(perLine * bytes)
               : name;
}

std::string PictureOf(const BattleSkillModel& model) {
    return std::string("Assets/art/fields/seal-") + (model.IsHalo() ? "round.png" : "square.png");
}

}  // namespace

// --- A technique ---

void UISkillBtn::Bind(BattleUnit& owner, BattleSkillModel& model) {
    owner_ = &owner;
    model_ = &model;
    labelText->SetText(InTwoLines(model.SkillName()));
    // All three carry the same seal, so the part that is filled lies exactly over the one behind
    // it.
    for (const auto& image : {lingtImage, backgroundImage, maskImage}) image->SetSprite(PictureOf(model));
}

void UISkillBtn::RefreshState(BattleField& field, bool canChoose) {
    // One that is under way counts as paid, whether or not it could be afforded again now.
    bool isPaid = model_->Activing || field.Excute(BattleSide::Ours).CanUseSkill(*model_);
    bool isReady = model_->Enable(), canUse = canChoose && isReady && isPaid;
    ShowPrice(field, isPaid);
    maskImage->SetColor(model_->Activing ? azurite : ink.WithAlpha(canUse ? 1 : 0.55f));
    // With 4 left of 10 the seal is filled to 0.6. The least divisor of 1 is for techniques that
    // have no waiting time.
    float cooled = 1 - static_cast<float>(model_->CurrentCD) / static_cast<float>(std::max(1, model_->MaxCD));
    maskImage->SetFill(isReady ? 1 : cooled);
    lingtImage->GetNode().SetActive(model_->Activing);
    cdText->SetText(isReady ? "" : Format("{0}秒后", {model_->CurrentCD}));
    button->SetInteractable(canUse);
    // Only the change from not usable to usable is marked; otherwise the button would start to
    // swell again at each refresh.
    if (canUse && !couldUse_) DrawAttention();
    couldUse_ = canUse;
}

// What it costs and how many it would reach, or why he has to wait.
void UISkillBtn::ShowPrice(BattleField& field, bool isPaid) {
    // The fraction doesn't help: at a cost of 3 and with 1.9 gathered, 2 are still missing.
    int missing = model_->Cost - static_cast<int>(field.RageOf(BattleSide::Ours).NuQi());
    bool isShort = !isPaid && missing > 0;
    costText->SetColor(isShort ? paper : gold);
    // Waiting goes before the price, since cdText already tells how long. If he can't use it for
    // some reason other than what he lacks, the plain price is shown.
    if (!model_->Enable()) return costText->SetText("");
    if (isShort) return costText->SetText(Format("还差{0}格", {missing}));
    // One stroke for each cell, so a cost of 3 reads as |||. The cost must not be below 0, as it
    // becomes a length.
    std::string price(static_cast<size_t>(model_->Cost), '|');
    size_t reached = CountReached(*owner_, *model_);
    costText->SetText(reached > 0 ? Format("{0} 打{1}人", {price, reached}) : price);
}

void UISkillBtn::DrawAttention() {
    constexpr float large = 1.1f, seconds = 0.35f;
    // It is large at once and shrinks back to its own size, so a second call in between simply
    // starts again from the same size.
    GetNode().SetLocalScale({large, large, 1});
    ScaleTo(GetNode(), {1, 1, 1}, seconds).With(Ease::OutCirc);
}

void UISkillPower::SetNormal(float fill) {
    image->SetColor(gold);
    image->SetFill(fill);
}

void UISkillPower::SetLock() {
    image->SetColor(azurite);
    image->SetFill(1);
}

// --- A hero ---

void UIRoleSelectItem::Bind(BattleUnit& unit) {
    unit_ = &unit;
    // Not every unit has a role behind it, and without one there is no portrait to bind.
    if (unit.Role()) head->Bind(unit.Role()->LiHuiData.Get());
    nameText->SetText(unit.Name());
    // The first value is set at once; RefreshState lets the later ones slide.
    hpFill->SetFill(unit.GetHpPercent());
}

void UIRoleSelectItem::RefreshState(BattleField& field) {
    // Who leads is asked of the field each time, so it doesn't matter whether he was chosen here,
    // in the scene or by the fight itself.
    bool leads = field.GetMainBattleUnit(BattleSide::Ours) == unit_;
    lightGo->SetActive(leads);
    nameText->SetColor(leads ? azurite : ink.WithAlpha(unit_->IsDead() ? 0.4f : 1));
    FillSlowly(*hpFill, unit_->GetHpPercent());
    selectBtn->SetInteractable(!unit_->IsDead());
}

void UIRoleSelectItem::TellAtAGlance() {
    auto glance = AtAGlance(*unit_);
    glanceText->SetText(glance.text);
    glanceText->SetColor(glance.color);
}

// --- All of it ---

void BattleUI::Bind(BattleScene& scene, const std::string& place) {
    scene_ = &scene;
    // With nobody remembered, the next frame finds a new leader and makes his buttons.
    leader_ = nullptr;
    placeText->SetText(place);
    left_ = {headAvataLeft, nameTextLeft, soldierCountTextLeft, stateText, hpFillLeft, nqFillLeft};
    right_ = {headAvataRight, nameTextRight, soldierCountTextRight, enemyNUQIText, hpFillRight, nqFillRight};
    skillProgress->SetActive(false);
    skillTextRect->SetActive(false);
    // The floating words are told which parts of the screen to leave free, among them the two that
    // are hidden just now.
    for (const auto& widget : inFrontOfField) words->KeepClear(widget);
    for (const auto& widget : {skillProgress, skillTextRect}) words->KeepClear(widget);

    // The window may have served an earlier fight, whose heroes and cells would otherwise stay.
    // What hangs over people's heads must not be cleared here, because AddUnit has already made it
    // for this fight.
    DestroyAllWidget<UIRoleSelectItem>();
    DestroyAllWidget<UISkillPower>();
    for (auto* hero : scene.Field().MainBattleUnitGroup(BattleSide::Ours)) {
        auto& item = AddWidget<UIRoleSelectItem>(&roleItem->GetNode(), roles);
        item.Bind(*hero);
        item.WhenChosen([this, hero] { scene_->Field().ChangeMainBattleUnit(*hero); });
    }
    for (int i = 0; i < Rage::MAX_NUQI; ++i) AddWidget<UISkillPower>(&power->GetNode(), powers);
    WhileInUse(joyStick->pressed, [this](PointerEvent& event) { Aim(event, true); });
    WhileInUse(joyStick->dragged, [this](PointerEvent& event) { Aim(event, false); });
    // Letting go confirms the place that was aimed at last.
    WhileInUse(joyStick->released, [this](PointerEvent&) {
        scene_->Field().Excute(BattleSide::Ours).Indicator().OnHitPointConfirm(false);
    });
}

void BattleUI::OnClose() {
    overheads->DestroyChildren();
    // The map is keyed by the units of this fight and holds what has just been destroyed, so both
    // have to be emptied together.
    overheads_.clear();
    words->Clear();
    scene_ = nullptr;
}

void BattleUI::AddUnit(const Handle<Node>& figure, BattleUnit& unit) {
    auto copy = overhead->GetNode().Copy(overheads);
    // The pattern is copied for each unit, and the copy is switched on whether or not the pattern
    // itself is to be seen.
    copy->SetActive(true);
    auto shown = copy->Get<BattleUnitUI>();
    shown->Follow(figure, unit, *words);
    overheads_[&unit] = shown;
}

void BattleUI::Aim(PointerEvent& event, bool isFirst) {
    auto& field = scene_->Field();
    auto place = scene_->Camera().ToGround(event.place);
    // A touch that meets no ground changes nothing, and the last place stays. One beyond the map
    // is still passed on, with enable false, and the indicator deals with it.
    if (!place) return;
    Vector2 ground{place->x, place->z};
    auto& aim = field.Excute(BattleSide::Ours).Indicator();
    bool enable = field.Ground().Map().IsGround(ground);
    isFirst ? aim.OnHitPointDown(ground, enable) : aim.RefreshHitPos(ground, enable);
}

void BattleUI::BindSkills(BattleUnit& leader) {
    constexpr size_t mostButtons = 5;
    leader_ = &leader;
    sinceTold_ = 1;  // it is seen at once
    DestroyAllWidget<UISkillBtn>();
    // Techniques after the fifth get no button. The buttons keep pointers into the leader's list,
    // so its elements must not move while they are shown.
    for (size_t i = 0; i < std::min(mostButtons, leader.Skills.size()); ++i) {
        auto& button = AddWidget<UISkillBtn>(&skillBtn->GetNode(), skills);
        button.Bind(leader, leader.Skills[i]);
        button.WhenChosen([this, skill = &leader.Skills[i]] {
            auto& field = scene_->Field();
            // The button may be touched before the fight has started or after it is over, and then
            // nothing is chosen.
            if (field.CurentState() == BattleFieldState::Start)
                field.Excute(BattleSide::Ours).SelectSkill(*skill);
        });
    }
}

void BattleUI::OnFrame() {
    if (!scene_) return;
    auto& field = scene_->Field();
    RefreshSide(BattleSide::Ours, left_);
    RefreshSide(BattleSide::Enemies, right_);
    RefreshNuQi();
    RefreshAim();
    auto* leader = field.GetMainBattleUnit(BattleSide::Ours);
    // When nobody leads any more the last one's buttons stay, and TellWhatIsWorthKnowing keeps
    // them from being used.
    if (leader != nullptr && leader != leader_) BindSkills(*leader);
    for (const auto& item : GetWidgetList<UIRoleSelectItem>()) item->RefreshState(field);
    TellWhatIsWorthKnowing();
}

void BattleUI::TellWhatIsWorthKnowing() {
    constexpr float pause = 0.1f;  // nobody reads faster
    // Counting whom a technique would reach and looking for advice needn't be done in each frame.
    // The time starts from 0 again, so a slow frame is followed by one refresh and not by several.
    sinceTold_ += TheClock().FrameTime();
    if (sinceTold_ < pause) return;
    sinceTold_ = 0;
    auto& field = scene_->Field();
    bool leads = field.GetMainBattleUnit(BattleSide::Ours) != nullptr;
    // While one technique is being carried out, no other can be chosen.
    bool canChoose = leads && !field.Excute(BattleSide::Ours).Skilling();
    for (const auto& button : GetWidgetList<UISkillBtn>()) button->RefreshState(field, canChoose);
    for (const auto& item : GetWidgetList<UIRoleSelectItem>()) item->TellAtAGlance();
    RefreshAdvice();
}

void BattleUI::RefreshSide(BattleSide side, Side& view) {
    auto& field = scene_->Field();
    auto* leader = field.GetMainBattleUnit(side);
    const auto& rage = field.RageOf(side);
    // Portrait and name change only with the leader. His health is set at once then, since sliding
    // there from the last one's would look like a wound or a cure.
    if (leader != nullptr && view.shown != leader) {
        view.shown = leader;
        if (leader->Role()) view.head->Bind(leader->Role()->LiHuiData.Get());
        view.name->SetText(leader->Name());
        view.hp->SetFill(leader->GetHpPercent());
    }
    view.soldiers->SetText(std::to_string(field.LivingSoldiers(side)));
    // Without a leader the bar runs down to empty, while the name and the portrait of the last one
    // stay.
    FillSlowly(*view.hp, leader != nullptr ? leader->GetHpPercent() : 0);
    FillSlowly(*view.nuqi, rage.NuQi() / Rage::MAX_NUQI);
    // The same place in the two sides tells different things: what the enemies have gathered and
    // bound, or the states our leader is in.
    if (side == BattleSide::Enemies)
        view.state->SetText(
            Format("敌方气势：{0}　占用气势：{1}", {static_cast<int>(rage.NuQi()), rage.FixCostNuQi()}));
    else if (leader != nullptr)
        view.state->SetText(leader->States().StateDesc());
}

// Of ten cells the last ones belong to what lasts.
void BattleUI::RefreshNuQi() {
    const auto& rage = scene_->Field().RageOf(BattleSide::Ours);
    nuqiNumber->SetText(std::to_string(static_cast<int>(rage.NuQi())));
    auto cells = GetWidgetList<UISkillPower>();
    for (size_t i = 0; i < cells.size(); ++i) {
        // With ten cells and 3 bound, the cells 7, 8 and 9 are locked. Of the others, 4.6 fills
        // the first four, the fifth to 0.6 and the rest not at all.
        if (static_cast<int>(i) >= Rage::MAX_NUQI - rage.FixCostNuQi())
            cells[i]->SetLock();
        else
            cells[i]->SetNormal(std::clamp(rage.NuQi() - static_cast<float>(i), 0.f, 1.f));
    }
}

void BattleUI::RefreshAim() {
    const auto& aim = scene_->Field().Excute(BattleSide::Ours).Indicator();
    joyStick->GetNode().SetActive(aim.IsOpen());
    skillProgress->SetActive(aim.IsOpen());
    // Below this the technique that is aimed is read, and there need be none while the indicator
    // is closed.
    if (!aim.IsOpen()) return;
    skillProgressText->SetText(aim.Skill().SkillName());
    skillProgressFill->SetFill(aim.WaiteTimes() / aim.Skill().Indicator->Times);
    // Rounded to tenths: 1.26 is shown as 1.3.
    skillTimeText->SetText(Format("{0}", {std::round(aim.WaiteTimes() * 10) / 10}));
}

// Beside his techniques, where they leave room for it.
void BattleUI::RefreshAdvice() {
    constexpr float narrowest = 300;
    // A narrow column gets an empty advice, which also wipes out what stood there before the
    // window changed its shape.
    bool hasRoom = Rect::Of(adviceText->GetNode())->Width() >= narrowest;
    auto advice = hasRoom ? ForWhoeverLeads(scene_->Field()) : WorthKnowing{};
    adviceText->SetText(advice.text);
    adviceText->SetColor(advice.color);
}

namespace {

Routine ShowBanner(Handle<Node> banner) {
    // It grows from nothing for 0.2 seconds, is left until a whole second has passed, then shrinks
    // and vanishes half a second later. Starting at size 0 lets a new one begin cleanly where an
    // old one was cut short.
    constexpr float large = 1.2f, small = 0.8f, grow = 0.2f;
    banner->SetActive(true);
    banner->SetLocalScale({0, 0, 1});
    ScaleTo(*banner, {large, large, 1}, grow);
    co_await Seconds(1);
    ScaleTo(*banner, {small, small, 1}, grow);
    co_await Seconds(0.5f);
    banner->SetActive(false);
}

}  // namespace

// The newest counts: the end of an old one doesn't hide it.
void BattleUI::ShowSkillName(std::string_view art, std::string_view skill) {
    skillText_AoYi->SetText(skill);
    skillText_WuXue->SetText(art);
    banner_.Stop();
    banner_ = Start(ShowBanner(skillTextRect));
}

}  // namespace Vellmoor

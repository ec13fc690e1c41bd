/*
 * Turns what the battle reports of one unit into poses, flashes, tints and after-images. Show
 * builds the figure, and beside it in the scene a separate node for shadow and mark; the other
 * calls set off single changes. OnFrame reads place, height, facing and speed from the unit each
 * frame, so the unit has to outlive the view.
 */
#include "ui/screens/battle/battle_unit_view.h"

#include <cmath>

#include "battle/field/battle_field.h"
#include "battle/tables/battle_clip_table.h"
#include "battle/units/battle_unit.h"
#include "battle/weapon_in_hand.h"
#include "engine/loop/clock.h"
#include "engine/stage/figure.h"
#include "role/records/role_sp.h"
#include "ui/screens/battle/battle_colors.h"
#include "ui/screens/battle/battle_effect_mgr.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float heightOfLeaps = 0.35f;  // of what the rules say: else he would leave the screen

SpriteView& Lay(const Handle<Node>& parent, std::string_view sprite, int order, float scale) {
    auto node = Node::Create(sprite, parent);
    node->SetLocalScale({scale, scale, 1});
    auto& view = node->Add<SpriteView>();
    view.SetSprite("Assets/art/fields/" + std::string(sprite) + ".png");
    view.SetFacesCamera(true);
    view.SetOrder(order);
    return view;
}

// The rules reckon on a flat map: its y becomes depth here, and height goes upwards.
Vector3 OnGround(Vector2 place, float height = 0) {
    return {place.x, height, place.y};
}

// Heroes have their own face; a soldier's is that of his kind.
std::string_view PortraitOf(const BattleUnit& unit) {
    // A hero without a portrait of his own falls back on the one of his battle model, as soldiers
    // do.
    const auto& role = *unit.Role();
    bool isCommon = !unit.IsHero() || role.LiHuiData.Get().empty();
    return isCommon ? PeopleLooks::Instance().PortraitOf(role.BattleModel.Get()) : role.LiHuiData.Get();
}

}  // namespace

BattleUnitView& BattleUnitView::Show(const Handle<Node>& scene, const BattleUnit& unit) {
    bool isOurs = unit.Side() == BattleSide::Ours;
    auto node = Node::Create(unit.NameID(), scene);
    auto& view = node->Add<BattleUnitView>();
    view.unit_ = &unit;
    view.person_ = &Person::Dress(*node, PortraitOf(unit));
    view.person_->Take(WeaponOf(*unit.Role()).kind);
    // A child of the scene and not of the figure: so it stays on the ground when he leaps, and can
    // be hidden alone when he falls.
    view.ground_ = Node::Create("ground", scene);
    Lay(view.ground_, "shadow", battleLayer::shadows, 1.1f);
    constexpr float hero = 1.14f, soldier = 0.98f;
    float size = unit.IsHero() ? hero : soldier;
    node->SetLocalScale({size, size, 1});
    Lay(view.ground_, isOurs ? "ring" : "ring-torn", battleLayer::marks, size * 0.9f)
        .SetColor(isOurs ? azurite : cinnabar);
    // Puts him in his place at once, so that he isn't seen at the origin until the next frame.
    view.OnFrame();
    return view;
}

// Standing, running and the guard have lengths of their own and pass over `seconds`; blows and
// what is suffered fill exactly the time given. Whoever is dizzy stands as if idle.
void BattleUnitView::ShowMove(BattleMove move, float seconds) {
    constexpr float breath = 1.6f, step = 0.6f;
    const auto& strike = person_->Arms().strikes;
    switch (move) {
        case BattleMove::Idle:
        case BattleMove::XuanYun:
            person_->Play("stand", breath, true);
            break;
        case BattleMove::Run:
            person_->Play("run", step, true);
            break;
        case BattleMove::AttackIdle:
            person_->Play(strike + ":1", breath, true);
            break;
        case BattleMove::Attack:
            person_->Play(strike, seconds);
            break;
        case BattleMove::HuanZhan:
            person_->Play("turn sweep " + strike + ":4", seconds);
            break;
        case BattleMove::Hit:
            person_->Play("be", seconds);
            break;
        case BattleMove::Repulsed:
            person_->Play("back", seconds);
            break;
        case BattleMove::Dead:
            break;  // he falls as soon as he is known to be dead
    }
}

void BattleUnitView::ShowSkillAction(std::string_view clip, float seconds) {
    auto row = ConfigTable::Get<BattleClipTable>(clip);
    // Without a row for the clip he goes on with the pose he has.
    if (row) person_->Play(row->poses, seconds);
}

void BattleUnitView::ShowDead() {
    constexpr float fall = 0.7f, fade = 0.5f;
    person_->Play("dead", fall);
    ground_->SetActive(false);
    auto figure = GetNode().Get<Figure>();
    figure->SetOrder(battleLayer::fallen);
    // The tint goes on changing after the fall: 0.7 and 0.5 make 1.2 seconds. It ends at alpha
    // 0.8, so he stays visible.
    TweenTo(
        *figure, [figure] { return figure->Tint(); }, [figure](const Color& tint) { figure->SetTint(tint); },
        Color{0.78f, 0.76f, 0.74f, 0.8f}, fall + fade);
}

void BattleUnitView::ShowHurt(bool byTechnique) {
    auto figure = GetNode().Get<Figure>();
    byTechnique ? figure->Flash(cinnabar.WithAlpha(0.75f), 0.35f) : figure->Flash({1, 1, 1, 0.12f}, 0.1f);
}

// He was there, and there.
void BattleUnitView::ShowDodge() {
    // Two images, half a unit and a whole unit away: to the left for ours, to the right for the
    // others.
    for (float aside : {0.5f, 1.f}) LeaveAfterImage({unit_->Side() == BattleSide::Ours ? -aside : aside, 0});
}

// Brings what is shown in line with the states he has now: first what is over goes, then what is
// new comes. Calling it again without a change does nothing, so the flash marks just the beginning
// of a state.
void BattleUnitView::ShowStates(BattleEffectMgr& effects) {
    auto seen = unit_->States().Effects();
    std::erase_if(states_, [&](const auto& shown) {
        bool isOver = !seen.contains(shown.first);
        // The handle may be empty by now. Its name stays in the map while the state lasts, so the
        // effect isn't started a second time.
        if (isOver && shown.second) shown.second->Destroy();
        return isOver;
    });
    for (const auto& [name, place] : seen) {
        if (states_.contains(name)) continue;
        states_[name] = effects.KeepEffect(name, &GetNode(), place);
        GetNode().Get<Figure>()->Flash(gold.WithAlpha(0.7f), 0.4f);
    }
}

void BattleUnitView::SetChosen(bool chosen) {
    // Without a change nothing is touched, so this can be called every frame.
    if (std::exchange(isChosen_, chosen) == chosen) return;
    auto light = unit_->Side() == BattleSide::Ours ? azurite : cinnabar;
    GetNode().Get<Figure>()->SetLight(light.WithAlpha(chosen ? 0.38f : 0));
}

void BattleUnitView::OnFrame() {
    constexpr float leader = 1.25f;
    // Figure and mark move aside together; the place that the rules know stays as it is. A height
    // of 2 there is seen as 0.7.
    auto place = unit_->Place() + Vector2{aside_, 0};
    GetNode().SetLocalPosition(OnGround(place, unit_->Height() * heightOfLeaps));
    ground_->SetLocalPosition(OnGround(place));
    bool leads = unit_->Field().GetMainBattleUnit(unit_->Side()) == unit_;
    ground_->SetLocalScale(leads ? Vector3{leader, leader, 1} : Vector3{1, 1, 1});
    // The dead still get their place above, but no longer turn or leave images.
    if (unit_->IsDead()) return;
    // The shift is taken off again, so that he turns from where he is seen: 0.5 aside, a facing of
    // 2 to the right becomes 1.5.
    person_->TurnTo(unit_->Facing() - Vector2{aside_, 0});
    person_->SetSpeed(unit_->TimeSpeedPercent());
    constexpr float pause = 0.07f;
    // Time counts only in the air, as && stops at the first test on the ground. With frames of
    // 0.02 seconds every fourth leaves an image, at 0.08.
    bool leaves = unit_->Height() > 0 && (sinceAfterImage_ += TheClock().FrameTime()) >= pause;
    if (!leaves) return;
    sinceAfterImage_ = 0;
    LeaveAfterImage();
}

// Whoever leaps is followed by what the eye still sees of him.
void BattleUnitView::LeaveAfterImage(Vector3 aside) {
    constexpr float seconds = 0.5f, alpha = 0.4f;
    // Hangs beside him and not under him, so it stays behind when he moves on. Each part is copied
    // as it looks at this moment; later poses don't change it.
    auto image = Node::Create("after-image", GetNode().Parent());
    image->SetLocalPosition(GetNode().LocalPosition() + aside);
    auto& figure = image->Add<Figure>();
    for (const auto& shown : person_->Parts()) {
        auto part = Node::Create(shown->GetNode().Name(), image);
        part->SetLocalScale(shown->GetNode().Scale());
        auto& view = part->Add<SpriteView>();
        view.ShowAs(*shown);
    }
    TweenTo(
        figure, [&figure] { return figure.Tint(); }, [&figure](const Color& tint) { figure.SetTint(tint); },
        azurite.WithAlpha(0), seconds);
    figure.SetTint(azurite.WithAlpha(alpha));
    // Gone after the same half second in which the tint fades to nothing.
    image->Destroy(seconds);
}

}  // namespace Vellmoor

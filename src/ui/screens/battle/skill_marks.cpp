/*
 * Lays three flat sprites on the ground under one node: the reach, the area, and a wave that grows
 * inside the area. Aim, warning and flash each go through Show, which switches the node on and
 * places reach and area, and then settle for their own case which of the views stay visible. The
 * views are shared, so a later call takes over the sprites of an earlier one.
 */
#include "ui/screens/battle/skill_marks.h"

#include <cmath>
#include <numbers>

#include "base/field_text.h"
#include "battle/skills/enemy_battle_skill_excute.h"
#include "battle/units/battle_unit.h"
#include "ui/screens/battle/battle_colors.h"

namespace Vellmoor {

using namespace engine;

namespace {

// Of what isn't aimed: all who stand so near to him.
float ReachAround(const BattleSkillModel& skill) {
    // A halo keeps its range as text in the table, so it has to be converted first.
    return skill.IsHalo() ? FromText<float>(skill.Table->triggerDurationOrRange) : skill.UseRangeValue;
}

}  // namespace

// Lay needs the node and the colour, so both must stay declared before the three views: members
// are initialised in the order of their declaration.
SkillMarks::SkillMarks(const Handle<Node>& scene, const Color& color)
    : node_(Node::Create("marks", scene)),
      color_(color),
      reach_(&Lay("reach")),
      area_(&Lay("area")),
      wave_(&Lay("wave")) {
    Hide();
}

SpriteView& SkillMarks::Lay(std::string_view name) {
    auto& view = Node::Create(name, node_)->Add<SpriteView>();
    view.SetOrder(battleLayer::aim);
    view.SetColor(color_);
    return view;
}

// Only the parent is switched off. The views keep their own flags, which is why each way of
// showing sets them anew.
void SkillMarks::Hide() {
    node_->SetActive(false);
}

void SkillMarks::ShowAim(BattleSkillExcute& excute) {
    auto& aim = excute.Indicator();
    if (!aim.IsOpen()) return Hide();
    Show(*aim.Skill().Indicator, aim.Attacker().Place(), aim.HitPos());
    reach_->GetNode().SetActive(true);
    // As long as no place is chosen nothing can be wrong with it, so only a placed aim turns
    // cinnabar.
    bool isGood = aim.IsHitEnable() || !aim.IsPlaced();
    area_->SetColor(isGood ? color_ : cinnabar);
    // Show has just set this flag by the type of area; asking it again keeps a plain outer circle
    // without an inner area even once a place is chosen.
    area_->GetNode().SetActive(area_->GetNode().IsActiveSelf() && aim.IsPlaced());
    wave_->GetNode().SetActive(false);
}

// It fills like a wave, so that one sees how much of its second is left.
void SkillMarks::ShowWarning(const EnemyBattleSkillExcute& excute) {
    const auto& warning = excute.ReadiedSkill();
    if (!warning) return Hide();
    Show(*excute.CurrentSkill()->Indicator, warning->from->Place(), warning->hitPos);
    reach_->GetNode().SetActive(false);
    LetRun(warning->part);
}

void SkillMarks::Flash(const BattleSkillModel& skill, Vector2 from, Vector2 hitPos) {
    constexpr float grow = 0.12f, fade = 0.7f, small = 0.5f;
    float around = ReachAround(skill);
    // With neither an indicator nor a reach there is nothing to light up, and the marks stay as
    // they were.
    if (!skill.Indicator && around == 0) return;
    Show(skill.Indicator.value_or(BattleSkillAreaIndicatorModel{
             .AType = SkillAreaType::OuterCircle_InnerCircle, .OuterRadius = around, .InnerRadius = around}),
         from, hitPos);
    reach_->GetNode().SetActive(!skill.Indicator);
    wave_->GetNode().SetActive(false);
    // The full size must be read before the area shrinks, as the tween grows back to it: a scale
    // of 4 starts at 2 and ends at 4.
    auto size = area_->GetNode().LocalScale();
    area_->GetNode().SetLocalScale({size.x * small, size.y * small, 1});
    ScaleTo(area_->GetNode(), size, grow);
    for (const auto& view : {area_, reach_}) {
        // An earlier flash has faded the colour out and an aim may have left it cinnabar, so it is
        // set back before it fades again.
        view->SetColor(color_);
        FadeTo(*view, 0, fade).With(Ease::InSine);
    }
}

// From where the blow begins to where it ends.
void SkillMarks::LetRun(float part) {
    // Everything is copied from the area, so Show must have laid that out first.
    const auto& area = area_->GetNode();
    auto& node = wave_->GetNode();
    node.SetActive(area.IsActiveSelf());
    wave_->SetSprite(area_->GetSprite());
    node.SetLocalPosition(area.LocalPosition());
    node.SetLocalRotation(area.LocalRotation());
    // Place gives only the strip a pivot at its lower edge, and by that it is known here. At a
    // part of 0.25 a strip keeps its width and has a quarter of its length, while a disk has a
    // quarter of its diameter.
    bool isStrip = area_->GetSprite() && area_->GetSprite()->Pivot().y == 0;
    auto size = area.LocalScale();
    node.SetLocalScale({isStrip ? size.x : size.x * part, size.y * part, 1});
}

void SkillMarks::Show(const BattleSkillAreaIndicatorModel& area, Vector2 from, Vector2 hitPos) {
    node_->SetActive(true);
    float around = 2 * area.OuterRadius;
    Place(*reach_, "reach", from, {around, around}, 0);
    auto way = hitPos - from;
    // With x before y the angle counts from the y axis: a way of {0, 1} gives 0 degrees, {1, 0}
    // gives 90.
    float turn = std::atan2(way.x, way.y) * 180 / std::numbers::pi_v<float>;
    area_->GetNode().SetActive(area.AType != SkillAreaType::OuterCircle);
    if (area.AType == SkillAreaType::OuterCircle_InnerCircle)
        Place(*area_, "disk", hitPos, {2 * area.InnerRadius, 2 * area.InnerRadius}, 0);
    if (area.AType == SkillAreaType::OuterCircle_Sector)
        Place(*area_, "sector" + std::to_string(area.Angle), from, {around, around}, turn);
    // The radius isn't doubled here, since a strip runs from him in one direction only.
    if (area.AType == SkillAreaType::OuterCircle_InnerCub)
        Place(*area_, "strip", from, {area.CubeWidth, area.OuterRadius}, turn);
}

// A strip begins at him; all else lies around its place. The drawings open away from who looks on.
void SkillMarks::Place(SpriteView& view, std::string_view name, Vector2 place, Vector2 size, float turn) {
    auto key = "Assets/art/fields/" + std::string(name) + ".png";
    auto sprite = LoadSprite(key);
    // Without its picture a view keeps its former sprite, place and size.
    if (!sprite) return;
    bool isStrip = name == "strip";
    // Pictures are compared, not sprites, because the view holds a sprite made here with its own
    // pivot; it is made again only when the picture changes.
    if (!view.GetSprite() || view.GetSprite()->GetPicture() != sprite->GetPicture())
        view.SetSprite(
            SpriteOf(sprite->GetPicture(), {sprite->Size().x / 2, isStrip ? 0 : sprite->Size().y / 2}));
    auto& node = view.GetNode();
    node.SetLocalPosition({place.x, 0, place.y});
    // Dividing by the picture's own size makes the given size hold on the ground, however large
    // the drawing is.
    node.SetLocalScale({size.x * SpriteView::spriteUnits / sprite->Size().x,
                        size.y * SpriteView::spriteUnits / sprite->Size().y, 1});
    // The sprite is tipped flat first and then turned about the upright axis, so the order of the
    // factors matters.
    node.SetLocalRotation(Rotation::About({0, 1, 0}, turn) * Rotation::FromAngles({90, 0, 0}));
}

}  // namespace Vellmoor

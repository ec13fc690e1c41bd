/*
 * Puts drawings into a battle as sprite nodes and animates them with tweens. Named effects take
 * their sprite and measures from one table, and an unknown name makes nothing; the stroke of a
 * person is chosen by his view instead. Put() makes the node, and FadeAndGo() fades it and has it
 * destroyed. Only what KeepEffect() makes stays, until somebody else removes it.
 */
#include "ui/screens/battle/battle_effect_mgr.h"

#include <cmath>
#include <map>
#include <numbers>

#include "avatar/person.h"
#include "engine/widgets/widget_tweens.h"
#include "ui/screens/battle/battle_colors.h"

namespace Vellmoor {

using namespace engine;

namespace {

// `reach`: of its drawing, in units; around its middle, or where it lies on the ground, from his hand.
struct Effect {
    const char* sprite;
    float scale, height, seconds, reach;
    bool liesOnGround = false;
};

const std::map<std::string_view, Effect>& Effects() {
    static const std::map<std::string_view, Effect> effects{
        {"剑光", {"stroke-ru", 0.6f, 0.9f, 0.4f, 1.5f}}, {"刀光", {"stroke-round", 0.5f, 0.7f, 0.45f, 1.45f}},
        {"枪风", {"gust", 0.35f, 0.9f, 0.4f, 5, true}},  {"掌风", {"palm", 0.4f, 0.6f, 0.5f, 2}},
        {"音波", {"sound", 0.4f, 0.6f, 0.8f, 2}},        {"鹤翼", {"wing", 1, 0, 0.9f, 5, true}},
        {"中毒", {"poison", 0.8f, 1.1f, 1, 1}},          {"眩晕", {"stars", 0.8f, 1.9f, 1, 1}},
    };
    return effects;
}

SpriteView& Put(const Handle<Node>& parent, std::string_view sprite, Vector3 place, float scale) {
    auto node = Node::Create(sprite, parent);
    node->SetLocalPosition(place);
    node->SetLocalScale({scale, scale, 1});
    auto& view = node->Add<SpriteView>();
    view.SetSprite("Assets/art/fields/" + std::string(sprite) + ".png");
    view.SetFacesCamera(true);
    return view;
}

void FadeAndGo(SpriteView& view, float seconds) {
    // The fade begins slowly, so the drawing stays clear at first: at half time only about 29% of
    // it is done.
    FadeTo(view, 0, seconds).With(Ease::InSine);
    view.GetNode().Destroy(seconds);
}

}  // namespace

Handle<Node> BattleEffectMgr::CreateEffect(std::string_view name, float seconds, const Handle<Node>& root,
                                           Vector3 place) {
    auto found = Effects().find(name);
    if (found == Effects().end()) return {};
    const auto& effect = found->second;
    // The height from the table is added to the place, so callers pass the point at the foot of
    // the effect.
    auto& view = Put(root ? root : scene_, effect.sprite, place + Vector3{0, effect.height}, effect.scale);
    view.SetOrder(3);
    auto node = Handle<Node>(&view.GetNode());
    ScaleTo(*node, node->LocalScale() * 1.3f, effect.seconds);
    // A time of 0 or less means the one in the table. The growth keeps the table's time in either
    // case.
    FadeAndGo(view, seconds > 0 ? seconds : effect.seconds);
    return node;
}

Handle<Node> BattleEffectMgr::KeepEffect(std::string_view name, const Handle<Node>& root, Vector3 place) {
    auto found = Effects().find(name);
    if (found == Effects().end()) return {};
    const auto& effect = found->second;
    constexpr float large = 2.5f, settle = 0.25f;
    // It starts 2.5 times too large and shrinks into place: a scale of 0.8 begins at 2 and is back
    // at 0.8 after a quarter of a second.
    auto& view = Put(root, effect.sprite, place + Vector3{0, effect.height}, effect.scale * large);
    view.SetOrder(3);
    ScaleTo(view.GetNode(), {effect.scale, effect.scale, 1}, settle);
    return &view.GetNode();
}

// The stroke hangs on the person's node and so moves with him. Its scale follows the reach within
// limits: 1.9 gives 1, while 3 would give 1.58 and is held at 1.4.
void BattleEffectMgr::LeaveStroke(const Person& who, float reach) {
    constexpr float seconds = 0.3f, ofDrawing = 1.9f, thin = 0.6f;
    auto& view = Put(&who.GetNode(), "stroke-" + std::string(who.View()), {0, 0.7f},
                     std::clamp(reach / ofDrawing, 0.8f, 1.4f));
    view.SetMirrored(who.LooksLeft());
    view.SetOrder(-3);
    view.SetColor(Color().WithAlpha(thin));  // who stands behind it is seen through it
    FadeAndGo(view, seconds);
}

void BattleEffectMgr::LayEffect(std::string_view name, float seconds, Vector2 place, Vector2 way,
                                float reach) {
    auto found = Effects().find(name);
    if (found == Effects().end()) return;
    constexpr float open = 0.15f, small = 0.4f;
    const auto& effect = found->second;
    // Here the wanted reach sets the size, not the table's scale: a drawing that reaches 5 is
    // doubled for a reach of 10. It opens from 0.4 of that, so from 0.8 to 2.
    float size = reach / effect.reach;
    auto& view = Put(scene_, effect.sprite, {place.x, 0, place.y}, size * small);
    if (effect.liesOnGround) {
        constexpr float hand = 40;  // in the drawing, from its left edge
        float turn = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
        view.SetFacesCamera(false);
        // One rotation lays the drawing flat, the other points it along the way: (0, 1) gives a
        // turn of 90, applied as -90 about the upright axis.
        view.GetNode().SetLocalRotation(Rotation::About({0, 1, 0}, -turn) * Rotation::FromAngles({90, 0, 0}));
        auto sprite = view.GetSprite();
        // With the pivot at the hand, turning and growing leave that point at the given place, and
        // the drawing extends from there.
        if (sprite) view.SetSprite(SpriteOf(sprite->GetPicture(), {hand, sprite->Size().y / 2}));
    }
    view.SetOrder(battleLayer::aim + 1);
    ScaleTo(view.GetNode(), {size, size, 1}, open).With(Ease::OutCirc);
    // The fade runs from the start, alongside the opening, so `seconds` is the whole life of the
    // effect.
    FadeAndGo(view, seconds);
}

void BattleEffectMgr::ShakeCamera(Node& camera, float seconds, int strength) {
    constexpr float unit = 0.1f;
    // Strength counts in tenths: 3 shakes by 0.3.
    Shake(camera, seconds, static_cast<float>(strength) * unit);
}

}  // namespace Vellmoor

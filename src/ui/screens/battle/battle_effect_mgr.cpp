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

struct Effect {
    const char* sprite;
    float scale, height, seconds;
};

const std::map<std::string_view, Effect>& Effects() {
    static const std::map<std::string_view, Effect> effects{
        {"剑光", {"stroke-ru", 0.8f, 0.9f, 0.4f}}, {"刀光", {"stroke-round", 0.9f, 0.7f, 0.45f}},
        {"枪风", {"gust", 0.5f, 0.9f, 0.4f}},      {"掌风", {"palm", 0.6f, 0.6f, 0.5f}},
        {"音波", {"sound", 0.8f, 0.6f, 0.8f}},     {"中毒", {"poison", 0.8f, 1.1f, 1}},
        {"眩晕", {"stars", 0.8f, 1.9f, 1}},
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
    FadeTo(view, 0, seconds).With(Ease::InSine);
    view.GetNode().Destroy(seconds);
}

}  // namespace

Handle<Node> BattleEffectMgr::CreateEffect(std::string_view name, float seconds, const Handle<Node>& root,
                                           Vector3 place) {
    auto found = Effects().find(name);
    if (found == Effects().end()) return {};
    const auto& effect = found->second;
    auto& view = Put(root ? root : scene_, effect.sprite, place + Vector3{0, effect.height}, effect.scale);
    view.SetOrder(3);
    auto node = Handle<Node>(&view.GetNode());
    ScaleTo(*node, node->LocalScale() * 1.3f, effect.seconds);
    FadeAndGo(view, seconds > 0 ? seconds : effect.seconds);
    return node;
}

Handle<Node> BattleEffectMgr::KeepEffect(std::string_view name, const Handle<Node>& root, Vector3 place) {
    auto found = Effects().find(name);
    if (found == Effects().end()) return {};
    const auto& effect = found->second;
    auto& view = Put(root, effect.sprite, place + Vector3{0, effect.height}, effect.scale);
    view.SetOrder(3);
    return &view.GetNode();
}

void BattleEffectMgr::LeaveStroke(const Person& who, float reach) {
    constexpr float seconds = 0.3f, ofDrawing = 1.9f;
    auto& view = Put(&who.GetNode(), "stroke-" + std::string(who.View()), {0, 0.7f},
                     std::clamp(reach / ofDrawing, 0.8f, 1.4f));
    view.SetMirrored(who.LooksLeft());
    view.SetOrder(-3);
    FadeAndGo(view, seconds);
}

void BattleEffectMgr::OpenWing(Vector3 place, Vector2 way, float reach) {
    constexpr float seconds = 0.9f, sizeOfDrawing = 5;
    auto& view = Put(scene_, "wing", place, reach / sizeOfDrawing);
    view.SetFacesCamera(false);
    float turn = std::atan2(way.y, way.x) * 180 / std::numbers::pi_v<float>;
    view.GetNode().SetLocalRotation(Rotation::About({0, 1, 0}, -turn) * Rotation::FromAngles({90, 0, 0}));
    auto sprite = view.GetSprite();
    if (sprite) view.SetSprite(SpriteOf(sprite->GetPicture(), {40, sprite->Size().y / 2}));  // his hand
    view.SetOrder(battleLayer::aim);
    FadeAndGo(view, seconds);
}

void BattleEffectMgr::ShakeCamera(Node& camera, float seconds, int strength) {
    constexpr float unit = 0.1f;
    Shake(camera, seconds, static_cast<float>(strength) * unit);
}

}  // namespace Vellmoor

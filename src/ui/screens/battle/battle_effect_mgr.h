// What a fight leaves for a moment: strokes of ink, what a technique does to somebody, arrows, and the
// shaking of the ground.
#pragma once

#include "engine/stage/sprite_view.h"

namespace Vellmoor {

class Person;

class BattleEffectMgr {
  public:
    explicit BattleEffectMgr(engine::Handle<engine::Node> scene) : scene_(std::move(scene)) {}

    // 剑光, 中毒 ... On that node, or at the place in the scene. `seconds` below 0 is as long as it usually
    // lasts. Nothing where there is no such effect.
    engine::Handle<engine::Node> CreateEffect(std::string_view name, float seconds,
                                              const engine::Handle<engine::Node>& root,
                                              engine::Vector3 place = {});
    // One that stays until somebody destroys it.
    engine::Handle<engine::Node> KeepEffect(std::string_view name, const engine::Handle<engine::Node>& root,
                                            engine::Vector3 place);
    // His weapon has gone round before him, so far.
    void LeaveStroke(const Person& who, float reach);
    // As far as a technique reaches from that place, and that way: 鹤翼 opens over the ground that he cuts.
    void LayEffect(std::string_view name, float seconds, engine::Vector2 place, engine::Vector2 way,
                   float reach);
    static void ShakeCamera(engine::Node& camera, float seconds, int strength);

  private:
    engine::Handle<engine::Node> scene_;
};

}  // namespace Vellmoor

// Shows on the ground where a technique will go: ours in azurite while the player aims it, theirs in cinnabar
// for as long as there is time to answer.
#pragma once

#include "battle/skills/battle_skill_model.h"
#include "engine/stage/sprite_view.h"

namespace Vellmoor {

class BattleSkillExcute;
class EnemyBattleSkillExcute;

// One of both sides: the reach around somebody, and in it the area towards a place.
class SkillMarks {
  public:
    SkillMarks(const engine::Handle<engine::Node>& scene, const engine::Color& color);

    void ShowAim(BattleSkillExcute& excute);
    void ShowWarning(const EnemyBattleSkillExcute& excute);
    // It strikes there now, and lights up once.
    void Flash(const BattleSkillModel& skill, engine::Vector2 from, engine::Vector2 hitPos);

  private:
    void Show(const BattleSkillAreaIndicatorModel& area, engine::Vector2 from, engine::Vector2 hitPos);
    void LetRun(float part);
    void Hide();
    engine::SpriteView& Lay(std::string_view name);
    void Place(engine::SpriteView& view, std::string_view sprite, engine::Vector2 place, engine::Vector2 size,
               float turn);

    engine::Handle<engine::Node> node_;
    engine::Color color_;
    engine::Handle<engine::SpriteView> reach_, area_, wave_;
};

}  // namespace Vellmoor

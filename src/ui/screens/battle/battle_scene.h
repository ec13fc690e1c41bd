// A fight as it is seen: the field in its season, everybody on it, and the camera that follows whoever
// matters most. It moves the fight on by fixed steps, and changes nothing of it.
#pragma once

#include <map>
#include <memory>

#include "battle/field/battle_watcher.h"
#include "engine/loop/routine.h"
#include "engine/stage/camera.h"
#include "ui/screens/battle/battle_effect_mgr.h"
#include "ui/screens/battle/battle_unit_view.h"
#include "ui/screens/battle/drop_sprite_mgr.h"
#include "ui/screens/battle/elbow_room.h"
#include "ui/screens/battle/skill_marks.h"
#include "ui/screens/battle/what_the_hand_did.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

class BattleField;
class GroundRule;
class BattleUI;

class BattleScene final : public engine::Component, public BattleWatcher {
  public:
    // Behind the windows, with nobody moving yet. `ground`: one of those that are painted.
    static BattleScene& Build(std::shared_ptr<BattleField> field, std::string_view ground, BattleUI& ui);
    ~BattleScene() override;

    // Everybody does once what he may do, unseen, so that no drawing is missing later.
    engine::Routine Rehearse();
    void Begin();
    bool IsOver() const;

    BattleField& Field() const { return *field_; }
    std::string WhatWeDid() const;
    engine::Camera& Camera() const { return *camera_; }

    void OnMove(const BattleUnit& who, BattleMove move, float seconds) override;
    void OnFeedback(const BattleUnit& who, std::string_view text, float scale) override;
    void OnDead(const BattleUnit& who) override;
    void OnDrop(ArticleInstanceSP& article, engine::Vector2 place) override;
    void OnEffect(std::string_view name, float seconds, const BattleUnit* who,
                  engine::Vector3 place) override;
    void OnSkillEffect(const BattleUnit& who, std::string_view name, float seconds,
                       engine::Vector2 place) override;
    void OnSkillRun(const BattleUnit& who, const BattleSkillModel& skill, engine::Vector2 hitPos) override;
    void OnStates(const BattleUnit& who) override;
    void OnSkillAction(const BattleUnit& who, std::string_view clip, float seconds) override;
    void OnSkillName(const BattleUnit& who, std::string_view art, std::string_view skill) override;
    void OnSkillReady(const BattleUnit& who, std::string_view skill) override;
    void OnShake(float seconds, int strength) override;

  protected:
    void OnFixedStep() override;
    void OnFrame() override;

  private:
    void LayGround(const GroundRule& rule);
    void PutThings(const GroundRule& rule);
    void PutThing(std::string_view name, engine::Vector3 place, float size, bool mirrored);
    void PlaceCamera(float share);
    engine::Vector2 WhereToLook() const;
    void LetWhoeverIsTouchedLead();
    void PlacePeople();
    void ShowArrows();
    void PlayNowAndThen(StorySound sound);

    std::shared_ptr<BattleField> field_;
    engine::Handle<BattleUI> ui_;
    engine::Handle<engine::Camera> camera_;
    engine::Handle<engine::Node> rig_;  // the camera shakes on it
    std::map<const BattleUnit*, engine::Handle<BattleUnitView>> units_;
    std::vector<engine::Handle<engine::SpriteView>> arrows_;
    std::optional<BattleEffectMgr> effects_;
    std::optional<SkillMarks> aim_, warning_, ourBlow_, theirBlow_;
    engine::Handle<DropSpriteMgr> drops_;
    std::vector<Jostled> jostled_;
    WhatTheHandDid done_;
    engine::Vector2 seen_;
    double lastSound_ = 0;
    bool hasBegun_ = false;
};

}  // namespace Vellmoor

// One fighter on the field: where he stands, how he is, whom he goes for. What he does next he finds out by
// himself, see battle/ai/. He lives as long as the field, also when he is dead; so others may point to him.
#pragma once

#include <array>
#include <bitset>

#include "battle/ai/battle_words.h"
#include "battle/field/battle_side.h"
#include "battle/field/battle_watcher.h"
#include "battle/skills/battle_skill_model.h"
#include "battle/skills/battle_skill_trigger.h"
#include "battle/units/battle_hostility_mgr.h"
#include "battle/units/battle_radar.h"
#include "battle/units/battle_state_mgr.h"
#include "battle/units/battle_timer.h"
#include "battle/units/fighter_sheet.h"
#include "battle/units/general_battle_performer.h"
#include "battle/units/path_navigation.h"
#include "fighters/battle_atrribute.h"
#include "planner/goap_agent.h"

namespace Vellmoor {

class BattleField;

class BattleUnit {
  public:
    BattleUnit(BattleField& field, int id, int teamID, FighterSheet sheet);

    // --- Who he is ---

    int ID() const { return id_; }
    const std::string& Name() const { return sheet_.name; }
    std::string NameID() const;  // 【3】乌啸川
    int TeamID() const { return teamID_; }
    BattleSide Side() const { return SideOfTeam(teamID_); }
    bool IsEnemy(const BattleUnit& other) const { return Side() != other.Side(); }
    bool IsHero() const { return sheet_.identity == XiaKeBattleIdentity::Hero; }
    BattleProfession Profession() const;
    BattleWeaponType Weapon() const { return sheet_.weapon; }
    const Shared<RoleSP>& Role() const { return sheet_.role; }
    BattleField& Field() const { return field_; }
    BattleAtrribute& Attributes() { return attributes_; }
    // After a change of what lies on him.
    void AttributesChanged() { pace_ = {}; }

    int AttentionValue = 0;  // the camera follows whoever has most of it

    // --- Where he is ---

    engine::Vector2 Place() const { return place_; }
    float Height() const { return height_; }            // in a leap
    engine::Vector2 Facing() const { return facing_; }  // one unit long
    void SetPosition(engine::Vector2 place, float height = 0);
    void LookAt(engine::Vector2 place);
    float Distance(const BattleUnit& other) const;
    float Distance(engine::Vector2 place) const { return (place - place_).Length(); }
    PathNavigation& Navigation() { return navigation_; }
    const PathNavigation& Navigation() const { return navigation_; }

    engine::Vector2 TargetPos;  // where he wants to be
    float GetMoveSpeed();
    void EnterMove(engine::Vector2 place, bool animation);
    void Moving(engine::Vector2 place);  // one step towards it
    void ExitMove() { navigation_.CloseNavigation(); }
    bool CheackArriveTarget() const;

    // --- Whom he goes for ---

    BattleUnit* CurrentTarget() const { return target_; }
    BattleUnit* LivingTarget() const;  // null also where he is dead
    void ChangeTargetEnemy(BattleUnit* target);
    float GetAttackEffectivityDistance(bool addOne);
    bool CheackAttackEffectivityDistance(const BattleUnit* target, bool addOne);
    float GetAttackTimes();      // seconds of one blow
    float GetAttackIdleTimes();  // seconds of rest before the next one
    void AttackShoot(engine::Vector2 place, BattlePlanBehavior behavior);

    // --- How he is ---

    int32_t CurrentHp() const { return hp_; }
    int32_t Shield() const { return shield_; }
    float GetHpPercent();
    float GetShieldPercent();
    void Injuries(BattleUnit* sender, int32_t number, float txtScale);  // without a sender: by himself
    void ChangeHp(int32_t change);
    void ChangeShield(int32_t change);
    bool InjuriesTag = false;  // he was hurt since he last fled
    BattleUnit* LastAttacker = nullptr;
    // Common soldiers say only what a hero did to them, or they to themselves.
    void AddFeedbackText(const BattleUnit* sender, std::string_view text, float scale);

    // --- What he does ---

    GOAPAgent<BattleWords>& Agent() { return *agent_; }
    bool Is(StateKeyEnum key) const { return agent_->Get(key); }
    bool IsDead() const { return Is(StateKeyEnum::IS_DEAD); }
    ActionEnum CurrentAction = ActionEnum::IDLE;
    void Show(BattleMove move, float seconds = 0);  // to whoever looks on
    void Dead();

    std::bitset<16> PendingInjuries;  // by their actions: what was done to him and doesn't show yet
    BattleResult LastResult;          // the last one that he had to bear

    BattleTimer& Timer() { return timer_; }
    BattleStateMgr& States() { return states_; }
    const BattleStateMgr& States() const { return states_; }
    BattleHostilityMgr& Hostility() { return hostility_; }
    GeneralBattlePerformer& Performer() { return performer_; }

    std::vector<BattleSkillModel> Skills;
    BattleSkillTrigger SkillTrigger;

    // --- His time ---

    // Each cause has its own factor, and the slowest counts.
    enum class SlowedBy { Aiming, Leap, Count };
    void SetTimeSpeed(SlowedBy cause, float factor);
    float TimeSpeedPercent() const;

    void Start();
    void Step(float seconds);

  private:
    // What he needs at each step, and what changes only with his states.
    struct Pace {
        bool isKnown = false;
        float moveSpeed = 0, reach = 0, blow = 0, rest = 0;
    };
    const Pace& ThePace();
    void SecondUpdate();

    BattleField& field_;
    int id_, teamID_;
    FighterSheet sheet_;
    BattleAtrribute attributes_;
    Pace pace_;

    engine::Vector2 place_, facing_{0, 1};
    float height_ = 0;
    PathNavigation navigation_;
    BattleUnit* target_ = nullptr;

    int32_t hp_ = 0, shield_ = 0;
    std::array<float, static_cast<size_t>(SlowedBy::Count)> timeSpeeds_;
    BattleTimer timer_;
    BattleStateMgr states_{*this};
    BattleHostilityMgr hostility_{*this};
    BattleRadar radar_{*this};
    GeneralBattlePerformer performer_{*this};
    std::unique_ptr<GOAPAgent<BattleWords>> agent_;
};

}  // namespace Vellmoor

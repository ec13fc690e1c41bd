// What fighters do, one class for each action. All their waits run in the fighter's own time, and end with
// the action.
#pragma once

#include "battle/units/battle_unit.h"

namespace Vellmoor {

class BattleBaseActionHandler : public GOAPActionHandler<BattleWords> {
  public:
    BattleBaseActionHandler(BattleUnit& owner, GOAPAgent<BattleWords>& agent, GOAPAction<BattleWords> action)
        : GOAPActionHandler(agent, std::move(action)), owner_(owner) {}

    void Enter() override;
    void Exit() override;

  protected:
    void WaiteToComplete(float seconds);
    void Repeat(float seconds, std::function<void()> call);  // until the action ends
    void After(float seconds, std::function<void()> call);   // unless the action ends before

    BattleUnit& owner_;

  private:
    std::vector<BattleTimer::Event> waits_;
};

// Stands until the fight begins for him.
class IdleHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;
};

// Looks for an enemy.
class AlertHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;

  private:
    void FindEnemy();
    int alertCount_ = 0;  // the first time he looks farther
};

class MoveHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;
    void Execute() override;
    void Exit() override;

  private:
    bool IsHeldUp();
    bool wasRooted_ = false, isRooted_ = false;
    engine::Vector2 comesFrom_;
    float standsFor_ = 0;
};

// Rests after a blow, and prepares the next one.
class AttackIdleHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;

  private:
    void WaiteToAttack();
    void Prepare(BattleUnit& target);
};

class AttackHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;
    void Exit() override;

  private:
    void Strike(const BattlePlan& plan);
    void AttackEffect();
    bool effectSuccess_ = false;
};

// Chooses his enemy anew.
class RevengeHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    bool CanPerformAction() override;
    void Enter() override;
    void Exit() override;

  private:
    void FindEnemy();
    bool inRevenge_ = false;
};

// He is interrupted, thrown back or stunned.
class InjureHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    bool CanPerformAction() override;
    void Enter() override;
    void Execute() override;
    void Exit() override;

  private:
    void BeThrownBack(BattleMove move, float distance, float seconds);
    void BeStunned();
};

class DeadHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    bool CanPerformAction() override;
    void Enter() override;

  private:
    bool dead_ = false;
};

class EscapeHandler final : public BattleBaseActionHandler {
  public:
    using BattleBaseActionHandler::BattleBaseActionHandler;
    void Enter() override;
    void Execute() override;
    void Exit() override;

  private:
    engine::Vector2 GetEscapePos() const;
};

}  // namespace Vellmoor

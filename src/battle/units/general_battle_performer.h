// How one fighter strikes and is struck: it works out what a blow does, hands it to those whom it reaches,
// and lets its owner bear what others hand to him.
#pragma once

#include <deque>
#include <optional>

#include "battle/units/battle_result.h"

namespace Vellmoor {

class GeneralBattlePerformer {
  public:
    explicit GeneralBattlePerformer(BattleUnit& owner) : owner_(owner) {}

    // --- His own blows ---

    // Draws whether the next one sweeps or strikes twice.
    BattlePlan& SelectAttackPlan(bool isAoYi);
    BattlePlan* CurrentPlan() { return plan_ ? &*plan_ : nullptr; }
    // Works out one attack, and adds both results to the plan.
    void GenerateAttackPlan(BattleUnit& target, BattlePlan& plan);
    // Of a secret technique: times its own damage, with whatever it brings for certain.
    void GenerateAoYiAttack(BattleUnit& target, float damage, const std::vector<BattleResultStateKey>& brings,
                            BattlePlan& plan);
    void CompletePlan(bool success, bool displyFeedback);
    // One that needs no preparation, and leaves the current plan as it is.
    static void Deliver(const BattlePlan& plan);

    bool WantsToEscape() const;

    // --- What others do to him ---

    void ReceivePlanResult(const BattleResult& result) { received_.push_back(result); }
    void ExcuteReceivePlanResult();

  private:
    void Bear(const BattleResult& result);
    void BearStates(const BattleResult& result);

    BattleUnit& owner_;
    std::optional<BattlePlan> plan_;
    std::deque<BattleResult> received_;
};

}  // namespace Vellmoor

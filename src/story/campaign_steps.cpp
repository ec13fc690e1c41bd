/*
 * Checks whether a step of the tree may be opened, and pays for it before its scene runs.
 * BeginStep asks CanBeginStep itself and does nothing on a refusal, so a caller needn't have
 * asked; it changes no node state on its own.
 */
#include "story/campaign_steps.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "role/records/role_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/spending_points.h"
#include "sect/standing/strategy_trees.h"
#include "sect/tables/strategy_tree_table.h"
#include "story/auto_save.h"
#include "story/game_avg_system.h"

namespace Vellmoor {

namespace {

int CostOf(const StrategyTreeTable& step) {
    // A cost that is missing or no number makes the step free.
    return ParseInt(step.openSpend).value_or(0);
}

}  // namespace

Verdict CanBeginStep(StrategyTreeSP& tree, const StrategyTreeTable& step) {
    if (GetNodeState(tree, step.nodeKey) == NodeState::Open) return Verdict::No("这一步已经走完了。");
    bool isRoot = step.nodeKey == tree.TreeRootNodeKey.Get();
    if (!isRoot && !IsParentNodeState(tree, step, NodeState::Open)) return Verdict::No("先走好前面的一步。");
    return HasInteractionPoints(CostOf(step));
}

void BeginStep(StrategyTreeSP& tree, const StrategyTreeTable& step) {
    if (!CanBeginStep(tree, step)) return;
    const auto& scene =
        GetNodeState(tree, step.nodeKey) == NodeState::Closed ? step.reOpenEvent : step.openEvent;
    // This comes before the spending, so that whoever leaves during the scene can go back to the
    // unspent points.
    AutoSave();
    SpendInteractionPoints(CostOf(step));
    System<GameAVGSystem>().RunAVGStory(scene, Shared<RoleSP>());
}

}  // namespace Vellmoor

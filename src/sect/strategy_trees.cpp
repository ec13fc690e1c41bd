/*
 * Answers each call about campaigns by reporting it to NotBuilt, and touches no tree, step, raid
 * or role.
 */
#include "sect/strategy_trees.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "sect/records/strategy_tree_sp.h"

namespace Vellmoor {

// The parameters have no names because nothing reads them. The text given to NotBuilt repeats the
// function's name by hand, so rename both together.
void OpenStrategyTree(std::string_view) {
    NotBuilt("VellmoorGame.OpenStrategyTree");
}
Shared<StrategyTreeSP> GetStrategyTree(std::string_view) {
    NotBuilt("VellmoorGame.GetStrategyTree");
    // An empty pointer, the same as when there is no such tree.
    return {};
}
void OpenStrategyNode(std::string_view, std::string_view) {
    NotBuilt("VellmoorGame.OpenStrategyNode");
}
void CloseStrategyTreeNode(std::string_view, std::string_view) {
    NotBuilt("VellmoorGame.CloseStrategyTreeNode");
}
std::vector<Row<StrategyTreeTable>> TreeNodes(const StrategyTreeSP&) {
    NotBuilt("VellmoorGame.TreeNodes");
    // An empty list, so a loop over the steps has nothing to do.
    return {};
}
std::vector<Row<StrategyTreeTable>> GetMainNode(const StrategyTreeSP&) {
    NotBuilt("VellmoorGame.GetMainNode");
    return {};
}
Row<StrategyTreeTable> GetLastOpenNode(StrategyTreeSP&) {
    NotBuilt("VellmoorGame.GetLastOpenNode");
    return {};
}
NodeState GetNodeState(StrategyTreeSP&, std::string_view) {
    NotBuilt("VellmoorGame.GetNodeState");
    // The enum's zero value.
    return {};
}
void SetNodeState(StrategyTreeSP&, std::string_view, NodeState) {
    NotBuilt("VellmoorGame.SetNodeState");
}
bool IsNodeCanLook(StrategyTreeSP&, const StrategyTreeTable&) {
    NotBuilt("VellmoorGame.IsNodeCanLook");
    // This is false, so the step counts as not to be seen.
    return {};
}
bool IsParentNodeState(StrategyTreeSP&, const StrategyTreeTable&, NodeState) {
    NotBuilt("VellmoorGame.IsParentNodeState");
    return {};
}
void CreateXiJi(StrategyTreeSP&, int, std::vector<Shared<RoleSP>>) {
    NotBuilt("VellmoorGame.CreateXiJi");
}
void RemoveXiJi(StrategyTreeSP&, bool) {
    NotBuilt("VellmoorGame.RemoveXiJi");
}

}  // namespace Vellmoor

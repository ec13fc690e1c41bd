// The sect's campaigns, each against a faction over one place: steps that the player opens one by one, and
// that raids close again.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"
#include "sect/tables/strategy_tree_table.h"

namespace Vellmoor {

class RoleSP;
class StrategyTreeSP;

enum class NodeState { Idle, Open, Closed };

void OpenStrategyTree(std::string_view treeRootKey);
Shared<StrategyTreeSP> GetStrategyTree(std::string_view treeKey);  // empty when there is none
void OpenStrategyNode(std::string_view treeKey, std::string_view nodeKey);
void CloseStrategyTreeNode(std::string_view treeKey, std::string_view nodeKey);

// The root first.
std::vector<Row<StrategyTreeTable>> TreeNodes(const StrategyTreeSP& tree);
// From the last row to the first, without those that only help.
std::vector<Row<StrategyTreeTable>> GetMainNode(const StrategyTreeSP& tree);
Row<StrategyTreeTable> GetLastOpenNode(StrategyTreeSP& tree);  // where a raid will strike
NodeState GetNodeState(StrategyTreeSP& tree, std::string_view nodeKey);
void SetNodeState(StrategyTreeSP& tree, std::string_view nodeKey, NodeState state);
bool IsNodeCanLook(StrategyTreeSP& tree, const StrategyTreeTable& node);
bool IsParentNodeState(StrategyTreeSP& tree, const StrategyTreeTable& node, NodeState state);

// The faction's raid on that day, and its end. When the sect has lost, its last step is closed, and the
// raiders stay to hold it.
void CreateXiJi(StrategyTreeSP& tree, int day, std::vector<Shared<RoleSP>> xijiRoles);
void RemoveXiJi(StrategyTreeSP& tree, bool result);
void SendHolderHome(RoleSP& raider);  // he holds no step any more

}  // namespace Vellmoor

// What the sect finds out about a place, node by node, for points that travellers bring home.
#pragma once

#include <string>
#include <vector>

#include "adventure/tables/location_explore_tree_table.h"
#include "app/core/requests/request.h"
#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class LocationExploreTreeSP;
using ExploreNode = Row<LocationExploreTreeTable>;

namespace ExploreNodeState {
constexpr int NoActive = 0, Active = 1, Disable = -1;
}

// Something was found without the player's choice, and he is told. The answer comes when he has read it.
struct ExploreNodeFound {
    using Answer = bool;
    ExploreNode node;
};

// A tree opens once, with its root found. Its points aren't changed when it is opened again.
void OpenExploreTree(std::string_view rootKey, int32_t points);
Shared<LocationExploreTreeSP> GetExploreTree(std::string_view treeKey);  // empty when it isn't open

std::vector<ExploreNode> TreeNodes(LocationExploreTreeSP& tree);  // the root first
int GetNodeState(LocationExploreTreeSP& tree, std::string_view nodeKey);
bool IsNodeCanLook(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node);
bool IsPassive(const LocationExploreTreeTable& node);  // found by itself
bool AreConditionsMet(const LocationExploreTreeTable& node);

// For points, where something next to it is known.
Verdict CanBuyExploreNode(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node);
bool BuyExploreNode(LocationExploreTreeSP& tree, const LocationExploreTreeTable& node);
struct ExploreNodeBought {};

// By a script, whatever it costs. The player is told, one find after the other.
void ActiveExploreTreeNode(std::string_view treeKey, std::string_view nodeKey);
void CloseExploreTreeNode(std::string_view treeKey, std::string_view nodeKey);
// What is found by itself, as soon as its conditions hold.
void CheackExploreTreeNodeAutoActive();

}  // namespace Vellmoor

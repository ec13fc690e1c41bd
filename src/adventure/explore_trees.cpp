#include "adventure/explore_trees.h"

#include "adventure/records/location_explore_tree_sp.h"
#include "base/not_built.h"

namespace Vellmoor {

void OpenExploreTree(std::string_view rootKey, int32_t points) {
    NotBuilt("VellmoorGame.OpenExploreTree", {rootKey, points});
}

void ActiveExploreTreeNode(std::string_view treeKey, std::string_view nodeKey) {
    NotBuilt("VellmoorGame.ActiveExploreTreeNode", {treeKey, nodeKey});
}

void CloseExploreTreeNode(std::string_view treeKey, std::string_view nodeKey) {
    NotBuilt("VellmoorGame.CloseExploreTreeNode", {treeKey, nodeKey});
}

Shared<LocationExploreTreeSP> GetExploreTree(std::string_view treeKey) {
    NotBuilt("VellmoorGame.GetExploreTree", {treeKey});
    return nullptr;
}

}  // namespace Vellmoor

// What the sect finds out about a place, node by node, for points that travellers bring home.
#pragma once

#include <string_view>

#include "base/shared.h"

namespace Vellmoor {

class LocationExploreTreeSP;

void OpenExploreTree(std::string_view rootKey, int32_t points);
void ActiveExploreTreeNode(std::string_view treeKey, std::string_view nodeKey);
void CloseExploreTreeNode(std::string_view treeKey, std::string_view nodeKey);
Shared<LocationExploreTreeSP> GetExploreTree(std::string_view treeKey);  // empty when it isn't open

}  // namespace Vellmoor

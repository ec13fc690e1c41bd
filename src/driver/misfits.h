// Finds what a player would see as a slip of the layout: a control or a text that is cut off, a text that
// does not fit its place or lies over another one, a control that no thumb hits.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/node.h"

namespace Vellmoor {

// One line for each, with its path and what is wrong; empty where all is well.
std::string DescribeMisfits(const engine::Node& window);
// The same for what the player could not read in the window while something stands in that place.
std::string DescribeTextsBehind(const engine::Node& place, const engine::Node& window);
// The same for what those windows in front of it hide, as long as anything of it can be touched.
std::string DescribeTextsBehind(const std::vector<const engine::Node*>& windows, const engine::Node& window);

}  // namespace Vellmoor

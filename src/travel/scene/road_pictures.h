// The pictures of journeys, by the names that they have in their sheet.
#pragma once

#include <string>
#include <string_view>

#include "engine/loop/routine.h"

namespace Vellmoor {

namespace engine {
class Node;
}

std::string RoadPicture(std::string_view name);

// Reads all of them, the land first, one in each frame: what a road shows would hold its first frame up. They
// stay at hand as long as that window is open.
engine::Routine ReadRoadPictures(engine::Handle<engine::Node> window);

// On that node, in place of the one before. Of a movement all moments are shown, there and back; an empty
// name shows nothing.
void ShowRoadPicture(engine::Node& node, std::string_view name);

}  // namespace Vellmoor

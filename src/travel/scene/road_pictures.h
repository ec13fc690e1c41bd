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

// Reads what any road may lead through or past, a picture in each frame: all at once would hold the first one
// up.
engine::Routine ReadRoadPictures();

// On that node, in place of the one before. Of a movement all moments are shown, there and back; an empty
// name shows nothing.
void ShowRoadPicture(engine::Node& node, std::string_view name);

}  // namespace Vellmoor

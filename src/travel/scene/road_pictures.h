// The pictures of journeys, by the names that they have in their sheet.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

namespace engine {
class Node;
}

std::string RoadPicture(std::string_view name);

// On that node, in place of the one before. Of a movement all moments are shown, there and back; an empty
// name shows nothing.
void ShowRoadPicture(engine::Node& node, std::string_view name);

}  // namespace Vellmoor

// Finds the controls of a window by the names that its layout gives them, and tells in words what they show.
#pragma once

#include <string>
#include <string_view>

#include "engine/scene/node.h"

namespace Vellmoor {

// A path below the window: "confirm", "sheet.title", or the button of a list's fourth row, "rooms[3].stay".
// Raises an error that says which step leads nowhere.
engine::Node& FindControl(engine::Node& window, std::string_view path);

// What a player reads on it: a caption, a typed text, the chosen option, a slider's value.
std::string ShownText(const engine::Node& control);

// One line for each control that is visible: its path, its kind, "off" where it can't be used, and its text.
std::string DescribeControls(engine::Node& window);

}  // namespace Vellmoor

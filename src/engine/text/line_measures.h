// The size of one line of plain text, added up from its characters. A list of a thousand rows asks how large
// texts are that nobody may ever see; to lay them all out would take longer than a frame.
#pragma once

#include <optional>
#include <string_view>

#include "engine/text/text_block.h"

namespace Vellmoor::engine {

// What TextBlock::PreferredSize() says without a limit to the room. Nothing where only a layout can tell: for
// several lines, tags, and letters, which move closer to some of their neighbours.
std::optional<Vector2> MeasureLine(std::string_view text, const TextStyle& style);

}  // namespace Vellmoor::engine

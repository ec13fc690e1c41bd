// Where a word finds room among others: as near as possible to where it wants to be, over none of them, and
// within the field. In a throng that leaves no room at all it stays where it is.
#pragma once

#include <span>

#include "engine/geometry.h"

namespace Vellmoor {

engine::Area FindRoom(engine::Area word, std::span<const engine::Area> taken, const engine::Area& field);

}  // namespace Vellmoor

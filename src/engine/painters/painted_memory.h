// What pictures take of the memory that are kept painted, whichever screen shows them. Main thread only.
#pragma once

#include <cstddef>

namespace Vellmoor::engine {

size_t PaintedBytes();
// They are painted again when they are next seen.
void DropUnseenPaintings();

}  // namespace Vellmoor::engine

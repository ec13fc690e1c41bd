// What pictures take of the memory that are kept painted, whichever screen shows them. Main thread only.
#pragma once

#include <cstddef>

namespace Vellmoor::engine {

size_t PaintedBytes();
// How many are being painted beside the frames, and will be seen once they are done.
size_t PaintingsUnderWay();
// They are painted again when they are next seen.
void DropUnseenPaintings();

}  // namespace Vellmoor::engine

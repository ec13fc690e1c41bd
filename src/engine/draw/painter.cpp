#include "engine/draw/painter.h"

namespace Vellmoor::engine {

PixelArea PixelArea::Intersection(const PixelArea& other) const {
    float left = std::max(x, other.x), top = std::max(y, other.y);
    float right = std::min(x + width, other.x + other.width);
    float bottom = std::min(y + height, other.y + other.height);
    return {left, top, std::max(0.f, right - left), std::max(0.f, bottom - top)};
}

PixelArea PixelArea::Union(const PixelArea& other) const {
    float left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(x + width, other.x + other.width) - left,
            std::max(y + height, other.y + other.height) - top};
}

PixelArea AroundTurned(const PixelArea& area, float degrees) {
    if (degrees == 0) return area;
    float side = std::hypot(area.width, area.height);
    return {area.x + (area.width - side) / 2, area.y + (area.height - side) / 2, side, side};
}

}  // namespace Vellmoor::engine

/*
 * Works out areas in pixels with y downwards: what two of them share, what holds both, and the
 * upright bounds of points and of turned or slanted shapes. The draw list takes the reach of its
 * strokes from these bounds, so they may be too big but not too small.
 */
#include "engine/draw/painter.h"

#include <numbers>

namespace Vellmoor::engine {

PixelArea PixelArea::Intersection(const PixelArea& other) const {
    float left = std::max(x, other.x), top = std::max(y, other.y);
    float right = std::min(x + width, other.x + other.width);
    float bottom = std::min(y + height, other.y + other.height);
    // Areas that lie apart get a size of 0 instead of a negative one.
    return {left, top, std::max(0.f, right - left), std::max(0.f, bottom - top)};
}

PixelArea PixelArea::Union(const PixelArea& other) const {
    float left = std::min(x, other.x), top = std::min(y, other.y);
    return {left, top, std::max(x + width, other.x + other.width) - left,
            std::max(y + height, other.y + other.height) - top};
}

Slant Slant::Of(const PixelArea& area, const DrawStyle& style) {
    float angle = style.degrees * std::numbers::pi_v<float> / 180;
    Vector2 along{std::cos(angle), std::sin(angle)}, below{-along.y, along.x};
    Vector2 across = along * (style.mirrored ? -area.width : area.width);
    Vector2 down = below * (style.upsideDown ? -area.height : area.height);
    Vector2 middle{area.x + area.width / 2, area.y + area.height / 2};
    // The corner is counted back from the middle, so mirroring keeps the place. For 0, 0, 100, 40
    // mirrored, across is -100, 0 and the corner becomes 100, 0.
    return {middle - (across + down) * 0.5f, across, down};
}

PixelArea Slant::Around() const {
    Vector2 end = corner + across + down;
    float left = std::min({corner.x, corner.x + across.x, corner.x + down.x, end.x});
    float top = std::min({corner.y, corner.y + across.y, corner.y + down.y, end.y});
    return {left, top, std::abs(across.x) + std::abs(down.x), std::abs(across.y) + std::abs(down.y)};
}

PixelArea AroundPoints(const std::vector<Vector2>& points, float margin) {
    // Needs at least one point. Union() counts areas without a size, which is what lets single
    // points widen the result.
    PixelArea around{points[0].x, points[0].y, 0, 0};
    for (Vector2 point : points) around = around.Union({point.x, point.y, 0, 0});
    return {around.x - margin, around.y - margin, around.width + 2 * margin, around.height + 2 * margin};
}

PixelArea AroundTurned(const PixelArea& area, float degrees) {
    if (degrees == 0) return area;
    // A square with the diagonal as its side holds the area at each angle: 30 by 40 gives 50 by 50
    // around the same middle.
    float side = std::hypot(area.width, area.height);
    return {area.x + (area.width - side) / 2, area.y + (area.height - side) / 2, side, side};
}

}  // namespace Vellmoor::engine

/*
 * Passes drawing on to another painter as if everything had been scaled and then turned about one
 * middle point. Carry does this for single points, and the shapes made of points go through it
 * corner by corner. Pictures keep an upright rectangle and get their turn and mirroring through
 * the style instead.
 */
#include "engine/widgets/turned_painter.h"

#include <numbers>

namespace Vellmoor::engine {

TurnedPainter::TurnedPainter(Painter& painter, Vector2 middle, Vector2 scale, float degrees)
    : painter_(painter), middle_(middle), scale_(scale), degrees_(degrees) {
    float angle = degrees * std::numbers::pi_v<float> / 180;
    cosine_ = std::cos(angle);
    sine_ = std::sin(angle);
}

Vector2 TurnedPainter::Carry(Vector2 point) const {
    Vector2 away = (point - middle_) * scale_;
    // Scaling comes before turning, so it follows the axes of the unturned drawing. With y
    // downwards, 90 degrees take a point 10 to the right of the middle to 10 below it.
    return middle_ + Vector2{away.x * cosine_ - away.y * sine_, away.x * sine_ + away.y * cosine_};
}

void TurnedPainter::DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                                const DrawStyle& style) {
    Vector2 middle = Carry({to.x + to.width / 2, to.y + to.height / 2});
    Vector2 size{to.width * std::abs(scale_.x), to.height * std::abs(scale_.y)};
    // Mirroring along one axis reverses the sense of a turn, along both it doesn't. With a scale
    // of -1 1, 30 degrees here and 10 in the style make 20.
    bool flips = (scale_.x < 0) != (scale_.y < 0);
    DrawStyle turned = style;
    turned.degrees = degrees_ + (flips ? -style.degrees : style.degrees);
    turned.mirrored = style.mirrored != (scale_.x < 0);
    turned.upsideDown = style.upsideDown != (scale_.y < 0);
    painter_.DrawPicture(picture, from, {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y},
                         turned);
}

void TurnedPainter::DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                                const DrawStyle& style) {
    Vector2 corner = Carry(to.corner);
    // Both sides are offsets from the corner, so their end points are carried and the carried
    // corner is taken off again; carried alone, they would be moved about the middle like places.
    painter_.DrawSlanted(picture, from,
                         {corner, Carry(to.corner + to.across) - corner, Carry(to.corner + to.down) - corner},
                         style);
}

void TurnedPainter::FillArea(const PixelArea& area, const Color& color) {
    float right = area.x + area.width, bottom = area.y + area.height;
    Vector2 a = Carry({area.x, area.y}), b = Carry({right, area.y});
    Vector2 c = Carry({right, bottom}), d = Carry({area.x, bottom});
    // A turned rectangle no longer fits a PixelArea, so it is filled as two triangles that share
    // the diagonal from a to c.
    painter_.FillTriangle(a, b, c, color);
    painter_.FillTriangle(a, c, d, color);
}

void TurnedPainter::DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) {
    std::vector<Vector2> carried;
    carried.reserve(points.size());
    for (Vector2 point : points) carried.push_back(Carry(point));
    painter_.DrawPolyline(carried, width * std::abs(scale_.y), color);
}

void TurnedPainter::FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) {
    painter_.FillTriangle(Carry(a), Carry(b), Carry(c), color);
}

void TurnedPainter::PushClip(const PixelArea& area) {
    Vector2 low, high;
    for (int corner = 0; corner < 4; ++corner) {
        float x = area.x + (corner % 2 == 0 ? 0 : area.width), y = area.y + (corner < 2 ? 0 : area.height);
        Vector2 point = Carry({x, y});
        low = corner == 0 ? point : Vector2{std::min(low.x, point.x), std::min(low.y, point.y)};
        high = corner == 0 ? point : Vector2{std::max(high.x, point.x), std::max(high.y, point.y)};
    }
    // The clip stays an upright rectangle, the smallest around all four carried corners. At 45
    // degrees a square of 100 becomes one of about 141, so a little beside the turned area can
    // still be drawn.
    painter_.PushClip({low.x, low.y, high.x - low.x, high.y - low.y});
}

}  // namespace Vellmoor::engine

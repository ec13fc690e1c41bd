/*
 * Keeps a line's points relative to its node and turns them into pixels at each drawing, so that
 * the line follows both node and camera; its width is in units of the world and grows with the
 * camera's scale.
 */
#include "engine/draw/line_view.h"

namespace Vellmoor::engine {

void LineView::SetPoints(std::vector<Vector3> points) {
    points_ = std::move(points);
    NoteLookChange();
}

void LineView::SetWidth(float width) {
    width_ = width;
    NoteLookChange();
}

void LineView::Draw(Painter& painter, const Camera& camera) const {
    std::vector<Vector2> pixels;
    pixels.reserve(points_.size());
    for (const auto& point : points_) pixels.push_back(camera.ToScreen(GetNode().ToWorld(point)));
    painter.DrawPolyline(pixels, width_ * camera.PixelsPerUnit(), GetColor());
}

}  // namespace Vellmoor::engine

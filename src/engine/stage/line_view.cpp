/*
 * Draws the points as one polyline, each taken from the node's space to the world and then to
 * pixels.
 */
#include "engine/stage/line_view.h"

namespace Vellmoor::engine {

void LineView::SetPoints(std::vector<Vector3> points) {
    points_ = std::move(points);
    NoteLookChange();
}

void LineView::SetWidth(float width) {
    width_ = width;
    NoteLookChange();
}

void LineView::Draw(const WorldBrush& brush) const {
    std::vector<Vector2> pixels;
    pixels.reserve(points_.size());
    for (const auto& point : points_) pixels.push_back(brush.camera.ToScreen(GetNode().ToWorld(point)));
    // A width of 0.1 at 192 pixels a unit gives 19.2.
    brush.painter.DrawPolyline(pixels, width_ * brush.camera.PixelsPerUnit(), GetColor() * brush.tint);
}

}  // namespace Vellmoor::engine

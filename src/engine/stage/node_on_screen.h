// Where a node's own axes lead on the screen: that covers turning, mirroring, uneven scales and lying on the
// ground.
#pragma once

#include <optional>

#include "engine/stage/camera.h"

namespace Vellmoor::engine {

struct NodeOnScreen {
    Vector2 place, right, up;  // its origin, and the way that one unit leads

    // One that faces the camera is seen upright, whichever way both lean.
    NodeOnScreen(const Node& node, const Camera& camera, bool facesCamera)
        : place(camera.ToScreen(node.Position())) {
        if (facesCamera) {
            auto scale = node.Scale();
            right = {scale.x * camera.PixelsPerUnit(), 0};
            up = {0, -scale.y * camera.PixelsPerUnit()};
        } else {
            right = camera.ToScreen(node.ToWorld({1, 0})) - place;
            up = camera.ToScreen(node.ToWorld({0, 1})) - place;
        }
    }

    // None where only the node's edge can be seen.
    std::optional<Vector2> FromPixel(Vector2 pixel) const {
        float flatness = right.x * up.y - right.y * up.x;
        if (std::abs(flatness) < 1e-3f) return std::nullopt;
        Vector2 away = pixel - place;
        return Vector2{(away.x * up.y - away.y * up.x) / flatness,
                       (away.y * right.x - away.x * right.y) / flatness};
    }
};

}  // namespace Vellmoor::engine

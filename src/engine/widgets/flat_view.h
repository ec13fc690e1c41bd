// How a node that was moved, scaled or turned in space looks from the front. Drawing and the pointer need it.
#pragma once

#include "engine/scene/node.h"

namespace Vellmoor::engine {

struct FlatView {
    Vector2 place;
    Vector2 right, up;  // where one unit along its own axes leads
    bool isUpright;     // only moved, or scaled evenly

    explicit FlatView(const Node& node) : place(node.LocalPosition().Flat()) {
        Vector3 scale = node.LocalScale();
        isUpright = node.LocalRotation() == Rotation() && scale.x == scale.y && scale.x > 0;
        right = isUpright ? Vector2{scale.x, 0} : (node.LocalRotation() * Vector3{scale.x, 0, 0}).Flat();
        up = isUpright ? Vector2{0, scale.y} : (node.LocalRotation() * Vector3{0, scale.y, 0}).Flat();
    }

    float Flatness() const { return right.x * up.y - right.y * up.x; }  // 0 when only its edge can be seen
    Vector2 FromParent(Vector2 point) const {
        Vector2 away = point - place;
        return {(away.x * up.y - away.y * up.x) / Flatness(),
                (away.y * right.x - away.x * right.y) / Flatness()};
    }
};

}  // namespace Vellmoor::engine

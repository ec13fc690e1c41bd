// The squares in which the places of the adventure map lie, and how much of the land the sect's fame opens.
#pragma once

#include <algorithm>

#include "engine/geometry.h"

namespace Vellmoor {

struct XXMapGuides {
    engine::Vector2 MapPicSize{1280, 2276};  // pixels
    int PixelsPerUnit = 21;                  // a square has so many

    // From squares to the units of the scene.
    engine::Vector3 GetPos(engine::Vector2 square) const {
        float unit = static_cast<float>(PixelsPerUnit) * 0.01f;
        return {square.x * unit, square.y * unit};
    }
};

// What the map shows at a level of fame.
struct MapViewScale {
    float cameraSize;    // half of its height, in the units of the scene
    float elementScale;  // how large all is that stands on the land

    static MapViewScale At(int fameLevel) {
        constexpr MapViewScale scales[] = {{5.77f, 1},     {6.33f, 1},     {7.15f, 1},
                                           {8.08f, 1.07f}, {9.54f, 1.25f}, {11.3f, 1.5f}};
        return scales[std::clamp(fameLevel, 1, 6) - 1];
    }

    // Whether a place there can be touched: neither below the bars nor in the mist.
    bool IsOpen(engine::Vector2 square) const {
        constexpr float width = 9.0f / 16, freeAcross = 0.85f, freeUpAndDown = 0.73f;
        auto place = XXMapGuides().GetPos(square);
        return std::abs(place.x) <= cameraSize * width * freeAcross &&
               std::abs(place.y) <= cameraSize * freeUpAndDown;
    }
};

}  // namespace Vellmoor

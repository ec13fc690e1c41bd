// Turns a line into triangles whose edges fade out over one pixel, so that it looks smooth at any angle.
#pragma once

#include <SDL.h>

#include <vector>

#include "engine/geometry.h"

namespace Vellmoor::engine {

struct Mesh {
    std::vector<SDL_Vertex> corners;
    std::vector<int> triangles;  // three corners each
};

SDL_Color ToSdl(const Color& color);
Mesh MakeStroke(const std::vector<Vector2>& points, float width, const Color& color);

}  // namespace Vellmoor::engine

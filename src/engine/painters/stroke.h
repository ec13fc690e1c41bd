// Draws lines that look smooth at any angle: in memory by Cairo, on a graphics card as triangles whose edges
// fade out over one pixel. (SDL's own software triangles have corners only on whole pixels.)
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
void DrawStroke(SDL_Surface& target, const SDL_Rect& clip, const std::vector<Vector2>& points, float width,
                const Color& color);
Mesh MakeStroke(const std::vector<Vector2>& points, float width, const Color& color);

}  // namespace Vellmoor::engine

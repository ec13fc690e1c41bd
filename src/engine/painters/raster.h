// Draws into memory, where no graphics card does it: the strokes of which a frame is made, pixel by pixel.
// Nothing outside the clip is looked at, so several threads can each draw a part of the same frame.
#pragma once

#include "engine/painters/bitmap.h"

namespace Vellmoor::engine {

// The frame's pixels. They hide all that lies behind them.
struct PixelRows {
    uint32_t* pixels;
    int stride;

    uint32_t* At(int x, int y) const { return pixels + static_cast<ptrdiff_t>(y) * stride + x; }
};

void FillPixels(const PixelRows& rows, const SDL_Rect& area, const Color& color);
void FillTriangle(const PixelRows& rows, const SDL_Rect& clip, const std::array<Vector2, 3>& corners,
                  const Color& color);

// A part of the bitmap, pixel by pixel, its upper left corner at `to`.
void CopyBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                SDL_Point to, const DrawStyle& style);
// Larger or smaller, filling `to` up to its edges.
void ScaleBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                 const SDL_Rect& to, const DrawStyle& style);
// Turned or askew, with smooth edges.
void SlantBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                 const Slant& to, const DrawStyle& style);

}  // namespace Vellmoor::engine

// Draws into plain memory, for machines without a graphics card, for tests and for pictures of the game. It
// only notes the strokes at first; then each strip of the screen is drawn by whichever thread is free.
#pragma once

#include <variant>

#include "engine/painters/rendition_painter.h"

namespace Vellmoor::engine {

struct PixelRows;

class MemoryPainter final : public RenditionPainter {
  public:
    MemoryPainter(int width, int height);

    int Width() const { return surface_->w; }
    int Height() const { return surface_->h; }
    // What was drawn so far.
    SDL_Surface& Pixels();

    void Clear(const Color& color) override;
    void FillArea(const PixelArea& area, const Color& color) override;
    void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) override;
    void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) override;
    std::vector<uint8_t> ReadPixels(int& width, int& height) override;
    void EndFrame() override;

  private:
    struct Filled {
        Color color;
    };
    struct Copied {
        const Bitmap& bitmap;
        SDL_Rect part;
        SDL_Point to;
        DrawStyle style;
    };
    struct Scaled {
        const Bitmap& bitmap;
        SDL_Rect part, to;
        DrawStyle style;
    };
    struct Turned {
        const Bitmap& bitmap;
        SDL_Rect part;
        Slant to;
        DrawStyle style;
    };
    struct Line {
        std::vector<Vector2> points;
        float width;
        Color color;
    };
    struct Triangle {
        std::array<Vector2, 3> corners;
        Color color;
    };
    struct Stroke {
        SDL_Rect reach;  // nothing outside changes
        std::variant<Filled, Copied, Scaled, Turned, Line, Triangle> what;

        bool HidesAll(const SDL_Rect& clip) const;  // nothing shines through there
    };

    void Copy(const Ink& ink, SDL_Point to) override;
    void Scale(const Ink& ink, const SDL_Rect& to) override;
    void Turn(const Ink& ink, const Slant& to) override;

    void Note(const SDL_Rect& reach, decltype(Stroke::what) what);
    void DrawStrokes();
    void DrawStrip(int number);
    void Draw(const Stroke& stroke, const SDL_Rect& clip);

    Owned<SDL_Surface, SDL_FreeSurface> surface_;
    std::vector<Stroke> strokes_;
    int64_t work_ = 0;  // pixels that the strokes reach
    ThreadPool helpers_;
};

}  // namespace Vellmoor::engine

// What one frame shows, stroke by stroke. Beside the list of the frame before it tells where the screen looks
// different, and only there is it painted again.
#pragma once

#include <optional>

#include "engine/draw/painter.h"

namespace Vellmoor::engine {

class DrawList final : public Painter {
  public:
    explicit DrawList(const PixelArea& screen) : clips_{screen} {}

    void DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                     const DrawStyle& style) override;
    void DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                     const DrawStyle& style) override;
    void FillArea(const PixelArea& area, const Color& color) override;
    void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) override;
    void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) override;
    void PushClip(const PixelArea& area) override { clips_.push_back(clips_.back().Intersection(area)); }
    void PopClip() override;

    // A few areas; outside of them both look the same.
    std::vector<PixelArea> DifferencesTo(const DrawList& before) const;
    // That part of the screen, on black.
    void Paint(PixelPainter& painter, const PixelArea& area) const;

  private:
    struct Stroke {
        PixelArea clip, reach;  // no pixel outside of either changes
        PictureRef picture;     // none: an area, a line or a triangle of one colour
        PixelArea from, to;
        DrawStyle style;
        std::optional<Slant> slant;  // in place of `to`
        std::vector<Vector2> points;
        float lineWidth = 0;

        bool LooksLike(const Stroke& other) const;
        void Draw(Painter& painter) const;
    };

    void Add(Stroke stroke, const PixelArea& reach);

    std::vector<PixelArea> clips_;  // the innermost last
    std::vector<Stroke> strokes_;
};

}  // namespace Vellmoor::engine

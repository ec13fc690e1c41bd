// Lets widgets inside a turned, mirrored or unevenly scaled node draw as if it stood straight: every stroke
// is carried over to where it belongs before it reaches the real painter.
#pragma once

#include "engine/draw/painter.h"

namespace Vellmoor::engine {

class TurnedPainter final : public Painter {
  public:
    // Scaled first (below 0 mirrors), then turned clockwise, both about this pixel.
    TurnedPainter(Painter& painter, Vector2 middle, Vector2 scale, float degrees);

    void DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                     const DrawStyle& style) override;
    void DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                     const DrawStyle& style) override;
    void FillArea(const PixelArea& area, const Color& color) override;
    void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) override;
    void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) override;
    // The upright area around the turned one: what stands askew is clipped a little late.
    void PushClip(const PixelArea& area) override;
    void PopClip() override { painter_.PopClip(); }

  private:
    Vector2 Carry(Vector2 point) const;

    Painter& painter_;
    Vector2 middle_, scale_;
    float degrees_, cosine_, sine_;
};

}  // namespace Vellmoor::engine

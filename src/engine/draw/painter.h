// Draws onto a picture: what every widget and sprite uses to show itself. Positions are pixels of the target
// with y downwards; whoever draws has already turned scene coordinates into them.
#pragma once

#include <chrono>
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/geometry.h"

namespace Vellmoor::engine {

using Moment = std::chrono::steady_clock::time_point;
class Picture;  // anything that has pixels at every size; see pictures.h
using PictureRef = std::shared_ptr<const Picture>;

struct PixelArea {
    float x = 0, y = 0, width = 0, height = 0;  // the upper left corner

    bool IsNothing() const { return width <= 0 || height <= 0; }
    PixelArea Intersection(const PixelArea& other) const;
    PixelArea Union(const PixelArea& other) const;  // the smallest that holds both
    bool operator==(const PixelArea&) const = default;
};

PixelArea AroundPoints(const std::vector<Vector2>& points, float margin);
// The upright area that holds the other one when it is turned about its middle.
PixelArea AroundTurned(const PixelArea& area, float degrees);

struct DrawStyle {
    Color tint;
    float degrees = 0;  // about the middle, clockwise
    bool mirrored = false;
    bool upsideDown = false;
    float scale = 1;  // pixels for each scene unit; the borders of a stretched frame need it
    // Covers the picture's shape, as far as its alpha says: a figure that is hit flashes.
    Color light{1, 1, 1, 0};

    bool operator==(const DrawStyle&) const = default;
};

// Where a picture goes that is seen askew, as on the ground: its upper left corner, and the ways from there
// along its upper and its left edge.
struct Slant {
    Vector2 corner, across, down;

    // What fills that area once it is turned and mirrored.
    static Slant Of(const PixelArea& area, const DrawStyle& style);
    PixelArea Around() const;  // the smallest upright area that holds it
    bool operator==(const Slant&) const = default;
};

class Painter {
  public:
    virtual ~Painter() = default;

    virtual void DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                             const DrawStyle& style) = 0;
    // Of the style, only the tint and the light count.
    virtual void DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                             const DrawStyle& style) = 0;
    virtual void FillArea(const PixelArea& area, const Color& color) = 0;
    virtual void DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) = 0;
    virtual void FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) = 0;

    // Nothing is drawn outside the innermost clip.
    virtual void PushClip(const PixelArea& area) = 0;
    virtual void PopClip() = 0;
};

// One whose strokes are pixels at once.
class PixelPainter : public Painter {
  public:
    virtual void Clear(const Color& color) = 0;
    // RGBA, four bytes a pixel, row by row from the top.
    virtual std::vector<uint8_t> ReadPixels(int& width, int& height) = 0;

    virtual void EndFrame() = 0;
    // Something was shown by pixels of another size, and one further frame makes it sharper.
    virtual bool WantsAnotherFrame() const = 0;
    // New pictures may come some frames later where painting them would take longer than that. Until this is
    // called, each frame is complete.
    virtual void PaintOnlyUntil(Moment moment) = 0;
};

}  // namespace Vellmoor::engine

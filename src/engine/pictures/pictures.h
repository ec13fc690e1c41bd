// What can be drawn sharply at any size: a vector drawing, a photo, a line of text, a part or a stretched
// frame of another picture. A painter asks for its pixels at the size that it needs and keeps them.
#pragma once

#include <array>
#include <atomic>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/painter.h"

typedef struct _cairo cairo_t;

namespace Vellmoor::engine {

class Picture {
  public:
    explicit Picture(Vector2 size);
    virtual ~Picture() = default;
    Picture(const Picture&) = delete;

    Vector2 Size() const { return size_; }
    uint64_t Id() const { return id_; }  // of this picture alone, also after its end

    // Paints the whole picture; the canvas is already scaled to the picture's own measure.
    virtual void Paint(cairo_t* canvas) const = 0;
    // Whether another thread may do that while the frames go on.
    virtual bool CanBePaintedBeside() const { return false; }
    // Does ahead, on any thread, what would make the first painting slower than the others.
    virtual void Unpack() const {}
    // Whether painting would begin at once: that is done, and no other thread is painting it.
    virtual bool IsAtHand() const { return true; }

    // Whether a painter keeps it at some size: whoever draws it now sees it at once.
    bool IsPainted() const { return paintings_ > 0; }
    void NotePaintings(int more) const { paintings_ += more; }

  private:
    Vector2 size_;
    uint64_t id_;
    mutable std::atomic<int> paintings_ = 0;
};

// A PNG, JPG or SVG. Raises FormatError for anything else.
PictureRef ReadPicture(std::string bytes);

// Only a part of the picture, seen as large as `size`.
PictureRef CutOut(PictureRef whole, const PixelArea& part, Vector2 size);

struct Layer {
    PictureRef picture;
    Vector2 middle;     // where its own lies on the whole, from the upper left corner
    float degrees = 0;  // clockwise
    float scale = 1;
    bool mirrored = false;  // from left to right, before it is turned
};
// Several pictures as a single one: the first lies at the bottom, and nothing is seen beyond the size.
PictureRef Overlay(std::vector<Layer> layers, Vector2 size);

// Out of focus: each colour runs about so far into its neighbours.
PictureRef Soften(PictureRef picture, float softness);

// Of all that it shows, on black. Takes long where the picture isn't at hand.
Color MeanColor(const Picture& picture);

struct FrameBorders {
    std::array<float, 4> widths{};  // left, bottom, right, top
    bool repeats = false;           // what lies between the borders is repeated instead of stretched
};
// The picture stretched to another size, while its borders keep their width.
PictureRef Stretch(PictureRef picture, const FrameBorders& borders, Vector2 size);

}  // namespace Vellmoor::engine

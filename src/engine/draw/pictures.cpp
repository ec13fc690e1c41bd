/*
 * Paints pictures with cairo and turns the result into the plain colours that textures take. A
 * picture has a size of its own, and Render() scales the canvas from it to the pixels wanted, so
 * Paint() need not know them. A cut-out paints the whole picture through a clip. Each picture
 * draws its id from one shared counter, and renditions are kept under that id.
 */
#include "engine/draw/pictures.h"

#include <cairo.h>

#include "base/errors.h"
#include "engine/draw/owned.h"

namespace Vellmoor::engine {

namespace {

// Atomic, so that pictures made on different threads still get different ids; the first is 1.
std::atomic<uint64_t> picturesMade = 0;

class CutOutPicture : public Picture {
  public:
    CutOutPicture(PictureRef whole, const PixelArea& part, Vector2 size)
        : Picture(size), whole_(std::move(whole)), part_(part) {}

    void Paint(cairo_t* canvas) const override {
        cairo_save(canvas);
        // From here on the units are those of the whole picture. A part at 10, 20 of 50 by 50
        // shown at 100 by 100 is scaled by 2, and the point 10, 20 of the whole lands at 0, 0.
        cairo_scale(canvas, Size().x / part_.width, Size().y / part_.height);
        cairo_rectangle(canvas, 0, 0, part_.width, part_.height);
        cairo_clip(canvas);
        cairo_translate(canvas, -part_.x, -part_.y);
        whole_->Paint(canvas);
        cairo_restore(canvas);
    }

  private:
    PictureRef whole_;
    PixelArea part_;
};

// Cairo keeps colours multiplied by alpha, textures want them plain.
uint32_t Unmultiplied(uint32_t color) {
    uint32_t alpha = color >> 24;
    if (alpha == 0 || alpha == 255) return color;
    auto plain = [&](int shift) {
        // Half of alpha is added to round to the nearest: 64 at alpha 128 gives (16320 + 64) / 128
        // = 128. The limit keeps a channel from spilling into the next one.
        return std::min(255u, ((color >> shift & 255u) * 255u + alpha / 2) / alpha) << shift;
    };
    return alpha << 24 | plain(16) | plain(8) | plain(0);
}

// What is invisible takes the colour of what was visible before it: where a picture is turned or scaled, both
// are blended at its edges, and black would show.
void MakePlain(std::vector<uint32_t>& colors) {
    constexpr uint32_t withoutAlpha = 0xFFFFFF;
    // Fainter colours are too coarse to pass on: at alpha 2 a channel can only become 0, 128 or
    // 255.
    auto isVisible = [](uint32_t color) { return color >> 24 > 64; };
    auto first = std::find_if(colors.begin(), colors.end(), isVisible);
    // Invisible pixels ahead of the first visible one take its colour, as nothing comes before
    // them.
    uint32_t last = first == colors.end() ? 0 : Unmultiplied(*first) & withoutAlpha;
    for (auto& color : colors) {
        if (color >> 24 == 0) {
            color = last;
            continue;
        }
        color = Unmultiplied(color);
        if (isVisible(color)) last = color & withoutAlpha;
    }
}

}  // namespace

Picture::Picture(Vector2 size) : size_(size), id_(++picturesMade) {}

PictureRef CutOut(PictureRef whole, const PixelArea& part, Vector2 size) {
    // Paint() divides by the size of the part.
    if (std::min({part.width, part.height, size.x, size.y}) <= 0) throw FormatError("a part without a size");
    return std::make_shared<CutOutPicture>(std::move(whole), part, size);
}

Pixels Render(const Picture& picture, int width, int height) {
    Pixels pixels{width, height, std::vector<uint32_t>(static_cast<size_t>(width) * height)};
    auto* bytes = reinterpret_cast<unsigned char*>(pixels.colors.data());
    // Cairo draws straight into the vector, which therefore must not be resized while the surface
    // is in use.
    Owned<cairo_surface_t, cairo_surface_destroy> surface(
        cairo_image_surface_create_for_data(bytes, CAIRO_FORMAT_ARGB32, width, height, width * 4));
    Owned<cairo_t, cairo_destroy> canvas(cairo_create(surface.get()));
    cairo_scale(canvas.get(), width / picture.Size().x, height / picture.Size().y);
    picture.Paint(canvas.get());
    // A cairo error sticks to its canvas, so one check after painting finds those of each step.
    if (auto status = cairo_status(canvas.get())) throw Error(cairo_status_to_string(status));

    // Has to come before the colours are read, as cairo may still hold back drawing.
    cairo_surface_flush(surface.get());
    MakePlain(pixels.colors);
    return pixels;
}

}  // namespace Vellmoor::engine

// A picture out of focus. It is painted small, where a blur costs next to nothing, and seen large.
#include <cairo.h>

#include "base/errors.h"
#include "base/owned.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<cairo_surface_t, cairo_surface_destroy>;

constexpr int reachOfBlur = 2, timesBlurred = 3;  // three plain means in a row are as smooth as a lens

// Each pixel of a row or a column becomes the mean of those around it.
void SpreadLine(uint8_t* first, int count, int stride) {
    // Works from a copy, as the means must come from the old values and not from those just
    // written.
    std::vector<uint8_t> line(static_cast<size_t>(count));
    for (int i = 0; i < count; ++i) line[static_cast<size_t>(i)] = first[i * stride];
    for (int i = 0; i < count; ++i) {
        int sum = 0;
        for (int near = i - reachOfBlur; near <= i + reachOfBlur; ++near)
            sum += line[static_cast<size_t>(std::clamp(near, 0, count - 1))];
        constexpr int width = 2 * reachOfBlur + 1;
        first[i * stride] = static_cast<uint8_t>((sum + width / 2) / width);
    }
}

void Blur(cairo_surface_t* surface) {
    constexpr int channels = 4;
    cairo_surface_flush(surface);
    auto* pixels = cairo_image_surface_get_data(surface);
    int width = cairo_image_surface_get_width(surface), height = cairo_image_surface_get_height(surface);
    int stride = cairo_image_surface_get_stride(surface);
    // Twelve rounds: i % 4 picks the channel, so each gets its three passes, along the rows and
    // then down the columns. All four are rounded alike, so no colour comes out above its alpha,
    // as cairo's premultiplied pixels demand.
    for (int i = 0; i < timesBlurred * channels; ++i) {
        auto* channel = pixels + i % channels;
        for (int y = 0; y < height; ++y) SpreadLine(channel + y * stride, width, channels);
        for (int x = 0; x < width; ++x) SpreadLine(channel + x * channels, height, stride);
    }
    cairo_surface_mark_dirty(surface);
}

class SoftPicture : public Picture {
  public:
    SoftPicture(PictureRef picture, float softness)
        : Picture(picture->Size()), picture_(std::move(picture)), softness_(softness) {}

    void Paint(cairo_t* canvas) const override {
        auto small = PaintSmall();
        cairo_save(canvas);
        // Takes the measures of the small surface as they are, since rounding may have changed its
        // proportions a little.
        cairo_scale(canvas, Size().x / static_cast<float>(cairo_image_surface_get_width(small.get())),
                    Size().y / static_cast<float>(cairo_image_surface_get_height(small.get())));
        cairo_set_source_surface(canvas, small.get(), 0, 0);
        cairo_pattern_set_extend(cairo_get_source(canvas), CAIRO_EXTEND_PAD);
        cairo_pattern_set_filter(cairo_get_source(canvas), CAIRO_FILTER_BILINEAR);
        cairo_paint(canvas);
        cairo_restore(canvas);
    }
    bool CanBePaintedBeside() const override { return picture_->CanBePaintedBeside(); }
    void Unpack() const override { picture_->Unpack(); }
    bool IsAtHand() const override { return picture_->IsAtHand(); }

  private:
    Surface PaintSmall() const {
        auto pixels = [&](float length) {
            // Makes the softness as long as the reach of the blur: at a softness of 8, a length of
            // 400 becomes 400 * 2 / 8 = 100 pixels of 4 units, and 2 pixels reach 8 units. At
            // least 1 pixel is left, so that Paint never divides by 0.
            return std::max(1, static_cast<int>(std::lround(length * reachOfBlur / softness_)));
        };
        int width = pixels(Size().x), height = pixels(Size().y);
        Surface small(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
        if (auto status = cairo_surface_status(small.get())) throw Error(cairo_status_to_string(status));
        Owned<cairo_t, cairo_destroy> canvas(cairo_create(small.get()));
        cairo_scale(canvas.get(), static_cast<float>(width) / Size().x,
                    static_cast<float>(height) / Size().y);
        // The picture expects a canvas in its own measure, which the scale above provides. The
        // blur has to follow, as it works on finished pixels.
        picture_->Paint(canvas.get());
        Blur(small.get());
        return small;
    }

    PictureRef picture_;
    float softness_;
};

}  // namespace

PictureRef Soften(PictureRef picture, float softness) {
    // Without softness the picture itself is returned, so PaintSmall never divides by 0.
    return softness <= 0 ? picture : std::make_shared<SoftPicture>(std::move(picture), softness);
}

}  // namespace Vellmoor::engine

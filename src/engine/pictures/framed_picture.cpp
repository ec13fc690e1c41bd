// A picture in nine parts: corners that keep their size, and edges and a middle that fill what is left.
#include <cairo.h>

#include "base/owned.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<cairo_surface_t, cairo_surface_destroy>;
using Canvas = Owned<cairo_t, cairo_destroy>;

// A row or column of the parts. In whole pixels, so that no seam shows.
struct Span {
    // The first pair lies on the picture as painted at its own size, the second on the result.
    int from, length;
    int to, newLength;
};

// From 100 to 200 pixels with borders of 20, the middle of 60 has to fill 160. Stretched, it is
// one span of 160; repeated, it fits (160 + 30) / 60 = 3 times, as 53, 53 and 54 pixels.
std::vector<Span> Divide(int length, int newLength, int before, int after, bool repeats) {
    int newBefore = before, newAfter = after;
    // At least 1, since it is divided by below, even where the borders take up the whole length.
    int middle = std::max(1, length - before - after);
    // With hardly anything of the middle between them, the borders of a brush stroke don't fit together.
    if (!repeats && newLength < before + after + middle / 3) return {{0, length, 0, newLength}};
    // Borders of 20 and 40 in 30 pixels become 10 and 20. Only a repeating frame gets here, and
    // its middle is then empty.
    if (before + after > newLength) {  // too small for both borders: they share it
        newBefore = newLength * before / (before + after);
        newAfter = newLength - newBefore;
    }
    int newMiddle = newLength - newBefore - newAfter;
    int times = repeats ? std::max(1, (newMiddle + middle / 2) / middle) : 1;

    std::vector<Span> spans{{0, before, 0, newBefore}};
    for (int i = 0; i < times; ++i) {
        // Each start is worked out from the whole middle, so rounding doesn't add up and the last
        // one ends exactly at the far border.
        int start = newMiddle * i / times;
        spans.push_back({before, middle, newBefore + start, newMiddle * (i + 1) / times - start});
    }
    spans.push_back({length - after, after, newLength - newAfter, newAfter});
    return spans;
}

class FramedPicture : public Picture {
  public:
    FramedPicture(PictureRef picture, const FrameBorders& borders, Vector2 size)
        : Picture(size), picture_(std::move(picture)), borders_(borders) {}

    void Paint(cairo_t* canvas) const override {
        double scaleX = 1, scaleY = 1;
        // Now pixels for each unit of length, provided that the canvas isn't turned.
        cairo_user_to_device_distance(canvas, &scaleX, &scaleY);
        auto pixels = [](double length) { return static_cast<int>(std::lround(length)); };
        int width = std::max(1, pixels(picture_->Size().x * scaleX));
        int height = std::max(1, pixels(picture_->Size().y * scaleY));
        // The widths go left, bottom, right, top, while rows are counted from the top: so top
        // comes before bottom below.
        auto [left, bottom, right, top] = borders_.widths;
        auto columns = Divide(width, pixels(Size().x * scaleX), pixels(left * scaleX), pixels(right * scaleX),
                              borders_.repeats);
        auto rows = Divide(height, pixels(Size().y * scaleY), pixels(top * scaleY), pixels(bottom * scaleY),
                           borders_.repeats);

        // Painted once at its own size in pixels, then copied by parts, so the picture inside
        // isn't drawn again for each of them.
        auto whole = PaintWhole(width, height);
        cairo_save(canvas);
        cairo_identity_matrix(canvas);
        for (const auto& row : rows) {
            for (const auto& column : columns) PaintPart(canvas, whole.get(), column, row);
        }
        cairo_restore(canvas);
    }
    // The frame itself only works on surfaces of its own, so the picture inside decides this and
    // the next two.
    bool CanBePaintedBeside() const override { return picture_->CanBePaintedBeside(); }
    void Unpack() const override { picture_->Unpack(); }
    bool IsAtHand() const override { return picture_->IsAtHand(); }

  private:
    Surface PaintWhole(int width, int height) const {
        Surface whole(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
        Canvas canvas(cairo_create(whole.get()));
        // From the rounded size, not the canvas's scale: 10.3 units on 10 pixels must still end at
        // the last pixel.
        cairo_scale(canvas.get(), width / picture_->Size().x, height / picture_->Size().y);
        picture_->Paint(canvas.get());
        return whole;
    }

    static void PaintPart(cairo_t* canvas, cairo_surface_t* whole, const Span& column, const Span& row) {
        // A border may be 0 wide, and the scale below divides by these lengths.
        if (column.length <= 0 || row.length <= 0 || column.newLength <= 0 || row.newLength <= 0) return;
        Surface part(
            cairo_surface_create_for_rectangle(whole, column.from, row.from, column.length, row.length));
        cairo_save(canvas);
        cairo_translate(canvas, column.to, row.to);
        // Laid out before the scaling, so that its edges stay on whole pixels.
        cairo_rectangle(canvas, 0, 0, column.newLength, row.newLength);
        cairo_scale(canvas, static_cast<double>(column.newLength) / column.length,
                    static_cast<double>(row.newLength) / row.length);
        cairo_set_source_surface(canvas, part.get(), 0, 0);
        // Repeats the part's own outermost pixels where stretching reaches past them; otherwise
        // its edges would blend into clear ones and show as seams.
        cairo_pattern_set_extend(cairo_get_source(canvas), CAIRO_EXTEND_PAD);
        cairo_fill(canvas);
        cairo_restore(canvas);
    }

    PictureRef picture_;
    FrameBorders borders_;
};

}  // namespace

PictureRef Stretch(PictureRef picture, const FrameBorders& borders, Vector2 size) {
    return std::make_shared<FramedPicture>(std::move(picture), borders, size);
}

}  // namespace Vellmoor::engine

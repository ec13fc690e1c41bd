/*
 * Numbers the pictures and makes those that show a part of another one. A cut-out keeps its whole
 * alive and passes painting, unpacking and the questions about threads on to it.
 */
#include "engine/pictures/pictures.h"

#include <cairo.h>

#include "base/errors.h"

namespace Vellmoor::engine {

namespace {

std::atomic<uint64_t> picturesMade = 0;

class CutOutPicture : public Picture {
  public:
    CutOutPicture(PictureRef whole, const PixelArea& part, Vector2 size)
        : Picture(size), whole_(std::move(whole)), part_(part) {}

    void Paint(cairo_t* canvas) const override {
        cairo_save(canvas);
        // A part 100 wide with size 50 is scaled by 0.5. The clip comes before the shift, so it
        // lies on the part and hides the rest of the whole.
        cairo_scale(canvas, Size().x / part_.width, Size().y / part_.height);
        cairo_rectangle(canvas, 0, 0, part_.width, part_.height);
        cairo_clip(canvas);
        cairo_translate(canvas, -part_.x, -part_.y);
        whole_->Paint(canvas);
        cairo_restore(canvas);
    }
    bool CanBePaintedBeside() const override { return whole_->CanBePaintedBeside(); }
    void Unpack() const override { whole_->Unpack(); }
    bool IsAtHand() const override { return whole_->IsAtHand(); }

  private:
    PictureRef whole_;
    PixelArea part_;
};

}  // namespace

Picture::Picture(Vector2 size) : size_(size), id_(++picturesMade) {}

PictureRef CutOut(PictureRef whole, const PixelArea& part, Vector2 size) {
    // Paint divides by the part's width and height, so none may be 0.
    if (std::min({part.width, part.height, size.x, size.y}) <= 0) throw FormatError("a part without a size");
    return std::make_shared<CutOutPicture>(std::move(whole), part, size);
}

}  // namespace Vellmoor::engine

/*
 * Draws the middle of a softened picture so large that it covers its area. The softened copy is
 * kept between frames and made anew only when picture or softness changes.
 */
#include "engine/widgets/backdrop.h"

#include "engine/pictures/pictures.h"
#include "engine/widgets/canvas.h"

namespace Vellmoor::engine {

void Backdrop::SetSprite(const SpriteRef& sprite) {
    key_ = sprite ? sprite->Key() : "";
    sprite_.Set(key_, sprite);
    LooksDifferent();
}

std::optional<Color> Backdrop::MeanColor() {
    // Worked out once for each picture; sharp_ is set by drawing, so before that there is no
    // colour.
    if (!meanColor_ && sharp_ && sharp_->IsAtHand()) meanColor_ = engine::MeanColor(*sharp_);
    return meanColor_;
}

void Backdrop::Soften(PictureRef sharp, float softness) {
    if (sharp == sharp_ && softness == softnessOfPicture_) return;
    if (sharp != sharp_) meanColor_.reset();
    sharp_ = std::move(sharp);
    softnessOfPicture_ = softness;
    soft_ = engine::Soften(sharp_, softness);
}

void Backdrop::Draw(const Brush& brush) {
    const auto& sprite = sprite_.Get(key_);
    auto area = brush.area;
    if (wide_) {
        area = ScreenFit::Now().Whole();
        area = {-1, -1, area.width + 2, area.height + 2};  // its soft rim isn't seen
    }
    if (!sprite || area.IsNothing()) return;
    auto picture = sprite->GetPicture();
    Vector2 size = picture->Size();
    // The larger ratio covers both directions: 1000 by 500 pixels over 500 by 500 gives 1, and
    // only the middle 500 across are seen.
    float scale = std::max(area.width / (size.x - 2 * rim_), area.height / (size.y - 2 * rim_));
    // Turned from the screen's measure into the picture's own pixels.
    Soften(picture, softness_ * brush.scale / scale);
    float width = area.width / scale, height = area.height / scale;
    brush.painter.DrawPicture(soft_, {(size.x - width) / 2, (size.y - height) / 2, width, height}, area,
                              {.tint = brush.tint * color_, .scale = brush.scale});
}

}  // namespace Vellmoor::engine

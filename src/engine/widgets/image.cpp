/*
 * Paints a sprite, or a plain area when there is no key, cut down to the filled part. A new sprite
 * asks for layout because its size feeds the wanted width and height, while colour, fill and
 * mirroring only ask for a redraw.
 */
#include "engine/widgets/image.h"

#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

void Image::SetSprite(std::string_view key) {
    if (key == std::string_view(key_)) return;
    key_ = key;
    NeedsLayout();
}

void Image::SetSprite(SpriteRef sprite) {
    // The key is read before the sprite is moved away, and GetSprite() asks the slot for this same
    // key.
    key_ = sprite ? sprite->Key() : "";
    sprite_.Set(key_, std::move(sprite));
    NeedsLayout();
}

void Image::SetNativeSize() {
    if (GetSprite()) GetRect().SetSize(GetSprite()->Size());
}

void Image::SetColor(const Color& color) {
    if (color == color_) return;
    color_ = color;
    LooksDifferent();
}

void Image::SetFill(float fill) {
    // Clamped before comparing, so 1.5 on a full image counts as no change.
    fill = std::clamp(fill, 0.f, 1.f);
    if (fill == fill_) return;
    fill_ = fill;
    LooksDifferent();
}

void Image::SetMirrored(bool mirrored) {
    mirrored_ = mirrored;
    LooksDifferent();
}

std::optional<float> Image::WantedWidth() {
    const auto& sprite = GetSprite();
    // A frame fits any size and so wants none of its own.
    if (!sprite || sprite->IsFrame()) return std::nullopt;
    return sprite->Size().x;
}

std::optional<float> Image::WantedHeight(float width) {
    const auto& sprite = GetSprite();
    if (!sprite || sprite->IsFrame()) return std::nullopt;
    // A sprite of 200 x 100 at width 300 wants a height of 150; the 1 keeps a width of zero from
    // being a divisor.
    return keepsShape_ ? width * sprite->Size().y / std::max(1.f, sprite->Size().x) : sprite->Size().y;
}

PixelArea Image::Shape(const Sprite& sprite, const PixelArea& room) const {
    if (!keepsShape_ || sprite.IsFrame()) return room;
    // The tighter side decides: 200 x 100 in a room of 300 x 300 is scaled by 1.5 to 300 x 150,
    // and centred with 75 above and below.
    float scale = std::min(room.width / sprite.Size().x, room.height / sprite.Size().y);
    float width = sprite.Size().x * scale, height = sprite.Size().y * scale;
    return {room.x + (room.width - width) / 2, room.y + (room.height - height) / 2, width, height};
}

void Image::Draw(const Brush& brush) {
    const auto& sprite = GetSprite();
    Color tint = brush.tint * color_;
    // A key whose sprite isn't there draws nothing, rather than a plain area in its place.
    if (fill_ <= 0 || tint.a <= 0 || (!sprite && !key_.empty())) return;
    PixelArea area = sprite ? Shape(*sprite, brush.area) : brush.area;

    // In fractions of the whole: a fill of 0.25 from the right gives x = 0.75 and width = 0.25.
    PixelArea part{0, 0, 1, 1};
    if (fillFrom_ == FillFrom::Left || fillFrom_ == FillFrom::Right)
        part.width = fill_;
    else
        part.height = fill_;
    if (fillFrom_ == FillFrom::Right) part.x = 1 - fill_;
    if (fillFrom_ == FillFrom::Bottom) part.y = 1 - fill_;
    PixelArea to{area.x + part.x * area.width, area.y + part.y * area.height, part.width * area.width,
                 part.height * area.height};

    DrawStyle style{.tint = tint, .mirrored = mirrored_, .scale = brush.scale};
    if (!sprite)
        brush.painter.FillArea(to, tint);
    else if (fill_ >= 1)
        sprite->Draw(brush.painter, area, style);
    else
        sprite->DrawPart(brush.painter, part, to, style);
}

}  // namespace Vellmoor::engine

// A picture, a frame or a plain area of one colour. A frame keeps its borders whatever its size.
#pragma once

#include "base/enum_names.h"
#include "engine/pictures/sprite_slot.h"
#include "engine/widgets/widget.h"

namespace Vellmoor::engine {

NAMED_ENUM(FillFrom, Left, Right, Bottom, Top);

class Image final : public Widget {
  public:
    COMPONENT_FIELDS(Image);

    const SpriteRef& GetSprite() const { return sprite_.Get(key_); }
    // By its path key. An empty key leaves the plain colour.
    void SetSprite(std::string_view key);
    void SetSprite(SpriteRef sprite);
    // Takes the size at which the sprite is meant to be seen.
    void SetNativeSize();

    const Color& GetColor() const { return color_; }
    void SetColor(const Color& color);
    // The part that is shown, from 0 to 1.
    float Fill() const { return fill_; }
    void SetFill(float fill);
    void SetMirrored(bool mirrored);
    void SetCatchesPointer(bool catches) { catchesPointer_ = catches; }

    void Draw(const Brush& brush) override;
    std::optional<float> WantedWidth() override;
    std::optional<float> WantedHeight(float width) override;
    bool CatchesPointer(Vector2 /*local*/) const override { return catchesPointer_; }

  private:
    PixelArea Shape(const Sprite& sprite, const PixelArea& room) const;

    FIELD_AS("sprite", Text, key_);
    FIELD_AS("color", Color, color_);
    FIELD_AS("fill", float, fill_, 1.f);
    FIELD_AS("fillFrom", FillFrom, fillFrom_);
    FIELD_AS("mirrored", bool, mirrored_);
    FIELD_AS("keepsShape", bool, keepsShape_);  // as large as fits without being stretched
    FIELD_AS("catchesPointer", bool, catchesPointer_, true);

    mutable SpriteSlot sprite_;
};

}  // namespace Vellmoor::engine

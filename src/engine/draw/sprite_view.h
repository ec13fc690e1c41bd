// Shows a sprite in the world, held at its pivot. A hundred units of the sprite make one unit of the world.
#pragma once

#include "engine/draw/sprite_slot.h"
#include "engine/draw/world_view.h"
#include "engine/loop/tween.h"

namespace Vellmoor::engine {

class SpriteView final : public WorldView {
  public:
    COMPONENT_FIELDS(SpriteView);

    static constexpr float spriteUnits = 100;  // in one unit of the world

    const SpriteRef& GetSprite() const { return sprite_.Get(key_); }
    void SetSprite(SpriteRef sprite);      // null shows nothing
    void SetSprite(std::string_view key);  // so does an empty key
    bool IsMirrored() const { return mirrored_; }
    void SetMirrored(bool mirrored);

    void Draw(Painter& painter, const Camera& camera) const override;

  private:
    FIELD_AS("sprite", Text, key_);
    FIELD_AS("mirrored", bool, mirrored_);
    mutable SpriteSlot sprite_;
};

// Sprites and lines fade alike.
Tween FadeTo(WorldView& view, float alpha, float seconds);

}  // namespace Vellmoor::engine

// Shows a sprite in the world, held at its pivot. A hundred units of the sprite make one unit of the world.
#pragma once

#include "engine/loop/tween.h"
#include "engine/pictures/sprite_slot.h"
#include "engine/stage/world_view.h"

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
    void SetFacesCamera(bool faces);
    void ShowAs(const SpriteView& other);  // the same sprite in the same way, on its own node
    void SetTurn(
        float degrees);  // about its pivot, counter-clockwise as it is seen; for one that faces the camera

    void Draw(const WorldBrush& brush) const override;

  private:
    FIELD_AS("sprite", Text, key_);
    FIELD_AS("mirrored", bool, mirrored_);
    // Turns towards the camera as somebody upright does, whichever way the camera leans.
    FIELD_AS("facesCamera", bool, facesCamera_);
    float turn_ = 0;
    mutable SpriteSlot sprite_;
};

// Sprites and lines fade alike.
Tween FadeTo(WorldView& view, float alpha, float seconds);

}  // namespace Vellmoor::engine

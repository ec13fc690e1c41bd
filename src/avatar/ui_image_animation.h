// Shows a sprite in its own size, so that its pivot lies on one point: parts of a head that are laid upon one
// another fit without further ado. Stands on the node of an Image.
#pragma once

#include "engine/pictures/sprite.h"
#include "engine/scene/component.h"

namespace Vellmoor {

namespace engine {
class Image;
}

class UIImageAnimation final : public engine::Component {
  public:
    COMPONENT_FIELDS(UIImageAnimation);

    // Without a sprite the image is off.
    void SetSprite(engine::SpriteRef sprite);
    void SetColor(const engine::Color& color);
    engine::Color getColor() const;
    void Refresh() { SetSprite(sprite_); }

  private:
    engine::Handle<engine::Image> Picture() const;

    FIELD(float, xoffset);
    FIELD(float, yoffset);
    FIELD(bool, enableFlipX);  // whether `flipX` decides how the parent is turned
    FIELD(bool, flipX);

    engine::SpriteRef sprite_;
};

}  // namespace Vellmoor

/*
 * Lays a sprite onto the Image of its own node, which is looked up anew at each call; without an
 * Image the setters change nothing on the screen.
 */
#include "avatar/ui_image_animation.h"

#include "engine/widgets/image.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {

engine::Handle<engine::Image> UIImageAnimation::Picture() const {
    return GetNode().Get<engine::Image>();
}

void UIImageAnimation::SetSprite(engine::SpriteRef sprite) {
    // Kept even if there is no Image yet, so that Refresh can show it later.
    sprite_ = std::move(sprite);
    auto image = Picture();
    if (!image) return;
    image->SetEnabled(sprite_ != nullptr);
    if (!sprite_) return;
    image->SetSprite(sprite_);
    image->SetNativeSize();
    // From the pivot to the middle: size (100, 60) and pivot (50, 0) give (0, 30), before the
    // offsets are added.
    image->GetRect().SetPosition(sprite_->Size() * 0.5f - sprite_->Pivot() +
                                 engine::Vector2{xoffset, yoffset});
    auto parent = GetNode().Parent();
    if (enableFlipX && parent)
        parent->SetLocalRotation(engine::Rotation::FromAngles({0, flipX ? 180.f : 0.f, 0}));
}

void UIImageAnimation::SetColor(const engine::Color& color) {
    if (auto image = Picture()) image->SetColor(color);
}

engine::Color UIImageAnimation::getColor() const {
    auto image = Picture();
    return image ? image->GetColor() : engine::Color();
}

}  // namespace Vellmoor

/*
 * Shows a sprite where its node stands in the world, and fades views. Drawing sends the middle of
 * the sprite and its two axes through the node and the camera, and reads width, height, angle and
 * mirroring off the result. The setters note that the look has changed.
 */
#include "engine/draw/sprite_view.h"

#include <numbers>

namespace Vellmoor::engine {

void SpriteView::SetSprite(SpriteRef sprite) {
    key_ = sprite ? sprite->Key() : "";
    sprite_.Set(key_, std::move(sprite));
    NoteLookChange();
}

void SpriteView::SetSprite(std::string_view key) {
    SetSprite(key.empty() ? nullptr : LoadSprite(key));
}

void SpriteView::SetMirrored(bool mirrored) {
    if (mirrored_ == mirrored) return;
    mirrored_ = mirrored;
    NoteLookChange();
}

void SpriteView::Draw(Painter& painter, const Camera& camera) const {
    const auto& sprite = GetSprite();
    if (!sprite) return;
    // Where the node's own axes lead, seen from the front: that covers turning, mirroring and uneven scales.
    auto size = sprite->Size() * (1 / spriteUnits);
    auto middle = (sprite->Size() * 0.5f - sprite->Pivot()) * (1 / spriteUnits);
    if (mirrored_) middle.x = -middle.x;
    const auto& node = GetNode();
    auto place = camera.ToScreen(node.ToWorld(middle));
    auto right = camera.ToScreen(node.ToWorld(middle + Vector2{size.x, 0})) - place;
    auto up = camera.ToScreen(node.ToWorld(middle + Vector2{0, size.y})) - place;

    float width = right.Length(), height = up.Length();
    // An upright sprite has right (1, 0) and up (0, -1), which gives -1. Seen from behind, right
    // is (-1, 0) and the result 1: it is then drawn mirrored at 0 degrees.
    bool isTurnedOver = right.x * up.y - right.y * up.x > 0;
    if (isTurnedOver) right = right * -1;
    float degrees = std::atan2(right.y, right.x) * 180 / std::numbers::pi_v<float>;
    // SdlPainter copies one to one only at exactly 0 degrees.
    if (std::abs(degrees) < 0.01f) degrees = 0;
    sprite->Draw(painter, {place.x - width / 2, place.y - height / 2, width, height},
                 {.tint = GetColor(),
                  .degrees = degrees,
                  .mirrored = mirrored_ != isTurnedOver,
                  .scale = height / sprite->Size().y});
}

Tween FadeTo(WorldView& view, float alpha, float seconds) {
    // The colour is read afresh at each step, so the fade changes only its alpha.
    return TweenTo(
        view, [&] { return view.GetColor().a; },
        [&](float now) { view.SetColor(view.GetColor().WithAlpha(now)); }, alpha, seconds);
}

}  // namespace Vellmoor::engine

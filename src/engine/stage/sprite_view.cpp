/*
 * Draws one sprite at its node through the camera of the brush. Draw() takes the node's axes in
 * pixels, turns and mirrors them, and spans the picture's area with them. An area along the
 * screen's axes goes to the sprite, a tilted one to the painter.
 */
#include "engine/stage/sprite_view.h"

#include <numbers>
#include <tuple>

#include "engine/pictures/pictures.h"
#include "engine/stage/node_on_screen.h"

namespace Vellmoor::engine {

namespace {

bool IsUpright(const Slant& area) {
    constexpr float hardlySeen = 0.02f;  // pixels
    return std::abs(area.across.y) < hardlySeen && std::abs(area.down.x) < hardlySeen;
}

// A figure that looks the other way turns the other way, too. Each side keeps its own scale.
std::pair<Vector2, Vector2> Turned(Vector2 right, Vector2 up, float degrees) {
    // Takes for granted that right lies along x and up along y, as for one that faces the camera.
    // Turning right (100, 0) by 90 gives (0, -100), which is up on the screen.
    float angle = degrees * std::numbers::pi_v<float> / 180 * (right.x < 0 ? -1.f : 1.f);
    float c = std::cos(angle), s = std::sin(angle);
    return {{right.x * c, -right.x * s}, {up.y * s, up.y * c}};
}

}  // namespace

void SpriteView::SetSprite(SpriteRef sprite) {
    // The key has to be read before the sprite is moved away.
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

void SpriteView::SetFacesCamera(bool faces) {
    if (facesCamera_ == faces) return;
    facesCamera_ = faces;
    NoteLookChange();
}

void SpriteView::ShowAs(const SpriteView& other) {
    SetSprite(other.GetSprite());
    // Set directly, as SetSprite() has noted the change already.
    mirrored_ = other.mirrored_;
    facesCamera_ = other.facesCamera_;
    turn_ = other.turn_;
    SetColor(other.GetColor());
    SetOrder(other.Order());
}

void SpriteView::SetTurn(float degrees) {
    if (turn_ == degrees) return;
    turn_ = degrees;
    NoteLookChange();
}

void SpriteView::Draw(const WorldBrush& brush) const {
    const auto& sprite = GetSprite();
    if (!sprite) return;
    auto [place, right, up] = NodeOnScreen(GetNode(), brush.camera, facesCamera_);
    if (facesCamera_ && turn_ != 0) std::tie(right, up) = Turned(right, up, turn_);
    // Done after the turn, so the picture flips along its turned axis and leans the same way.
    if (mirrored_) right = right * -1;

    auto size = sprite->Size() * (1 / spriteUnits), pivot = sprite->Pivot() * (1 / spriteUnits);
    // Starts at the upper left: 200 by 300 with the pivot at (100, 0) begins one unit left and
    // three up.
    Slant area{place - right * pivot.x + up * (size.y - pivot.y), right * size.x, up * -size.y};
    DrawStyle style{.tint = GetColor() * brush.tint, .light = brush.light};
    if (!IsUpright(area)) {
        auto picture = sprite->GetPicture();
        return brush.painter.DrawSlanted(picture, {0, 0, picture->Size().x, picture->Size().y}, area, style);
    }
    style.mirrored = area.across.x < 0;
    style.upsideDown = area.down.y < 0;
    style.scale = std::abs(area.down.y) / sprite->Size().y;
    sprite->Draw(brush.painter, area.Around(), style);
}

// The setter reads the colour anew at each step, so only the alpha is overwritten.
Tween FadeTo(WorldView& view, float alpha, float seconds) {
    return TweenTo(
        view, [&] { return view.GetColor().a; },
        [&](float now) { view.SetColor(view.GetColor().WithAlpha(now)); }, alpha, seconds);
}

}  // namespace Vellmoor::engine

/*
 * Finds the figure a node belongs to and changes how it looks. SetLight() ends a running tween
 * before it sets the light, while the tweens of Flash() and Glow() call Shine(), which leaves them
 * running.
 */
#include "engine/stage/figure.h"

#include <numbers>

namespace Vellmoor::engine {

namespace {
std::atomic<uint64_t> figuresMade = 0;
}

// Counting starts at 1, so 0 is left for what has no figure.
Figure::Figure() : number_(++figuresMade) {}

const Figure* Figure::Of(const Node& node) {
    for (const Node* at = &node; at != nullptr; at = at->Parent().Get()) {
        if (auto figure = at->Get<Figure>(); figure && figure->IsEnabled()) return figure.Get();
    }
    return nullptr;
}

void Figure::SetOrder(int order) {
    order_ = order;
    NoteLookChange();
}

void Figure::SetTint(const Color& tint) {
    if (tint_ == tint) return;
    tint_ = tint;
    NoteLookChange();
}

void Figure::SetLight(const Color& light) {
    if (shining_.IsRunning()) shining_.Kill();
    Shine(light);
}

void Figure::Shine(const Color& light) {
    if (light_ == light) return;
    light_ = light;
    NoteLookChange();
}

Tween Figure::Flash(const Color& light, float seconds) {
    SetLight(light);
    return shining_ = Tween(*this, seconds,
                            [this, light](float part) { Shine(light.WithAlpha(light.a * (1 - part))); });
}

void Figure::Glow(const Color& light, float seconds) {
    SetLight(light.WithAlpha(0));
    shining_ = Tween(*this, seconds, [this, light](float part) {
        // The sine goes from 0 to the full alpha at half time and back to 0, so the next round
        // joins without a jump.
        Shine(light.WithAlpha(light.a * std::sin(part * std::numbers::pi_v<float>)));
    });
    shining_.With(Ease::Linear).OnComplete([this, light, seconds] { Glow(light, seconds); });
}

}  // namespace Vellmoor::engine

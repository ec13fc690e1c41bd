/*
 * Sets the picture of a place, fades a coloured shade in over it, and derives from the picture the
 * light for people standing there. Init has to come before a scene's first shade, so that it fades
 * in from nothing.
 */
#include "ui/screens/story/scene/ui_avg_background.h"

#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

void UIAVGBackground::Init() {
    if (fade_.IsRunning()) fade_.Kill();
    canvas->SetAlpha(0);
    Hide();
}

void UIAVGBackground::DisplayBackground(SceneBackground type) {
    constexpr float seconds = 0.5f;
    Show();
    switch (type) {
        case SceneBackground::Black:
            backgroundImage->SetColor(BackColor);
            break;
        case SceneBackground::Whit:
            backgroundImage->SetColor(WhitColor);
            break;
        case SceneBackground::BlackTranslucent:
            backgroundImage->SetColor(BackColorTranslucent);
            break;
        case SceneBackground::WhitTranslucent:
            backgroundImage->SetColor(WhitColorTranslucent);
            break;
        case SceneBackground::Color:
        case SceneBackground::Custom:
            break;  // as it is
    }
    // Two fades would pull at the same alpha, so the running one ends first.
    if (fade_.IsRunning()) fade_.Kill();
    fade_ = engine::FadeTo(*canvas, 1, seconds);
}

engine::Color UIAVGBackground::Light() const {
    auto mean = place->MeanColor();
    if (!mean) return {};
    // With daylight at 0.8, a part of 0.4 becomes 0.5, and 0.8 or more becomes 1. Then lightTaken
    // sets how far the default colour moves towards that.
    auto lit = [&](float part) { return std::min(1.f, part / daylight); };
    return engine::Between(engine::Color(), {lit(mean->r), lit(mean->g), lit(mean->b), 1}, lightTaken);
}

void UIAVGBackground::ShowPlace(const engine::SpriteRef& picture) {
    if (picture) place->SetSprite(picture);
}

}  // namespace Vellmoor

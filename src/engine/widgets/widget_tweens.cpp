/*
 * Builds tweens that carry one property of a widget from its present value to a target. Most hand
 * TweenTo a getter and a setter, and the two colour fades share one template. TypeOut drives its
 * Tween itself, as it turns progress into a number of characters. The lambdas hold the widget by
 * reference, so they must not run after it is gone.
 */
#include "engine/widgets/widget_tweens.h"

#include "engine/widgets/group.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/slider.h"

namespace Vellmoor::engine {

namespace {

template <class Colored>
Tween FadeColorTo(Colored& widget, float alpha, float seconds) {
    // The colour is read afresh at each step and only its alpha replaced, so a change of hue
    // during the fade is kept.
    return TweenTo(
        widget, [&widget] { return widget.GetColor().a; },
        [&widget](float now) { widget.SetColor(widget.GetColor().WithAlpha(now)); }, alpha, seconds);
}

}  // namespace

Tween MoveTo(Rect& rect, Vector2 position, float seconds) {
    return TweenTo(
        rect, [&rect] { return rect.Position(); }, [&rect](Vector2 now) { rect.SetPosition(now); }, position,
        seconds);
}

Tween ResizeTo(Rect& rect, Vector2 size, float seconds) {
    return TweenTo(
        rect, [&rect] { return rect.Size(); }, [&rect](Vector2 now) { rect.SetSize(now); }, size, seconds);
}

Tween FadeTo(Group& group, float alpha, float seconds) {
    return TweenTo(
        group, [&group] { return group.Alpha(); }, [&group](float now) { group.SetAlpha(now); }, alpha,
        seconds);
}

Tween FadeTo(Image& image, float alpha, float seconds) {
    return FadeColorTo(image, alpha, seconds);
}

Tween FadeTo(Label& label, float alpha, float seconds) {
    return FadeColorTo(label, alpha, seconds);
}

Tween FillTo(Image& image, float part, float seconds) {
    return TweenTo(
        image, [&image] { return image.Fill(); }, [&image](float now) { image.SetFill(now); }, part, seconds);
}

Tween SlideTo(Slider& slider, float value, float seconds) {
    return TweenTo(
        slider, [&slider] { return slider.Value(); }, [&slider](float now) { slider.SetValue(now); }, value,
        seconds);
}

Tween TypeOut(Label& label, std::string_view text, float seconds) {
    label.SetText(text);
    // Hidden at once, so that the full text does not show before the first step. The count below
    // needs the new text already set.
    label.ShowCharacters(0);
    auto count = static_cast<float>(label.CharacterCount());
    Tween tween(label, seconds, [&label, count](float part) {
        // The product is cut down: with 10 characters, 0.57 gives 5.7 and shows 5. The end goes
        // through ShowAll, so it does not hang on that rounding.
        if (part >= 1)
            label.ShowAll();
        else
            label.ShowCharacters(static_cast<size_t>(part * count));
    });
    return tween.With(Ease::Linear);
}

}  // namespace Vellmoor::engine

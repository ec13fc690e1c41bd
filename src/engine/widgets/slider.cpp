/*
 * Keeps a number between two ends and shows it through the anchors of a bar and a handle. A touch
 * goes through Follow, which turns the pixel into a share of the slider's length and that share
 * into a value. SetValue fits the value to the range, and only a real change is stored, shown and
 * sent.
 */
#include "engine/widgets/slider.h"

#include "base/numbers.h"

namespace Vellmoor::engine {

void Slider::OnCreate() {
    value_ = Fit(value_);
    ShowValue();
}

float Slider::Fit(float value) const {
    if (whole_) value = static_cast<float>(RoundHalfToEven(value));
    // With the ends the wrong way round, std::max makes both limits low_, since std::clamp needs
    // an upper limit that isn't below the lower one.
    return std::clamp(value, low_, std::max(low_, high_));
}

void Slider::SetValue(float value) {
    value = Fit(value);
    if (value == value_ || std::isnan(value)) return;
    value_ = value;
    ShowValue();
    changed.Send(value);
}

void Slider::SetRange(float low, float high) {
    low_ = low;
    high_ = high;
    // SetValue returns early when the old value still fits, but its share has changed: 5 is half
    // of 0 to 10 and a quarter of 0 to 20.
    ShowValue();
    SetValue(value_);
}

void Slider::ShowValue() const {
    float part = high_ > low_ ? (value_ - low_) / (high_ - low_) : 0;
    if (bar_) {
        bar_->SetAnchors({{0, 0}, vertical_ ? Vector2{1, part} : Vector2{part, 1}, true});
        bar_->GetNode().SetActive(part > 0);  // tied to a point, it would take all the room
    }
    if (handle_) handle_->SetAnchors(vertical_ ? Anchors::Point(0.5f, part) : Anchors::Point(part, 0.5f));
}

void Slider::Follow(const PointerEvent& event) {
    if (!IsInteractable()) return;
    Area area = GetRect().Local();
    Vector2 point = GetRect().FromScreen(event.place);
    float part = vertical_ ? (point.y - area.y) / area.height : (point.x - area.x) / area.width;
    SetValue(low_ + std::clamp(part, 0.f, 1.f) * (high_ - low_));
}

Vector2 Slider::PlaceOf(float value) const {
    Area area = GetRect().Local();
    float part = high_ == low_ ? 0 : (std::clamp(value, low_, high_) - low_) / (high_ - low_);
    Vector2 place = area.Middle();
    if (vertical_)
        place.y = area.y + part * area.height;
    else
        place.x = area.x + part * area.width;
    return GetRect().ToScreen(place);
}

void Slider::OnPress(PointerEvent& event) {
    Control::OnPress(event);
    Follow(event);
}

// Takes the drag, so that a list around it stands still meanwhile.
void Slider::OnBeginDrag(PointerEvent& event) {
    Follow(event);
}

void Slider::OnDrag(PointerEvent& event) {
    Follow(event);
}

}  // namespace Vellmoor::engine

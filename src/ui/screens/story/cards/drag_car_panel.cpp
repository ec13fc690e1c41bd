/*
 * Turns the way of the thumb, measured in the panel's own space from the place first pressed, into
 * shift and tilt of the card. Drags and the two scripted movements all go through Lean, so a
 * listener to leaned hears the same signal from each. A drag ends with letGo alone: judging the
 * way and springing back are left to whoever listens.
 */
#include "ui/screens/story/cards/drag_car_panel.h"

#include <algorithm>

#include "engine/loop/clock.h"
#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

using engine::PointerEvent;
using engine::Rotation;
using engine::Vector2;

namespace {

constexpr float springSeconds = 0.25f;
const engine::Vector3 towardsUs{0, 0, 1};

}  // namespace

Vector2 DragCarPanel::Way(const PointerEvent& event) const {
    auto& screen = GetRect();
    return screen.FromScreen(event.place) - screen.FromScreen(event.pressed);
}

float DragCarPanel::Forward(float way) const {
    // With the default distances of 70 and 240, a way of 155 gives 85 / 170 = 0.5.
    return std::clamp((std::abs(way) - tipsDistance) / (xCheckDistance - tipsDistance), 0.f, 1.f);
}

void DragCarPanel::Lean(Vector2 way) {
    constexpr float most = 45;
    // By default a way of 240 tilts the card by 6.72 degrees and shifts it by 86.4.
    float degrees = std::clamp(way.x * MovtionPreRotation, -most, most);
    Car().SetPosition(way * imgMovtion);
    imgRect->SetLocalRotation(Rotation::About(towardsUs, -degrees));
    leaned.Send(way.x);
}

void DragCarPanel::SpringBack() {
    leaned.Send(0);
    engine::MoveTo(Car(), {}, springSeconds);
    engine::RotateTo(*imgRect, {}, springSeconds);
}

void DragCarPanel::OnBeginDrag(PointerEvent& event) {
    isDragged_ = isCanDrag_;
    if (!isCanDrag_) return event.PassOn();
    moving_.Stop();
}

void DragCarPanel::OnDrag(PointerEvent& event) {
    if (isDragged_ && isCanDrag_) Lean(Way(event));
}

void DragCarPanel::OnEndDrag(PointerEvent& event) {
    // The flag is cleared even if dragging was forbidden in the meantime; then no signal goes out.
    if (std::exchange(isDragged_, false) && isCanDrag_) letGo.Send(Way(event).x);
}

void DragCarPanel::OnClick(PointerEvent& /*event*/) {
    if (isCanDrag_) touched.Send();
}

void DragCarPanel::Nod() {
    moving_ = engine::StartRoutine(*this, NodTwice());
}

engine::Routine DragCarPanel::NodTwice() {
    constexpr float seconds = 1.4f, reach = 110;
    for (float time = 0; time < seconds; time += engine::TheClock().FrameTime()) {
        // One full sine: 110 to the right after 0.35 seconds, as far to the left after 1.05.
        Lean({reach * std::sin(time / seconds * 6.2832f), 0});
        co_await engine::NextFrame();
    }
    SpringBack();
}

void DragCarPanel::PullTo(float side) {
    if (isCanDrag_) moving_ = engine::StartRoutine(*this, Pull(side));
}

engine::Routine DragCarPanel::Pull(float side) {
    constexpr float seconds = 0.25f;
    // A fifth beyond the check distance, 288 by default, so that IsMeant holds for it.
    float reach = side * xCheckDistance * 1.2f;
    isCanDrag_ = false;  // a second touch changes nothing
    for (float time = 0; time < seconds; time += engine::TheClock().FrameTime()) {
        Lean({reach * time / seconds, 0});
        co_await engine::NextFrame();
    }
    Lean({reach, 0});
    // Set before the signal, so that a listener who forbids dragging has the last word.
    isCanDrag_ = true;
    letGo.Send(reach);
}

}  // namespace Vellmoor

/*
 * Turns pointer, wheel and keyboard events into calls on widgets, or into signals of the world
 * where no widget lies under the pointer. Take() sorts the events; a press collects the chain of
 * widgets from the foremost one outwards, and the moves and the release that follow work on this
 * chain. Each handler may pass an event on to the next in the chain. The state of the press, the
 * drag, the hovering and the focus is kept between events, and pointer_ holds the last place until
 * an event has been handled.
 */
#include "engine/widgets/input.h"

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/flat_view.h"
#include "engine/widgets/group.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

// Multiplied by the scale of the screen where it is used: at a scale of 0.5 this is 7 pixels.
constexpr float dragDistance = 14;  // scene units that a finger may tremble before it drags

// The foremost widget of this tree at a point of the parent's coordinates.
Widget* Find(const Node& node, Vector2 parentPoint) {
    if (!node.IsActiveSelf() || node.IsDestroyed()) return nullptr;
    FlatView view(node);
    // Seen edge-on it has no area, and FromParent() would divide by zero.
    if (view.Flatness() == 0) return nullptr;
    Vector2 point = view.FromParent(parentPoint);

    const Rect* rect = Rect::Of(node);
    bool isInside = rect != nullptr && rect->Local().Contains(point);
    Widget* catcher = nullptr;
    for (const auto& component : node.Components()) {
        auto* widget = dynamic_cast<Widget*>(component.get());
        if (widget == nullptr || !widget->IsEnabled()) continue;
        // Ends the search for the children too, since nothing of them is visible out here.
        if (widget->Clips() && !isInside) return nullptr;
        // The whole tree below is skipped, not just the group's own node.
        if (auto* group = dynamic_cast<Group*>(widget); group != nullptr && !group->BlocksInput())
            return nullptr;
        if (catcher == nullptr && isInside && widget->CatchesPointer(point)) catcher = widget;
    }
    // Children are drawn after their parent and the last one on top, so they are asked first, from
    // the back of the list.
    const auto& children = node.Children();
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        if (Widget* found = Find(**child, point)) return found;
    }
    return catcher;
}

}  // namespace

Input& TheInput() {
    return ProcessWide<Input>();
}

Handle<Widget> Input::WidgetAt(Vector2 pixel) const {
    // Places must be up to date before they are compared with the pointer.
    LayOutNow();
    auto canvases = Canvas::All();
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
        if (Widget* found = Find((*canvas)->GetNode(), (*canvas)->FromPixel(pixel))) return found;
    }
    return {};
}

Input::Chain Input::ChainAt(Vector2 pixel) const {
    Chain chain;
    auto front = WidgetAt(pixel);
    // Goes from the found node up to the root and takes every enabled widget on the way, even
    // those that don't catch the pointer themselves, so that a window can handle what its label
    // passes on.
    for (const Node* node = front ? &front->GetNode() : nullptr; node != nullptr;
         node = node->Parent().Get()) {
        for (const auto& component : node->Components()) {
            auto* widget = dynamic_cast<Widget*>(component.get());
            if (widget != nullptr && widget->IsEnabled()) chain.emplace_back(widget);
        }
    }
    return chain;
}

// An error in a handler ends here, as one in a frame does.
void Input::Tell(const Handle<Widget>& widget, Handler handler, PointerEvent& event) const {
    if (widget) Guarded("input on " + widget->GetNode().Name(), [&] { (widget.Get()->*handler)(event); });
}

// Asks one after the other, until one takes the event.
Handle<Widget> Input::Offer(const Chain& chain, Handler handler, PointerEvent& event) const {
    for (const auto& widget : chain) {
        // A handler called earlier may have destroyed it.
        if (!widget) continue;
        // Reset for each widget: one that doesn't set it has taken the event.
        event.wasPassedOn = false;
        Tell(widget, handler, event);
        if (!event.wasPassedOn) return widget;
    }
    return {};
}

void Input::Hover(const Chain& chain, PointerEvent& event) {
    // Replaced before anyone is told. Going from label, button, window to button, window sends one
    // OnExit, to the label.
    Chain before = std::exchange(hovered_, chain);
    auto has = [](const Chain& all, const auto& one) {
        return std::find(all.begin(), all.end(), one) != all.end();
    };
    for (const auto& widget : before) {
        if (widget && !has(chain, widget)) Tell(widget, &Widget::OnExit, event);
    }
    for (const auto& widget : chain) {
        if (!has(before, widget)) Tell(widget, &Widget::OnEnter, event);
    }
}

void Input::LetBeSeen(float comesIn) {
    double isAllThere = TheClock().RealSeconds() + comesIn;
    // Only ever moved later, so a short wait can't cut off a longer one.
    seenAt_ = std::max(seenAt_, isAllThere + atAGlance);
    seenAtLast_ = std::max(seenAtLast_, isAllThere + atLast);
}

void Input::LetBeRead(float comesIn) {
    double now = TheClock().RealSeconds();
    allThereAt_ = now + comesIn;
    readAt_ = now + inALine;
    readAtLast_ = now + atLast;
    // Later touches are measured from here in OnlyReadsOn().
    readOnAt_ = pointer_;
}

// Whoever goes on touching there has not read it yet, and waits anew, but not for ever. Whoever touches it
// elsewhere has seen it.
bool Input::OnlyReadsOn(Vector2 place) {
    constexpr float aThumb = 80;
    double now = TheClock().RealSeconds();
    bool isElsewhere = (place - readOnAt_).Length() >= aThumb * ScreenFit::Now().scale;
    // Zero ends the waiting for good, but only once everything is there; before that, a touch
    // elsewhere is held back as well.
    if (now >= allThereAt_ && isElsewhere) readAt_ = 0;
    if (now >= readAt_) return false;
    // Each touch that is held back prolongs the wait, up to readAtLast_.
    readAt_ = std::min(now + inALine, readAtLast_);
    return true;
}

void Input::WaitForAGlance() {
    // An early touch starts the glance anew, but seenAtLast_ bounds how often this can go on.
    seenAt_ = std::min(std::max(seenAt_, TheClock().RealSeconds() + atAGlance), seenAtLast_);
}

void Input::Press(const InputEvent& input) {
    // A press still open is finished first, so that its taker gets its OnRelease.
    if (isPressed_) Release(input);
    // A press refused here or below leaves isPressed_ false, so its release does nothing and no
    // click follows.
    if (TheClock().RealSeconds() < seenAt_) return WaitForAGlance();
    if (OnlyReadsOn(input.place)) return;
    isPressed_ = true;
    wasDragged_ = false;
    pressedAt_ = input.place;
    PointerEvent event{input.place, {}, pressedAt_};
    pressed_ = ChainAt(input.place);
    Hover(pressed_, event);
    // A touch outside the focused widget takes the focus away, before any handler of the press can
    // set a new one.
    if (focus_ && std::find(pressed_.begin(), pressed_.end(), focus_) == pressed_.end()) SetFocus({});
    isOnWorld_ = pressed_.empty();
    if (isOnWorld_) return world.pressed.Send(event);
    pressTaker_ = Offer(pressed_, &Widget::OnPress, event);
}

void Input::Move(const InputEvent& input) {
    PointerEvent event{input.place, input.place - pointer_, pressedAt_};
    Hover(ChainAt(input.place), event);
    if (!isPressed_) return;
    if (dragged_) return Tell(dragged_, &Widget::OnDrag, event);
    if (isOnWorld_ && wasDragged_) return world.dragged.Send(event);
    // After a drag that no widget took, wasDragged_ stops further offers.
    if (wasDragged_ || (input.place - pressedAt_).Length() < dragDistance * ScreenFit::Now().scale) return;

    wasDragged_ = true;
    // The first drag covers the whole way since the press: from 100 over 110 to 118 at scale 1 it
    // reports 18, not 8.
    event.move = input.place - pressedAt_;
    if (isOnWorld_) return world.dragged.Send(event);
    dragged_ = Offer(pressed_, &Widget::OnBeginDrag, event);
    // Who is dragged isn't clicked, and neither is what lies inside.
    if (dragged_ && dragged_ != pressTaker_) Tell(std::exchange(pressTaker_, {}), &Widget::OnRelease, event);
}

void Input::Release(const InputEvent& input) {
    if (!isPressed_) return;
    isPressed_ = false;
    PointerEvent event{input.place, input.place - pointer_, pressedAt_};
    if (isOnWorld_) {
        world.released.Send(event);
        // A click on the world needs a release over the world, too.
        if (!wasDragged_ && ChainAt(input.place).empty()) world.clicked.Send(event);
        return;
    }
    // Emptied before the handlers run, so that they find the press already over.
    Chain pressed = std::exchange(pressed_, {});
    Tell(std::exchange(pressTaker_, {}), &Widget::OnRelease, event);
    if (dragged_) return Tell(std::exchange(dragged_, {}), &Widget::OnEndDrag, event);

    // Only widgets that were pressed and still lie under the pointer can be clicked. Pressed on a
    // button in a window and released beside the button, the click is offered to the window alone.
    Chain now = ChainAt(input.place);
    std::erase_if(pressed, [&](const auto& widget) {
        return !widget || std::find(now.begin(), now.end(), widget) == now.end();
    });
    Offer(pressed, &Widget::OnClick, event);
}

void Input::TurnWheel(const InputEvent& input) {
    PointerEvent event{input.place, {}, input.place, input.amount};
    auto chain = ChainAt(input.place);
    constexpr float notch = 1.15f;
    // The factor grows by powers: two notches give 1.15 * 1.15 = 1.3225, and one back about 0.87.
    if (chain.empty()) return world.zoomed.Send({input.place, {}, std::pow(notch, input.amount)});
    Offer(chain, &Widget::OnWheel, event);
}

// They pull and spread the world. What the first one had begun is over, and nothing was clicked.
void Input::UseTwoFingers(const InputEvent& input) {
    auto before = fingers_;
    // All fingers after the first share the second slot.
    auto& finger = fingers_[std::min(input.finger, 1)];
    finger = input.place;
    if (input.kind == InputEvent::Kind::PointerUp) finger.reset();
    if (!areTwoFingers_ && isPressed_) {
        wasDragged_ = true;
        // Placed off the screen, so that pressed widgets ending at its edge get no click;
        // wasDragged_ does the same for the world.
        Release({InputEvent::Kind::PointerUp, {-1, -1}});
    }
    // Holds until both are lifted, so the finger that stays behind doesn't begin a press or drag
    // of its own.
    areTwoFingers_ = fingers_[0] || fingers_[1];
    // Both must be known before and after; putting down or lifting a finger zooms nothing.
    if (!before[0] || !before[1] || !fingers_[0] || !fingers_[1]) return;

    Vector2 middle = (*fingers_[0] + *fingers_[1]) * 0.5f;
    float distance = (*before[0] - *before[1]).Length(), now = (*fingers_[0] - *fingers_[1]).Length();
    if (distance < 1 || now < 1 || WidgetAt(middle)) return;
    // From 200 to 300 pixels apart gives a factor of 1.5, and the shift of the middle moves the
    // world.
    world.zoomed.Send({middle, middle - (*before[0] + *before[1]) * 0.5f, now / distance});
}

void Input::SetFocus(Handle<Widget> widget) {
    if (widget == focus_) return;
    auto before = std::exchange(focus_, widget);
    // One that fails as it loses the focus must not keep the next from getting it.
    if (before) Guarded("focus of " + before->GetNode().Name(), [&] { before->OnFocus(false); });
    // The handler that lost the focus may have given it to another; then this widget isn't told.
    if (focus_ && focus_ == widget) focus_->OnFocus(true);
}

void Input::Take(const InputEvent& event) {
    using Kind = InputEvent::Kind;
    bool isPointer =
        event.kind == Kind::PointerDown || event.kind == Kind::PointerMove || event.kind == Kind::PointerUp;
    if (isPointer && (event.finger > 0 || areTwoFingers_)) return UseTwoFingers(event);
    switch (event.kind) {
        case Kind::PointerDown:
            Press(event);
            break;
        case Kind::PointerMove:
            Move(event);
            break;
        case Kind::PointerUp:
            Release(event);
            break;
        case Kind::Wheel:
            TurnWheel(event);
            break;
        case Kind::KeyDown:
            keyPressed.Send(event.text);
            [[fallthrough]];
        case Kind::Text:
        case Kind::Composing:
            if (focus_) focus_->OnKeyboard(event);
            // Returns early because keyboard events must not change the pointer's place.
            return;
        default:
            return;
    }
    // Set after handling, as Move() and Release() measure from the old place.
    pointer_ = event.place;
    // Remembered so that a second finger finds where the first one is.
    fingers_[0] = isPressed_ ? std::optional(event.place) : std::nullopt;
}

}  // namespace Vellmoor::engine

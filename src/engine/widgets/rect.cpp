/*
 * Works out where the rectangles of a node tree lie and how large they are. A change goes through
 * NeedsLayout(), which marks the rectangle and those above it as stale and queues the topmost in a
 * list shared by the process. LayOutNow() empties that list, and PlaceIn() then goes from each top
 * down to the children, directly or through an Arrangement. Size() and Local() bring the layout up
 * to date before they answer. The last place given to a node is remembered, so that a move made by
 * others can be told apart and kept as an offset.
 */
#include "engine/widgets/rect.h"

#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/scene/node.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/canvas.h"

namespace Vellmoor::engine {

namespace {

// The topmost rectangles of all trees in which something changed.
struct StaleLayouts {
    // Handles, since a rectangle may be gone before its turn comes.
    std::vector<Handle<Rect>> tops;
    // While it is set, LayOutNow() returns at once and MakeTrue() leaves sizes as they are, so a
    // question asked during the layout doesn't start another.
    bool isRunning = false;
};

StaleLayouts& Stale() {
    return ProcessWide<StaleLayouts>();
}

}  // namespace

void LayOutNow() {
    auto& stale = Stale();
    if (stale.isRunning) return;
    stale.isRunning = true;
    // A widget may change something while it is laid out, but two must not keep changing each other.
    for (int round = 0; round < 8 && !stale.tops.empty(); ++round) {
        // The list is taken away first: what NeedsLayout() adds meanwhile goes into a fresh one
        // for the next round. What is left after eight rounds waits for the next call.
        auto tops = std::exchange(stale.tops, {});
        for (const auto& top : tops) {
            // One that has come below another since then is placed by that one.
            if (!top || top->Parent() != nullptr) continue;
            Guarded("layout of " + top->GetNode().Name(), [&] { top->PlaceIn({}, false); });
        }
    }
    stale.isRunning = false;
}

// --- What others ask and set ---

void Rect::MakeTrue() const {
    if (!Stale().tops.empty()) LayOutNow();
    if (!stale_ || Stale().isRunning) return;
    // Hidden, so that no layout reaches it: it takes the place that it would have.
    auto* self = const_cast<Rect*>(this);
    Rect* parent = Parent();
    // Local() makes the parent true first, so a hidden branch is placed from the top down.
    self->PlaceIn(parent == nullptr ? Area() : parent->Local(), false);
}

Vector2 Rect::Size() const {
    MakeTrue();
    return size_;
}

// The origin is the pivot: 200 by 100 with the pivot at (0.5, 1) starts at (-100, -100).
Area Rect::Local() const {
    MakeTrue();
    return {-Pivot().x * size_.x, -Pivot().y * size_.y, size_.x, size_.y};
}

void Rect::SetWidth(float width) {
    if (at_.low.x != at_.high.x) {  // tied to both sides: the margins decide
        // For one tied from 0 to 1 in a parent 400 wide with margins 20 and 20, the width is 360;
        // asked for 300, rest is 100, and a pivot in the middle makes both margins 50.
        float rest = Width() + margin_.Wide() - width;
        margin_.left = rest * Pivot().x;
        margin_.right = rest - margin_.left;
    }
    width_ = width;
    NeedsLayout();
}

void Rect::SetHeight(float height) {
    if (at_.low.y != at_.high.y) {
        float rest = Height() + margin_.High() - height;
        margin_.bottom = rest * Pivot().y;
        margin_.top = rest - margin_.bottom;
    }
    height_ = height;
    NeedsLayout();
}

void Rect::FitToContent() {
    width_ = height_ = Length();
    NeedsLayout();
}

// Neither needs a layout: one that is still to come moves the base, and this along with it. Only where
// somebody has moved the node does the layout know more.
Vector2 Rect::Position() const {
    if (!WasMovedByHand()) return {x_, y_};
    MakeTrue();
    return GetNode().LocalPosition().Flat() - base_;
}

void Rect::SetPosition(Vector2 position) {
    x_ = position.x;
    y_ = position.y;
    // This also records the place as the layout's own, so an earlier move by hand is forgotten.
    // Children need no layout, as they lie relative to the node.
    PutAt(base_ + position);
}

void Rect::SetAnchors(const Anchors& anchors) {
    at_ = anchors;
    NeedsLayout();
}

void Rect::SetMargin(const Margins& margin) {
    margin_ = margin;
    NeedsLayout();
}

void Rect::Fill() {
    at_ = Anchors::Fill();
    margin_ = {};
    width_ = height_ = Length();
    SetPosition({});
    NeedsLayout();
}

void Rect::SetPivot(Vector2 pivot) {
    pivot_ = Anchors::Point(pivot.x, pivot.y);
    NeedsLayout();
}

// --- Layout ---

Rect* Rect::Of(const Node& node) {
    for (const auto& component : node.Components()) {
        if (auto* rect = dynamic_cast<Rect*>(component.get())) return rect;
    }
    return nullptr;
}

std::unique_ptr<Component> Rect::MakeAnother() const {
    auto copy = std::make_unique<Rect>();
    copy->base_ = base_;  // so that the copy, too, can tell whether someone has moved its node
    copy->placed_ = placed_;
    // PlaceIn() compares this with the parent to choose which base an offset counts from.
    copy->placedIn_ = placedIn_;
    return copy;
}

// Only the node directly above counts: if it has no Rect, this one is a top of its own.
Rect* Rect::Parent() const {
    auto parent = GetNode().Parent();
    return parent ? Of(*parent) : nullptr;
}

bool Rect::HasForgotten() const {
    // Content may be measured again before the rectangle is placed, so being stale alone doesn't
    // mean that nothing is left to forget.
    return stale_ && !contentWidth_.isKnown && !contentHeight_.isKnown;
}

void Rect::NeedsLayout() {
    NoteLookChange();
    Rect* top = this;
    for (Rect *rect = this, *parent; rect != nullptr; rect = parent) {
        parent = rect->Parent();
        // Both have forgotten, so an earlier call has already come through here and queued the
        // top. The child alone would not prove it: a hidden one stays stale while its parent is
        // laid out without it.
        if (rect->HasForgotten() && parent != nullptr && parent->HasForgotten()) return;
        rect->stale_ = true;
        rect->contentWidth_.isKnown = rect->contentHeight_.isKnown = false;
        top = rect;
    }
    auto& tops = Stale().tops;
    bool isKnown =
        std::any_of(tops.begin(), tops.end(), [&](const auto& known) { return known.Get() == top; });
    if (!isKnown) tops.emplace_back(top);
}

void Rect::OnDisable() {
    // The parent has to close the gap, as ArrangedChildren() now leaves this one out.
    if (Rect* parent = Parent()) parent->NeedsLayout();
}

std::vector<Rect*> Rect::ArrangedChildren() const {
    std::vector<Rect*> children;
    for (const auto& child : GetNode().Children()) {
        if (!child->IsActiveSelf() || child->IsDestroyed()) continue;
        Rect* rect = Of(*child);
        if (rect != nullptr && !rect->free_) children.push_back(rect);
    }
    return children;
}

// The widest wish among the widgets of the node, or empty where none has one. That nobody has a
// wish is remembered too, hence isKnown beside the length.
std::optional<float> Rect::ContentWidth() {
    if (!contentWidth_.isKnown) {
        std::optional<float> width;
        for (const auto& component : GetNode().Components()) {
            auto* widget = dynamic_cast<Widget*>(component.get());
            auto wanted = widget == nullptr ? std::nullopt : widget->WantedWidth();
            if (wanted) width = std::max(width.value_or(0), *wanted);
        }
        contentWidth_ = {true, 0, width};
    }
    return contentWidth_.length;
}

std::optional<float> Rect::ContentHeight(float width) {
    // The height is remembered for one width only, because a text wraps differently in another.
    if (!contentHeight_.isKnown || contentHeight_.forWidth != width) {
        std::optional<float> height;
        for (const auto& component : GetNode().Components()) {
            auto* widget = dynamic_cast<Widget*>(component.get());
            auto wanted = widget == nullptr ? std::nullopt : widget->WantedHeight(width);
            if (wanted) height = std::max(height.value_or(0), *wanted);
        }
        contentHeight_ = {true, width, height};
    }
    return contentHeight_.length;
}

std::optional<float> Rect::WantedWidth() {
    auto width = width_.IsAuto() ? ContentWidth() : width_.units;
    return width ? std::optional(*width + margin_.Wide()) : std::nullopt;
}

std::optional<float> Rect::WantedHeight(float roomWidth) {
    auto height = std::optional(height_.units);
    if (height_.IsAuto()) {
        float room = std::max(0.f, roomWidth - margin_.Wide());
        // Has to foresee the width that PlaceIn() will give, or the text would wrap otherwise than
        // measured. With 300 of room and 40 of margins, a filling one gets 260; one tied to a
        // point gets its content's width, at most 260.
        bool fills = at_.low.x != at_.high.x || !at_.given;
        float width = !width_.IsAuto() ? width_.units
                      : fills          ? room
                                       : std::min(room, ContentWidth().value_or(room));
        height = ContentHeight(width);
    }
    return height ? std::optional(*height + margin_.High()) : std::nullopt;
}

bool Rect::WasMovedByHand() const {
    // An exact comparison with what PutAt() wrote last. The layout must therefore move the node
    // only through PutAt(), or its own move would pass for one by hand. Depth doesn't count.
    return GetNode().LocalPosition().Flat() != placed_;
}

void Rect::PutAt(Vector2 place) {
    placed_ = place;
    Vector3 now = GetNode().LocalPosition();
    if (now.Flat() != place) GetNode().SetLocalPosition({place.x, place.y, now.z});
}

// The stretch of the room, along one axis, that it covers.
Rect::Stretch Rect::Cover(Stretch room, float low, float high, float pivot,
                          std::optional<float> length) const {
    // Tied to a stretch, the length is ignored: 0.25 to 0.75 of 400 starts at 100 and is 200 long.
    // Without a length it takes the whole room. Tied to a point, the pivot is laid on it: at 1
    // with pivot 1, a length of 100 starts at 300.
    if (low != high) return {room.start + low * room.length, (high - low) * room.length};
    if (!length) return room;
    return {room.start + low * room.length - pivot * *length, *length};
}

bool Rect::CanBeWider() const {
    const Rect* parent = Parent();
    auto holder = parent == nullptr ? Handle<Widget>() : parent->GetNode().Get<Widget>();
    return holder && holder->HoldsWiderContent();
}

void Rect::PlaceIn(const Area& room, bool isArranged) {
    // In a row or column, one without anchors of its own takes the place it is given, whatever its
    // content wants.
    bool takesAll = isArranged && !at_.given;
    Area inner = margin_.Inside(room);

    std::optional<float> width = width_.units, height = height_.units;
    if (width_.IsAuto()) width = takesAll ? std::nullopt : ContentWidth();
    // A top is placed in an empty room, which must not squeeze its content to nothing.
    if (width_.IsAuto() && width && room.width > 0 && *width > inner.width && !CanBeWider())
        width = inner.width;
    auto [x, wide] = Cover({inner.x, inner.width}, at_.low.x, at_.high.x, Pivot().x, width);
    // The width has to be settled first, since the height of the content depends on it.
    if (height_.IsAuto()) height = takesAll ? std::nullopt : ContentHeight(wide);
    auto [y, high] = Cover({inner.y, inner.height}, at_.low.y, at_.high.y, Pivot().y, height);

    // Whoever moved the node itself since the last time wants it there; but a row or column keeps its order.
    Vector2 size{wide, high}, base = Vector2{x, y} + size * Pivot();
    const Rect* parent = Parent();
    if (!isArranged && WasMovedByHand()) {
        // With the same parent, the offset counts from the old base: moved from 100 to 130 it is
        // 30, and a new base of 200 puts the node at 230. Under a new parent the old base means
        // nothing, so the offset counts from the new one and the node stays at 130.
        Vector2 offset = GetNode().LocalPosition().Flat() - (parent == placedIn_ ? base_ : base);
        x_ = offset.x;
        y_ = offset.y;
    }
    placedIn_ = parent;
    base_ = base;
    PutAt(base + Vector2{x_, y_});
    // A mere move ends here, as the children lie relative to the pivot and come along.
    if (!stale_ && size == size_) return;
    size_ = size;
    // Cleared before the children are placed, so that a change they cause marks this one as stale
    // again and is not wiped out.
    stale_ = false;
    PlaceChildren();
}

void Rect::PlaceChildren() {
    Area local{-Pivot().x * size_.x, -Pivot().y * size_.y, size_.x, size_.y};
    auto arrangement = GetNode().Get<Arrangement>();
    if (arrangement) {
        auto children = ArrangedChildren();
        arrangement->Arrange(children, arrangement->Padding().Inside(local));
    }
    for (const auto& child : GetNode().Children()) {
        if (!child->IsActiveSelf() || child->IsDestroyed()) continue;
        Rect* rect = Of(*child);
        // An arrangement has placed its own children above; the free ones get the whole area,
        // without its padding.
        if (rect != nullptr && (!arrangement || rect->free_)) rect->PlaceIn(local, false);
    }
}

// --- Screen ---

Handle<Canvas> Rect::GetCanvas() const {
    // The search begins at the node itself, so the nearest canvas wins.
    for (const Node* node = &GetNode(); node != nullptr; node = node->Parent().Get()) {
        if (auto canvas = node->Get<Canvas>()) return canvas;
    }
    return {};
}

Vector2 Rect::ToScreen(Vector2 local) const {
    MakeTrue();
    // Both conversions need a canvas at or above the node, and a finished layout, since they go
    // through the node's position.
    return GetCanvas()->ToPixel(GetNode().ToWorld(local).Flat());
}

Vector2 Rect::FromScreen(Vector2 pixel) const {
    MakeTrue();
    return GetNode().ToLocal(GetCanvas()->FromPixel(pixel)).Flat();
}

}  // namespace Vellmoor::engine

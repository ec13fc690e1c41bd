#include "engine/widgets/scroll_area.h"

#include "engine/loop/clock.h"

namespace Vellmoor::engine {

namespace {

constexpr float wheelStep = 180;   // units for one notch
constexpr float slowing = 2.2f;    // how fast a throw loses its speed
constexpr float pullingBack = 14;  // how fast content returns that was pulled too far
constexpr float slowest = 15;      // units a second at which a throw ends

}  // namespace

void ScrollArea::OnCreate() {
    TieContent();
}

void ScrollArea::SetDirections(bool horizontal, bool vertical) {
    horizontal_ = horizontal;
    vertical_ = vertical;
    TieContent();
}

Rect* ScrollArea::Content() const {
    const auto& children = GetNode().Children();
    return children.empty() ? nullptr : Rect::Of(*children.front());
}

// The content begins at the upper left and is as wide or as high as the area wherever it doesn't scroll.
void ScrollArea::TieContent() {
    Rect* content = Content();
    if (content == nullptr) return;
    content->SetAnchors({{0, vertical_ ? 1.f : 0.f}, {horizontal_ ? 0.f : 1.f, 1}, true});
    content->SetPivot({0, 1});
}

Vector2 ScrollArea::Scrolled() const {
    Rect* content = Content();
    return content == nullptr ? Vector2() : content->Position() * Vector2{-1, 1};
}

Vector2 ScrollArea::Longest() const {
    Rect* content = Content();
    if (content == nullptr) return {};
    Vector2 rest = content->Size() - GetRect().Size();
    return {horizontal_ ? std::max(0.f, rest.x) : 0, vertical_ ? std::max(0.f, rest.y) : 0};
}

// Where it begins: before the left edge only if there is room left beside it. It always hangs from the top,
// so that nothing slips from under a finger when the area gets lower.
Vector2 ScrollArea::Nearest() const {
    Rect* content = Content();
    if (content == nullptr || !isCentred_) return {};
    return {horizontal_ ? std::min(0.f, (content->Size().x - GetRect().Size().x) / 2) : 0, 0};
}

Vector2 ScrollArea::Within(Vector2 distance) const {
    // However large the content is; asking would lay everything out.
    if (distance == Vector2() && !isCentred_) return {};
    Vector2 nearest = Nearest(), longest = Longest();
    return {std::clamp(distance.x, nearest.x, nearest.x + longest.x),
            std::clamp(distance.y, nearest.y, nearest.y + longest.y)};
}

void ScrollArea::MoveTo(Vector2 distance) {
    if (Rect* content = Content()) content->SetPosition(distance * Vector2{-1, 1});
}

void ScrollArea::SetScrolled(Vector2 distance) {
    velocity_ = wheeled_ = {};
    MoveTo(Within(distance));
}

void ScrollArea::ScrollTo(const Rect& inside) {
    const Rect& area = GetRect();
    Area view = area.Local(), local = inside.Local();
    Vector2 low = area.FromScreen(inside.ToScreen({local.x, local.y}));
    Vector2 high = area.FromScreen(inside.ToScreen({local.Right(), local.Top()}));
    Vector2 distance = Scrolled();
    if (low.y < view.y) distance.y += view.y - low.y;
    if (high.y > view.Top()) distance.y -= high.y - view.Top();
    if (high.x > view.Right()) distance.x += high.x - view.Right();
    if (low.x < view.x) distance.x -= view.x - low.x;
    SetScrolled(distance);
}

// --- Pointer ---

void ScrollArea::OnPress(PointerEvent& event) {
    velocity_ = wheeled_ = {};  // a finger stops the throw
    event.PassOn();
}

void ScrollArea::OnBeginDrag(PointerEvent& event) {
    Vector2 way = event.place - event.pressed, longest = Longest();
    bool isSideways = std::abs(way.x) > std::abs(way.y);
    if ((isSideways ? longest.x : longest.y) <= 0)
        return event.PassOn();  // perhaps for a list around this one
    isDragged_ = true;
    dragged_ = velocity_ = {};
    OnDrag(event);
}

void ScrollArea::OnDrag(PointerEvent& event) {
    const Rect& rect = GetRect();
    Vector2 way = rect.FromScreen(event.place) - rect.FromScreen(event.place - event.move);
    way = {horizontal_ ? -way.x : 0, vertical_ ? way.y : 0};
    Vector2 now = Scrolled(), beyond = now - Within(now);
    if (beyond.x != 0) way.x *= 0.4f;
    if (beyond.y != 0) way.y *= 0.4f;
    dragged_ = dragged_ + way;
    MoveTo(now + way);
}

void ScrollArea::OnEndDrag(PointerEvent& /*event*/) {
    isDragged_ = false;
    if (!inertia_) velocity_ = {};
}

void ScrollArea::OnWheel(PointerEvent& event) {
    Vector2 longest = Longest();
    if (longest == Vector2()) return event.PassOn();
    Vector2 step = longest.y > 0 ? Vector2{0, 1} : Vector2{1, 0};
    wheeled_ = wheeled_ + step * (-event.wheel * wheelStep);
}

// --- Movement ---

void ScrollArea::ShowHint() const {
    Rect* content = Content();
    if (!emptyHint_ || content == nullptr) return;
    emptyHint_->SetActive(std::ranges::none_of(content->GetNode().Children(),
                                               [](const auto& child) { return child->IsActiveSelf(); }));
}

void ScrollArea::OnFrame() {
    ShowHint();
    float seconds = TheClock().RealFrameTime();
    if (seconds <= 0) return;
    if (isDragged_) {
        velocity_ = Between(velocity_, dragged_ * (1 / seconds), std::min(1.f, seconds * 20));
        dragged_ = {};
        return;
    }
    Vector2 now = Scrolled(), inside = Within(now);
    if (now != inside) {
        velocity_ = {};
        Vector2 next = Between(now, inside, 1 - std::exp(-pullingBack * seconds));
        MoveTo((next - inside).Length() < 0.5f ? inside : next);
    } else if (wheeled_ != Vector2()) {
        Vector2 step = wheeled_.Length() < 1 ? wheeled_ : wheeled_ * (1 - std::exp(-pullingBack * seconds));
        wheeled_ = wheeled_ - step;
        MoveTo(Within(now + step));
    } else if (velocity_ != Vector2()) {
        MoveTo(now + velocity_ * seconds);
        velocity_ = velocity_ * std::exp(-slowing * seconds);
        if (velocity_.Length() < slowest) velocity_ = {};
    }
}

// Beside the content, in the margin.
void ScrollArea::DrawOver(const Brush& brush) {
    const auto& sprite = handleSprite_.Get(handle_);
    Vector2 longest = Longest(), size = GetRect().Size(), now = Within(Scrolled());
    if (!sprite || longest.y <= 0) return;
    float whole = size.y + longest.y, width = sprite->Size().x * brush.scale;
    const PixelArea& area = brush.area;
    PixelArea place{area.x + area.width + width / 2, area.y + now.y / whole * area.height, width,
                    std::max(size.y / whole * area.height, sprite->Size().y * brush.scale)};
    place.y = std::min(place.y, area.y + area.height - place.height);
    sprite->Draw(brush.painter, place, {.tint = brush.tint, .scale = brush.scale});
}

}  // namespace Vellmoor::engine

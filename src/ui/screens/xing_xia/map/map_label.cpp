/*
 * Copies a label node, lets it follow a target, and shifts it by what a LabelRoom finds for it.
 * TakeRoom and InsistOnRoom work out the wanted place in world units, ask the room, and hand the
 * shift to MoveAside, which approaches it over several calls. They are therefore to be called
 * again and again, with a room that already knows what comes first.
 */
#include "ui/screens/xing_xia/map/map_label.h"

#include "engine/loop/clock.h"
#include "engine/loop/tween.h"
#include "engine/stage/overhead.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {

using engine::Area;
using engine::Handle;
using engine::Node;
using engine::Vector2;

using Way = LabelRoom::Way;

namespace {

// From there on nobody would know to whom it belongs.
float FarthestOn(const engine::Camera& camera) {
    constexpr float ofWindow = 0.16f;
    return ofWindow * camera.Size();
}

}  // namespace

MapLabel::MapLabel(const Handle<Node>& original, Handle<Node> target, Vector2 beside)
    : node_(original->Copy(original->Parent())), target_(std::move(target)), beside_(beside) {
    // The copy has to be seen even if the original is an inactive pattern.
    node_->SetActive(true);
    node_->Get<engine::Overhead>()->Follow(target_, beside_);
}

void MapLabel::Write(std::string_view label, std::string_view text) const {
    node_->Find(label)->Get<engine::Label>()->SetText(text);
}

void MapLabel::Hop() const {
    constexpr float small = 0.3f, large = 1.25f;
    // Starts at 0.3, shoots beyond its size to 1.25 and settles at 1.
    node_->SetLocalScale({small, small, 1});
    engine::Sequence({ScaleTo(*node_, {large, large, 1}, 0.25f), ScaleTo(*node_, {1, 1, 1}, 0.2f)});
}

void MapLabel::Remove() {
    if (node_) node_->Destroy();
}

void MapLabel::TakeRoom(LabelRoom& room, const engine::Camera& camera) {
    if (!IsBesideSomething()) return;
    auto aside = room.Find(Wanted(camera), {Way::Down, Way::Left, Way::Right}, FarthestOn(camera));
    // Hidden labels keep their last shift and go on from there when room turns up.
    node_->SetActive(aside.has_value());
    if (aside) MoveAside(*aside);
}

void MapLabel::InsistOnRoom(LabelRoom& room, const engine::Camera& camera) {
    if (!IsBesideSomething()) return;
    auto wanted = Wanted(camera);
    auto aside = room.Find(wanted, {Way::Up, Way::Left, Way::Right}, FarthestOn(camera));
    // If no way is free, it lies over others rather than vanish.
    MoveAside(aside ? *aside : room.Insist(wanted));
}

bool MapLabel::IsBesideSomething() const {
    if (!node_ || !target_) return false;  // a fight takes the land away, and a moment later the label
    // Also wakes a label that TakeRoom has hidden, so that it is tried afresh each time; one whose
    // target is inactive takes no room.
    node_->SetActive(target_->IsActive());
    return node_->IsActive();
}

bool MapLabel::IsUnder(Vector2 pixel) const {
    return node_ && node_->IsActive() && node_->Get<engine::Rect>()->CoversScreenPoint(pixel);
}

Area MapLabel::Wanted(const engine::Camera& camera) const {
    const auto& rect = *node_->Get<engine::Rect>();
    // World units for one unit of the canvas: at a scale of 2 and 100 pixels per world unit it is
    // 0.02, and a label 150 wide takes up 3.
    float unit = rect.GetCanvas()->Fit().scale / camera.PixelsPerUnit();
    auto local = rect.Local();
    // The present shift is left out on purpose: the label always asks for its own place, and
    // returns there once that is free.
    auto place = target_->Position().Flat() + beside_;
    return {place.x + local.x * unit, place.y + local.y * unit, local.width * unit, local.height * unit};
}

void MapLabel::MoveAside(Vector2 aside) {
    constexpr float quickly = 9;
    // The first time it jumps into place. Later it covers part of the way: at 60 frames a second
    // about 0.15 of the rest. The limit of 1 keeps a long frame from carrying it past its goal.
    float part = isNew_ ? 1 : std::min(1.0f, engine::TheClock().FrameTime() * quickly);
    aside_ = Between(aside_, aside, part);
    isNew_ = false;
    node_->Get<engine::Overhead>()->Follow(target_, beside_ + aside_);
}

}  // namespace Vellmoor

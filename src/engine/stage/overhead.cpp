/*
 * Moves enabled widgets to where their targets are seen through the current camera. PlaceAll()
 * goes through the process-wide list that OnEnable() and OnDisable() keep, and Place() destroys
 * its own node once the target is lost.
 */
#include "engine/stage/overhead.h"

#include "base/process_wide.h"
#include "engine/platform/log.h"
#include "engine/stage/camera.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

namespace {

struct ActiveOverheads {
    std::vector<Overhead*> all;
};

constexpr Vector2 outOfSight{-100'000, 0};

}  // namespace

void Overhead::Follow(Handle<Node> target, Vector3 above) {
    target_ = std::move(target);
    above_ = above;
}

void Overhead::PlaceAll() {
    // A copy, since Place() may destroy a node and so change the list.
    auto all = ProcessWide<ActiveOverheads>().all;
    for (Overhead* each : all) Guarded("placing a widget over its figure", [&] { each->Place(); });
}

void Overhead::Place() {
    if (target_.IsLost()) return GetNode().Destroy();
    Rect* rect = Rect::Of(GetNode());
    auto camera = Camera::Current();
    if (rect == nullptr || !target_ || !camera) return;
    bool isSeen = target_->IsActive();
    Vector2 world = rect->GetCanvas()->FromPixel(camera->ToScreen(target_->Position() + above_));
    // Hidden means far away, not disabled, for OnDisable() would take it off the list.
    Vector2 place = isSeen ? GetNode().Parent()->ToLocal(world).Flat() : outOfSight;
    Vector2 away = place - GetNode().LocalPosition().Flat();
    // The rect's position may have another origin than the local one, so only the difference is
    // added.
    rect->SetPosition(rect->Position() + away);
}

void Overhead::OnEnable() {
    ProcessWide<ActiveOverheads>().all.push_back(this);
}

void Overhead::OnDisable() {
    std::erase(ProcessWide<ActiveOverheads>().all, this);
}

}  // namespace Vellmoor::engine

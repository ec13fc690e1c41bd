/*
 * Moves and sizes the camera on its own node as the input's drags and zooms ask. Push() and Zoom()
 * shift the node by the difference between two points that Under() finds on the land, and
 * StayOnLand() then corrects the place. The node has to hold a Camera.
 */
#include "engine/stage/map_hand.h"

namespace Vellmoor::engine {

void MapHand::OnEnable() {
    auto& world = TheInput().world;
    pushes_ = world.dragged.Add([this](PointerEvent& event) { Push(event.place - event.move, event.place); });
    zooms_ = world.zoomed.Add([this](const ZoomEvent& event) { Zoom(event); });
}

void MapHand::OnDisable() {
    pushes_.End();
    zooms_.End();
}

void MapHand::SetSizes(float nearest, float farthest) {
    nearest_ = nearest;
    farthest_ = farthest;
}

void MapHand::SetLand(const Area& land) {
    land_ = land;
    StayOnLand();
}

Vector3 MapHand::Under(Vector2 pixel) const {
    auto camera = GetNode().Get<Camera>();
    return camera->ToGround(pixel).value_or(camera->ToWorld(pixel));
}

void MapHand::Push(Vector2 from, Vector2 to) {
    // At 192 pixels a unit, a finger that goes 192 to the right moves the camera one unit to the
    // left.
    GetNode().SetPosition(GetNode().Position() + Under(from) - Under(to));
    StayOnLand();
}

void MapHand::Zoom(const ZoomEvent& event) {
    auto camera = GetNode().Get<Camera>();
    // Has to be taken before SetSize(), which changes what lies under the fingers.
    auto held = Under(event.place - event.move);
    camera->SetSize(std::clamp(camera->Size() / event.factor, nearest_, farthest_));
    GetNode().SetPosition(GetNode().Position() + held - Under(event.place));
    StayOnLand();
}

void MapHand::StayOnLand() {
    if (!land_) return;
    const auto& view = GetNode().Get<Camera>()->View();
    // Pixels count downwards, so the lower left corner has the larger y and gives the low end.
    Vector2 corner{view.x, view.y + view.height}, opposite{view.x + view.width, view.y};
    bool leans = GetNode().Get<Camera>()->ToGround(corner).has_value();
    auto flat = [&](Vector3 place) { return leans ? Vector2{place.x, place.z} : place.Flat(); };
    Vector2 low = flat(Under(corner)), high = flat(Under(opposite));
    // Where more is seen than there is, the land lies in the middle.
    auto back = [](float low, float high, float from, float to) {
        if (high - low >= to - from) return (from + to - low - high) / 2;
        // Seeing 2 to 8 of a land from 0 to 7 gives 0 - 1, one unit back.
        return std::max(0.f, from - low) + std::min(0.f, to - high);
    };
    Vector2 way{back(low.x, high.x, land_->x, land_->Right()), back(low.y, high.y, land_->y, land_->Top())};
    GetNode().SetPosition(GetNode().Position() +
                          (leans ? Vector3{way.x, 0, way.y} : Vector3{way.x, way.y, 0}));
}

}  // namespace Vellmoor::engine

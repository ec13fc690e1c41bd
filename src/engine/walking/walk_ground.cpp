/*
 * Keeps one map of the ground in step with the areas and obstacles that are active. A change of
 * the areas throws the map away, and the next call of Map() builds it anew from the lists kept
 * here. A circle that comes or goes is noted in the list and, if a map stands, counted in it at
 * once, so obstacles that move cost no rebuilding.
 */
#include "engine/walking/walk_ground.h"

#include "base/process_wide.h"

namespace Vellmoor::engine {

WalkGround& TheGround() {
    return ProcessWide<WalkGround>();
}

const WalkMap& WalkGround::Map() {
    if (!map_) {
        std::vector<WalkMap::Corners> areas;
        for (const WalkArea* area : areas_) areas.push_back(area->OnGround());
        map_ = std::make_unique<WalkMap>(areas);
        // A new map knows only areas, so the circles noted so far have to be put in again.
        for (const auto& circle : blocked_) map_->Block(circle);
    }
    return *map_;
}

void WalkGround::Block(const WalkMap::Circle& circle) {
    blocked_.push_back(circle);
    if (map_) map_->Block(circle);
}

void WalkGround::Unblock(const WalkMap::Circle& circle) {
    // Compared exactly: it has to be the very circle that was blocked. Of several equal ones, one
    // goes.
    auto isIt = [&](const auto& other) {
        return other.middle == circle.middle && other.radius == circle.radius;
    };
    blocked_.erase(std::find_if(blocked_.begin(), blocked_.end(), isIt));
    if (map_) map_->Unblock(circle);
}

// --- Areas ---

void WalkArea::SetCorners(std::vector<Vector3> corners) {
    corners_ = std::move(corners);
    TheGround().map_.reset();
}

WalkMap::Corners WalkArea::OnGround() const {
    WalkMap::Corners corners;
    for (const auto& corner : corners_) corners.push_back(engine::OnGround(GetNode().ToWorld(corner)));
    return corners;
}

void WalkArea::OnEnable() {
    TheGround().areas_.push_back(this);
    TheGround().map_.reset();
}

void WalkArea::OnDisable() {
    std::erase(TheGround().areas_, this);
    TheGround().map_.reset();
}

// --- Obstacles ---

void RoundObstacle::SetRadius(float radius) {
    radius_ = radius;
    if (IsActive()) OnFrame();
}

WalkMap::Circle RoundObstacle::Now() const {
    // Walkers count as points on the map, so their room is added here: a radius of 0.5 blocks 0.8.
    return {engine::OnGround(GetNode().Position()), radius_ + WalkGround::bodyRadius};
}

void RoundObstacle::OnEnable() {
    // Kept as it was put there, because the node may have moved before it is taken away.
    blocked_ = Now();
    TheGround().Block(blocked_);
}

void RoundObstacle::OnDisable() {
    TheGround().Unblock(blocked_);
}

void RoundObstacle::OnFrame() {
    auto now = Now();
    if (now.middle == blocked_.middle && now.radius == blocked_.radius) return;
    TheGround().Unblock(blocked_);
    blocked_ = now;
    TheGround().Block(blocked_);
}

}  // namespace Vellmoor::engine

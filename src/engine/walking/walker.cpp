/*
 * Ties a node to its steering. Each frame, while there is a way to follow, it hands over the
 * settings and where the other walkers are, and puts the node where the steering says.
 */
#include "engine/walking/walker.h"

#include "engine/loop/clock.h"

namespace Vellmoor::engine {

void Walker::WalkTo(Vector3 place) {
    steering_.WalkTo(TheGround().Map(), Place(), OnGround(place));
}

void Walker::Stop() {
    steering_.Stop();
}

std::vector<Vector3> Walker::Way() const {
    std::vector<Vector3> way;
    for (Vector2 corner : steering_.Way()) way.push_back(InWorld(corner));
    return way;
}

void Walker::OnEnable() {
    TheGround().walkers_.push_back(this);
}

void Walker::OnDisable() {
    std::erase(TheGround().walkers_, this);
    Stop();
}

void Walker::OnFrame() {
    if (!IsWalking()) return;
    // Copied every frame, so that a setter works in the middle of a walk.
    steering_.speed = speed_;
    steering_.turning = turning_;
    steering_.radius = radius_;
    steering_.stopDistance = stopDistance_;
    std::vector<Steering::Body> others;
    // Those who stand still are among them too.
    for (const Walker* other : TheGround().Walkers()) {
        if (other != this) others.push_back({other->Place(), other->radius_});
    }
    Vector2 next = steering_.Step(TheGround().Map(), Place(), others, TheClock().FrameTime());
    // The height stays as it is, since steering knows only x and z.
    GetNode().SetPosition({next.x, GetNode().Position().y, next.y});
}

}  // namespace Vellmoor::engine

/*
 * Leads the owner to a wished-for place: SetTargetPoint has the steering find a way, and Step
 * moves him along it. Closing the navigation blocks a circle of the walk map where he stands, and
 * opening it lifts that circle again.
 */
#include "battle/units/path_navigation.h"

#include "battle/field/battle_field.h"

namespace Vellmoor {

PathNavigation::PathNavigation(BattleUnit& owner) : owner_(owner) {
    constexpr float turning = 1000;  // degrees a second
    steering_.turning = turning;
    steering_.radius = bodyRadius;
}

void PathNavigation::OpenNavigation() {
    isOpen_ = true;
    untilNewWay_ = 0;
    GiveWay();
}

void PathNavigation::CloseNavigation() {
    // Only from the open state, so that a second call, or one after DisableNavigation, blocks
    // nothing anew.
    if (isOpen_) StandAt(owner_.Place());
    isOpen_ = false;
    steering_.Stop();
}

void PathNavigation::DisableNavigation() {
    CloseNavigation();
    GiveWay();
}

// The way is looked for anew only now and then, and where its end has moved: who follows somebody would do
// nothing else.
void PathNavigation::SetTargetPoint(engine::Vector2 place, float speed) {
    constexpr float sameWay = 0.5f, pause = 0.2f;
    // Before the early return, so that a new speed counts even while the old way is kept.
    steering_.speed = speed;
    if (untilNewWay_ > 0 || (steering_.IsWalking() && (place - target_).Length() < sameWay)) return;
    // When refused, untilNewWay_ stays as it is and the next call asks again; waits_ keeps
    // CheackArrive from reporting an arrival meanwhile.
    waits_ = !owner_.Field().MayFindWay();
    if (waits_) return;
    untilNewWay_ = pause;
    target_ = place;
    steering_.WalkTo(owner_.Field().Ground().Map(), owner_.Place(), place);
}

void PathNavigation::Step(float seconds, bool lookAt) {
    if (!isOpen_) return;
    untilNewWay_ -= seconds;
    auto& field = owner_.Field();
    auto next = steering_.Step(field.Ground().Map(), owner_.Place(), field.BodiesAround(owner_), seconds);
    owner_.SetPosition(next);
    if (lookAt) owner_.LookAt(next + steering_.Heading());
}

void PathNavigation::StandAt(engine::Vector2 place) {
    // stands_ remembers one circle alone, so the old one must be unblocked before it is
    // overwritten.
    GiveWay();
    stands_ = {place, 1.5f * bodyRadius};
    owner_.Field().Ground().Map().Block(*stands_);
}

void PathNavigation::GiveWay() {
    if (stands_) owner_.Field().Ground().Map().Unblock(*stands_);
    stands_.reset();
}

}  // namespace Vellmoor

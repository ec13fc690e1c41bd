// Walks over the ground: finds a way around what stands there, follows it no faster than it can turn, and
// makes room for others who walk. The node moves; which way its picture looks is up to others, who ask for
// Heading().
//     walker.WalkTo({3, 0, 8});
//     co_await Until([&] { return !walker.IsWalking(); });
#pragma once

#include "engine/walking/walk_ground.h"

namespace Vellmoor::engine {

class Walker final : public Component {
  public:
    COMPONENT_FIELDS(Walker);

    // Sets out at once. Where the place cannot be reached, it goes as near as it can.
    void WalkTo(Vector3 place);
    void Stop();
    bool IsWalking() const { return !way_.empty(); }

    void SetSpeed(float unitsPerSecond) { speed_ = unitsPerSecond; }
    void SetTurning(float degreesPerSecond) { turning_ = degreesPerSecond; }
    void SetRadius(float radius) { radius_ = radius; }
    void SetStopDistance(float distance) { stopDistance_ = distance; }

    Vector3 Heading() const { return {heading_.x, 0, heading_.y}; }  // one unit long
    Vector3 Velocity() const { return {velocity_.x, 0, velocity_.y}; }
    std::vector<Vector3> Way() const;  // the corners that still lie ahead

  protected:
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

  private:
    Vector2 Place() const { return OnGround(GetNode().Position()); }
    bool HasArrived();
    Vector2 Evade(Vector2 wish) const;
    void Turn(Vector2 wish, float seconds);
    Vector2 Step(Vector2 from, float seconds) const;
    void NoticeWhenStuck(float progress, float seconds);

    FIELD_AS("speed", float, speed_, 2.f);
    FIELD_AS("turning", float, turning_, 540.f);
    FIELD_AS("radius", float, radius_, 0.3f);
    FIELD_AS("stopDistance", float, stopDistance_, 0.1f);

    std::vector<Vector2> way_;  // the next corner last
    Vector2 heading_{0, 1}, velocity_;
    float stuckFor_ = 0;
    int newWays_ = 0;  // that it had to look for since it set out
};

}  // namespace Vellmoor::engine

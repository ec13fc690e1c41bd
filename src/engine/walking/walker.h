// Walks over the ground of the scene, as steering.h leads it. The node moves; which way its picture looks is
// up to others, who ask for Heading().
//     walker.WalkTo({3, 0, 8});
//     co_await Until([&] { return !walker.IsWalking(); });
#pragma once

#include "engine/walking/steering.h"
#include "engine/walking/walk_ground.h"

namespace Vellmoor::engine {

class Walker final : public Component {
  public:
    COMPONENT_FIELDS(Walker);

    // Sets out at once. Where the place cannot be reached, it goes as near as it can.
    void WalkTo(Vector3 place);
    void Stop();
    bool IsWalking() const { return steering_.IsWalking(); }

    void SetSpeed(float unitsPerSecond) { speed_ = unitsPerSecond; }
    void SetTurning(float degreesPerSecond) { turning_ = degreesPerSecond; }
    void SetRadius(float radius) { radius_ = radius; }
    void SetStopDistance(float distance) { stopDistance_ = distance; }

    Vector3 Heading() const { return InWorld(steering_.Heading()); }  // one unit long
    Vector3 Velocity() const { return InWorld(steering_.Velocity()); }
    std::vector<Vector3> Way() const;  // the corners that still lie ahead

  protected:
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

  private:
    static Vector3 InWorld(Vector2 flat) { return {flat.x, 0, flat.y}; }
    Vector2 Place() const { return OnGround(GetNode().Position()); }

    FIELD_AS("speed", float, speed_, 2.f);
    FIELD_AS("turning", float, turning_, 540.f);
    FIELD_AS("radius", float, radius_, 0.3f);
    FIELD_AS("stopDistance", float, stopDistance_, 0.1f);

    Steering steering_;
};

}  // namespace Vellmoor::engine

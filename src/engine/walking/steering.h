// How somebody walks: finds a way around what stands there, follows it no faster than it can turn, and makes
// room for others who walk. It moves nothing by itself; whoever walks by it asks where the next step leads:
//     steering.WalkTo(map, place, goal);
//     while (steering.IsWalking()) place = steering.Step(map, place, others, seconds);
#pragma once

#include <span>

#include "engine/walking/walk_map.h"

namespace Vellmoor::engine {

class Steering {
  public:
    // Somebody else, as he stands now.
    struct Body {
        Vector2 place;
        float radius = 0;
    };

    float speed = 2;      // units a second
    float turning = 540;  // degrees a second
    float radius = 0.3f;
    float stopDistance = 0.1f;

    // Where the place cannot be reached, it goes as near as it can.
    void WalkTo(const WalkMap& map, Vector2 from, Vector2 to);
    void Stop();
    bool IsWalking() const { return !way_.empty(); }
    Vector2 Step(const WalkMap& map, Vector2 place, std::span<const Body> others, float seconds);

    Vector2 Heading() const { return heading_; }  // one unit long
    void SetHeading(Vector2 heading) { heading_ = heading; }
    Vector2 Velocity() const { return velocity_; }
    std::vector<Vector2> Way() const { return {way_.rbegin(), way_.rend()}; }  // the corners that lie ahead

  private:
    bool HasArrived(Vector2 place);
    Vector2 Evade(Vector2 place, Vector2 wish, std::span<const Body> others) const;
    void Turn(Vector2 wish, float seconds);
    Vector2 Next(const WalkMap& map, Vector2 from, std::span<const Body> others, float seconds) const;
    void NoticeWhenStuck(const WalkMap& map, Vector2 place, float progress, float seconds);

    std::vector<Vector2> way_;  // the next corner last
    Vector2 heading_{0, 1}, velocity_;
    float stuckFor_ = 0;
    int newWays_ = 0;  // that it had to look for since it set out
};

}  // namespace Vellmoor::engine

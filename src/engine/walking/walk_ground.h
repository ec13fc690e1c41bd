// The ground of the scene: areas in which one can walk, and round things that stand in the way. Each can be
// part of a layout; together they make one map, on which walkers find their ways.
#pragma once

#include "engine/scene/node.h"
#include "engine/walking/walk_map.h"

namespace Vellmoor::engine {

class Walker;

// Its corners lie around the node, on the plane of x and z; the height doesn't count.
class WalkArea final : public Component {
  public:
    COMPONENT_FIELDS(WalkArea);

    void SetCorners(std::vector<Vector3> corners);
    WalkMap::Corners OnGround() const;

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    FIELD_AS("corners", std::vector<Vector3>, corners_);
};

// A tree, or somebody who stands and won't give way.
class RoundObstacle final : public Component {
  public:
    COMPONENT_FIELDS(RoundObstacle);

    float Radius() const { return radius_; }
    void SetRadius(float radius);

  protected:
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;  // it may have been moved

  private:
    WalkMap::Circle Now() const;

    FIELD_AS("radius", float, radius_, 0.5f);
    WalkMap::Circle blocked_;
};

// Made of all areas and obstacles that are active.
class WalkGround {
  public:
    static constexpr float bodyRadius = 0.3f;  // this much room is left beside whatever stands in the way

    const WalkMap& Map();
    const std::vector<Walker*>& Walkers() const { return walkers_; }

  private:
    friend WalkArea;
    friend RoundObstacle;
    friend Walker;

    std::unique_ptr<WalkMap> map_;  // none after a change of the areas
    std::vector<WalkArea*> areas_;
    std::vector<WalkMap::Circle> blocked_;
    std::vector<Walker*> walkers_;

    void Block(const WalkMap::Circle& circle);
    void Unblock(const WalkMap::Circle& circle);
};

WalkGround& TheGround();

inline Vector2 OnGround(Vector3 place) {
    return {place.x, place.z};
}

}  // namespace Vellmoor::engine

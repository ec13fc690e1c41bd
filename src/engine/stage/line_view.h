// Shows a line through points in the world: a road on the map, a path that is being planned.
#pragma once

#include "engine/stage/world_view.h"

namespace Vellmoor::engine {

class LineView final : public WorldView {
  public:
    COMPONENT_FIELDS(LineView);

    const std::vector<Vector3>& Points() const { return points_; }
    void SetPoints(std::vector<Vector3> points);  // from the node's place
    void SetWidth(float width);                   // in units of the world

    void Draw(const WorldBrush& brush) const override;

  private:
    FIELD_AS("points", std::vector<Vector3>, points_);
    FIELD_AS("width", float, width_, 0.1f);
};

}  // namespace Vellmoor::engine

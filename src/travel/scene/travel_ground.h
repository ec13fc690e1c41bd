// One row of the road: a wheel of 36 tiles, which turns below whoever walks.
#pragma once

#include <array>

#include "travel/road/road.h"
#include "travel/scene/travel_terrain.h"

namespace Vellmoor {

class TravelGround final : public engine::Component {
  public:
    static constexpr float radius = 17.5f;
    static engine::Rotation Ahead(float degrees) { return engine::Rotation::About({0, 0, 1}, -degrees); }

    void Init(std::string_view groundID);
    std::string_view GroundID() const { return groundID_; }

    // Of another road all is new.
    void UnbindAll();
    // Around the cell on which he stands. True where anything new is seen.
    bool BindTerrainData(const Road& road, int32_t here, bool isNear, bool isByBoat);
    // The tile that shows this cell; none where it is far away.
    const TravelTerrain* TerrainOf(int32_t terrainID) const;

  private:
    static constexpr int32_t sCellCount = 36;

    std::string_view groundID_;
    std::array<engine::Handle<TravelTerrain>, sCellCount> terrainList_;
};

}  // namespace Vellmoor

// One cell of the road as it is seen: its ground, what stands behind the way, and who waits there. It is a
// tile of a wheel, and shows another cell whenever it has come around.
#pragma once

#include "engine/scene/component.h"
#include "engine/scene/node.h"
#include "travel/road/travel_terrain_data.h"

namespace Vellmoor {

class TravelTerrain final : public engine::Component {
  public:
    // Which cell it is, and how the road lies before whoever looks at it.
    struct Place {
        std::string_view groundID;
        int32_t terrainID = 0;
        bool isNear = true;  // he walks on this row
        bool isByBoat = false;
        bool isPassed = false;
        bool operator==(const Place&) const = default;
    };

    // Null beyond both ends of the road, where the land goes on. True where anything new is seen.
    bool Bind(const Place& place, const TravelTerrainData* data);
    void Unbind() { isBound_ = false; }

    bool Shows(int32_t terrainID) const { return isBound_ && place_.terrainID == terrainID; }
    const engine::Handle<engine::Node>& TerrainMain() const { return terrainMain_; }
    const engine::Handle<engine::Node>& ElementContent() const { return elementContent_; }

  protected:
    void OnCreate() override;

  private:
    void LeaveBehind();
    void SetTerrainType(const TravelTerrainData* data);
    void AddElementObjs(const TravelTerrainData& data);
    void RemoveElementObjs(const TravelTerrainData& data);

    engine::Handle<engine::Node> terrainGround_, terrainMain_, eventTag_, elementContent_;
    Place place_;
    bool isBound_ = false;
    ptrdiff_t objsSeen_ = 0;
};

}  // namespace Vellmoor

/*
 * Lays the cells around the traveller on a wheel of tiles that are used again and again. A cell's
 * number modulo 36 picks its tile, so cells 5 and 41 share one, and a tile is turned only when
 * Bind reports something new.
 */
#include "travel/scene/travel_ground.h"

#include "engine/stage/figure.h"
#include "travel/run/party.h"

namespace Vellmoor {

using namespace engine;

namespace {
constexpr float middleOfCell = 4.5f;  // degrees ahead of where he stops
}

void TravelGround::Init(std::string_view groundID) {
    groundID_ = groundID;
    GetNode().Add<Figure>();
    for (auto& terrain : terrainList_) terrain = &Node::Create("terrain", &GetNode())->Add<TravelTerrain>();
}

void TravelGround::UnbindAll() {
    for (const auto& terrain : terrainList_) terrain->Unbind();
}

// A third of the wheel lies behind him.
bool TravelGround::BindTerrainData(const Road& road, int32_t here, bool isNear, bool isByBoat) {
    bool isNew = false;
    // For cell 0 this runs from -12 to 23, which meets each tile once; adding 36 turns -12 into
    // index 24.
    for (int32_t id = here - sCellCount / 3; id < here + sCellCount - sCellCount / 3; ++id) {
        auto& terrain = *terrainList_[static_cast<size_t>((id + sCellCount) % sCellCount)];
        auto data = road.GetTravelTerrainData(groundID_, id);
        if (!terrain.Bind({groundID_, id, isNear, isByBoat, id < here}, data.Get())) continue;
        isNew = true;
        terrain.GetNode().SetLocalRotation(
            Ahead(static_cast<float>(id) * Party::degreesOfCell + middleOfCell));
    }
    return isNew;
}

// The id must not be negative here. Cell 41 is asked of tile 5, which may still show cell 5.
const TravelTerrain* TravelGround::TerrainOf(int32_t terrainID) const {
    const auto& terrain = terrainList_[static_cast<size_t>(terrainID % sCellCount)];
    return terrain->Shows(terrainID) ? terrain.Get() : nullptr;
}

}  // namespace Vellmoor

// One cell of a road: its terrain, what is met there, and what it costs to leave it.
#pragma once

#include <string>
#include <vector>

#include "base/fields.h"
#include "persist/tables/row_type.h"
#include "travel/road/element_interaction_item.h"
#include "travel/tables/travel_config.h"
#include "travel/tables/travel_terrain_element.h"

namespace Vellmoor {

NAMED_ENUM(TravelCellType, NormalPoint, StartingPoint, TargetPoint, ComeBackPoint);

// A road has two rows, and some cells lie across both.
namespace GroundID {
inline constexpr char A[] = "A", B[] = "B", both[] = "A&B";
}

class TravelTerrainData {
  public:
    static constexpr XmlForm xmlForm{.attributes = true};
    static constexpr int32_t notFixed = -1;

    TravelTerrainData() = default;
    TravelTerrainData(const std::string& groundID, int32_t terrainID, TravelCellType cellType,
                      TerrainType terrainType)
        : cellType(cellType), terrainType(terrainType), groundID(groundID), terrainID(terrainID) {}
    bool BindRows();  // of one that was saved; false where content no longer has them

    std::string ID() const { return groundID + std::to_string(terrainID); }
    bool IsShared() const { return groundID == GroundID::both; }
    bool HasElement(ElementType type) const { return elementData && elementType == type; }
    bool HasStoryToTell() const { return !xxStoryEventKey.empty() && !xxStoryHappened; }

    void SetCostTimeAndSupply(int32_t time, int32_t supply) { costTime = time, costSupply = supply; }
    // With what can be done there. A type that is none is an error.
    void BindElement(const Row<TravelTerrainElement>& element);

    // What is seen of an element stands there until it is taken away, and what can be done with it goes with
    // it.
    bool HasElementObj(std::string_view objKey) const;
    void DespawnElementObj(std::string_view objKey);
    void DisableInteractionsWithoutElement();
    void TakeAwayWhatIsUsedUp();

    FIELD(TravelCellType, cellType);
    FIELD(TerrainType, terrainType, TerrainType::Ground);
    FIELD(ElementType, elementType, ElementType::Normal);
    FIELD(Text, groundID, GroundID::A);
    FIELD(int32_t, terrainID);  // from 0 at the start on
    FIELD(int32_t, costTime, notFixed);
    FIELD(int32_t, costSupply, notFixed);
    FIELD(int32_t, enterCount);
    FIELD(bool, enableChangeRoad);
    Row<TravelTerrainElement> elementData;
    FIELD(Text, element);
    FIELD(std::vector<ElementInteractionItem>, interationItemList);
    FIELD(bool, barrierStop);       // he can't go on before what stands there is dealt with
    FIELD(bool, terrainForceStop);  // nor while a script holds him
    FIELD(Text, xxStoryEventKey);
    FIELD(bool, xxStoryHappened);
};

}  // namespace Vellmoor

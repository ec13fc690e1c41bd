// Roads as they are laid for a journey.
#include "travel/journeys.h"
#include "travel/road/road_building.h"

namespace Vellmoor {
namespace {

using enum TerrainType;
using testing::AnyOf;
using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;

class Roads : public Journeys {
  protected:
    // Each for a journey of its own, on which nobody has been met yet.
    static Road Build(const Row<TravelConfig>& config) {
        // The elements drawn so far are kept outside the draw, which works on this list. A fresh
        // one for each road keeps one build from influencing the next.
        std::vector<DrawnElement> drawn;
        ElementDraw elements(drawn);
        return BuildRoad(config, elements);
    }
    // Both ends count, so 4 to 7 gives four terrains.
    static std::vector<TerrainType> Terrains(const Road& road, const char* row, int first, int last) {
        std::vector<TerrainType> terrains;
        for (int id = first; id <= last; ++id)
            terrains.push_back(road.GetTravelTerrainData(row, id)->terrainType);
        return terrains;
    }
};

TEST_F(Roads, HaveTheTerrainOfTheirParts) {
    // Terrains and elements are drawn by chance, so a single road would prove little.
    for (int i = 0; i < 20; ++i) {
        auto road = Build(TravelConfig::GetTravailConfig("探芦花荡"));
        // The cells run from 0, where he starts, to 9, which is target and end in one because this
        // road doesn't lead back.
        EXPECT_EQ(road.TravelCellCount(), 10);
        EXPECT_EQ(road.TargetID(), 9);
        EXPECT_EQ(road.OverID(), 9);
        for (const char* row : {"A", "B"}) {
            EXPECT_THAT(Terrains(road, row, 1, 3), Each(River));
            EXPECT_THAT(Terrains(road, row, 4, 7), Each(AnyOf(Marsh, Island)));
            EXPECT_EQ(road.GetTravelTerrainData(row, 8)->terrainType, Marsh);
        }
        EXPECT_THAT(road.GetTravelTerrainData("B", 4)->element, AnyOf("老渔夫", "沉船"));
    }
}

TEST_F(Roads, LeadBackByTheSameParts) {
    auto config = Meadow(2);
    config->goAndBack = 1;
    config->lengthPart2 = config->lengthPart3 = 2;
    config->terrainWeightPart1 = "Grass^1";
    config->terrainWeightPart2 = "Wood^1";
    config->terrainWeightPart3 = "City^1";
    auto road = Build(config);
    // The start, seven cells out and seven back make 15. The target at 7 still has the terrain of
    // the third part. Behind it the parts follow in reverse, two cells each, until the sect itself
    // at 14.
    EXPECT_EQ(road.TravelCellCount(), 15);
    EXPECT_EQ(road.TargetID(), 7);
    EXPECT_THAT(Terrains(road, "B", 1, 14), ElementsAre(Grass, Grass, Grass, Wood, Wood, City, City, City,
                                                        City, Wood, Wood, Grass, Grass, Hallvar));
}

TEST_F(Roads, ShareCellsOnlyWhereNobodyHasToChoose) {
    auto config = Meadow(6);
    // A million to one makes the shared river win practically wherever it is allowed, so a cell
    // that isn't shared is one where the rules forbid it.
    config->terrainWeightPart1 = "A&B#River^1000000\nGrass^1";
    // The roads can be changed at cell 3, which therefore stays apart. 25 lies beyond the six
    // cells and must do no harm.
    config->fixChangeRoad = "3\n25";
    auto road = Build(config);
    for (int id = 1; id <= 6; ++id)
        EXPECT_EQ(road.GetTravelTerrainData("A", id)->IsShared(), id == 4 || id == 6) << id;
}

TEST_F(Roads, EndTheirSearchWhereNothingFits) {
    auto config = Meadow(2);
    // Far more changes than two cells can hold: the search has to stop when no place is left.
    config->randomChangeRoadCount = 99;
    auto road = Build(config);
    EXPECT_TRUE(road.GetTravelTerrainData("A", 2)->enableChangeRoad) << "all that there are";
    // Zero fills no cell, nine is more than a part of two cells has, and a terrain that comes only
    // shared leaves nothing for cells that must stay apart. Each has to end in an error and not in
    // an endless search.
    for (const char* nothing : {"Grass*0^1", "Grass*9^1", "A&B#Grass^1"}) {
        config->terrainWeightPart1 = nothing;
        EXPECT_THROW(Build(config), Error) << nothing;
    }
}

}  // namespace
}  // namespace Vellmoor

// What a journey costs: a road of 200 cells a row out of 500 elements, and the frames in which the land turns
// below the party, with all that is written upon it.
//     build/release/journey_benchmark
#include "app/core/systems/zr_game_system_manager.h"
#include "game/added_rows.h"
#include "game/leader.h"
#include "role/records/role_sp.h"
#include "round/new_game.h"
#include "travel/road/road_building.h"
#include "travel/travel_system.h"
#include "ui/screens/measured_screens.h"

namespace Vellmoor {

// Prints two separate costs: the time BuildRoad takes for a long made-up road, and the frames of a
// journey on another road. Walk is the only way in, as the constructor is private. It lays the
// long road first, then names the traveller and configures the road before StartTravel, and
// measures each further step by itself.
class JourneyOnScreen : public MeasuredScreens {
  public:
    static void Walk() {
        isMeasured = true;
        JourneyOnScreen journey;
        journey.LayLongRoad();
        auto& travel = System<TravelSystem>();
        auto road = TravelConfig::GetTravailConfig("去沧陵府");
        travel.ConfirmTravelWorker(Leader());
        travel.ConfigTravail(road);
        travel.CustomTravelConfig(road, 99, 0, true, false, false);
        journey.Measure("the road opens", 3, [&] { travel.StartTravel(); });
        for (int cell = 1; cell < 6; ++cell) {
            journey.Measure("on the way to cell " + std::to_string(cell), 2.2f, [&] { travel.TravelGoOn(); });
            // This second lies outside Measure, so what remains of one step is not counted with
            // the next.
            journey.Pass(1);
        }
        // Nothing is set off here, so these frames show what the screen costs while nobody moves.
        journey.Measure("he stands there", 5, {});
    }

  private:
    JourneyOnScreen() { ConfigNewGameData(); }

    void LayLongRoad() {
        for (int i = 0; i < 500; ++i) {
            auto element = MakeShared<TravelTerrainElement>();
            element->key = "路边" + std::to_string(i);
            element->terrain = "Test";
            element->type = "Normal";
            // Weights run from 1 to 7 and start over: element 6 has 7, element 7 has 1 again.
            element->weight = 1 + i % 7;
            AddRow(element);
        }
        auto config = MakeShared<TravelConfig>();
        config->key = "长路";
        config->tagetEvent = "Test:";
        config->terrainWeightPart1 = config->terrainWeightPart2 = config->terrainWeightPart3 =
            "Test*2^3\nTest^1";
        // Three parts of 66 are 198 cells; the count printed below is asked of the finished road.
        config->lengthPart1 = config->lengthPart2 = config->lengthPart3 = 66;
        AddRow(config);
        std::vector<DrawnElement> drawn;
        // Both rounds share this object and its list, so the second starts with whatever the first
        // left there.
        ElementDraw elements(drawn);
        for (const char* time : {"for the first time", "again"}) {
            double start = WorkedFor();
            auto road = BuildRoad(config, elements);
            std::cout << WorkedFor() - start << " ms  " << road.TravelCellCount() << " cells a row, " << time
                      << "\n";
        }
    }
};

}  // namespace Vellmoor

int main() {
    Vellmoor::JourneyOnScreen::Walk();
}

// The longest frame while a story card opens over the resting road, and while the thumb leans it to and fro.
//     build/release/story_card_benchmark
#include <cmath>

#include "adventure/cards/building_cars.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "round/new_game.h"
#include "travel/tables/travel_config.h"
#include "travel/travel_system.h"
#include "ui/screens/measured_screens.h"
#include "ui/screens/story/cards/car_manager.h"

namespace Vellmoor {

// Visit sets out on a journey first, so there is a road behind the cards, and then opens, leans
// and puts away a card for the same event twice.
class LeanedCard : public MeasuredScreens {
  public:
    static void Visit() {
        isMeasured = true;
        LeanedCard game;
        ConfigNewGameData();
        game.SetOut();
        for (const char* time : {"for the first time", "again"}) {
            std::cout << time << ":\n";
            game.Measure("a card opens", 1,
                         [] { Ask(ShowStoryCar{BuildCar(StoryEventConstruction::GetStoryEvent("画眉"))}); });
            // Gives the pictures of the card time to be finished, so that painting them doesn't
            // mix with the leaning.
            game.WaitForPictures();
            game.Measure("it is leaned", 4, [] {
                auto& card = *Windows().GetUI<CarManager>()->GetNode().GetBelow<DragCarPanel>();
                // The routine leans for four seconds, as long as this measurement lasts, so change
                // both together.
                engine::StartRoutine(card, LeanToAndFro(card));
            });
            Ask(PutStoryCarsAway());
            game.Pass(1);
        }
        game.WaitForPictures();
        game.Measure("the road at rest", 2, {});
    }

  private:
    void SetOut() {
        auto& travel = System<TravelSystem>();
        auto road = TravelConfig::GetTravailConfig("去沧陵府");
        travel.ConfirmTravelWorker(Leader());
        travel.ConfigTravail(road);
        travel.CustomTravelConfig(road, 26, 20, false, false, false);
        travel.StartTravel();
        WaitForPictures();
    }
    // They are painted beside the frames, which takes real time.
    void WaitForPictures() {
        constexpr float seconds = 4;
        // The first second gives the work time to begin before anybody asks whether it is done.
        // After four more the benchmark goes on even if something is still busy.
        Play(1);
        Play([] { return !engine::IsAnythingBusy(); }, seconds);
    }
    static engine::Routine LeanToAndFro(DragCarPanel& card) {
        for (float time = 0; time < 4; time += 1.f / 60) {
            // The sine swings between -262 and 262. Once to and fro takes 2π / 3, about 2.1
            // seconds, so nearly two swings fit into the four.
            card.Lean({262 * std::sin(3 * time), 0});
            co_await engine::NextFrame();
        }
    }
};

}  // namespace Vellmoor

int main() {
    Vellmoor::LeanedCard::Visit();
}

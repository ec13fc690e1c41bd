/*
 * Checks that a picture follows the state of the game at the moment it is asked for. One test
 * moves the world's clock through four months and compares paths and loaded sprites; the other
 * sets a game flag and compares sprites from before and after. Both run within a RunningGame,
 * whose systems they change.
 */
#include "world/in_season.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "game/running_game.h"
#include "script/flags/game_record_system.h"
#include "world/game_world_system.h"
#include "world/story_car_picture.h"

namespace Vellmoor {
namespace {

class Pictures : public RunningGame {};

TEST_F(Pictures, OfScenesAreSeenAsTheCountryLooksNow) {
    auto& world = System<GameWorldSystem>();
    const std::string road = "Assets/BuildSource/GameUI/storyCarPicture/官道";
    const std::string sealed = "Assets/BuildSource/GameUI/storyCarPicture/封信.png";
    for (auto& [month, name] : {std::pair(2, ""), {5, ""}, {8, "-autumn"}, {11, "-winter"}}) {
        world.SetCurrentGameTime(1, month, 1);
        EXPECT_EQ(InSeason(road + ".png"), road + name + ".png") << month;
        EXPECT_EQ(GetStoryCarPicture("官道"),
                  ResourceLoader::LoadAsset<engine::Sprite>(road + name + ".png"));
        EXPECT_EQ(InSeason(sealed), sealed) << "a letter looks the same all the year";
    }
}

// Nobody sweeps before a ruin from whose chimney he has his dinner.
TEST_F(Pictures, OfTheOldKitchenHaveItsRoofOnceMealsAreCookedThere) {
    // Fetched before the flag is set, since a later call would already give the mended picture.
    // The road is there to show that a picture without a part in this stays the same.
    auto fallen = GetStoryCarPicture("扫地"), plaque = GetStoryCarPicture("匾·灶房"),
         road = GetStoryCarPicture("官道");
    System<GameRecordSystem>().GameFlags().AddGameFlagNormal("碗筷·开饭", 1);
    EXPECT_EQ(GetStoryCarPicture("扫地"), GetStoryCarPicture("扫地-mended"));
    EXPECT_NE(GetStoryCarPicture("扫地"), fallen);
    EXPECT_NE(GetStoryCarPicture("匾·灶房"), plaque);
    EXPECT_EQ(GetStoryCarPicture("官道"), road);
}

}  // namespace
}  // namespace Vellmoor

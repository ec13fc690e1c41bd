/*
 * Tries the developers' tools from outside, by the messages, marks and numbers they produce. The
 * fixture listens for RunOneTestStory and keeps each key it hears, which shows whether a story was
 * really sent out. The tests of stories depend on static modes that the tools switch, so the order
 * of the calls inside a test matters.
 */
#include "round/developers/gm_tool.h"

#include "adventure/stories/adventure_messages.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/requests/request.h"
#include "app/loading/game_loading_state.h"
#include "game/config/game_screen_play_config.h"
#include "game/game_over_mark.h"
#include "game/parts_by_name.h"
#include "game/running_game.h"
#include "game/settings/common_setting.h"
#include "persist/tables/config_table.h"
#include "round/developers/test_fun_tool.h"
#include "round/game_over.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

class Developers : public RunningGame, public Listener {
  protected:
    Developers() {
        AddPartsByName();
        Listen(this, &Developers::OnStory);
    }
    // The modes are static and would outlive this fixture, leaving the next test in story mode.
    ~Developers() override {
        CommonSetting::GM_STORY_STEST_MODE = CommonSetting::GM_STORY_GTEST_MODE = false;
    }
    void OnStory(const RunOneTestStory& story) { stories.push_back(story.key); }

    std::vector<std::string> stories;
};

TEST_F(Developers, TryOutStoriesOneByOne) {
    std::string story = ConfigTable::GetAll<StoryEventConstruction>()[0]->key;
    GMTool::RunOneTestStory(story);
    // With neither mode entered, the call must send no message at all.
    EXPECT_THAT(stories, ElementsAre()) << "nobody tries out stories";

    GMTool::EnterStoryGameTest();
    EXPECT_EQ(GameLoadingState::s_targetState(), GameStatus::XingXia);
    GMTool::EnterStoryTest();
    EXPECT_FALSE(CommonSetting::GM_STORY_STEST_MODE);
    GMTool::RunOneTestStory(story);
    // An unknown key is reported as an error that names it, and no listener hears of it: stories
    // keeps the one valid key.
    GMTool::RunOneTestStory("没有这个故事");
    EXPECT_THAT(stories, ElementsAre(story));
    EXPECT_THAT(Errors(), ElementsAre(testing::HasSubstr("没有这个故事")));
}

TEST_F(Developers, EndTheGame) {
    int shown = 0;
    AnswerTo<ShowGameOver>([&](auto&) { ++shown; });
    GMTool::GM_ForceGameOver();
    Pass(1);
    EXPECT_TRUE(isGameOver());
    EXPECT_EQ(GameOverDesc(), "强制结束游戏！");
    EXPECT_EQ(shown, 1);
}

TEST_F(Developers, SeeWhatSuppliesCostAndHowDiceFall) {
    TestFunTool tool{.travelTest = {6, 2, 12}, .dicePoint = {100, 1}};
    EXPECT_FLOAT_EQ(tool.ComputeSupplyPrice(), 1.8f);
    // The price of one, 1.8, times the last number of travelTest: 1.8 * 12 = 21.6.
    EXPECT_FLOAT_EQ(tool.ComputeSupplySumPrice(), 21.6f);
    std::set<int> drawn;
    // The set is sorted, so its two ends are the lowest and highest point drawn; the many draws
    // are there to reach both.
    for (int i = 0; i < 2000; ++i) drawn.insert(tool.GetRandomDicePointForLv());
    EXPECT_EQ(*drawn.begin(), 11);
    EXPECT_EQ(*drawn.rbegin(), 70);
}

}  // namespace
}  // namespace Vellmoor

/*
 * Starts the application with small games and statuses that write a line into a shared diary from
 * their callbacks, and compares the diary with the expected order. Create sets up the game, Frame
 * and Frames let it run, and resetting game brings the lines of its end. What is thrown on the way
 * is expected in errors, so the tests can tell a logged failure from a silent one. Configurations
 * name classes without the "Test." under which they are registered.
 */
#include <gmock/gmock.h>

#include "app/core/status/zr_application_status_manager.h"
#include "diary.h"
#include "engine/loop/clock.h"
#include "log/game_debug.h"
#include "play_game.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct FirstStatus : ZRBaseApplicationStatus {
    void EnterStatusTestData() override { Note("test data"); }
    void OnEnterStatus() override { Note("first status"); }
};

struct NotingGame : ZRBaseGame {
    void OnApplicationAwake() override { Note("awake"); }
    // Debugging is switched off by the fixture and has to be switched on between this call and the
    // next. The words "late" and "early" would show that the framework started at the wrong
    // moment.
    void OnLauchBeforeFramework() override { Note(GameDebug::DebugActive() ? "late" : "before framework"); }
    void OnLauchAfterFramework() override { Note(GameDebug::DebugActive() ? "after framework" : "early"); }
    void LateFrameUpdate() override { Note("late frame"); }
    void OnApplicationQuit() override { Note("quit"); }
    void OnApplicationDestroy() override { Note("destroy"); }
};

// Fails in the first callback, while HalfLaunchedGame gets through the framework and fails after
// it.
struct HalfBoundGame : NotingGame {
    void OnApplicationAwake() override { throw Error("the tables are missing"); }
};
struct HalfLaunchedGame : NotingGame {
    void OnLauchAfterFramework() override { throw Error("the tables are missing"); }
};

class ApplicationTest : public PlayGame {
  protected:
    ApplicationTest() {
        GameDebug::SetDebugActive(false);
        Classes<ZRBaseApplicationStatus>().Add<FirstStatus>("Test.FirstStatus");
    }
    Diary& diary = TheDiary();
};

TEST_F(ApplicationTest, StartsTheGameAndItsFirstStatusInOrder) {
    Create<NotingGame>({.appMode = ApplicationMode::Release, .status = "FirstStatus"});
    Frame();
    // Done before the comparison, because "quit" and "destroy" are written only while the game
    // goes down.
    game.reset();
    EXPECT_THAT(diary, ElementsAre("awake", "before framework", "after framework", "first status",
                                   "late frame", "quit", "destroy"));
    EXPECT_FALSE(ZRApplicationManager::Instance());
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(ApplicationTest, LoadsTestDataOutsideTheRelease) {
    Create({.status = "FirstStatus"});
    Frame();
    EXPECT_THAT(diary, ElementsAre("test data", "first status"));
}

TEST_F(ApplicationTest, WithoutAGameClassNothingIsLaunched) {
    Create({.games = "Wand", .status = "FirstStatus"});
    Frames(2);
    // Two frames bring no further errors. The first message has the full name that was looked for,
    // the second has none.
    EXPECT_THAT(errors, ElementsAre("游戏类为空：Test.Wand", "游戏类为空："));
    EXPECT_THAT(diary, IsEmpty());
}

TEST_F(ApplicationTest, AGameThatFailsToStartEndsWithAnErrorCode) {
    // False takes the failure on awaking, true the one after the framework.
    for (bool bound : {false, true}) {
        errors.clear();
        diary.clear();
        bound ? Create<HalfLaunchedGame>({.status = "FirstStatus"}) : Create<HalfBoundGame>();
        // The second frame shows that a failed start isn't tried again and adds no errors.
        Frames(2);
        EXPECT_EQ(game->ExitCode(), 1);
        EXPECT_THAT(errors, ElementsAre("the tables are missing")) << "and nothing that hides it";
        EXPECT_THAT(diary, testing::Not(testing::Contains("first status")));
    }
}

TEST_F(ApplicationTest, PausesAndGoesOnAtTheSpeedItHad) {
    Create({.gameSpeed = 2});
    Frame();
    auto& application = *ZRApplicationManager::Instance();
    EXPECT_EQ(engine::TheClock().TimeScale(), 2);
    application.ResumeGame();
    EXPECT_EQ(application.GameSpeed(), 2) << "it was running";
    application.PauseGame();
    // The second pause must not remember 0 as the speed to go back to; resuming still gives 2.
    application.PauseGame();
    EXPECT_EQ(engine::TheClock().TimeScale(), 0);
    application.ResumeGame();
    EXPECT_EQ(engine::TheClock().TimeScale(), 2);
    // A negative speed becomes 0, and that counts as paused.
    application.SetGameSpeed(-3);
    EXPECT_EQ(application.GameSpeed(), 0);
    EXPECT_TRUE(application.IsGamePaused());
}

TEST_F(ApplicationTest, AFailingListenerIsLoggedAndTheNextFrameComes) {
    Create<NotingGame>({.status = "FirstStatus"});
    auto fails = [](auto...) { throw Error("broken brush"); };
    auto notes = [](const char* line) { return [line](auto...) { Note(line); }; };
    auto first = ZRApplicationManager::s_OnApplicationUpdate().Add(fails);
    auto pause = ZRApplicationManager::s_OnApplicationPause().Add(fails);
    auto afterPause = ZRApplicationManager::s_OnApplicationPause().Add(notes("heard of the pause"));
    auto quit = ZRApplicationManager::s_OnApplicationQuit().Add(fails);
    auto writesLog = ZRApplicationManager::s_OnApplicationQuit().Add(notes("log written"));
    Frame();
    // Drops the lines of the start; errors keeps the failure of the first frame.
    diary.clear();
    Frame();
    game->SetPaused(true);
    game.reset();
    // The pause isn't passed on to the listener behind the failing one, but quitting is, so the
    // log still gets written.
    EXPECT_THAT(diary, ElementsAre("late frame", "quit", "log written", "destroy"));
    // One from each of the two frames, one from the pause and one from quitting.
    EXPECT_THAT(errors, ElementsAre("broken brush", "broken brush", "broken brush", "broken brush"));
}

}  // namespace
}  // namespace Vellmoor

// The way from one part of the game to the next: what it takes, what it saves, and what becomes of it when
// something fails.
#include "app/flow/played_game.h"
#include "app/loading/modes.h"
#include "engine/loop/clock.h"
#include "engine/platform/sql.h"
#include "game/config/game_setting.h"
#include "game/game_over_mark.h"
#include "game/records/runtime_data.h"
#include "game/saves/vellmoor_game_save_mgr.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

double Now() {
    // Real time goes on while the game is paused, so the waits of a loading can be measured in
    // either case.
    return engine::TheClock().RealSeconds();
}

// A part of the game that needs no preparation, or as much as the test says.
struct Loader final : LoadingProcedure {
    // The program makes the loader itself, so the test reaches it through static members. They
    // outlast a test and are reset by the fixture.
    static inline double begun;
    static inline int count;
    static inline std::function<engine::Routine()> work;

    engine::Routine Load() override {
        begun = Now();
        ++count;
        // Calling an empty std::function would throw, so a loader without work finishes at once.
        if (work) co_await work();
    }
};

struct Arrival final : ZRBaseApplicationStatus {
    static inline double time;
    static inline int count;
    void OnEnterStatus() override {
        // Set against Loader::begun, this gives the time from the start of the loading to the
        // arrival.
        time = Now();
        ++count;
    }
};

class Loading : public PlayedGame {
  protected:
    Loading() {
        Windows().Init(std::make_unique<KTUIProvider>());
        // The three targets share one status and one loader, so the counts do not tell which of
        // them was reached.
        for (auto status : {GameStatus::GuanLi, GameStatus::Travel, GameStatus::Main})
            AddMode<Arrival, Loader>(status);
        Loader::count = Arrival::count = 0;
        Loader::work = {};
        RuntimeData::Instance()->LastRunGameState() = GameStatus::XingXia;
    }
    // The settings outlive a test, and some of the tests change them.
    ~Loading() override { GameSetting::Setting() = {}; }

    // The text stored for slot 0, empty as long as nothing has been saved.
    static std::string Slot0() {
        return engine::Settings().GetText(VellmoorGameSaveMgr::GetGameSaveDataPath(0));
    }
    bool Arrive(float seconds = 10) {
        // Ends with the first arrival, or with false when the time is up. The count must be 0
        // beforehand, or this returns without waiting for a new one.
        return Play([] { return Arrival::count > 0; }, seconds);
    }
    static bool IsAsked() { return IsOpen(popUp); }
    static constexpr char popUp[] = "UISystemPopUpTipsPanel";
};

TEST_F(Loading, SavesTheGameAsItIsTakenUpThere) {
    GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    EXPECT_EQ(Status(), "GameLoadingState");
    ASSERT_TRUE(Arrive());
    // With a save the way takes at least 1.2 seconds, against about 0.7 without one in the next
    // test. One grain of the clock is allowed for.
    EXPECT_GE(Arrival::time - Loader::begun, 1.2 - engine::Clock::grain);
    EXPECT_THAT(Slot0(), HasSubstr(R"("LastRunGameState":"4")"));
    EXPECT_EQ(Loader::count, 1);
}

TEST_F(Loading, SavesOnlyWhereThatIsDueAndAllowed) {
    struct Case {
        GameStatus target;
        bool save, isAutomatic, isGameOver;
        GameStatus lastRun;
    };
    for (auto [target, save, isAutomatic, isGameOver, lastRun] : {
             // Each case has its own reason not to save: not asked for, switched off, game over,
             // and two targets that are not saved even when all else allows it. The last column
             // shows that LastRunGameState moves on to GuanLi unless the game is over, and stays
             // as it was for Travel and Main.
             Case{GameStatus::GuanLi, false, true, false, GameStatus::GuanLi},
             Case{GameStatus::GuanLi, true, false, false, GameStatus::GuanLi},
             Case{GameStatus::GuanLi, true, true, true, GameStatus::XingXia},
             Case{GameStatus::Travel, true, true, false, GameStatus::XingXia},
             Case{GameStatus::Main, true, true, false, GameStatus::XingXia},
         }) {
        SCOPED_TRACE(NameOf(target));
        Arrival::count = 0;
        // An earlier round may have moved this on, so each round sets it again.
        RuntimeData::Instance()->LastRunGameState() = GameStatus::XingXia;
        GameSetting::Setting().GAME_AUTO_SAVE = isAutomatic;
        SetGameOverTag(isGameOver, "", "");
        GameLoadingState::LoadGameStatus(target, save);
        ASSERT_TRUE(Arrive());
        EXPECT_NEAR(Arrival::time - Loader::begun, 0.7, 0.06);
        EXPECT_EQ(Slot0(), "");
        EXPECT_EQ(RuntimeData::Instance()->LastRunGameState().Get(), lastRun);
    }
}

TEST_F(Loading, GoesOnWhileTheGameStandsStill) {
    // Paused before the loading starts, so waits that followed the game's own time would not end
    // within the two seconds given below.
    ZRApplicationManager::Instance()->PauseGame();
    GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    EXPECT_TRUE(Arrive(2));
    EXPECT_FALSE(Windows().uiOcclusionManager->IsFading());
    EXPECT_EQ(engine::TheClock().TimeScale(), 1) << "the next part moves again";
}

TEST_F(Loading, IsEndedByANewerRequest) {
    int finished = 0;
    // A coroutine made from a lambda reads its captures from the lambda object, so Loader::work
    // must keep it unchanged while the routine waits.
    Loader::work = [&]() -> engine::Routine {
        co_await engine::RealSeconds(1);
        ++finished;
    };
    GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    // Half of the loader's second has gone by when the second request comes, so the first has not
    // yet counted itself as finished.
    Play(0.5f);
    GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
    ASSERT_TRUE(Arrive());
    // Time enough for the first loading to finish and arrive, had it not been stopped.
    Play(5);
    EXPECT_EQ(finished, 1);
    EXPECT_EQ(Arrival::count, 1);
    EXPECT_EQ(GameLoadingState::s_targetState(), GameStatus::Travel);
    EXPECT_EQ(GameLoadingState::s_preState(), GameStatus::Start);  // where the game has been all the time
    // The first request was ended before its save, and the way to Travel makes none.
    EXPECT_EQ(Slot0(), "");
}

TEST_F(Loading, ThatFailsLeadsBackToTheMainMenu) {
    Loader::work = []() -> engine::Routine {
        co_await engine::RealSeconds(0.1f);
        throw Error("the road is gone");
    };
    GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    ASSERT_TRUE(Play(&IsAsked));
    // The question stays open and nothing else happens until the player answers it.
    Play(3);
    EXPECT_EQ(Arrival::count, 0);
    EXPECT_THAT(Errors(), testing::Contains(HasSubstr("the road is gone")));

    // The main menu uses the same loader, which would fail again if its work were left in place.
    Loader::work = {};
    ClickOn(popUp, "button1");
    ASSERT_TRUE(Arrive());
    EXPECT_EQ(GameLoadingState::s_targetState(), GameStatus::Main);
    EXPECT_EQ(Slot0(), "");
}

// A full disk must cost the player nothing but the save.
TEST_F(Loading, LetsThePlayerGoOnWhenTheGameCannotBeStored) {
    // Opens the settings file a second time beside the running game and carries out one statement
    // on it.
    auto change = [](const char* disk) { engine::OpenSqlFile(engine::DataFolder() + "/settings.db", disk); };
    // The round without a save comes first, because a save from the other one would still lie in
    // slot 0.
    for (bool triesAgain : {false, true}) {
        Arrival::count = 0;
        // From here on each new row in the settings table is refused, as it would be on a full
        // disk.
        change("CREATE TRIGGER full BEFORE INSERT ON settings BEGIN SELECT RAISE(FAIL, 'disk full'); END");
        GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
        ASSERT_TRUE(Play(&IsAsked));
        EXPECT_EQ(Arrival::count, 0);
        // The disk has room again before the answer is given, so a second try can succeed.
        change("DROP TRIGGER full");
        // The first button tries the save again, the second goes on without it.
        ClickOn(popUp, triesAgain ? "button1" : "button2");
        ASSERT_TRUE(Arrive());
        EXPECT_EQ(Slot0() != "", triesAgain);
    }
}

TEST_F(Loading, LeadsToAnotherPartOfTheSameStatusWhereThatIsMeant) {
    bool isMeant = false;
    // Added after the fixture's mode for the same status. Its condition is asked at each lookup:
    // while it is false the earlier mode holds, and once it is true this one takes its place.
    AddMode<ZRBaseApplicationStatus, Loader>(GameStatus::GuanLi, [&] { return isMeant; });
    EXPECT_EQ(ModeOf(GameStatus::GuanLi).statusName, FullClassName(typeid(Arrival)));
    isMeant = true;
    EXPECT_EQ(ModeOf(GameStatus::GuanLi).statusName, FullClassName(typeid(ZRBaseApplicationStatus)));
}

TEST_F(Loading, LeavesThePresentPartOnlyForOneThatCanBeReached) {
    // The fixture adds no mode for Meeting. The error comes before the present status is left, so
    // the game stays where it is.
    EXPECT_THROW(GameLoadingState::LoadGameStatus(GameStatus::Meeting, true), Error);
    EXPECT_EQ(Status(), "ZRBaseApplicationStatus");
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks how the program changes from one status to another and how procedures run inside a
 * status. The statuses and procedures below note each call in the diary, and errors collects what
 * they throw, so order and failures can be compared as lists. Some tests call the status manager
 * directly; those that need frames, routines or application updates call Launch first. The hard
 * cases are changes asked for while another is under way, from an exit, an update or a procedure
 * that is just being left.
 */
#include <gmock/gmock.h>

#include "app/core/status/zr_application_status_manager.h"
#include "diary.h"
#include "log/game_debug.h"
#include "play_game.h"

namespace Vellmoor {

// Named as the game's own would be, for they are found by their full names.
struct Teahouse : ZRBaseApplicationStatus {
    void EnterStatusTestData() override { Note("test data"); }
    void OnEnterStatus() override { Note("into the teahouse"); }
    void OnExitStatus() override {
        ZRBaseApplicationStatus::OnExitStatus();
        Note("out of the teahouse");
    }
    // Single letters, so that a row of updates can be joined into a pattern such as FUUF.
    void OnUpdate() override { Note("U"); }
    void OnFixedUpdate() override { Note("F"); }
};

struct Inn : ZRBaseApplicationStatus {
    // Defined further down, because it needs the complete types of its procedures, and Dinner in
    // turn names Inn.
    void OnEnterStatus() override;
};

// Leaves the status, and with it itself, in the middle of its own update.
struct Dinner : ZRProcedureBase {
    void OnEnter() override {
        // The owner must be found as the Inn it is and must not pass for a Teahouse.
        Note(GetOwneState<Inn>() != nullptr && GetOwneState<Teahouse>() == nullptr ? "dinner" : "lost");
        // This handler and the routine started next both use the procedure's members, so neither
        // may run once the procedure has ended.
        ZRApplicationManager::s_OnApplicationUpdate().Add(this, &Dinner::Smell);
        Start(Chew());
    }
    void OnUpdate() override {
        // The whole change happens inside this call: the procedure is left and ended before the
        // next line runs. That line still reads dish, so the object has to live until its own
        // update returns.
        ZRApplicationStatusManager::Instance()->EnterStatus<Teahouse>();
        Note("paid for " + dish);
    }
    void OnExit() override { Note("full"); }
    void OnDestroy() override { Note("dinner is over"); }

    void Smell() { Note("smells of " + dish); }
    engine::Routine Chew() {
        // Has no end of its own; it stops when the procedure that started it is left.
        for (;;) {
            Note("chewing " + dish);
            co_await engine::NextFrame();
        }
    }
    // With 27 characters it is longer than the usual small-string buffer, so the text lies on the
    // heap and goes with the object.
    std::string dish = "roast goose with plum sauce";
};

struct Welcome : ZRProcedureBase {
    void OnEnter() override { Note("welcome"); }
    void OnUpdate() override { ChangeProcedure<Dinner>(); }
    void OnExit() override { Note("seated"); }
    void OnDestroy() override { Note("welcome is over"); }
};

void Inn::OnEnterStatus() {
    Note("into the inn");
    // Both procedures are set up before the first is started, so Welcome can change to Dinner in
    // its very first update.
    InitProcedures<Welcome, Dinner>();
    StartProcedure<Welcome>();
}

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class StatusesTest : public PlayGame {
  protected:
    StatusesTest() { GameDebug::SetDebugActive(true); }
    ZRApplicationStatusManager* statuses = ZRApplicationStatusManager::Instance();
    Diary& diary = TheDiary();
};

TEST_F(StatusesTest, AStatusIsKeptAndEnteredAgain) {
    // A status asked for by its name must be registered first; the tests that give the type do
    // without.
    Classes<ZRBaseApplicationStatus>().Add<Teahouse>();
    statuses->EnterStatus("Vellmoor.Teahouse");
    auto& first = statuses->GetStatus<Teahouse>();
    // Enters the status that is already current: it is left, given its test data, and then
    // entered, in that order and on the same object.
    statuses->EnterTestModel("Vellmoor.Teahouse,Vellmoor");
    EXPECT_EQ(statuses->CurrentAppState(), &first) << "the name of a module makes no other status";
    EXPECT_THAT(diary,
                ElementsAre("into the teahouse", "out of the teahouse", "test data", "into the teahouse"));
}

TEST_F(StatusesTest, AnUnknownStatusLeavesThePresentOneAlone) {
    statuses->EnterStatus<Teahouse>();
    diary.clear();
    // The name is looked up before the present status is left, so the failure leaves no trace in
    // the diary.
    EXPECT_EQ(ErrorOf([&] { statuses->EnterStatus("Vellmoor.Moon"); }), "找不到状态：Vellmoor.Moon");
    EXPECT_EQ(statuses->CurrentAppState(), &statuses->GetStatus<Teahouse>());
    EXPECT_THAT(diary, IsEmpty());
}

TEST_F(StatusesTest, UpdatesFollowTheGateOfTheFixedSteps) {
    // Plays a row of calls, F for a fixed step and U for an update, and returns those that got
    // through to the status.
    auto run = [&](const char* order, float interval, float step) {
        statuses->SetUpdateDeltaTime(interval);
        diary.clear();
        for (; *order != 0; ++order) *order == 'F' ? statuses->AppFixedUpdate(step) : statuses->AppUpdate();
        std::string happened;
        for (const auto& line : diary) happened += line;
        return happened;
    };
    EXPECT_EQ(run("UF", 0, 0.02f), "") << "no status yet";
    statuses->EnterStatus<Teahouse>();
    // With an interval of 0 each fixed step passes. The two updates before the first of them are
    // dropped.
    EXPECT_EQ(run("UUFUUF", 0, 0.02f), "FUUF") << "nothing before the first fixed step";
    // Two steps of 0.125 fill the interval of 0.25. The second F passes and opens the way for two
    // updates, the third is too early and shuts out the next two, and the fourth passes again with
    // the update behind it.
    EXPECT_EQ(run("FFUUFUUFU", 0.25f, 0.125f), "FUUFU");
    // The third step brings the sum to 0.06 and so past 0.05; nine steps pass three times.
    EXPECT_EQ(run("FFFFFFFFF", 0.05f, 0.02f), "FFF");
    // Five steps of 0.02 make 0.1, so ten pass twice. Rounding in the sum must not put this off to
    // a sixth step.
    EXPECT_EQ(run("FFFFFFFFFF", 0.1f, 0.02f), "FF");
}

struct BrokenInn : ZRBaseApplicationStatus {
    void OnEnterStatus() override { throw Error("no bed is free"); }
    void OnUpdate() override { Note("the inn is open"); }
};

TEST_F(StatusesTest, AStatusThatFailsToEnterIsCurrentAllTheSame) {
    Launch();
    statuses->EnterStatus<BrokenInn>();
    // The error is caught and reported with a text saying that the change of status failed;
    // EnterStatus itself does not throw.
    EXPECT_THAT(errors, ElementsAre("游戏程序状态改变失败：no bed is free"));
    Frame();
    EXPECT_THAT(diary, ElementsAre("the inn is open"));
}

struct LeakyInn : ZRBaseApplicationStatus {
    void OnUpdate() override { throw Error("it rains in"); }
    void OnFixedUpdate() override { throw Error("the floor is wet"); }
};

TEST_F(StatusesTest, AStatusThatFailsInEveryFrameHoldsUpNothingElse) {
    Launch();
    int frames = 0;
    auto counting = ZRApplicationManager::s_OnApplicationUpdate().Add([&] { ++frames; });
    statuses->EnterStatus<LeakyInn>();
    Frames(8);
    // The counter is reached in all eight frames, although the status throws in each of them.
    EXPECT_EQ(frames, 8);
    // Eight failures of the same kind leave one entry each.
    EXPECT_THAT(errors, testing::UnorderedElementsAre("it rains in", "the floor is wet"));
}

// Whoever leaves it is sent on to the teahouse, wherever he wanted to go.
struct CrookedInn : ZRBaseApplicationStatus {
    void OnEnterStatus() override { Note("into the crooked inn"); }
    void OnExitStatus() override {
        Note("out of the crooked inn");
        // Asks for another status while the change that called this exit is still under way.
        ZRApplicationStatusManager::Instance()->EnterStatus<Teahouse>();
    }
};

TEST_F(StatusesTest, OfTwoChangesAtOnceOnlyTheNewestEnters) {
    Launch();
    statuses->EnterStatus<CrookedInn>();
    // Leaving the crooked inn enters the teahouse from within. When that returns, the change to
    // BrokenInn is out of date and dropped, so its failing OnEnterStatus is never called and
    // errors stays empty.
    statuses->EnterStatus<BrokenInn>();
    EXPECT_EQ(statuses->CurrentAppState(), &statuses->GetStatus<Teahouse>());
    EXPECT_THAT(diary, ElementsAre("into the crooked inn", "out of the crooked inn", "into the teahouse"));
    EXPECT_THAT(errors, IsEmpty());
}

struct SlowInn : ZRBaseApplicationStatus {
    // Runs before the status is entered; OnEnterStatus waits until handle is called.
    engine::Routine InChangeStatus(ChangStateFinish handle) override {
        Note("the gate opens");
        co_await engine::Seconds(0.1f);
        handle();
    }
    void OnEnterStatus() override { Note("into the slow inn"); }
};

TEST_F(StatusesTest, AStatusMayTakeItsTimeToBeEntered) {
    Launch();
    statuses->EnterStatus<SlowInn>();
    // Three frames of 0.02 seconds make 0.06, short of the 0.1 the gate takes. Three more make
    // 0.12.
    Frames(3);
    EXPECT_THAT(diary, ElementsAre("the gate opens"));
    Frames(3);
    EXPECT_THAT(diary, ElementsAre("the gate opens", "into the slow inn"));

    diary.clear();
    statuses->EnterStatus<SlowInn>();
    // The slow inn is left while its gate is still opening. Six frames are enough for the wait to
    // run out, and a late handle must not enter it.
    statuses->EnterStatus<Teahouse>();
    Frames(6);
    EXPECT_THAT(diary, testing::Not(testing::Contains("into the slow inn"))) << "he has gone on by then";
}

TEST_F(StatusesTest, AProcedureMayLeaveItsStatusFromItsOwnUpdate) {
    Launch();
    statuses->EnterStatus<Inn>();
    // In this one frame Welcome's update changes to Dinner, whose routine runs up to its first
    // wait at once, and the application update that follows already reaches Smell. Dinner's own
    // update has to wait for the next frame.
    Frame();
    EXPECT_THAT(diary,
                ElementsAre("into the inn", "welcome", "seated", "dinner",
                            "chewing roast goose with plum sauce", "smells of roast goose with plum sauce"));
    diary.clear();
    Frame();
    // Dinner is left, then both procedures end in the order they were set up, and the teahouse is
    // entered before the rest of Dinner's update runs. Neither Smell nor Chew is heard again, even
    // in this frame.
    EXPECT_THAT(diary, ElementsAre("full", "welcome is over", "dinner is over", "into the teahouse",
                                   "paid for roast goose with plum sauce"));
    diary.clear();
    Frames(2);
    EXPECT_THAT(diary, ElementsAre("F", "U", "F", "U")) << "nothing of the dinner is left";
    EXPECT_THAT(errors, IsEmpty());
}

// Something goes wrong whenever they leave.
struct Drunkard : ZRProcedureBase {
    // The handler must go when the drunkard does, although both of his parting calls throw.
    void OnEnter() override { ZRApplicationManager::s_OnApplicationUpdate().Add(this, &Drunkard::Sing); }
    void OnExit() override { throw Error("lost a shoe"); }
    void OnDestroy() override { throw Error("lost the other one"); }
    void Sing() { Note("sings"); }
};

TEST_F(StatusesTest, AProcedureThatFailsToLeaveHoldsNobodyUp) {
    Launch();
    auto& inn = statuses->GetStatus<Inn>();
    inn.InitProcedures<Drunkard, Dinner>();
    inn.StartProcedure<Drunkard>();
    // The error from OnExit is reported and Dinner is entered all the same.
    inn.ChangeProcedure<Dinner>();
    EXPECT_THAT(diary, ElementsAre("dinner", "chewing roast goose with plum sauce"));

    statuses->EnterStatus<Inn>();
    inn.InitProcedures<Drunkard>();
    inn.StartProcedure<Drunkard>();
    diary.clear();
    statuses->EnterStatus<Teahouse>();
    Frame();
    // No "sings" appears, so the handler is gone in spite of the failures.
    EXPECT_THAT(diary, ElementsAre("into the teahouse", "F", "U"));
    // The first shoe is lost in the change to Dinner; the other two errors come from leaving the
    // status, which first leaves the procedure and then ends it.
    EXPECT_THAT(errors, ElementsAre("lost a shoe", "lost a shoe", "lost the other one"));
}

// Takes leave of the whole status where only another procedure was asked for.
struct Hothead : ZRProcedureBase {
    void OnExit() override { ZRApplicationStatusManager::Instance()->EnterStatus<Teahouse>(); }
};

TEST_F(StatusesTest, AProcedureMayLeaveItsStatusWhileItIsLeft) {
    Launch();
    statuses->EnterStatus<Inn>();
    auto& inn = statuses->GetStatus<Inn>();
    inn.InitProcedures<Hothead, Dinner>();
    inn.StartProcedure<Hothead>();
    diary.clear();
    // The exit of Hothead leaves the whole inn. Dinner is ended without having been entered, and
    // the change that was under way must not enter it afterwards, so no "dinner" line appears.
    inn.ChangeProcedure<Dinner>();
    EXPECT_THAT(diary, ElementsAre("dinner is over", "into the teahouse"));
    Frame();
    EXPECT_EQ(statuses->CurrentAppState(), &statuses->GetStatus<Teahouse>());
}

TEST_F(StatusesTest, AnInnEnteredAgainHasNewProcedures) {
    // The manager keeps the Inn object between visits, but its procedures end when it is left and
    // are set up anew when it is entered.
    for (int visit = 0; visit < 2; ++visit) {
        statuses->EnterStatus<Inn>();
        auto& inn = statuses->GetStatus<Inn>();
        EXPECT_TRUE(inn.HasProcedure<Dinner>());
        statuses->EnterStatus<Teahouse>();
        EXPECT_FALSE(inn.HasProcedure<Dinner>());
    }
}

TEST_F(StatusesTest, MisuseOfProceduresIsAnError) {
    // Made by hand and not entered, so it starts without procedures.
    Inn inn;
    EXPECT_EQ(ErrorOf([&] { inn.ChangeProcedure<Dinner>(); }), "当前流程为空");
    EXPECT_EQ(ErrorOf([&] { inn.StartProcedure<Dinner>(); }), "流程为空：");
    EXPECT_EQ(ErrorOf([&] { inn.GetProcedure(""); }), "State type is invalid.");
    // The error names the class that stands twice. Welcome can be started afterwards in spite of
    // it.
    EXPECT_EQ(ErrorOf([&] { inn.InitProcedures<Welcome, Dinner, Welcome>(); }),
              "存在重复的流程：Vellmoor.Welcome");
    inn.StartProcedure<Welcome>();
    // An unknown name fails before Welcome is left, so "seated" is not noted.
    EXPECT_EQ(ErrorOf([&] { inn.ChangeProcedure("Vellmoor.Breakfast"); }),
              "获取流程为空：Vellmoor.Breakfast");
    EXPECT_THAT(diary, ElementsAre("welcome")) << "a procedure is only left for one that is there";
    // A procedure outside of any status has no owner to carry out the change.
    EXPECT_EQ(ErrorOf([] { Welcome().OnUpdate(); }), "流程转换失败，持有者为空：");
}

}  // namespace
}  // namespace Vellmoor

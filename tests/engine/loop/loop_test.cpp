/*
 * Drives a Loop through frames of chosen lengths and checks what happens, how often and in which
 * order. Program writes the callbacks it gets into a diary, and routines, phase listeners and
 * calls to the main thread can write into the same one. The tests then compare the whole diary or
 * count one kind of entry. Program and the routines hold the diary by reference, so it is declared
 * before the loop and outlives it.
 */
#include <gmock/gmock.h>

#include <thread>

#include "engine/loop/clock.h"
#include "engine/loop/frame_phases.h"
#include "engine/loop/main_thread.h"
#include "engine/loop/routine.h"
#include "engine/play.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;

using Diary = std::vector<std::string>;

class Program : public Application {
  public:
    explicit Program(Diary& diary) : diary_(diary) {}

    void OnCreate() override { diary_.push_back("create"); }
    void OnStart() override { diary_.push_back("start"); }
    void OnFixedStep() override { diary_.push_back("fixed step"); }
    // Throws each time, so the tests also show that the rest of the frame still runs after a
    // failing callback.
    void OnFrame() override {
        diary_.push_back("frame");
        throw Error("every time");
    }
    void OnLateFrame() override { diary_.push_back("late frame"); }
    void OnGuiPass() override { diary_.push_back("gui"); }
    void OnPause(bool paused) override { diary_.push_back(paused ? "pause" : "go on"); }
    void OnQuit() override { diary_.push_back("quit"); }
    void OnDestroy() override { diary_.push_back("destroy"); }

  private:
    Diary& diary_;
};

// Awaits the same object again and again. It is taken by value and lives in the routine's own
// frame, unlike the diary, which belongs to the test.
template <class Wait>
Routine Repeat(Wait wait, Diary& diary, std::string name) {
    for (;;) {
        co_await wait;
        diary.push_back(name);
    }
}

class LoopTest : public Play {};

TEST_F(LoopTest, AFrameHasItsOrder) {
    Diary diary;
    Loop loop(std::make_unique<Program>(diary));
    StartRoutine(Repeat(FixedStep(), diary, "after fixed step"));
    StartRoutine(Repeat(NextFrame(), diary, "routine"));
    StartRoutine(Repeat(EndOfFrame(), diary, "end of frame"));
    auto input = TheFrame().input.Add([&] { diary.push_back("input"); });
    auto draw = TheFrame().draw.Add([&] { diary.push_back("draw"); });
    RunOnMainThread([&] { diary.push_back("main thread call"); });

    // A fixed step takes 0.02 seconds, so 0.04 brings two of them, each followed by the routines
    // that wait for it.
    loop.RunFrame(0.04f);
    EXPECT_THAT(diary, ElementsAre("create", "start", "main thread call", "input", "fixed step",
                                   "after fixed step", "fixed step", "after fixed step", "frame", "routine",
                                   "late frame", "draw", "gui", "end of frame"));
    diary.clear();
    loop.SetPaused(true);
    // Pausing what is paused already must not call OnPause again, so the diary has a single
    // "pause".
    loop.SetPaused(true);
    loop.SetPaused(false);
    // Quitting does not cut a frame short: the next one runs to its end, and only then come "quit"
    // and "destroy". The second call to RunFrame adds nothing to the diary.
    Loop::Quit(3);
    EXPECT_FALSE(loop.RunFrame(0.001f));
    EXPECT_FALSE(loop.RunFrame(0.001f));
    EXPECT_THAT(diary, ElementsAre("pause", "go on", "input", "frame", "routine", "late frame", "draw", "gui",
                                   "end of frame", "quit", "destroy"));
    EXPECT_EQ(loop.ExitCode(), 3);
    EXPECT_THAT(errors, ElementsAre("every time", "every time")) << "a failing callback comes again";
}

TEST_F(LoopTest, RestsInTheBackgroundWhereItIsTold) {
    Diary diary;
    Loop loop(std::make_unique<Program>(diary));
    auto framesWithoutFocus = [&] {
        diary.clear();
        loop.SetFocus(false);
        for (int i = 0; i < 3; ++i) loop.RunFrame(1);
        loop.SetFocus(true);
        return std::count(diary.begin(), diary.end(), "frame");
    };
    EXPECT_EQ(framesWithoutFocus(), 3);
    EXPECT_EQ(TheClock().Seconds(), 3);
    Loop::RunInBackground(false);
    EXPECT_EQ(framesWithoutFocus(), 0);
    EXPECT_EQ(TheClock().Seconds(), 3) << "no time has gone by";
}

TEST_F(LoopTest, CatchesUpWithNoMoreFixedStepsThanItCanBear) {
    Diary diary;
    Loop loop(std::make_unique<Program>(diary));
    auto stepsIn = [&](float seconds) {
        diary.clear();
        loop.RunFrame(seconds);
        return std::count(diary.begin(), diary.end(), "fixed step");
    };
    EXPECT_EQ(stepsIn(0.1f), 5);
    // An hour would be 180,000 steps. 25 of them run and the rest is given up, not saved, as the
    // next short frame with no step shows.
    EXPECT_EQ(stepsIn(3600), 25);
    EXPECT_EQ(stepsIn(0.001f), 0);
    // Fixed steps follow the scaled time, so none comes while it stands still.
    TheClock().SetTimeScale(0);
    EXPECT_EQ(stepsIn(0.1f), 0);
}

TEST_F(LoopTest, OtherThreadsBringTheirResultsHome) {
    int sum = 0;
    std::vector<std::thread> threads;
    for (int i = 1; i <= 4; ++i) {
        threads.emplace_back([&sum, i] {
            // The sum needs no lock, because the threads only hand over the calls and the main
            // thread alone runs them.
            for (int k = 0; k < 100; ++k) RunOnMainThread([&sum, i] { sum += i; });
        });
    }
    RunOnMainThread([] { throw Error("broken parcel"); });
    Frames(2);
    for (auto& thread : threads) thread.join();
    // Calls may arrive until the threads are joined, so one more frame collects the last. The sum
    // is 100 * (1 + 2 + 3 + 4) = 1000.
    Frame();
    EXPECT_EQ(sum, 1000);
    EXPECT_THAT(errors, ElementsAre("broken parcel"));
}

TEST_F(LoopTest, TheClockMovesByHandAlone) {
    auto& clock = TheClock();
    auto dawn = DateTime::Of(2024, 2, 29, 23, 59, 59);
    clock.TakeByHand(dawn);
    int64_t ticks = clock.Ticks();
    Frame(0.5f);
    clock.MoveBy(1);
    // Half a second from the frame and one by MoveBy make 1.5 seconds, at ten million ticks a
    // second. They lead from the last second of 29 February in a leap year into 1 March.
    EXPECT_EQ(clock.Ticks() - ticks, 15'000'000);
    EXPECT_EQ(clock.UtcNow().ToText("yyyy-MM-dd HH:mm:ss.f"), "2024-03-01 00:00:00.5");
}

}  // namespace
}  // namespace Vellmoor::engine

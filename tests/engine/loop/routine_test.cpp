/*
 * Checks when routines run, how long they wait, what ends them and who gets their errors and
 * values. Small coroutines leave marks in `steps`, the tests move time with Frame and Frames, and
 * then the marks are compared. A routine may end with its last line, by Stop, with the component
 * that started it, or by an error. Many take their variables by reference, so these must live for
 * as long as the routine may still use them.
 */
#include "engine/loop/routine.h"

#include "engine/loop/clock.h"
#include "engine/loop/main_thread.h"
#include "engine/play.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {
namespace {

struct Worker : Component {
    // Changes the value, so that a routine which looks at it can tell whether its owner has been
    // destructed.
    ~Worker() override { value = -1; }
    int value = 0;
};

class RoutineTest : public Play {
  protected:
    Handle<Node> node = Node::Create("home");
    Handle<Worker> worker = &node->Add<Worker>();
    std::vector<std::string> steps;
};

// As a local of a coroutine it is destroyed with the other locals, however the routine ends.
// "left" in the list therefore marks the moment when the routine's frame is cleaned up.
struct Farewell {
    std::vector<std::string>& steps;
    ~Farewell() { steps.push_back("left"); }
};

// The handle is taken by reference because the first step runs before Start has returned it. It is
// filled by the time the second step uses it.
Routine Steps(std::vector<std::string>& steps, const RoutineHandle& self) {
    Farewell farewell{steps};
    steps.push_back("first");
    co_await NextFrame();
    steps.push_back("second");
    // Stop does not interrupt the code that calls it. The routine goes on to its next co_await and
    // ends there.
    self.Stop();
    steps.push_back("still here");
    co_await NextFrame();
    steps.push_back("never");
}

Routine EndItsOwner(Worker& worker, std::vector<std::string>& steps) {
    Farewell farewell{steps};
    co_await NextFrame();
    worker.GetNode().Destroy();
    steps.push_back("value " + std::to_string(worker.value));  // its memory is still there
    co_await NextFrame();
    steps.push_back("never");
}

// The co_await makes this a coroutine even when it is not reached. The error is thus kept by the
// routine in both cases and does not fly out of the call that starts it.
Routine Fail(bool atOnce) {
    if (!atOnce) co_await NextFrame();
    throw Error("no tea left");
}

TEST_F(RoutineTest, RunsFromItsFirstStepToItsEndByStopOwnerOrError) {
    RoutineHandle self;
    self = worker->Start(Steps(steps, self));
    EXPECT_EQ(steps, (std::vector<std::string>{"first"})) << "the first step runs inside the start call";
    Frames(3);
    EXPECT_EQ(steps, (std::vector<std::string>{"first", "second", "still here", "left"}))
        << "stopped from inside";
    EXPECT_FALSE(self.IsRunning());

    steps.clear();
    auto orphan = worker->Start(EndItsOwner(*worker, steps));
    Frames(3);
    EXPECT_EQ(steps, (std::vector<std::string>{"value 0", "left"})) << "its owner was destroyed";
    EXPECT_FALSE(orphan.IsRunning());

    for (bool atOnce : {true, false}) {
        errors.clear();
        auto failed = StartRoutine(Fail(atOnce));
        Frames(2);
        EXPECT_EQ(errors, std::vector<std::string>{"no tea left"});
        EXPECT_FALSE(failed.IsRunning());
        EXPECT_THROW(std::rethrow_exception(failed.Error()), Error) << "its starter can see the error";
    }
}

// The result keeps the value it had before until the wait is over, so the -1 in the tests means
// that the routine never came that far.
template <class Wait>
Routine CountFrames(Wait wait, int64_t& frames) {
    int64_t start = TheClock().FrameNumber();
    co_await wait;
    frames = TheClock().FrameNumber() - start;
}

TEST_F(RoutineTest, WaitsAsLongAsItWasTold) {
    TheClock().SetTimeScale(0.5f);
    // At half speed a frame brings 0.01 seconds of the 0.02 that a fixed step needs. This frame
    // brings the first half, so the step that `step` waits for comes with the next one.
    Frame();
    int64_t next = -1, scaled = -1, real = -1, step = -1, condition = -1, end = -1, none = -1;
    StartRoutine(CountFrames(NextFrame(), next));
    // A frame lasts 0.02 seconds here. 0.1 real seconds are 5 frames, and 0.1 scaled seconds at
    // half speed are 10.
    StartRoutine(CountFrames(Seconds(0.1f), scaled));
    StartRoutine(CountFrames(RealSeconds(0.1f), real));
    // Even a wait of no length lasts until the next frame.
    StartRoutine(CountFrames(Seconds(0), none));
    StartRoutine(CountFrames(FixedStep(), step));
    StartRoutine(CountFrames(EndOfFrame(), end));
    // Started after the routine that sets `real`, so its condition is asked later within the same
    // frame and finds the new value at once.
    StartRoutine(CountFrames(Until([&] { return real > 0; }), condition));
    Frames(12);
    EXPECT_EQ(next, 1);
    EXPECT_EQ(real, 5);
    EXPECT_EQ(scaled, 10);
    EXPECT_EQ(none, 1);
    EXPECT_EQ(step, 1);
    EXPECT_EQ(end, 1);
    EXPECT_EQ(condition, 5) << "a condition sees what happened in the same frame";
}

TEST_F(RoutineTest, TheNextFrameIsNeverTheOneThatRuns) {
    int64_t frames = -1;
    // Calls to the main thread run earlier in a frame than its routines. A wait that looked only
    // at whose turn comes next would be over in the same frame, and the count would be 0.
    RunOnMainThread([&] { StartRoutine(CountFrames(NextFrame(), frames)); });  // before the frame's routines
    Frames(3);
    EXPECT_EQ(frames, 1);
}

// The condition destroys the owner of the routine that is waiting for it, and then still uses
// `own`, which lives in that routine's frame. The frame must therefore stay until the condition
// has returned. The text is long so that it has memory of its own, where a use after its release
// is more likely to show.
Routine WaitForTheEndOf(Worker& worker, std::vector<std::string>& steps) {
    Farewell farewell{steps};
    std::string own = "words that are too long to fit into the string itself";
    co_await Until([&] {
        worker.GetNode().Destroy();
        steps.push_back(own);
        return false;
    });
    steps.push_back("never");
}

TEST_F(RoutineTest, AConditionMayEndItsOwnRoutine) {
    auto waiting = worker->Start(WaitForTheEndOf(*worker, steps));
    Frames(2);
    // The words stand there once, so the condition was not asked again in the second frame.
    ASSERT_EQ(steps.size(), 2u);
    EXPECT_EQ(steps[1], "left");
    EXPECT_FALSE(waiting.IsRunning());
}

TEST_F(RoutineTest, GoesOnWhileHiddenUnlessToldOtherwise) {
    int64_t stays = -1, ends = -1;
    auto staying = worker->Start(CountFrames(Seconds(0.1f), stays));
    // The last argument ties the routine to its node being active: hiding the node ends it, and on
    // a hidden node it does not even begin.
    auto ending = worker->Start(CountFrames(Seconds(0.1f), ends), true);
    node->SetActive(false);
    EXPECT_FALSE(ending.IsRunning());
    EXPECT_FALSE(worker->Start(CountFrames(NextFrame(), ends), true).IsRunning());
    Frames(6);
    EXPECT_EQ(stays, 5);
    EXPECT_EQ(ends, -1);
}

// With 0 frames it never suspends and is over within the call.
Routine Tell(std::vector<std::string>& steps, std::string words, int frames) {
    Farewell farewell{steps};
    while (frames-- > 0) co_await NextFrame();
    steps.push_back(words);
}

// Shows both ways to wait for another routine. Awaiting the routine itself works like a call, and
// its error is thrown here. Awaiting the handle of one that was started apart only waits for its
// end, and the error has to be asked for.
Routine TellAll(std::vector<std::string>& steps) {
    co_await Tell(steps, "at once", 0);
    co_await Tell(steps, "later", 2);
    try {
        co_await Fail(false);
    } catch (const Error& error) {
        steps.push_back(error.what());
    }
    auto apart = StartRoutine(Fail(false));
    co_await apart;
    steps.push_back(apart.Error() ? "it failed apart" : "?");
}

TEST_F(RoutineTest, CallsAnotherAsAFunctionAndWaitsForAnotherThatGoesItsOwnWay) {
    auto handle = worker->Start(TellAll(steps));
    Frames(6);
    // "left" comes before the caller's next mark, so the locals of a called routine are gone when
    // its caller goes on.
    EXPECT_EQ(steps, (std::vector<std::string>{"at once", "left", "later", "left", "no tea left",
                                               "it failed apart"}));
    EXPECT_FALSE(handle.IsRunning());
    EXPECT_EQ(errors.size(), 1u) << "an error that its caller gets is not logged";
}

// Stops the routine that is waiting for it and then reads a string of that routine. This works
// only if the caller's frame is kept until this one reaches its next wait.
Routine StopTheCaller(std::vector<std::string>& steps, const RoutineHandle& caller,
                      const std::string& callersOwn, bool atOnce) {
    if (!atOnce) co_await NextFrame();
    caller.Stop();
    steps.push_back(callersOwn);  // lives in the caller's frame
    co_await NextFrame();
    steps.push_back("never");
}

Routine CallOneThatStopsIt(std::vector<std::string>& steps, const RoutineHandle& self, bool atOnce) {
    Farewell farewell{steps};
    std::string own = "words that are too long to fit into the string itself";
    co_await NextFrame();
    co_await StopTheCaller(steps, self, own, atOnce);
    steps.push_back("never");
}

TEST_F(RoutineTest, EndsOnlyAfterTheOneThatItCalled) {
    // The caller is stopped once during the first step of the called routine, before that has ever
    // suspended, and once a frame later.
    for (bool atOnce : {true, false}) {
        steps.clear();
        RoutineHandle handle;
        // The handle is declared on a line of its own because the routine refers to it and uses it
        // only after Start has returned.
        handle = worker->Start(CallOneThatStopsIt(steps, handle, atOnce));
        Frames(4);
        ASSERT_EQ(steps.size(), 2u);
        EXPECT_EQ(steps[1], "left");
        EXPECT_FALSE(handle.IsRunning());
    }
}

// Takes a copy of the Completion. Copies share one state, so finishing the test's own object wakes
// the routine.
Routine Await(Completion work, std::string& result) {
    try {
        co_await work;
        result = "done";
    } catch (const Error& error) {
        result = error.what();
    }
}

TEST_F(RoutineTest, WaitsForWhatFinishesElsewhere) {
    Completion request, refused;
    std::string answer, refusal, late;
    StartRoutine(Await(request, answer));
    StartRoutine(Await(refused, refusal));
    Frame();
    EXPECT_EQ(answer, "");
    request.Finish();
    refused.Fail(std::make_exception_ptr(Error("404")));
    Frame();
    EXPECT_EQ(answer, "done");
    EXPECT_EQ(refusal, "404");
    StartRoutine(Await(refused, late));
    EXPECT_EQ(late, "404") << "what is over already needs no frame";
}

RoutineOf<std::unique_ptr<int>> Count(std::vector<std::string>& steps, int guests, int frames) {
    Farewell farewell{steps};
    while (frames-- > 0) co_await NextFrame();
    if (guests < 0) throw Error("the inn is closed");
    co_return std::make_unique<int>(guests);  // a value that can only be moved
}

RoutineOf<int> Sum(std::vector<std::string>& steps) {
    // The pointer is a temporary, so its number is copied out before the end of the line releases
    // it.
    int atOnce = *co_await Count(steps, 3, 0);
    int later = *co_await Count(steps, 4, 2);
    co_return atOnce + later;
}

Routine Greet(std::vector<std::string>& steps) {
    int guests = co_await Sum(steps);
    steps.push_back(std::to_string(guests));
    try {
        co_await Count(steps, -1, 1);
    } catch (const Error& error) {
        steps.push_back(error.what());
    }
}

TEST_F(RoutineTest, BringsAValueOrAnErrorToTheOneThatCalledIt) {
    auto greeting = worker->Start(Greet(steps));
    Frames(5);
    // The first two "left" are from the counts that give 3 and 4, which make 7. The third is from
    // the count that fails: its locals are gone before the caller catches the error.
    EXPECT_EQ(steps, (std::vector<std::string>{"left", "left", "7", "left", "the inn is closed"}));
    EXPECT_FALSE(greeting.IsRunning());
    EXPECT_TRUE(errors.empty());
}

TEST_F(RoutineTest, AValueThatNobodyWaitsForAnyLongerIsDropped) {
    worker->Start(Greet(steps));
    // After one frame the first count is over and the second has waited one of its two frames.
    // Destroying the node now ends Greet, Sum and the count together, so there is no sum.
    Frame();
    node->Destroy();
    Frames(4);
    EXPECT_EQ(steps, (std::vector<std::string>{"left", "left"})) << "the second count ended with its asker";
    EXPECT_TRUE(errors.empty());
}

Routine AwaitResult(CompletionOf<std::string> work, std::string& result) {
    try {
        result = co_await work;
    } catch (const Error& error) {
        result = error.what();
    }
}

TEST_F(RoutineTest, GetsTheResultOfWhatFinishesElsewhere) {
    CompletionOf<std::string> request, refused;
    std::string answer, refusal, late;
    StartRoutine(AwaitResult(request, answer));
    StartRoutine(AwaitResult(refused, refusal));
    Frame();
    EXPECT_EQ(answer, "");
    // Calling it finishes the work, with the arguments given to the constructor of the result: 3
    // and 'a' make the string "aaa".
    std::function<void(size_t, char)> callback = request;  // as whoever does the work may see it
    callback(3, 'a');
    refused.Fail(std::make_exception_ptr(Error("404")));
    Frame();
    EXPECT_EQ(answer, "aaa");
    EXPECT_EQ(refusal, "404");
    // The result stays in the shared state after the first routine has read it, so a later one
    // gets it too.
    StartRoutine(AwaitResult(request, late));
    EXPECT_EQ(late, "aaa") << "what is over already needs no frame";
}

TEST_F(RoutineTest, LeavesNothingBehindWhenTheProcessEnds) {
    // Static, so the handle lives on after everything that it refers to has been cleared. It must
    // then say that nothing is running.
    static RoutineHandle kept;
    kept = StartRoutine(Tell(steps, "never", 1000));
    StartRoutine(TellAll(steps));
    ClearProcessWide();
    EXPECT_FALSE(kept.IsRunning());
    // Clearing also destroys the locals of routines that were still waiting, which is what writes
    // this last mark.
    EXPECT_EQ(steps.back(), "left");
}

}  // namespace
}  // namespace Vellmoor::engine

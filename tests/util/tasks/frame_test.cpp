// What runs on the main thread: bundled steps that fill a frame, delayed calls, work that others post.
#include <gtest/gtest.h>

#include <thread>

#include "engine/loop/application.h"
#include "engine/loop/clock.h"
#include "engine/loop/routine.h"
#include "engine/scene/node.h"
#include "util/container/singleton_mb.h"
#include "util/tasks/kt_frame_cost_board.h"
#include "util/tasks/kt_routine_bundler.h"
#include "util/tasks/kt_utils_ex.h"
#include "util/tasks/main_thread_dispatcher.h"

namespace Vellmoor {
namespace {

// Each test gets a new loop on cleared process-wide state. The loop goes before the final
// clearing, so that it does not outlive the state it was made with.
class Frames : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        loop = std::make_unique<engine::Loop>(std::make_unique<engine::Application>());
    }
    void TearDown() override {
        loop.reset();
        ClearProcessWide();
    }
    void Run(int frames) {
        for (int i = 0; i < frames; ++i) loop->RunFrame(0.1f);
    }

    std::unique_ptr<engine::Loop> loop;
};

// The count goes up only after co_await returns, so a step that ends its frame is counted in the
// next one. The routine keeps a reference to steps, which has to outlive it.
engine::Routine CountTo(int end, int maxMS, int stepMS, int& steps) {
    KTRoutineBundler bundler(maxMS);
    for (steps = 0; steps < end; ++steps) {
        std::this_thread::sleep_for(std::chrono::milliseconds(stepMS));
        co_await bundler.Step();
    }
}

TEST_F(Frames, HoldAsManyStepsAsTheirTimeAllows) {
    int light = 0, heavy = 0, other = 0;
    engine::StartRoutine(CountTo(100, 10'000, 0, light));
    // With ten seconds to spend, all steps run inside StartRoutine, before any frame.
    EXPECT_EQ(light, 100);

    engine::StartRoutine(CountTo(100, 5, 10, heavy));
    engine::StartRoutine(CountTo(100, 5, 10, other));
    // The first step of 10 ms already exceeds the 5 ms allowed, so each routine waits before its
    // first count.
    EXPECT_EQ(heavy, 0);
    Run(3);
    EXPECT_EQ(heavy, 3);
    EXPECT_EQ(other, 3) << "each gets a step in each frame";
    // Two routines sleep 10 ms each in a frame, and both are added to the same board.
    EXPECT_GE(KTFrameCostBoard::Current().KTCoutineCost, 0.02f);
    EXPECT_TRUE(KTUtilsEx::ElaspsedThisFrame() >= 0.02f);
}

TEST_F(Frames, BringDelayedCalls) {
    std::string calls;
    // Even without a delay the call waits for the next frame.
    KTUtilsEx::CallWithDelay([&] { calls += 'a'; }, 0);
    KTUtilsEx::CallWithDelay([&] { calls += 'b'; }, 0.25f);
    EXPECT_EQ(calls, "");
    Run(1);
    EXPECT_EQ(calls, "a");
    // Frames last 0.1 s, so 0.25 s have passed only in the third.
    Run(2);
    EXPECT_EQ(calls, "ab");
}

TEST_F(Frames, AreFullWithTheDrawingThatIsStillToCome) {
    engine::TheClock().SetTargetFrameRate(30);
    auto& board = KTFrameCostBoard::Current();
    // The drawing time of the last frame is counted as at least 5 ms and at most 20 ms, so one
    // very slow or empty drawing does not distort the estimate.
    for (auto [drawing, counted] : {std::pair(0.5f, 0.02f), {0.01f, 0.01f}, {0.f, 0.005f}}) {
        board.RenderCost = drawing;
        board.Clear();
        EXPECT_EQ(KTUtilsEx::LastRenderCostModified(), counted);
    }
    Run(1);
    EXPECT_EQ(KTUtilsEx::TriggerNewFrame(), 0);
    engine::TheClock().SetTargetFrameRate(1);  // a busy machine may stop here for a while
    EXPECT_FALSE(KTUtilsEx::IsOverOneFrame());
    engine::TheClock().SetTargetFrameRate(30);
    // A frame at 30 per second has 33.3 ms. The sleep of 29 ms and the least drawing time of 5 ms
    // make 34, which is over it.
    std::this_thread::sleep_for(std::chrono::milliseconds(29));
    EXPECT_TRUE(KTUtilsEx::IsOverOneFrame());
}

TEST_F(Frames, TakeOverWorkFromOtherThreads) {
    MainThreadPosterByDispatcher dispatcher;
    std::thread::id ranOn;
    // The thread is joined before the frame runs, so the work is posted by then and must still
    // wait for the main thread.
    std::thread([&] { dispatcher.Post([&] { ranOn = std::this_thread::get_id(); }); }).join();
    Run(1);
    EXPECT_EQ(ranOn, std::this_thread::get_id());
}

struct Hub : SingletonMB<Hub> {
    int calls = 0;
};

TEST_F(Frames, HaveOneHubThatIsFoundOrMade) {
    auto node = engine::Node::Create("旧");
    Hub& found = node->Add<Hub>();
    EXPECT_EQ(&Hub::Instance(), &found);
    // A Hub made directly, not through Add or Instance, is refused.
    EXPECT_THROW(Hub(), Error);

    node->Destroy();
    // The old one went with its node, so Instance makes another on a node of its own and keeps to
    // it.
    Hub& made = Hub::Instance();
    EXPECT_EQ(made.GetNode().Name(), "(singleton) Hub");
    EXPECT_EQ(&Hub::Instance(), &made);
}

}  // namespace
}  // namespace Vellmoor

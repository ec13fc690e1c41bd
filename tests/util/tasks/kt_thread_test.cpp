// Background work is counted under its name, and an error in it ends neither the process nor the counting.
#include <gtest/gtest.h>

#include "base/errors.h"
#include "base/process_wide.h"
#include "util/tasks/auto_reset_event.h"
#include "util/tasks/kt_thread.h"
#include "util/tasks/kt_thread_counter.h"

namespace Vellmoor {
namespace {

struct Courier {
    void Send(std::function<void()> action) { thread.Start(std::move(action)); }

    // The template and the lambda inside are there to show that neither finds its way into the
    // name.
    template <class T>
    std::string Name() const {
        auto name = [] { return GetCallingClassAndMethodName(); };
        return name();
    }

    // Members are destroyed in reverse order, so this one is released after thread, and its
    // deleter tells that the thread member is gone.
    std::shared_ptr<void> atLast;
    KTThread thread;
};

std::string Dump() {
    return KTThreadCounter::DumpRunningThread("运行：", ", ", "无");
}

class Threads : public testing::Test {
  protected:
    void SetUp() override { ClearProcessWide(); }
    void TearDown() override { ClearProcessWide(); }
};

TEST_F(Threads, AreNamedAfterTheMethodThatStartsThem) {
    EXPECT_EQ(Dump(), "无");
    {
        // Declared before courier and so destroyed after it, because the running action refers to
        // it.
        AutoResetEvent end;
        Courier courier;
        courier.Send([&] { end.Wait(std::chrono::seconds(10)); });
        // A second start is refused while the first action still runs.
        EXPECT_THROW(courier.Send([] {}), Error);
        end.Set();
    }
    // The name stays listed with 0 after its thread has ended.
    EXPECT_EQ(Dump(), "运行：[Courier.Send]:0");
    EXPECT_EQ((Courier().Name<std::pair<int, char>>()), "Courier.Name");
}

TEST_F(Threads, MayBeTheLastToHoldTheirOwner) {
    AutoResetEvent end;
    auto courier = std::make_shared<Courier>();
    // A shared_ptr made with a deleter calls it even for a null pointer.
    courier->atLast = std::shared_ptr<void>(nullptr, [&](void*) { end.Set(); });
    // Taken beforehand, because the next line moves courier into the action while calling through
    // it.
    auto* sender = courier.get();
    // The action is now the only owner, so Courier and its KTThread may be destroyed on the very
    // thread they started, which must not wait for itself.
    sender->Send([courier = std::move(courier)] {});
    EXPECT_TRUE(end.Wait(std::chrono::seconds(10)));
}

TEST_F(Threads, OfThePoolAreCountedFromTheMomentTheyAreAskedFor) {
    AutoResetEvent goOn, failed;
    KTThreadPool::QueueAction([&] { goOn.Wait(std::chrono::seconds(10)); }, "信");
    KTThreadPool::QueueAction(
        [&] {
            failed.Set();
            throw Error("断了");
        },
        "信");
    // The event is set before the throw, so the count may stay at 2 for a moment; hence the loop
    // that follows.
    EXPECT_TRUE(failed.Wait(std::chrono::seconds(10)));
    while (KTThreadCounter::RunningThreads() == "[信]:2") std::this_thread::yield();
    EXPECT_EQ(KTThreadCounter::RunningThreads(), "[信]:1");
    goOn.Set();
    while (KTThreadCounter::RunningThreads() == "[信]:1") std::this_thread::yield();
    EXPECT_EQ(KTThreadCounter::RunningThreads(), "[信]:0");
    // The only name stands at 0, so this is not the sum of the counts.
    EXPECT_EQ(KTThreadCounter::Running(), 1);
}

TEST_F(Threads, CannotBeLeftMoreOftenThanTheyWereEntered) {
    EXPECT_THROW(KTThreadCounter::ThreadExit("谁"), Error);
    KTThreadCounter::ThreadEnter("谁");
    KTThreadCounter::ThreadExit("谁");
    EXPECT_THROW(KTThreadCounter::ThreadExit("谁"), Error);
}

}  // namespace
}  // namespace Vellmoor

// Work on other threads: all of it is done, side by side, and an error or the end of the process loses none.
#include "engine/platform/threads.h"

#include <gtest/gtest.h>

#include <latch>

#include "base/process_wide.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {
namespace {

TEST(Threads, EveryJobIsDoneBeforeThePoolEnds) {
    std::atomic<int> done = 0;
    {
        ThreadPool pool("test", 4);
        for (int i = 0; i < 1000; ++i) {
            pool.Run([&] {
                ++done;
                pool.Run([&] { ++done; });  // also those that come from a job, at the very end
            });
        }
    }
    EXPECT_EQ(done, 2000);
    EXPECT_FALSE(IsAnythingBusy());
}

TEST(Threads, JobsRunSideBySideUpToTheMost) {
    std::latch together(3);
    ThreadPool pool("test", 3);
    for (int i = 0; i < 3; ++i)
        pool.Run([&] { together.arrive_and_wait(); });  // one after another never meet
    together.wait();
}

TEST(Threads, AnErrorIsLoggedAndEndsItsJobAlone) {
    std::atomic<int> errors = 0;
    LogListener listener(
        [&](const LogLine& line) { errors += line.message.find("broken job") != std::string::npos; });
    std::atomic<bool> next = false;
    {
        ThreadPool pool("test", 1);
        pool.Run([] { throw std::runtime_error("broken job"); });
        pool.Run([&] { next = true; });
        EXPECT_TRUE(IsAnythingBusy() || next);
    }
    EXPECT_EQ(errors, 1);
    EXPECT_TRUE(next);
}

TEST(Threads, TheProcessWideWorkersEndBeforeWhatTheyUse) {
    struct Tally {
        std::atomic<int> sum = 0;
        std::atomic<int>* atTheEnd = nullptr;
        ~Tally() { *atTheEnd = sum.load(); }
    };
    std::atomic<int> result = 0;
    RunOnWorker([] {});
    ProcessWide<Tally>().atTheEnd = &result;  // newer than the pool, so it would be the first to go
    for (int i = 0; i < 100; ++i) {
        RunOnWorker([] {
            std::this_thread::sleep_for(std::chrono::microseconds(100));
            ++ProcessWide<Tally>().sum;
        });
    }
    ClearProcessWide();
    EXPECT_EQ(result, 100);
}

}  // namespace
}  // namespace Vellmoor::engine

/*
 * Checks that the log keeps its last thousand lines across threads and calls each listener while
 * it lives. Listeners may come and go while other threads log, and may log, throw or destroy
 * themselves within their own call.
 */
#include "engine/platform/log.h"

#include <gtest/gtest.h>

#include <mutex>
#include <thread>

#include "base/errors.h"
#include "base/process_wide.h"

namespace Vellmoor::engine {
namespace {

TEST(EngineLog, RemembersTheLastThousandLinesOfAllThreads) {
    ClearProcessWide();
    std::mutex lock;
    int heard = 0;
    LogListener listener([&](const LogLine&) {
        // Listeners run for lines of several threads, so the count needs a lock.
        std::lock_guard guard(lock);
        ++heard;
    });
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i) {
        threads.emplace_back([] {
            for (int k = 0; k < 400; ++k) {
                LogListener passing([](const LogLine&) {});
                Log(std::to_string(k));
            }
        });
    }
    for (auto& thread : threads) thread.join();
    // Four threads with 400 lines each; the listener hears all 1600, though only 1000 are kept.
    EXPECT_EQ(heard, 1600);
    EXPECT_EQ(LastLogLines(5000).size(), 1000u);
    LogError("last", "here");
    EXPECT_EQ(LastLogLines(1).at(0).trace, "here");
}

TEST(EngineLog, ListenersMayLogFailAndEndInTheirOwnCall) {
    ClearProcessWide();
    std::vector<std::string> heard;
    std::unique_ptr<LogListener> once;
    once = std::make_unique<LogListener>([&](const LogLine& line) {
        heard.push_back(line.message);
        Log("an echo");
        once.reset();
    });
    LogListener failing([](const LogLine&) { throw Error("deaf"); });
    Log("one");
    Log("two");
    // The listener does not hear its own echo, and is gone before "two".
    EXPECT_EQ(heard, std::vector<std::string>{"one"});
    // The last three lines are "one", "an echo" and "two".
    EXPECT_EQ(LastLogLines(3).at(1).message, "an echo");
}

}  // namespace
}  // namespace Vellmoor::engine

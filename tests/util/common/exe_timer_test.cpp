/*
 * Checks timers that report a scope's duration through a callback, measure it silently, or add it
 * to a shared stopwatch, and then the millisecond clocks. Sleeps give lower bounds only, because a
 * busy machine may take longer; upper bounds are left wide. The off switches are static, so the
 * fixture turns them back on for the next test.
 */
#include "util/common/exe_timer.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <thread>

namespace Vellmoor {
namespace {

using std::chrono::milliseconds;
using testing::ElementsAre;
using testing::MatchesRegex;

class ExeTimers : public testing::Test {
  protected:
    ~ExeTimers() override { ExeTimer::Disabled = ExeTimerSum::Disabled = false; }

    // Touches `lines` only when called, so it may be declared before it.
    ExeTimer::DisplayAction show = [this](const std::string& line) { lines.push_back(line); };
    std::vector<std::string> lines;
};

TEST_F(ExeTimers, IndentWhatLiesInsideOfOthers) {
    // The second round matches only if disposing the timers took the indentation back to where it
    // began.
    for (int time = 0; time < 2; ++time) {
        lines.clear();
        auto outer = ExeTimer::GetFullIndent("读档", show);
        {
            auto inner = ExeTimer::GetFullIndent("解压", show);
            std::this_thread::sleep_for(milliseconds(1));
            // The inner timer ends before the outer one, so its closing line still stands four
            // spaces in.
            inner.Dispose();
        }
        outer.Dispose();
        EXPECT_THAT(lines, ElementsAre("⏁⏁ [读档]", "    ⏁⏁ [解压]",
                                       MatchesRegex("    ⏂⏂ \\[解压\\] ，耗时 \\[[0-9.]+秒\\]。"),
                                       MatchesRegex("⏂⏂ \\[读档\\] ，耗时 \\[[0-9.]+秒\\]。")));
    }
}

TEST_F(ExeTimers, MeasureSilently) {
    auto timer = ExeTimer::GetSilent("读档");
    std::this_thread::sleep_for(milliseconds(2));
    // The result is in ticks of 100 nanoseconds, 10,000 to the millisecond, so 2 ms give at least
    // 20,000.
    EXPECT_GE(timer.DisposeEx(), 20000);
    EXPECT_EQ(timer.DisposeEx(), timer.DisposeEx());
    EXPECT_THAT(timer.ResultStr(), MatchesRegex("[0-9.]+秒"));
}

TEST_F(ExeTimers, DoNothingWhileDisabled) {
    ExeTimer::Disabled = ExeTimerSum::Disabled = true;
    Stopwatch sum;
    {
        auto timer = ExeTimer::GetFullIndent("读档", show);
        auto scope = ExeTimerSum::Create(sum);
        std::this_thread::sleep_for(milliseconds(1));
        EXPECT_EQ(timer.DisposeEx(), 0);
        EXPECT_EQ(timer.ResultStr(), "Disabled");
    }
    EXPECT_TRUE(lines.empty());
    EXPECT_EQ(sum.Elapsed(), TimeSpan());
}

TEST_F(ExeTimers, AddUpScopes) {
    Stopwatch sum;
    for (int i = 0; i < 2; ++i) {
        // The stopwatch runs while `scope` lives, so each pass adds its own 2 ms and the sleep
        // after the loop adds nothing.
        auto scope = ExeTimerSum::Create(sum);
        std::this_thread::sleep_for(milliseconds(2));
    }
    auto measured = sum.Elapsed();
    EXPECT_GE(measured, milliseconds(4));
    std::this_thread::sleep_for(milliseconds(1));
    EXPECT_EQ(sum.Elapsed(), measured);
}

TEST(Clocks, CountFromACommonMoment) {
    auto now = UtcNow();
    auto hourAgo = ClockFromSameDTUTC(now - std::chrono::hours(1)).LClock();
    EXPECT_GE(hourAgo, 3'600'000);
    EXPECT_LT(hourAgo, 3'660'000);
    EXPECT_LT(ClockFromSameDTUTC(now + std::chrono::hours(1)).LClock(), 60'000);
    // Starting with int64_t keeps the product, about 6.3 * 10^13, from overflowing int.
    EXPECT_GT(ClockFromSameDTUTC(DateTime()).LClock(), int64_t{2000} * 365 * 86'400'000);
}

TEST(Clocks, TellTheTimeSinceAMoment) {
    // An hour, and however long the machine takes to come back to this test.
    EXPECT_THAT(SharedG::Sub(SharedG::LClock() - 3'600'500), MatchesRegex("36[0-9][0-9]\\.[0-9]{3}秒"));
}

}  // namespace
}  // namespace Vellmoor

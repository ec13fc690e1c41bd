/*
 * Follows lines from the calls that log them to the text in the file or to the engine's own list
 * of lines. Two switches of the one GameLog decide what happens: debug, which the fixture turns
 * on, and output to a file, which a test turns on itself. Tests that compare the content close the
 * log first and then read the folder, which has to hold a single file.
 */
#include "log/game_log.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "base/errors.h"
#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/files.h"
#include "engine/platform/log.h"
#include "log/game_debug.h"

namespace Vellmoor {
namespace {

class GameLogs : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        // Files of an earlier test would break the rule of one file that Lines checks.
        std::filesystem::remove_all(Folder());
        GameLog::Instance().SetEnableDebug(true);
    }
    void TearDown() override {
        GameLog::Instance().SetEnableDebug(false);
        ClearProcessWide();
    }

    static std::string Folder() { return engine::DataFolder() + "/Log"; }
    // The lines of the only log file, each without its time.
    static std::vector<std::string> Lines() {
        auto files = engine::ListFiles(Folder());
        EXPECT_EQ(files.size(), 1u);
        auto lines = Split(engine::ReadFile(Folder() + "/" + files.at(0)).value(), "\n");
        // The time ends at the first tab. A line without one stays whole: npos + 1 wraps to 0, so
        // nothing is erased.
        for (auto& line : lines) line.erase(0, line.find('\t') + 1);
        lines.pop_back();  // behind the last line break
        return lines;
    }
};

TEST_F(GameLogs, KeepEveryLineOfFourThreadsWhenTheGameQuitsAtOnce) {
    GameLog::Instance().SetEnableOutputFile(true);
    std::vector<std::thread> threads;
    std::vector<std::string> expected;
    for (int thread = 0; thread < 4; ++thread) {
        threads.emplace_back([thread] {
            for (int i = 0; i < 250; ++i) GameDebug::Log(Format("{0}-{1}", {thread, i}));
        });
        for (int i = 0; i < 250; ++i) expected.push_back(Format("{0}-{1}", {thread, i}));
    }
    for (auto& thread : threads) thread.join();
    // Closed right after the last call, so lines that still wait have to be written before Close
    // returns.
    GameLog::Instance().Close();

    auto lines = Lines();
    // The threads mix freely, so the order says nothing; sorted, a lost, doubled or torn line
    // shows among the 1000.
    std::sort(lines.begin(), lines.end());
    std::sort(expected.begin(), expected.end());
    EXPECT_EQ(lines, expected);
}

TEST_F(GameLogs, GoToAFileOnlyWhileTheSwitchIsOn) {
    GameDebug::Log("before");
    EXPECT_FALSE(std::filesystem::exists(Folder()));
    GameLog::Instance().SetEnableOutputFile(true);
    engine::LogWarning("during");
    GameLog::Instance().SetEnableOutputFile(false);
    GameDebug::Log("between");
    // Switching on again goes on in the same file, as Lines accepts no second one.
    GameLog::Instance().SetEnableOutputFile(true);
    engine::LogError("broken", "in Battle.Run");
    GameLog::Instance().Close();
    GameDebug::Log("after");

    const std::string separator(117, '-');
    EXPECT_EQ(Lines(),
              (std::vector<std::string>{"during", separator, "broken", "", "in Battle.Run", separator}));
}

TEST_F(GameLogs, AreNamedByTheTimeOfTheStartWithoutLeadingZeros) {
    setenv("TZ", "UTC", 1);
    // The name is year, month, day, hour, minute and second set side by side: 2024, 1, 3, 9, 5, 7
    // become 202413957.
    engine::TheClock().TakeByHand(DateTime::Of(2024, 1, 3, 9, 5, 7));
    GameLog::Instance().SetEnableOutputFile(true);
    EXPECT_EQ(engine::ListFiles(Folder()), std::vector<std::string>{"Q202413957.txt"});
}

TEST_F(GameLogs, DoNotKeepTheGameFromStartingWhereNoFileCanBeWritten) {
    engine::WriteFile(Folder(), "a file in the place of the folder");
    GameLog::Instance().SetEnableOutputFile(true);
    // The switch falls back to off, and the failure is logged instead of thrown.
    EXPECT_FALSE(GameLog::Instance().EnableOutputFile());
    EXPECT_EQ(engine::LastLogLines(1).at(0).level, engine::LogLevel::Exception);
}

TEST_F(GameLogs, AreWrittenAndThrownOnlyWhileTheDebugSwitchIsOn) {
    EXPECT_THROW(GameDebug::LogErrorAndThrow("x"), Error);
    GameLog::Assert(1 > 2, "y");
    GameLog::Instance().SetEnableDebug(false);
    GameDebug::LogErrorAndThrow("z");
    GameLog::Assert(false, "z");
    // The lines are "x", logged before it was thrown, and "y" from an assertion that does not
    // throw. With the switch off neither call leaves a trace.
    ASSERT_EQ(engine::LastLogLines(9).size(), 2u);
    EXPECT_EQ(engine::LastLogLines(1).at(0).message, "y");
}

}  // namespace
}  // namespace Vellmoor

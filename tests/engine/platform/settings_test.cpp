// What was stored is there again, whole, whatever happens to the process or the disk meanwhile.
#include "engine/platform/settings.h"

#include <gtest/gtest.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <thread>

#include "base/process_wide.h"
#include "engine/platform/files.h"

namespace Vellmoor::engine {
namespace {

using namespace std::string_literals;

// Gives each test a data folder of its own, so that no test finds the settings of another.
class SettingsTest : public testing::Test {
  protected:
    SettingsTest() {
        SetDataFolder(DataFolder() + "/" + testing::UnitTest::GetInstance()->current_test_info()->name());
    }
    ~SettingsTest() override { ClearProcessWide(); }

    // As a new start of the game finds them.
    static StoredSettings& Reopened() {
        // The folder has to be read first, because clearing the process-wide state forgets it
        // along with the open settings.
        auto folder = DataFolder();
        ClearProcessWide();
        SetDataFolder(folder);
        return Settings();
    }
};

TEST_F(SettingsTest, ValuesAreKeptWithTheirKind) {
    // The s suffix keeps the whole length; a plain literal would end at the zero byte.
    std::string text = "江湖\n\0'; DROP TABLE settings; --"s;
    Settings().Set("text", text);
    Settings().Set("empty", std::string_view());
    Settings().Set("count", 3);
    Settings().Set("volume", 0.1f);
    Settings().Set("volume", 1.0f);
    Settings().Set("gone", 1);
    Settings().Remove("gone");

    auto& settings = Reopened();
    EXPECT_EQ(settings.GetText("text"), text);
    // A stored empty text is not a missing one, so the default is not used.
    EXPECT_EQ(settings.GetText("empty", "other"), "");
    EXPECT_EQ(settings.GetInt("count", 9), 3);
    EXPECT_EQ(settings.GetFloat("volume", 0.5f), 1.0f);
    EXPECT_FALSE(settings.Has("gone"));
    EXPECT_TRUE(settings.Has("empty"));

    EXPECT_EQ(settings.GetText("never", "default"), "default");
    // A value of another kind is not converted: asking for it gives the default, as if it were
    // missing.
    EXPECT_EQ(settings.GetInt("text", 7), 7);
    EXPECT_EQ(settings.GetFloat("count", 0.5f), 0.5f);
}

TEST_F(SettingsTest, AChangeIsStoredWholeOrNotAtAll) {
    Settings().Set("a", "old");
    {
        // A change that ends without Commit() takes back everything that was set or removed
        // through it.
        SettingsChange dropped(Settings());
        dropped.Set("a", "new");
        dropped.Remove("a");
    }
    EXPECT_EQ(Settings().GetText("a"), "old");
    {
        SettingsChange change(Settings());
        change.Set("a", "new");
        change.Set("b", 2);
        // Until the commit, the new value can already be seen through the same settings.
        EXPECT_EQ(Settings().GetText("a"), "new");
        change.Commit();
    }
    EXPECT_EQ(Reopened().GetText("a"), "new");
    EXPECT_EQ(Settings().GetInt("b"), 2);
}

TEST_F(SettingsTest, AFullDiskIsReportedAndTheOldValuesStay) {
    Settings().Set("save", "old");
    // By default this signal kills a process that writes past its limit. Once ignored, the write
    // fails with an error, much as on a full disk.
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit usual;
    getrlimit(RLIMIT_FSIZE, &usual);
    // Files may grow to 1 MiB, too little for the 5 MiB value below. The hard limit stays, so that
    // the usual one can be restored.
    rlimit full{1 << 20, usual.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    EXPECT_THROW(Settings().Set("save", std::string(5 << 20, 'x')), SettingsError);
    setrlimit(RLIMIT_FSIZE, &usual);

    EXPECT_EQ(Settings().GetText("save"), "old");
    // The same settings must go on working after the failure.
    Settings().Set("save", "new");
    EXPECT_EQ(Reopened().GetText("save"), "new");
}

TEST_F(SettingsTest, ABrokenFileIsPutAsideAndTheGameGoesOn) {
    WriteFile(DataFolder() + "/settings.db", std::string(5000, '?'));
    Settings().Set("a", 1);
    // The path is handed out once; asking again gives an empty text.
    EXPECT_EQ(TakeBrokenSettingsFile(), DataFolder() + "/settings.db.broken") << "for the player";
    EXPECT_EQ(TakeBrokenSettingsFile(), "");
    EXPECT_EQ(Reopened().GetInt("a"), 1);
    EXPECT_EQ(ReadFile(DataFolder() + "/settings.db.broken"), std::string(5000, '?'));
}

TEST_F(SettingsTest, AClosedFolderIsStillReadAndTakesChangesAsSoonAsItCan) {
    Settings().Set("volume", 0.5f);
    auto folder = DataFolder();
    // Closes the settings, so that the next use has to open them with the obstacle in place.
    ClearProcessWide();
    SetDataFolder(folder);

    auto inTheWay = folder + "/settings.db-wal";
    // A folder that is not empty stands where the database keeps its write-ahead log, and cannot
    // simply be deleted like a file.
    std::filesystem::create_directories(inTheWay + "/x");
    EXPECT_EQ(Settings().GetFloat("volume"), 0.5f);
    EXPECT_THROW(Settings().Set("volume", 1.0f), SettingsError);
    EXPECT_EQ(Settings().GetFloat("volume"), 0.5f);
    std::filesystem::remove_all(inTheWay);
    // No restart is needed: the same settings store again as soon as the way is free.
    Settings().Set("volume", 1.0f);
    EXPECT_EQ(Reopened().GetFloat("volume"), 1.0f);
}

TEST_F(SettingsTest, AFileThatCannotBeReadIsNotTakenForAnEmptyOne) {
    // A folder in place of the file makes opening fail, whoever runs the test.
    std::filesystem::create_directories(DataFolder() + "/settings.db");
    EXPECT_FALSE(Settings().Has("volume"));
    // Has() alone cannot tell "not stored" from "could not be read"; IsKnown() makes that
    // difference.
    EXPECT_FALSE(Settings().IsKnown());
    EXPECT_THROW(Settings().Set("volume", 1.0f), SettingsError);
    std::filesystem::remove_all(DataFolder() + "/settings.db");
    Settings().Set("volume", 1.0f);
    EXPECT_TRUE(Settings().IsKnown());
}

// A game that was killed leaves its last changes in a log of their own.
TEST_F(SettingsTest, NothingOlderIsTakenForWhatWasStoredLast) {
    auto folder = DataFolder();
    Settings().Set("save", "old");
    // Closing in between puts "old" into the main file, so that "new" stands only in the log when
    // both are copied.
    ClearProcessWide();
    SetDataFolder(folder);
    Settings().Set("save", "new");
    std::filesystem::create_directories(folder + "/killed");
    for (auto* part : {"settings.db", "settings.db-wal"})
        std::filesystem::copy(folder + "/" + part, folder + "/killed/" + part);
    // Blocks the shared-memory file that goes with the log, so the log may be unreadable.
    std::filesystem::create_directories(folder + "/killed/settings.db-shm/x");
    SetDataFolder(folder + "/killed");
    StoredSettings killed;
    // Either answer will do, to admit that nothing is known or to give "new", but never to pass
    // off "old" as the last value.
    EXPECT_TRUE(!killed.IsKnown() || killed.GetText("save") == "new");
}

// Saves as the game does: a large text, its summary and the player's record belong together.
void SaveAgainAndAgain(int report) {
    StoredSettings settings;
    for (int n = 1; n <= 200; ++n) {
        SettingsChange change(settings);
        change.Set("archive", std::to_string(n) + std::string(100'000, 'x'));
        change.Set("summary", std::to_string(n));
        change.Set("user", n);
        change.Commit();
        // Reports a number only after its commit has returned, so whatever the parent reads must
        // be on disk.
        if (write(report, &n, sizeof(n)) != sizeof(n)) return;
    }
}

TEST_F(SettingsTest, AKillInTheMiddleOf200CommitsLeavesEachWhole) {
    // Each round starts a new child that counts from 1 again in the same folder. At least one
    // commit is reported before the kill, so the values read later belong to this round.
    for (int killAfter : {1, 60, 130, 199}) {
        int pipes[2];
        ASSERT_EQ(pipe(pipes), 0);
        pid_t game = fork();
        if (game == 0) {
            // The child must never return from here, or it would run the rest of the tests as a
            // second process.
            SaveAgainAndAgain(pipes[1]);
            while (true) pause();
        }
        // With the parent's copy of this end open, the last read loop would never see the end of
        // the pipe.
        close(pipes[1]);
        int told = 0;
        while (told < killAfter && read(pipes[0], &told, sizeof(told)) == sizeof(told)) {
        }
        // Moves the kill to different moments: 37 microseconds after the first commit, 220 after
        // the 60th.
        std::this_thread::sleep_for(
            std::chrono::microseconds(37 * killAfter % 1000));  // somewhere in the next one
        kill(game, SIGKILL);
        waitpid(game, nullptr, 0);
        // Takes in the reports sent between the last read and the kill; told is then the last
        // commit known to have returned.
        while (read(pipes[0], &told, sizeof(told)) == sizeof(told)) {
        }
        close(pipes[0]);

        StoredSettings settings;
        int user = settings.GetInt("user");
        EXPECT_GE(user, told) << "a commit that had returned is lost";
        // One more is allowed, since the kill may fall between a commit and its report.
        EXPECT_LE(user, told + 1);
        EXPECT_EQ(settings.GetText("summary"), std::to_string(user));
        EXPECT_EQ(settings.GetText("archive"), std::to_string(user) + std::string(100'000, 'x'));
    }
}

}  // namespace
}  // namespace Vellmoor::engine

// The named loggers as the game uses them: configured by files, from one start to the next.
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
#include "log/jotwell/jotwell_config_file.h"
#include "log/jotwell/jotwell_helper.h"
#include "log/jotwell/kt_log_manager_a_log_impl.h"
#include "log/jotwell/layout_renderers.h"

namespace Vellmoor {
namespace {

namespace fs = std::filesystem;

// Passed to AutoRefreshJotwellConfig, which the tests call as the game would at its start.
constexpr const char* Asset = "Assets/BuildSource/JotwellDefault.xml";

// Info lines of Submit match both rules and go to both targets; its Debug lines go to the file
// alone.
constexpr std::string_view SubmitsApart = R"(<log layout="{logger}: {message}">
    <console name="console"/>
    <file name="submits" path="{log_path_ov}/submits.log"/>
    <rule levels="Info Warn Error Fatal" to="console"/>
    <rule logger="Submit" levels="Debug Info" to="submits"/>
</log>)";

// The state of a process and the files in the folder are cleared separately, so a test can start
// anew and find the files of the start before.
class Jotwell : public testing::Test {
  protected:
    void SetUp() override {
        ClearProcessWide();
        fs::remove_all(Folder());
        Start();
    }
    void TearDown() override { ClearProcessWide(); }

    // As a new process would find what the last one left.
    static void Start() {
        // The files stay, as only what the process holds is cleared.
        ClearProcessWide();
        KTLogManager::Install(std::make_shared<KTLogManagerALogImpl>());
    }
    static std::string Folder() { return engine::DataFolder() + "/Jotwell"; }
    static std::string Read(const std::string& name) {
        // A missing file gives a text of its own, so it cannot be taken for an empty one.
        return engine::ReadFile(Folder() + "/" + name).value_or("no such file");
    }
    static std::vector<std::string> Messages() {
        std::vector<std::string> messages;
        for (const auto& line : engine::LastLogLines(100)) messages.push_back(line.message);
        return messages;
    }
    // Needs at least one logged line, as back() of an empty vector is undefined.
    static std::string LastMessage() { return Messages().back(); }
};

TEST_F(Jotwell, WritesLinesFromInfoOnToTheConsoleAndToTheFileOfTheStart) {
    ClearProcessWide();
    setenv("TZ", "UTC", 1);
    // The clock is set before the loggers are installed, because the name of the file holds the
    // time of the start: March 9, 08:07:06 gives 0309-080706.
    engine::TheClock().TakeByHand(DateTime::Of(2024, 3, 9, 8, 7, 6, 50));
    KTLogManager::Install(std::make_shared<KTLogManagerALogImpl>());
    // Twelve frames, which the line below shows as F00012.
    for (int i = 0; i < 12; ++i) engine::TheClock().BeginFrame(0);

    auto logger = KTLogManager::GetLogger("Perf");
    logger->Debug("unheard");
    logger->Info("{0}两", {3});
    EXPECT_FALSE(logger->IsDebugEnabled());
    // A line from another thread carries frame 0. The thread is joined before the file is read.
    std::thread([&] { logger->Warn(std::make_exception_ptr(IndexError("none")), "oh"); }).join();

    auto lines = Split(Read("LOG_0309-080706_G.log"), "\n");
    // Two lines and the empty rest behind the last line break, so the Debug line was not written.
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_TRUE(lines[0].starts_with("08:07:06.050 F00012 @T")) << lines[0];
    // Names are padded, so the message starts 13 characters after the name does: Perf is followed
    // by nine blanks, Booter further below by seven.
    EXPECT_TRUE(lines[0].ends_with(" Perf         3两")) << lines[0];
    EXPECT_NE(lines[1].find(" F00000 @T"), std::string::npos) << lines[1];
    EXPECT_TRUE(lines[1].ends_with(" Perf         oh IndexError: none")) << lines[1];

    auto heard = engine::LastLogLines(2);
    EXPECT_EQ(heard[0].message, lines[0]);
    EXPECT_EQ(heard[1].level, engine::LogLevel::Warning);
}

TEST_F(Jotwell, FollowsANewConfigurationFromTheNextStartOn) {
    auto write = [] {
        KTLogManager::GetLogger("Submit")->Debug("piece {0}", {7});
        KTLogManager::GetLogger("Submit")->Info("sent");
        KTLogManager::GetLogger("Other")->Debug("unheard");
    };
    JotwellHelper::AutoRefreshJotwellConfig(Asset);
    // A byte order mark in front must not spoil the configuration.
    JotwellHelper::SaveJotwellConfigLocal("\uFEFF" + std::string(SubmitsApart));
    EXPECT_TRUE(LastMessage().ends_with("当前实例指定的配置，重启程序后生效。")) << LastMessage();
    write();
    // The running instance keeps the configuration it started with.
    EXPECT_EQ(Read("submits.log"), "no such file");

    Start();
    write();
    EXPECT_EQ(Read("submits.log"), "Submit: piece 7\nSubmit: sent\n");
    // The last line on the console is the Info line; the Debug line of Other matches no rule.
    EXPECT_EQ(LastMessage(), "Submit: sent");
    JotwellHelper::AutoRefreshJotwellConfig(Asset);
    EXPECT_EQ(LastMessage(), "Booter: 当前的Jotwell配置是：当前实例指定的配置");
    // The same text without the mark counts as unchanged, so it is not saved again.
    JotwellHelper::SaveJotwellConfigLocal(SubmitsApart);
    EXPECT_NE(LastMessage().find("不再更新"), std::string::npos);

    // Blank text brings the built-in configuration back into the file.
    JotwellHelper::SaveJotwellConfigLocal(" \n");
    EXPECT_EQ(Read("Jotwell.xml"), JotwellConfigFile::BuiltInConfigText());
}

TEST_F(Jotwell, GoesOnWithTheBuiltInConfigurationWhereTheFileIsNoGood) {
    // Each text is broken in one way and paired with a piece of the complaint it must cause, so
    // the log tells what to correct: syntax, root, placeholders, targets, levels or paths.
    const std::pair<const char*, const char*> broken[] = {
        {"<log layout='{message}'><console", "byte"},
        {"<nlog/>", "<log>"},
        {"<log layout='{mesage}'><console name='a'/></log>", "{mesage}"},
        {"<log layout='{message'><console name='a'/></log>", "{message"},
        {"<log layout='{message}'><console name='a'/><rule levels='Info' to='b'/></log>", "b"},
        {"<log layout='{message}'><console name='a'/><rule levels='Loud' to='a'/></log>", "Loud"},
        {"<log layout='{message}'><console name='a'/><rule to='a'/></log>", "levels"},
        {"<log layout='{message}'><file name='a' path='{log_path_ov}/../settings.db'/></log>", "outside"},
        {"<log layout='{message}'><file name='a' path='{log_path_ov}/JotwellLocal.xml'/></log>", "*.log"},
    };
    for (const auto& [text, complaint] : broken) {
        // Written before Start, since the configuration is read then.
        engine::WriteFile(JotwellConfigFile::ConfigFile(), text);
        Start();
        KTLogManager::GetLogger("Booter")->Info("still here");
        // The line comes in the built-in layout, with the padded name.
        EXPECT_TRUE(LastMessage().ends_with("Booter       still here")) << LastMessage();
        EXPECT_EQ(JotwellConfigFile::CurrentConfigText(), JotwellConfigFile::BuiltInConfigText());

        auto lines = engine::LastLogLines(100);
        // Finds the first line of level Error; the lines of the rounds before were cleared by
        // Start.
        auto error = std::ranges::find(lines, engine::LogLevel::Error, &engine::LogLine::level);
        ASSERT_NE(error, lines.end()) << text;
        EXPECT_NE(error->message.find(complaint), std::string::npos) << error->message;
    }
}

TEST_F(Jotwell, WritesIntoItsFolderHoweverThatIsNamed) {
    ClearProcessWide();
    // Folder() follows the data folder, so from here on it names another place. The dot and the
    // doubled slash must not make the log file count as lying outside of it.
    engine::SetDataFolder(Folder() + "/./other/");
    KTLogManager::Install(std::make_shared<KTLogManagerALogImpl>());
    KTLogManager::GetLogger("A")->Info("x");
    EXPECT_EQ(engine::ListFiles(Folder()).size(), 1u);
}

TEST_F(Jotwell, PrefersTheDevelopersOwnConfiguration) {
    // The working folder belongs to the whole process, and the developer's file is looked up
    // relative to it.
    const auto startedIn = fs::current_path();
    fs::create_directories(Folder() + "/started/data");
    fs::current_path(Folder() + "/started");
    engine::WriteFile("data/JotwellDevThisPC.xml", "<log/>");
    JotwellHelper::SaveJotwellConfigLocal(SubmitsApart);
    JotwellHelper::AutoRefreshJotwellConfig(Asset);
    // Later tests must not run in a folder that their SetUp deletes.
    fs::current_path(startedIn);
    // The local configuration was saved first and is still replaced.
    EXPECT_EQ(Read("Jotwell.xml"), "<log/>");
}

TEST_F(Jotwell, RemovesFilesThatNobodyWroteToForThreeDays) {
    auto file = [](const std::string& name, std::chrono::minutes age) {
        auto path = LogPathLayoutRendererOV::LogPath() + "/" + name;
        engine::WriteFile(path, "");
        // Set after the file is written, because writing makes it new.
        fs::last_write_time(path, fs::file_time_type::clock::now() - age);
        return path;
    };
    // One minute beyond three days is enough to go, one hour short of them is not. The text file
    // is far older and stays, as its name does not end in .log.
    auto old = file("old.log", std::chrono::days(3) + std::chrono::minutes(1));
    auto young = file("young.log", std::chrono::days(3) - std::chrono::hours(1));
    auto other = file("notes.txt", std::chrono::days(30));
    JotwellHelper::AutoRefreshJotwellConfig(Asset);
    EXPECT_FALSE(fs::exists(old));
    EXPECT_TRUE(fs::exists(young));
    EXPECT_TRUE(fs::exists(other));
}

TEST_F(Jotwell, KeepsNobodyFromPlayingWhereItHasNoFolder) {
    ClearProcessWide();
    // The folder has to go before a file can take its name.
    fs::remove_all(Folder());
    engine::WriteFile(Folder(), "a file in the place of the folder");
    Start();
    KTLogManager::GetLogger("A")->Info("still here");
    // Without its folder the line reaches the engine's log bare, without time or name.
    EXPECT_EQ(LastMessage(), "still here");
    EXPECT_NO_THROW(JotwellHelper::AutoRefreshJotwellConfig(Asset));
}

TEST_F(Jotwell, FallsBackToTheEnginesLogWhereNoFileCanBeOpened) {
    // The path leads through Jotwell.xml, which is a file itself, so no log file can be opened
    // below it.
    engine::WriteFile(JotwellConfigFile::ConfigFile(), R"(<log layout="{message}">
        <file name="a" path="{log_path_ov}/Jotwell.xml/a.log"/><rule logger="A" levels="Info" to="a"/></log>)");
    Start();
    KTLogManager::GetLogger("A")->Info("one {0}", {1});
    EXPECT_EQ(LastMessage(), "one 1");
    // No rule names B, and still its line reaches the engine's log.
    KTLogManager::GetLogger("B")->Error("two");
    EXPECT_EQ(LastMessage(), "two");
}

}  // namespace
}  // namespace Vellmoor

// What the save tree tells developers.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "base/process_wide.h"
#include "engine/platform/files.h"
#include "log/game_errors.h"
#include "persist/save/run_time_data_detail_log.h"
#include "persist/save/save_diagnostics.h"
#include "persist/save/save_facade.h"
#include "test_records.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

// Checks the tools that count living records, find unreachable ones, print a tree and log loads
// and submits to files. The counts and the log's state belong to the whole process, so the fixture
// clears them before each test. The log needs more: its marker file must lie in the current folder
// before ColdBind is called, and a load or submit after that writes the files which the tests
// read.
struct Diagnostics : testing::Test {
    Diagnostics() { ClearProcessWide(); }
};

TEST_F(Diagnostics, CountLivingRecords) {
    // Counted relative to this, so horses that are already alive don't matter. Three are made and
    // one is dropped, hence + 2.
    auto before = SaveClassOf<HorseSP>().life.lived();
    std::vector<Shared<HorseSP>> horses{MakeShared<HorseSP>(), MakeShared<HorseSP>(), MakeShared<HorseSP>()};
    horses.pop_back();
    horses[0]->IgnoreSubmit();
    // The second call on the same record must not count again: noSubmit stays at 1.
    horses[0]->IgnoreSubmit();
    EXPECT_EQ(SaveClassOf<HorseSP>().life.lived(), before + 2);
    EXPECT_EQ(SaveClassOf<HorseSP>().life.noSubmit, 1);
    auto statics = Saveable::DebugFacade::GetSavebleStatics("now: ", 1000);
    EXPECT_THAT(statics, HasSubstr("now: SPOJO统计 ["));
    EXPECT_THAT(statics, HasSubstr("Vellmoor.HorseSP [" + std::to_string(before + 2) + "] = "));
}

// Horse 3 refers to horse 4, but nothing leads from the hero to either, so both are reported.
// Unlike a load, this leaves the archive's four entries in place.
TEST_F(Diagnostics, FindTheRecordsThatNobodyReaches) {
    auto archive = TableOf(R"({"Vellmoor.HeroSP:1":{"_id":"1","Horse":"2"},"Vellmoor.HorseSP:2":{"_id":"2"},
                               "Vellmoor.HorseSP:3":{"_id":"3","Foal":"4"},"Vellmoor.HorseSP:4":{"_id":"4"}})");
    auto unreached = Saveable::DebugFacade::ProcessServerDataV1<HeroSP>(archive);
    ASSERT_TRUE(unreached);
    EXPECT_EQ(unreached->Count(), 2u);
    EXPECT_TRUE(unreached->Has("Vellmoor.HorseSP:3"));
    EXPECT_EQ(archive.Count(), 4u);
}

TEST_F(Diagnostics, ShowATree) {
    auto hero = LoadHero(
        R"({"Vellmoor.HeroSP:1":{"_id":"1","Name":"李青","Horse":"2"},"Vellmoor.HorseSP:2":{"_id":"2"}})");
    // Changed after the load, so Name alone gets the star and appears under ChangedAttrs. Its line
    // break is written as a mark, which keeps each record's attributes on one line.
    hero->Horse->Name = "踏\n雪";
    EXPECT_EQ(Saveable::DebugFacade::Dump(*hero),
              "Vellmoor.HeroSP:1\n\t{ Name : 李青, Horse : 2 }\n"
              "\tHorse - Vellmoor.HorseSP:2\n\t\t▲ChangedAttrs: [ Name ]\n\t\t{ ★Name : 踏$$$NL$$雪 }\n");
}

TEST_F(Diagnostics, TraceAnAttribute) {
    auto horse = MakeShared<HorseSP>();
    horse->TraceAttr("Speed");
    EXPECT_TRUE(horse->Traced("Speed"));
    horse->Speed = 9;
    horse->NoTraceAttr("Speed");
    EXPECT_FALSE(horse->Traced("Speed"));
}

// A folder in which the game was started, with the marker that switches the records on.
struct DetailLog : Diagnostics {
    DetailLog() {
        folder_ = engine::DataFolder();
        std::filesystem::current_path(folder_);
        engine::WriteFile(RunTimeDataDetailLog::marker, "");
    }
    // Goes back to the former folder before removing what the log wrote, then clears the process's
    // state so that later tests don't go on logging.
    ~DetailLog() override {
        std::filesystem::current_path(before_);
        std::filesystem::remove_all(folder_ + "/data");
        std::filesystem::remove_all(folder_ + "/Debug");
        ClearProcessWide();
    }
    // A file that doesn't exist reads as a text of its own, so a test can tell it from an empty
    // one.
    static std::string Read(const std::string& name) {
        return engine::ReadFile(RunTimeDataDetailLog::GetFileInDataPath(name)).value_or("no such file");
    }
    // Nothing refers to horse 2, so each load leaves exactly one record over for the log to
    // report.
    static Shared<HeroSP> Load() {
        return LoadHero(
            R"({"Vellmoor.HeroSP:1":{"_id":"1","Name":"李青"},"Vellmoor.HorseSP:2":{"_id":"2"}})");
    }

    // Initialised before the constructor's body changes the folder, so it holds the one to return
    // to.
    const std::filesystem::path before_ = std::filesystem::current_path();
    std::string folder_;
};

TEST_F(DetailLog, WritesDownWhatLoadsLeaveAndSubmitsSend) {
    RunTimeDataDetailLog::ColdBind();
    auto hero = Load();
    EXPECT_THAT(
        Read("sum.txt"),
        HasSubstr("加载后剩余的数据，共 [1]个。 [按照类名排序] __________\nVellmoor.HorseSP : [1]\n"));
    EXPECT_THAT(Read("dataEx.txt"), HasSubstr("Vellmoor.HeroSP:1\n\t{ Name : 李青 }"));
    // A load alone writes no submit log; the file appears with the first submit below.
    EXPECT_EQ(Read("submitLog.txt"), "no such file");

    hero->Name = "王虎";
    JsonTable submit;
    Saveable::Facade::GenerateSubmit(*hero, submit);
    EXPECT_THAT(Read("data.txt"), HasSubstr("王虎"));
    EXPECT_THAT(Read("submitLog.txt"), HasSubstr("王虎"));
}

TEST_F(DetailLog, AFullDiskEndsNoLoad) {
    GameErrors errors;
    RunTimeDataDetailLog::ColdBind();
    // Removed after the log was set up, so its later writes have nowhere to go. Both loads must
    // still succeed, and the two failures are reported as a single error.
    std::filesystem::remove_all(folder_ + "/Debug");
    EXPECT_EQ(Load()->Name, "李青");
    EXPECT_EQ(Load()->Name, "李青");
    EXPECT_EQ(errors.Take().size(), 1u);
}

}  // namespace
}  // namespace Vellmoor

// The save root: what a new game holds, how it is loaded, and when its changes go to the server.
#include "game/records/runtime_data.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "base/process_wide.h"
#include "game/records/runtime_data_server.h"
#include "game/records/screen_play_time_sp.h"
#include "game/running_game.h"
#include "game/settings/common_setting.h"
#include "persist/save/save_facade.h"
#include "role/records/role_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "util/container/container.h"
#include "util/json/json_reader.h"

namespace Vellmoor {
namespace {

// Checks the save root against a server kept in memory, which records each submit and answers at
// once with the result a test chooses, on a clock the test sets. SaveRoot clears the process
// state, registers that server and then fetches the root, so a test begins with a root of its own.
// The tests change the root, save and load it or submit it, and look at the archive text, the
// recorded changes, the log or the fields that came back. One test puts the same server under the
// whole running game.
class Server : public IRuntimeDataServer {
  public:
    DateTime Now() override { return now; }
    void Submit(const JsonTable& changes, const std::string& log,
                std::function<void(SubmitResult)> answer) override {
        submits.push_back(changes);
        logs.push_back(log);
        // Recording comes first, so a refused submit is counted as well. The answer arrives before
        // Submit returns, and with an empty result none comes.
        if (result) answer(*result);
    }

    DateTime now = DateTime::Of(2024, 5, 1);
    std::optional<SubmitResult> result = SubmitResult::Stored;
    // Grows in step with logs: the entries at one index belong to the same submit.
    std::vector<JsonTable> submits;
    std::vector<std::string> logs;
};

struct SaveRoot : testing::Test {
    SaveRoot() {
        ClearProcessWide();
        ContainerBySvc::ColdBind();
        // The lambda holds its own pointer to the server, so the container hands out the very
        // object that the test looks into.
        Container::Register<IRuntimeDataServer>([server = server] { return server; });
        root = RuntimeData::Instance();
    }
    ~SaveRoot() override { ClearProcessWide(); }
    // The current root, as after leaving the game and coming back.
    bool SaveAndLoad() {
        // The way leads through text, so what comes back was really in the archive and not just
        // still in memory.
        auto archive = ReadJson(Saveable::Facade::Save(*root)).AsTable();
        bool loaded = RuntimeData::LoadRoot(RuntimeData::Read(archive));
        // Fetched again because LoadRoot can put another root in place. After a failed load this
        // is the root from before.
        root = RuntimeData::Instance();
        return loaded;
    }
    // What the newest submit says of the root itself.
    JsonTable LastChanges() { return server->submits.back().Get("Vellmoor.RuntimeData:1").AsTable(); }

    Shared<Server> server = MakeShared<Server>();
    Shared<RuntimeData> root;
};

TEST_F(SaveRoot, HoldsNothingThatWasNotUsed) {
    root->GameRuntimeData->CurrentGameTime->SetTime(3, 12, 30);
    // Three records for one date: each names the next by its id, and attributes that were not used
    // are absent. Numbers are written as quoted text, so year 3 becomes "3".
    EXPECT_EQ(std::string(Saveable::Facade::Save(*root)),
              R"({"Vellmoor.RuntimeData:1":{"_id":"1", "GameRuntimeData":"1"}, )"
              R"("Vellmoor.GameRuntimeData:1":{"_id":"1", "CurrentGameTime":"1"}, )"
              R"("Vellmoor.ScreenPlayTimeSP:1":{"_id":"1", "Year":"3", "Month":"12", "Day":"30"}})");
    EXPECT_EQ(root->GameRuntimeData->CurrentGameTime->ToString(), "3年12月30日");
}

TEST_F(SaveRoot, KeepsWhatANewRunBeginsWith) {
    auto run = GameRuntimeData::Instance();
    EXPECT_EQ(run->SaveID, -1);
    EXPECT_EQ(run->HallvarNameA(), "未知");
    EXPECT_EQ(run->HallvarMoney(), "0.0");
    EXPECT_EQ(run->HallvarShengWangLevel(), 1);
    // The defaults are in the text although nothing here assigned them.
    EXPECT_THAT(
        std::string(Saveable::Facade::Save(*root)),
        testing::HasSubstr(R"("HallvarNameA":"未知", "HallvarMoney":"0.0", "HallvarShengWangLevel":"1")"));
}

TEST_F(SaveRoot, ExplorationRatesComeBack) {
    GameRuntimeData::Instance()->AddTravelExploreRate("A", 70);
    ASSERT_TRUE(SaveAndLoad());
    // Fetched after the load, since a pointer from before could belong to the replaced root.
    auto run = GameRuntimeData::Instance();
    EXPECT_EQ(run->GetTravelExploreRate("A"), 70);
    // The 70 that came back and another 70 make 140, which is held at 100. For B there is no
    // earlier rate, and its first 150 stays as given.
    run->AddTravelExploreRate("A", 70);
    run->AddTravelExploreRate("B", 150);
    EXPECT_EQ(run->GetTravelExploreRate("A"), 100);
    EXPECT_EQ(run->GetTravelExploreRate("B"), 150);
    EXPECT_EQ(run->GetTravelExploreRate("C"), 0);
    EXPECT_EQ(run->TravelExploreRateInfo->Get("C"), "0");
}

TEST_F(SaveRoot, TwoRolesWithOneIdAreBothThere) {
    for (const char* name : {"李", "王"}) {
        auto role = MakeShared<RoleSP>();
        role->SurName = name;
        // Both roles claim id 5, and a record's name in the archive is made of type and id, so the
        // two compete for one name.
        role->SetId(5);
        GameRuntimeData::Instance()->XiaKeMembers.push_back(role);
    }
    engine::LoggedErrors errors;
    ASSERT_TRUE(SaveAndLoad());
    // The clash is reported once, yet the load succeeds and keeps both roles in their order.
    EXPECT_EQ(errors.Take().size(), 1);
    const auto& members = GameRuntimeData::Instance()->XiaKeMembers;
    ASSERT_EQ(members.size(), 2u);
    EXPECT_EQ(members[0]->SurName, "李");
    EXPECT_EQ(members[1]->SurName, "王");
}

TEST_F(SaveRoot, StaysWhenALoadFails) {
    engine::LoggedErrors errors;
    root->First_GameTest_Vote = "yes";
    // The first archive has no root record at all; in the second the root points to a record "x"
    // that the archive does not hold.
    for (const char* broken : {"{}", R"({"Vellmoor.RuntimeData:1":{"_id":"1","GameRuntimeData":"x"}})"}) {
        auto archive = ReadJson(broken).AsTable();
        EXPECT_FALSE(RuntimeData::LoadRoot(RuntimeData::Read(archive)));
        // Compares pointers: the same object must still be the root, not an equal copy.
        EXPECT_EQ(RuntimeData::Instance(), root);
        // Take has to empty the list, as each pass expects exactly one error.
        EXPECT_EQ(errors.Take().size(), 1) << broken;
    }
}

TEST_F(SaveRoot, AFailedSubmitKeepsItsChangesForTheNext) {
    engine::LoggedErrors errors;
    server->result = SubmitResult::Refused;
    root->AddLog(3, "a");
    root->First_GameTest_Vote = "yes";
    bool stored = false;
    root->Submit([&] { stored = true; });
    // The callback tells of success, so a refused submit must not run it.
    EXPECT_FALSE(stored);
    EXPECT_EQ(errors.Take().size(), 1);

    server->result = SubmitResult::Stored;
    root->AddLog(5, "b");
    root->SetUserGlobalKeyValue("anything else", "no");
    root->KeyValues->Set("news", "1");
    root->Submit([&] { stored = true; });
    EXPECT_TRUE(stored);
    // The vote was set before the refused submit and not touched since, so it can be here only if
    // the refusal kept it as a pending change.
    EXPECT_EQ(LastChanges().Get("First_GameTest_Vote").ToText(), "yes");
    EXPECT_EQ(LastChanges().Get("RuntimeVersion").ToText(), "2");
    // The dictionary is a record of its own, so its change stands beside the root's entry and is
    // looked up in the whole submit.
    EXPECT_TRUE(server->submits.back().Has("Vellmoor.SaveableStringDictionary:1"));
    EXPECT_EQ(server->logs.back(), "a\n5#b");

    // The stored submit used up the pending changes, so a forced one straight after has nothing
    // left but the version.
    root->ForceSubmit();
    EXPECT_EQ(LastChanges().Count(), 1u);  // the version alone
}

TEST_F(SaveRoot, SubmitsAtMostOnceAMinuteUnlessSomebodyWaits) {
    struct Case {
        int seconds;
        bool waits;
        size_t submits;
    };
    auto start = server->now;
    // Seconds count from the start, and submits is the running total. At 30 it is too early, at 60
    // the minute is full. The waiting caller at 61 gets a submit at once, and the minute starts
    // anew from there: 120 is 59 seconds later and sends nothing, 121 is 60 seconds later and
    // does.
    for (auto [seconds, waits, submits] : {Case{0, false, 1},
                                           {30, false, 1},
                                           {60, false, 2},
                                           {61, true, 3},
                                           {120, false, 3},
                                           {121, false, 4}}) {
        server->now = start + std::chrono::seconds(seconds);
        // An empty Callback means that nobody waits. The lambda does nothing either, but it is a
        // callback and so counts as somebody waiting.
        root->Submit(waits ? [] {} : RuntimeData::Callback());
        EXPECT_EQ(server->submits.size(), submits) << "after " << seconds << " seconds";
    }
}

TEST_F(SaveRoot, SendsItsLogAlong) {
    root->AddLog(3, "a");
    root->AddLog(5, "b");
    root->ForceSubmit();
    root->ForceSubmit();
    // A stored log is not sent twice, so the second submit carries an empty one.
    EXPECT_THAT(server->logs, testing::ElementsAre("a\n5#b", ""));
}

TEST_F(SaveRoot, SendsNothingWhileAStoryIsTriedOut) {
    CommonSetting::GM_STORY_STEST_MODE = true;
    bool called = false;
    root->GameSubmit([&] { called = true; });
    // Set back before the checks, because the flag is static and belongs to no fixture.
    CommonSetting::GM_STORY_STEST_MODE = false;
    // The callback runs although nothing was sent, so whoever waits for it can go on.
    EXPECT_TRUE(called);
    EXPECT_EQ(server->submits.size(), 0);
}

TEST_F(RunningGame, EndsOnlyWhenTheAccountIsLost) {
    auto server = MakeShared<Server>();
    Container::Register<IRuntimeDataServer>([server] { return server; });
    server->result = SubmitResult::Refused;
    RuntimeData::Instance()->GameSubmit();
    // The game moves only with Pass. The same second goes by before both checks, so the missing
    // panel here means as much as the one found below.
    Pass(1);
    EXPECT_FALSE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
    server->result = SubmitResult::AccountLost;
    RuntimeData::Instance()->GameSubmit();
    Pass(1);
    EXPECT_TRUE(ZRUIManager::Instance().GetUI("UISystemPopUpTipsPanel"));
    // Both refusals log the same text, so it is the panel that tells a lost account from a refused
    // submit.
    EXPECT_THAT(Errors(), testing::ElementsAre("提交数据异常！", "提交数据异常！"));
}

TEST_F(SaveRoot, HasAnIdOfItsOwn) {
    auto uuid = root->UUID();
    EXPECT_THAT(std::string(uuid), testing::MatchesRegex("[0-9a-f]{8}-([0-9a-f]{4}-){3}[0-9a-f]{12}"));
    // Asking again must give the same id, while another root, below, gets a different one.
    EXPECT_EQ(root->UUID(), uuid);
    EXPECT_NE(RuntimeData::New()->UUID(), uuid);
}

}  // namespace
}  // namespace Vellmoor

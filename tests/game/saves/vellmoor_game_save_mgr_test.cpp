// Saving, loading and losing games: on this device, and with a server that does what the test says.
#include "game/saves/vellmoor_game_save_mgr.h"

#include "engine/platform/settings.h"
#include "game/records/runtime_data.h"
#include "game/running_game.h"
#include "game/world/game_world_system.h"
#include "role/records/role_sp.h"
#include "util/container/container.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;
using Texts = ISaveServer::Texts;

class SaveSlots : public RunningGame {
  protected:
    using Callback = VellmoorGameSaveMgr::Callback;

    static VellmoorGameSaveMgr& Saves() { return VellmoorGameSaveMgr::Instance(); }
    static GameRuntimeData& Run() { return *GameRuntimeData::Instance(); }
    static std::string Stored(const std::string& key) { return engine::Settings().GetText(key); }

    int Save(int id) {
        return ResultOf([=](Callback callback) { Saves().SaveGameDataLocal(id, callback); });
    }
    int Load(int id) {
        return ResultOf([=](Callback callback) { Saves().LoadLocalGameSave(id, callback); });
    }
    int LoadAll() {
        return ResultOf([](Callback callback) { Saves().LoadAllLocalSave(callback); });
    }
};

TEST_F(SaveSlots, AreEmptyAtFirst) {
    EXPECT_EQ(LoadAll(), 0);
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    for (int id = 0; id < 5; ++id) EXPECT_EQ(Saves().GetGameSaveSummaryByPath(id)->saveID, -1);
    EXPECT_EQ(Saves().LoadGameSaveCount(), 0);
    EXPECT_NE(Load(3), 0);
}

TEST_F(SaveSlots, KeepAGameUntilTheNextDay) {
    game().gameWordlSystem->SetGameStartTime(3, 4, 5);
    game().gameWordlSystem->AddXunCounter(7);
    Run().LastRunGameState = GameStatus::XingXia;
    Saves().SetLoadGameSaveCount(4);
    EXPECT_EQ(Save(2), 0);
    Restart();

    EXPECT_EQ(LoadAll(), 0);
    EXPECT_TRUE(Saves().HasGameSaveSummary());
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1), nullptr);
    auto* summary = Saves().GetGameSaveSummaryById(2);
    ASSERT_NE(summary, nullptr);
    EXPECT_EQ(summary->filePath, "GameSave_2");
    EXPECT_EQ(summary->Desc(), "游戏内时间：3年4月5日\n状态：行侠");
    EXPECT_EQ(summary->xunCounter, 7);
    EXPECT_THAT(summary->saveTimes, testing::AllOf(HasSubstr("："), testing::Not(HasSubstr(":"))));
    EXPECT_EQ(Saves().LoadGameSaveCount(), 4);

    EXPECT_EQ(game().GameYear(), 0);
    EXPECT_EQ(Load(2), 0);
    EXPECT_EQ(game().gameWordlSystem->CurrentTime(), "3/4/5");
}

TEST_F(SaveSlots, TellTheHourOfASceneOfItsOwn) {
    game().gameWordlSystem->SetGameStartTime(1, 1, 1);
    Run().LastRunGameState = GameStatus::IndependentScene;
    Run().CurrentIndependentScene = "客栈";
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->Desc(), "游戏内时间：1年1月1日戌初\n状态：客栈");

    Run().LastRunGameState = GameStatus::GuanLi;
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->IndependentScene, "客栈");
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月1日");
}

// A role that can't be written down.
struct BrokenRole : RoleSP {
    void WriteAttributes(JsonWriter& /*archive*/) const override { throw Error("broken"); }
};

TEST_F(SaveSlots, KeepTheOldGameWhenTheNewOneCannotBeWritten) {
    EXPECT_EQ(Save(1), 0);
    auto archive = Stored("GameSave_1"), summary = Stored("GameSave_1_SUMMARY");
    Run().NPCRoles.push_back(MakeShared<BrokenRole>());
    EXPECT_NE(Save(1), 0);
    EXPECT_EQ(Stored("GameSave_1"), archive);
    EXPECT_EQ(Stored("GameSave_1_SUMMARY"), summary);
    EXPECT_NE(Save(5), 0) << "there is no such slot";
}

TEST_F(SaveSlots, LeaveTheGameAloneWhenTheyHoldNone) {
    auto root = RuntimeData::Instance();
    auto role = MakeShared<RoleSP>();
    Run().NPCRoles.push_back(role);
    int32_t id = role->Id();
    for (const char* text : {"{}", "{\"Vellmoor.RuntimeData:1\":", "[]", "江湖"}) {
        engine::Settings().Set("GameSave_2", text);
        EXPECT_EQ(LoadAll(), 0);
        EXPECT_EQ(Load(2), 1) << text;
        EXPECT_EQ(RuntimeData::Instance(), root) << text;
    }
    EXPECT_EQ(MakeShared<RoleSP>()->Id(), id + 1);
}

TEST_F(SaveSlots, LoseOnlyTheOneWhoseSummaryIsBroken) {
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Save(3), 0);
    engine::Settings().Set("GameSave_1_SUMMARY", "saveID:一#filePath:GameSave_1");
    engine::Settings().Set("UserSave", "loadGameSaveCount:x");
    EXPECT_EQ(LoadAll(), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1), nullptr);
    EXPECT_NE(Saves().GetGameSaveSummaryById(3), nullptr);
    EXPECT_THAT(Errors(), testing::Contains(HasSubstr("GameSave_1")));
}

TEST_F(SaveSlots, AreEmptiedTogether) {
    EXPECT_EQ(Save(0), 0);
    EXPECT_EQ(Save(4), 0);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().NewGameSaveLocal(callback); }), 0);
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    EXPECT_EQ(Stored("GameSave_4"), "");
    EXPECT_EQ(
        Stored("GameSave_4_SUMMARY"),
        "saveID:-1#filePath:GameSave_4#saveTimes:#gameTimes:#gameState:0#xunCounter:0#IndependentScene:");
}

TEST_F(SaveSlots, CanBeExported) {
    EXPECT_EQ(Save(1), 0);
    Saves().ExportSave();
    EXPECT_EQ(LoadAll(), 0);  // comes after it
    EXPECT_EQ(engine::ReadFile(engine::DataFolder() + "/../GameSaveFile/GameSave_1.txt"),
              Stored("GameSave_1"));
}

// The server's shelf, of which parts can be missing.
struct Shelf : ISaveServer {
    void SaveDataByPath(const Texts& newData, const Texts& newSummaries, Result answer) override {
        if (result == 0) {
            data = newData;
            summaries = newSummaries;
        }
        answer(result);
    }
    void LoadDataByPath(const std::vector<std::string>& paths, Found answer) override {
        answer(Pick(data, paths));
    }
    void LoadSummaryByPath(const std::vector<std::string>& paths, Found answer) override {
        answer(Pick(summaries, paths));
    }
    void SelectRole(int32_t, int32_t, const std::string&, Result answer) override { answer(result); }
    void SyncDataNew(int32_t, int32_t, std::function<void(const Text&)> answer) override { answer(nullptr); }
    void SetRuntimeDataToken(const std::string&) override {}
    void DeleteKeyvaluesNew(int32_t, const std::string&, Result answer) override { answer(result); }

    static std::optional<Texts> Pick(const std::optional<Texts>& texts,
                                     const std::vector<std::string>& paths) {
        if (!texts) return std::nullopt;
        Texts picked;
        for (const auto& path : paths) {
            if (texts->contains(path)) picked[path] = texts->at(path);
        }
        return picked;
    }

    int32_t result = 0;
    std::optional<Texts> data = Texts(), summaries = Texts();
};

class CloudSlots : public SaveSlots {
  protected:
    CloudSlots() {
        Container::Register<ISaveServer>([server = server] { return server; });
    }
    int BackUp() {
        return ResultOf([](Callback callback) { Saves().BackUpGameSave(callback); });
    }
    int Restore() {
        return ResultOf([](Callback callback) { Saves().SynBackUpGameSave(callback); });
    }
    int SaveDay(int id, int day) {
        game().gameWordlSystem->SetGameStartTime(1, 1, day);
        return Save(id);
    }

    Shared<Shelf> server = MakeShared<Shelf>();
};

TEST_F(CloudSlots, BringBackWhatWasLost) {
    Saves().SetLoadGameSaveCount(2);
    EXPECT_EQ(SaveDay(1, 5), 0);
    EXPECT_EQ(BackUp(), 0);
    EXPECT_EQ(SaveDay(1, 9), 0);
    EXPECT_EQ(SaveDay(3, 10), 0);
    Saves().SetLoadGameSaveCount(7);

    EXPECT_EQ(Restore(), 0);
    EXPECT_EQ(Saves().LoadGameSaveCount(), 2);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月5日");
    EXPECT_EQ(Saves().GetGameSaveSummaryById(3), nullptr) << "it was empty then";
    EXPECT_EQ(Load(1), 0);
    EXPECT_EQ(game().GameDay(), 5);
    EXPECT_NE(Load(3), 0);
}

TEST_F(CloudSlots, AreTakenAsAWholeOrNotAtAll) {
    EXPECT_EQ(SaveDay(1, 5), 0);
    EXPECT_EQ(SaveDay(2, 6), 0);
    EXPECT_EQ(BackUp(), 0);
    EXPECT_EQ(SaveDay(1, 9), 0);
    auto before = Stored("GameSave_1") + Stored("GameSave_1_SUMMARY") + Stored("GameSave_2");
    auto good = *server;

    using Break = void (*)(Shelf&);
    for (Break breakIt : {Break([](Shelf& shelf) { shelf.summaries.reset(); }),
                          Break([](Shelf& shelf) { shelf.data.reset(); }),
                          Break([](Shelf& shelf) { shelf.data->clear(), shelf.summaries->clear(); }),
                          Break([](Shelf& shelf) { shelf.data->erase("GameSave_2"); }),
                          Break([](Shelf& shelf) { shelf.summaries->erase("GameSave_2"); }),
                          Break([](Shelf& shelf) { shelf.summaries->at("GameSave_2") = "saveID:二"; })}) {
        server->data = good.data;
        server->summaries = good.summaries;
        breakIt(*server);
        EXPECT_NE(Restore(), 0);
        EXPECT_EQ(Stored("GameSave_1") + Stored("GameSave_1_SUMMARY") + Stored("GameSave_2"), before);
        EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月9日");
    }
}

TEST_F(CloudSlots, HoldAGameThatIsNotOnThisDevice) {
    game().gameWordlSystem->SetGameStartTime(1, 1, 5);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().SaveGameData(1, callback); }), 0);
    EXPECT_EQ(Stored("GameSave_1"), "");
    game().gameWordlSystem->SetGameStartTime(1, 1, 9);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }), 0);
    EXPECT_EQ(game().GameDay(), 5);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, true); }), 0);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().LoadGameSaveSummaryList(callback); }), 0);
    EXPECT_NE(Saves().GetGameSaveSummaryById(1), nullptr);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().NewGameSave(callback); }), 0);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }), 0);
}

TEST_F(CloudSlots, SayWhenNothingCanBeDone) {
    server->result = 3;
    server->data.reset();
    server->summaries.reset();
    EXPECT_EQ(BackUp(), 3);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().SaveUserData(callback); }), 3);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadUserData(callback); }), 0);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }), 0);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadGameSaveSummaryList(callback); }), 0);
}

}  // namespace
}  // namespace Vellmoor

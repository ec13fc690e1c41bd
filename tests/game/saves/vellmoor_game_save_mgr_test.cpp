// Saving, loading and losing games on this device.
#include <sys/resource.h>

#include <csignal>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/random.h"
#include "game/saves/played_slots.h"
#include "role/records/role_sp.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::HasSubstr;

TEST_F(SaveSlots, AreEmptyAtFirst) {
    EXPECT_EQ(LoadAll(), 0);
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    // By path an empty slot still gives a summary, marked by saveID -1; by id it gives nullptr, as
    // the next test shows.
    for (int id = 0; id < 5; ++id) EXPECT_EQ(Saves().GetGameSaveSummaryByPath(id)->saveID, -1);
    EXPECT_EQ(Saves().LoadGameSaveCount(), 0);
    ExpectFailure(Load(3));
}

TEST_F(SaveSlots, KeepAGameUntilTheNextDay) {
    System<GameWorldSystem>().SetGameStartTime(3, 4, 5);
    System<GameWorldSystem>().AddXunCounter(7);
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
    // The time is written with the full-width colon, because a stored summary uses ":" between
    // name and value and "#" between fields.
    EXPECT_THAT(summary->saveTimes, testing::AllOf(HasSubstr("："), testing::Not(HasSubstr(":"))));
    EXPECT_EQ(Saves().LoadGameSaveCount(), 4);

    // LoadAll has read only the summaries. The restarted game is still at year 0 until Load brings
    // in the archive itself.
    EXPECT_EQ(GameYear(), 0);
    EXPECT_EQ(Load(2), 0);
    EXPECT_EQ(System<GameWorldSystem>().CurrentTime(), "3/4/5");
}

TEST_F(SaveSlots, TellTheHourOfASceneOfItsOwn) {
    System<GameWorldSystem>().SetGameStartTime(1, 1, 1);
    // In this state the summary shows the scene's name in place of a state and adds the hour to
    // the date.
    Run().LastRunGameState = GameStatus::IndependentScene;
    Run().CurrentIndependentScene = "客栈";
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->Desc(), "游戏内时间：1年1月1日戌初\n状态：客栈");

    // The scene's name stays in the record, but the hour is gone: the state decides, not whether a
    // scene is set.
    Run().LastRunGameState = GameStatus::GuanLi;
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->IndependentScene, "客栈");
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月1日");
}

// A role that can't be written down.
struct BrokenRole : RoleSP {
    // Throws in the middle of writing the archive, when part of the game has already been written
    // down.
    void WriteAttributes(Transcript& /*transcript*/) const override { throw Error("broken"); }
};

TEST_F(SaveSlots, KeepTheOldGameWhenTheNewOneCannotBeWritten) {
    EXPECT_EQ(Save(1), 0);
    // Archive and summary are compared together, since a new summary beside an old archive would
    // describe a game that isn't there.
    auto archive = Stored("GameSave_1"), summary = Stored("GameSave_1_SUMMARY");
    Run().NPCRoles.push_back(MakeShared<BrokenRole>());
    ExpectFailure(Save(1));
    EXPECT_EQ(Stored("GameSave_1"), archive);
    EXPECT_EQ(Stored("GameSave_1_SUMMARY"), summary);
    // Slots run from 0 to 4, so 5 is the first id past the end.
    ExpectFailure(Save(5), "there is no such slot");
}

// No file may grow beyond so many bytes while this lives, as on a disk that is nearly full.
class FullDisk {
  public:
    explicit FullDisk(rlim_t bytes) {
        // By default this signal ends the process when a file outgrows the limit. Ignored, it lets
        // the write fail with an error that the saving code can handle.
        std::signal(SIGXFSZ, SIG_IGN);
        getrlimit(RLIMIT_FSIZE, &usual_);
        // Only the soft limit is lowered. The hard one stays as it was, so the destructor may
        // raise the limit again without special rights.
        rlimit narrow{bytes, usual_.rlim_max};
        setrlimit(RLIMIT_FSIZE, &narrow);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &usual_); }

  private:
    rlimit usual_;
};

TEST_F(SaveSlots, KeepTheOldGameWhenTheDiskIsFull) {
    BeginDay(1);
    EXPECT_EQ(Save(1), 0);
    // The added roles make the new archive far larger than the old one, so that writing fails even
    // at 40000 bytes.
    for (int i = 0; i < 300; ++i) Run().NPCRoles.push_back(MakeShared<RoleSP>());
    // With 0 not even the first byte fits, while the larger limits let a part be written before it
    // fails. Each pass ends with the limit lifted, as disk goes out of scope.
    for (rlim_t bytes : {0, 1000, 40000}) {
        FullDisk disk(bytes);
        // The running game moves to day 2, so a summary replaced too early would show that day
        // instead of the 1st.
        BeginDay(2);
        ExpectFailure(Save(1), std::to_string(bytes));
        EXPECT_EQ(LoadAll(), 0);
        EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月1日");
    }
    EXPECT_EQ(Save(2), 0) << "there is room again";
    Restart();
    EXPECT_EQ(Load(1), 0);
    EXPECT_EQ(GameDay(), 1);
    EXPECT_EQ(Load(2), 0);
    EXPECT_EQ(GameDay(), 2);
}

TEST_F(SaveSlots, DoOneThingAfterTheOtherAlsoWhenTheGameEnds) {
    std::vector<std::string> done;
    auto tell = [&done](const char* what) {
        return [&done, what](int result) { done.push_back(what + std::to_string(result)); };
    };
    // The day changes right after each call, so a save has to take its picture of the game before
    // it returns. The load waits for both saves to slot 1 and brings back day 6, the later one,
    // although the running game has meanwhile gone on to 7.
    BeginDay(5);
    Saves().SaveGameDataLocal(1, tell("save "));
    BeginDay(6);
    Saves().SaveGameDataLocal(1, tell("save again "));
    Saves().LoadLocalGameSave(1, tell("load "));
    BeginDay(7);
    Saves().SaveGameDataLocal(7, tell("save nowhere "));
    EXPECT_THAT(done, testing::IsEmpty()) << "each answer comes later";
    PassUntil([&] { return done.size() == 4; });
    EXPECT_THAT(done, testing::UnorderedElementsAre("save 0", "save again 0", "load 0", "save nowhere 1"));
    EXPECT_EQ(GameDay(), 6);
    // The refused save to slot 7 answered 1; this checks that it also logged an error.
    ExpectFailure(1);

    BeginDay(8);
    Saves().SaveGameDataLocal(1);
    BeginDay(9);
    Saves().SaveGameDataLocal(2);
    // Nobody waits for these two saves, so the restart itself must let them finish. Slot 1 then
    // holds day 8 and slot 2 day 9, which is 7 + id.
    Restart();
    for (int id : {1, 2}) {
        EXPECT_EQ(Load(id), 0);
        EXPECT_EQ(GameDay(), 7 + id);
    }
}

TEST_F(SaveSlots, LeaveTheGameAloneWhenTheyHoldNone) {
    auto root = RuntimeData::Instance();
    auto role = MakeShared<RoleSP>();
    Run().NPCRoles.push_back(role);
    // The id is noted to show at the end that failed loads use up none: the next role gets exactly
    // id + 1.
    int32_t id = role->Id();
    // An empty table, a text cut off after its first key, an array, and no JSON at all.
    for (const char* text : {"{}", "{\"Vellmoor.RuntimeData:1\":", "[]", "江湖"}) {
        engine::Settings().Set("GameSave_2", text);
        EXPECT_EQ(LoadAll(), 0);
        ExpectFailure(Load(2), text);
        EXPECT_EQ(RuntimeData::Instance(), root) << text;
    }
    EXPECT_EQ(MakeShared<RoleSP>()->Id(), id + 1);
}

// A worn-out disk or a hand that meant well: whatever is loaded then can be saved again, or nothing is
// loaded.
TEST_F(SaveSlots, SurviveDamageAnywhere) {
    for (int i = 0; i < 5; ++i) {
        auto role = MakeShared<RoleSP>();
        role->Key = "侠客" + std::to_string(i);
        role->KeyValues->Set("酒量", i);
        Run().NPCRoles.push_back(role);
    }
    Save(1);
    const auto sound = Stored("GameSave_1");
    Random random;
    // The fixed seed gives the same damage on every run, so a failure can be repeated.
    random.Seed(7);
    auto placeIn = [&](const std::string& text) {
        // Both bounds of Integer can be drawn, hence the - 1. The text must not be empty.
        return static_cast<size_t>(random.Integer(0, static_cast<int>(text.size()) - 1));
    };
    for (int i = 0; i < 40; ++i) {
        // Each round damages a fresh copy, by i % 3: 0 cuts it off at a random place, 1 overwrites
        // one byte, 2 overwrites two. A copy that was cut, perhaps to nothing, gets no hits.
        auto damaged = sound;
        if (i % 3 == 0) damaged.resize(placeIn(sound));
        // Most of the bytes are ones that matter to JSON. Index 13 is the literal's closing zero
        // byte, so that one can strike too.
        for (int hit = 0; hit < i % 3; ++hit)
            damaged[placeIn(damaged)] = "0129-,:\"[]{}x"[random.Integer(0, 13)];
        engine::Settings().Set("GameSave_2", damaged);
        auto before = RuntimeData::Instance();
        // Either outcome is allowed, but a failed load must leave the very same root in place.
        if (Load(2) != 0) {
            EXPECT_EQ(RuntimeData::Instance(), before) << damaged;
        }
        // Saves whatever game is current now, perhaps one loaded from damaged text, and so proves
        // that it can still be written.
        EXPECT_EQ(Save(3), 0) << damaged;
    }
    Errors();
}

TEST_F(SaveSlots, LoseOnlyTheOneWhoseSummaryIsBroken) {
    EXPECT_EQ(Save(1), 0);
    EXPECT_EQ(Save(3), 0);
    // The id is no number, so slot 1 is dropped while slot 3 stays. In "UserSave" the broken count
    // stands before the score, and reading must go on past it.
    engine::Settings().Set("GameSave_1_SUMMARY", "saveID:一#filePath:GameSave_1");
    engine::Settings().Set("UserSave", "loadGameSaveCount:x#storyLineageScore:120");
    EXPECT_EQ(LoadAll(), 0);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1), nullptr);
    EXPECT_NE(Saves().GetGameSaveSummaryById(3), nullptr);
    EXPECT_EQ(Saves().GetStoryLineageScore(""), 120) << "nor is anything lost behind a broken number";
    EXPECT_THAT(Errors(), testing::Contains(HasSubstr("GameSave_1")));
}

TEST_F(SaveSlots, AreEmptiedTogether) {
    EXPECT_EQ(Save(0), 0);
    EXPECT_EQ(Save(4), 0);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().NewGameSaveLocal(callback); }), 0);
    EXPECT_FALSE(Saves().HasGameSaveSummary());
    // The archive becomes empty, but the summary stays as a record with its path and saveID -1,
    // the mark of an empty slot.
    EXPECT_EQ(Stored("GameSave_4"), "");
    EXPECT_EQ(
        Stored("GameSave_4_SUMMARY"),
        "saveID:-1#filePath:GameSave_4#saveTimes:#gameTimes:#gameState:0#xunCounter:0#IndependentScene:");
}

TEST_F(SaveSlots, CanBeExported) {
    EXPECT_EQ(Save(1), 0);
    // Exporting takes no callback. The LoadAll after it serves as the wait, since operations run
    // one after the other.
    Saves().ExportSave();
    EXPECT_EQ(LoadAll(), 0);  // comes after it
    EXPECT_EQ(engine::ReadFile(engine::DataFolder() + "/../GameSaveFile/GameSave_1.txt"),
              Stored("GameSave_1"));
}

}  // namespace
}  // namespace Vellmoor

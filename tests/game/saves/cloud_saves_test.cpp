// The copies of the slots on a server that does what the test says.
#include "app/core/systems/zr_game_system_manager.h"
#include "game/saves/played_slots.h"
#include "util/container/container.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using Texts = ISaveServer::Texts;

// The server's shelf, of which parts can be missing.
struct Shelf : ISaveServer {
    // Data and summaries are taken together or, with a result other than 0, not at all. Paths that
    // are not named keep their texts. While result is 0 both optionals must hold a value, since
    // they are dereferenced unchecked.
    void SaveDataByPath(const Texts& newData, const Texts& newSummaries, Result answer) override {
        if (result == 0) {
            for (const auto& [path, text] : newData) (*data)[path] = text;
            for (const auto& [path, text] : newSummaries) (*summaries)[path] = text;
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

    // Keeps two outcomes apart: without texts the whole answer is empty, while a single unknown
    // path is just left out of an otherwise good answer.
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
    // An empty map is a shelf with nothing on it; an optional without a value stands for a request
    // that brought no answer.
    std::optional<Texts> data = Texts(), summaries = Texts();
};

class CloudSlots : public SaveSlots {
  protected:
    CloudSlots() {
        // The container gets the same shelf that the test holds, so a test can break it between
        // two calls.
        Container::Register<ISaveServer>([server = server] { return server; });
    }
    int BackUp() {
        return ResultOf([](Callback callback) { Saves().BackUpGameSave(callback); });
    }
    int Restore() {
        return ResultOf([](Callback callback) { Saves().SynBackUpGameSave(callback); });
    }
    // The day is set before saving, so it later tells which of several saves came back.
    int SaveDay(int id, int day) {
        BeginDay(day);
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
    // Everything since the copy now differs from it: the count is 7 instead of 2, slot 1 is at day
    // 9 instead of 5, and slot 3 is filled. Restoring has to undo all three.
    Saves().SetLoadGameSaveCount(7);

    EXPECT_EQ(Restore(), 0);
    EXPECT_EQ(Saves().LoadGameSaveCount(), 2);
    EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月5日");
    EXPECT_EQ(Saves().GetGameSaveSummaryById(3), nullptr) << "it was empty then";
    // The summary alone would not prove that the game itself came back, so it is loaded and its
    // day read.
    EXPECT_EQ(Load(1), 0);
    EXPECT_EQ(GameDay(), 5);
    ExpectFailure(Load(3));
}

TEST_F(CloudSlots, KeepAGameThatIsBrokenHere) {
    EXPECT_EQ(SaveDay(1, 5), 0);
    EXPECT_EQ(SaveDay(2, 6), 0);
    EXPECT_EQ(BackUp(), 0);
    auto game = server->data->at("GameSave_1");
    // The id in the summary is no longer a number, so slot 1 cannot be read here. Slot 2 stays
    // good and leaves something to copy.
    engine::Settings().Set("GameSave_1_SUMMARY", "saveID:一");
    // One unreadable slot does not fail the whole copy. It is reported once, and its older text on
    // the server is not overwritten.
    EXPECT_EQ(BackUp(), 0);
    EXPECT_EQ(server->data->at("GameSave_1"), game) << "the good one is there";
    EXPECT_EQ(Errors().size(), 1);
}

TEST_F(CloudSlots, AreTakenAsAWholeOrNotAtAll) {
    EXPECT_EQ(SaveDay(1, 5), 0);
    EXPECT_EQ(SaveDay(2, 6), 0);
    EXPECT_EQ(BackUp(), 0);
    // The device is at day 9 and the shelf at day 5, so even a partly taken copy would show.
    EXPECT_EQ(SaveDay(1, 9), 0);
    auto before = Stored("GameSave_1") + Stored("GameSave_1_SUMMARY") + Stored("GameSave_2");
    // A copy by value, maps included, so what is done to the server's texts does not reach it.
    auto good = *server;

    using Break = void (*)(Shelf&);
    // In turn: no answer for one half, empty shelves, empty texts, slot 2 missing from one half,
    // its game cut short, and its summary with an id that is no number.
    for (Break breakIt :
         {Break([](Shelf& shelf) { shelf.summaries.reset(); }),
          Break([](Shelf& shelf) { shelf.data.reset(); }),
          Break([](Shelf& shelf) { shelf.data->clear(), shelf.summaries->clear(); }), Break([](Shelf& shelf) {
              for (auto* texts : {&*shelf.data, &*shelf.summaries})
                  for (auto& [path, text] : *texts) text.clear();
          }),
          Break([](Shelf& shelf) { shelf.data->erase("GameSave_2"); }),
          Break([](Shelf& shelf) { shelf.summaries->erase("GameSave_2"); }),
          Break([](Shelf& shelf) { shelf.data->at("GameSave_2").resize(100); }),
          Break([](Shelf& shelf) { shelf.summaries->at("GameSave_2") = "saveID:二"; })}) {
        // Each case starts from the whole shelf again, or the damage of earlier ones would add up
        // and hide which one made the restore fail.
        server->data = good.data;
        server->summaries = good.summaries;
        breakIt(*server);
        ExpectFailure(Restore());
        // In the cases that damage only slot 2, slot 1 on the shelf is in order, and still it must
        // not be taken.
        EXPECT_EQ(Stored("GameSave_1") + Stored("GameSave_1_SUMMARY") + Stored("GameSave_2"), before);
        EXPECT_EQ(Saves().GetGameSaveSummaryById(1)->gameTimes, "1年1月9日");
    }
}

TEST_F(CloudSlots, HoldAGameThatIsNotOnThisDevice) {
    System<GameWorldSystem>().SetGameStartTime(1, 1, 5);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().SaveGameData(1, callback); }), 0);
    // SaveGameData put the game on the server and left nothing on the device, unlike the saves in
    // the tests above.
    EXPECT_EQ(Stored("GameSave_1"), "");
    // Moves the running game away from day 5, so that the 5 below can come only from the load.
    System<GameWorldSystem>().SetGameStartTime(1, 1, 9);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }), 0);
    EXPECT_EQ(GameDay(), 5);
    // The last argument chooses the source: false asked the server and found the game, true asks
    // the device, where there is none.
    ExpectFailure(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, true); }));
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().LoadGameSaveSummaryList(callback); }), 0);
    EXPECT_NE(Saves().GetGameSaveSummaryById(1), nullptr);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().NewGameSave(callback); }), 0);
    // NewGameSave cleared the copy on the server too, so the load that worked before now fails.
    ExpectFailure(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }));
}

TEST_F(CloudSlots, SayWhenNothingCanBeDone) {
    EXPECT_NE(BackUp(), 0) << "there is nothing to copy";
    EXPECT_EQ(SaveDay(1, 5), 0);
    // From here on the server refuses every write with 3 and has no answer for loading.
    server->result = 3;
    server->data.reset();
    server->summaries.reset();
    // The server's own number comes through to the caller. The loads below can be held only to
    // something other than 0, as a Found answer carries texts and no number.
    EXPECT_EQ(BackUp(), 3);
    EXPECT_EQ(ResultOf([](Callback callback) { Saves().SaveUserData(callback); }), 3);
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadUserData(callback); }), 0);
    ExpectFailure(ResultOf([](Callback callback) { Saves().LoadGameData(1, callback, false); }));
    EXPECT_NE(ResultOf([](Callback callback) { Saves().LoadGameSaveSummaryList(callback); }), 0);
}

}  // namespace
}  // namespace Vellmoor

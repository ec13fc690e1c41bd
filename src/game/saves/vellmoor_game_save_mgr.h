// The game's five save slots and the player's own record: on this device, where the game plays from, and as
// copies on the game server.
//     VellmoorGameSaveMgr::Instance().SaveGameDataLocal(2, [](int result) { result == 0 ? Tell() : Warn();
//     });
// Every operation calls back exactly once, later and on the main thread: with 0 only when all of it is done,
// else with another number, and then everything is as it was before.
#pragma once

#include <array>
#include <functional>

#include "base/signal.h"
#include "engine/loop/routine.h"
#include "game/records/runtime_data.h"
#include "game/saves/game_save_summary.h"
#include "game/saves/save_disk.h"
#include "game/saves/save_server.h"
#include "persist/save/transcript.h"

namespace Vellmoor {

class BuiltTree;

class VellmoorGameSaveMgr {
  public:
    using EndsFirst = void;  // what was begun is stored before the program ends
    using Callback = std::function<void(int result)>;
    static constexpr int slotCount = 5, automaticSlot = 0;  // the others are the player's

    static VellmoorGameSaveMgr& Instance();

    // The running game is about to be written: who keeps state beside the save tree puts it there now.
    Signal<> beforeWriting;
    // It is written: what was put there only for the save may leave again.
    Signal<> afterWriting;

    // --- On this device ---

    void SaveGameDataLocal(int id, Callback callback = {});
    void SaveUserDataLocal(Callback callback = {});
    // The slot's game takes the place of the current save root, unless the check raises an error about it.
    void LoadLocalGameSave(int id, Callback callback = {}, RuntimeData::Check check = {});
    // Learns what lies in the slots; before it, nothing is known of them.
    void LoadAllLocalSave(Callback callback = {});
    // Empties all slots.
    void NewGameSaveLocal(Callback callback = {});

    // --- On the server; nothing of it touches what lies here, but for the last one ---

    void SaveGameData(int id, Callback callback = {});
    void SaveUserData(Callback callback = {});
    void LoadGameData(int id, Callback callback, bool localFirst);
    void LoadUserData(Callback callback = {});
    void NewGameSave(Callback callback = {});
    void LoadGameSaveSummaryList(Callback callback = {});
    // All slots of this device with the player's record, there and back. Only slots that the copy knows
    // change.
    void BackUpGameSave(Callback callback = {});
    void SynBackUpGameSave(Callback callback = {});

    // --- What lies in the slots; null where nothing is known ---

    GameSaveSummary* GetGameSaveSummaryById(int id);  // null also for an empty slot
    GameSaveSummary* GetGameSaveSummaryByPath(int id);
    bool HasGameSaveSummary() const;  // whether any slot holds a game

    // --- The player's record. It is stored with each save. ---

    int LoadGameSaveCount() const { return userData_.loadGameSaveCount; }
    void SetLoadGameSaveCount(int count) { userData_.loadGameSaveCount = count; }
    // One for all scenarios.
    int GetStoryLineageScore(std::string_view /*key*/) const { return userData_.storyLineageScore; }
    void SaveStoryLineageScore(std::string_view /*key*/, int score) { userData_.storyLineageScore = score; }

    // --- Portraits that the player keeps for later ---

    void SaveUserLiHui(std::string_view group, int index, std::string_view data, std::string_view name);
    std::string GetUserLiHui(std::string_view group, int index) const;
    std::string GetUserLiHuiName(std::string_view group, int index, std::string_view defName) const;

    // Writes the slots as files into the folder GameSaveFile beside the data folder.
    void ExportSave();

    static std::string GetGameSaveDataPath(int id);
    static std::string GetSaveNowTimes();

  private:
    using Summaries = std::array<std::optional<GameSaveSummary>, slotCount>;
    struct WrittenGame {
        Transcript transcript;
        GameSaveSummary summary;
    };

    // The running game as it goes into a slot. Empty, with the reason in the log, when that fails.
    std::optional<WrittenGame> WriteGame(int id) const;
    static std::optional<GameSaveSummary> ReadSummary(int id, const std::string& line);
    void PlayGame(int id, std::shared_ptr<BuiltTree> tree, const Callback& callback,
                  const RuntimeData::Check& check = {});
    engine::Routine SynBackUp(Callback callback);
    void TakeBackup(const ISaveServer::Texts& data, const ISaveServer::Texts& summaries, Callback callback);

    SaveDisk disk_;
    Summaries summaries_;
    UserSaveData userData_;
};

}  // namespace Vellmoor

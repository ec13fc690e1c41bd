/*
 * Moves games between the running RuntimeData, the slots on the disk and the summaries in memory.
 * Saving takes down the game and its summary on the calling thread, makes and stores the archive
 * on the thread of disk_, and updates summaries_ only when the answer is back on the main thread.
 * Loading goes the other way: the tree is built on the disk thread, and PlayGame makes it the
 * current root. LoadAllLocalSave fills summaries_ and userData_ and has to come before the slots
 * are asked about.
 */
#include "game/saves/vellmoor_game_save_mgr.h"

#include "base/format.h"
#include "base/process_wide.h"
#include "base/utf8.h"
#include "engine/loop/clock.h"
#include "engine/platform/files.h"
#include "game/records/screen_play_time_sp.h"
#include "game/saves/save_slots.h"
#include "persist/save/save_facade.h"
#include "util/common/vellmoor_game_utility.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

using engine::Log;
using engine::LogError;
using namespace SaveSlots;

VellmoorGameSaveMgr& VellmoorGameSaveMgr::Instance() {
    return ProcessWide<VellmoorGameSaveMgr>();
}

// Serves as the settings key of the archive, as the path in the summary and as the name of the
// exported file: id 2 gives "GameSave_2". With another form, games stored before would no longer
// be found.
std::string VellmoorGameSaveMgr::GetGameSaveDataPath(int id) {
    return "GameSave_" + std::to_string(id);
}

// A colon would end the field in the summary's line.
std::string VellmoorGameSaveMgr::GetSaveNowTimes() {
    auto now = engine::TheClock().Now();
    return Join({now.ToText("yyyy/M/d H"), now.ToText("mm"), now.ToText("ss")}, "：");
}

// Saving

std::optional<VellmoorGameSaveMgr::WrittenGame> VellmoorGameSaveMgr::WriteGame(int id) const {
    // Checked before the signals, so that a wrong id sets nothing in motion, and before id is used
    // as an index into summaries_.
    if (id < 0 || id >= slotCount) {
        LogError("没有这个存档位：" + std::to_string(id));
        return std::nullopt;
    }
    beforeWriting.Send();
    auto root = RuntimeData::Instance();
    auto transcript = Saveable::Facade::TakeDown(*root);
    // Sent before the transcript is checked, so that listeners can take back what they added also
    // when none was made.
    afterWriting.Send();
    if (!transcript) {
        LogError("存档数据生成失败：" + GetGameSaveDataPath(id));
        return std::nullopt;
    }

    auto& run = *root->GameRuntimeData;
    // A copy of the slot's last summary: fields not set below keep their values, and summaries_
    // itself stays as it is until the disk has answered.
    GameSaveSummary summary = summaries_[id].value_or(GameSaveSummary());
    summary.saveID = id;
    summary.filePath = GetGameSaveDataPath(id);
    summary.saveTimes = GetSaveNowTimes();
    summary.gameTimes = run.CurrentGameTime->ToString();
    summary.gameState = static_cast<int32_t>(run.LastRunGameState.Get());
    summary.xunCounter = run.CurrentGameTime->XunCounter;
    if (run.LastRunGameState == GameStatus::IndependentScene) {
        summary.IndependentScene = run.CurrentIndependentScene;
        int count = run.LocationInteractionCount(summary.IndependentScene);
        summary.gameTimes += VellmoorGameUtility::AncientTimeSingleChinese(count);
    }
    return WrittenGame{std::move(*transcript), std::move(summary)};
}

void VellmoorGameSaveMgr::SaveGameDataLocal(int id, Callback callback) {
    auto game = WriteGame(id);
    if (!game) return Refuse(callback);

    auto key = GetGameSaveDataPath(id);
    // Summary, record and archive go into one change, so that a slot never shows the summary of a
    // game that wasn't stored. The first two become text now; later changes to the record wait for
    // the next save.
    SaveDisk::Texts texts = {{SummaryKey(id), game->summary.ToString()}, {userKey, userData_.ToString()}};
    // The archive text is made on the disk thread, so that the game doesn't wait for it.
    auto store = [=, transcript = std::move(game->transcript)](auto& settings) mutable {
        // What it held serves the next save, which may begin while this one goes to the disk.
        texts.emplace_back(key, std::exchange(transcript, {}).ToArchive());
        SaveDisk::Store(settings, texts);
        // The archive was added last, so back() is its text; the size is for the log.
        return texts.back().second.size();
    };
    disk_.Do<size_t>(std::move(store), [=, this, summary = std::move(game->summary)](auto size) {
        if (!size) return Answer(callback, failed);
        // Only now does the slot show the new game; after a failure the old summary still stands,
        // like the old archive.
        summaries_[id] = summary;
        Log("【L】本地副本存档：" + key + "@" + std::to_string(*size));
        Answer(callback, done);
    });
}

void VellmoorGameSaveMgr::SaveUserDataLocal(Callback callback) {
    disk_.Write({{userKey, userData_.ToString()}},
                [callback](bool isStored) { Answer(callback, isStored ? done : failed); });
}

void VellmoorGameSaveMgr::NewGameSaveLocal(Callback callback) {
    // Built beside summaries_ and copied over it only once the disk has everything, so that a
    // failure leaves the known slots as they were.
    Summaries reset;
    SaveDisk::Texts texts = {{userKey, userData_.ToString()}};
    for (int id = 0; id < slotCount; ++id) {
        reset[id].emplace().filePath = GetGameSaveDataPath(id);
        texts.emplace_back(GetGameSaveDataPath(id), "");
        texts.emplace_back(SummaryKey(id), reset[id]->ToString());
    }
    disk_.Write(std::move(texts), [=, this](bool isStored) {
        if (isStored) summaries_ = reset;
        Answer(callback, isStored ? done : failed);
    });
}

// Loading

void VellmoorGameSaveMgr::LoadLocalGameSave(int id, Callback callback, RuntimeData::Check check) {
    // An empty slot and a failed read both reach PlayGame as a null tree: the first through
    // ReadGame, the second through value_or.
    disk_.Do<std::shared_ptr<BuiltTree>>(
        [key = GetGameSaveDataPath(id)](auto& settings) { return ReadGame(settings.GetText(key)); },
        [=, this](auto tree) { PlayGame(id, tree.value_or(nullptr), callback, check); });
}

void VellmoorGameSaveMgr::PlayGame(int id, std::shared_ptr<BuiltTree> tree, const Callback& callback,
                                   const RuntimeData::Check& check) {
    auto key = GetGameSaveDataPath(id);
    // Held here so that LoadRoot can't drop the last reference to the old root on this thread; the
    // closure below carries it to a worker, together with the tree.
    auto before = RuntimeData::Instance();
    bool isLoaded = RuntimeData::LoadRoot(tree, check);
    // A large game takes its time to go.
    engine::RunOnWorker([before = std::move(before), tree = std::move(tree)] {});
    isLoaded ? Log("【L】成功加载存档：" + key) : LogError("【L】加载存档出错：" + key);
    Answer(callback, isLoaded ? done : failed);
}

// A summary that can't be read says nothing of its slot, which then counts as empty. The others stay of use.
std::optional<GameSaveSummary> VellmoorGameSaveMgr::ReadSummary(int id, const std::string& line) {
    try {
        return GameSaveSummary(line);
    } catch (const std::exception& error) {
        LogError("存档信息无法读取：" + GetGameSaveDataPath(id) + "@" + error.what());
        return GameSaveSummary();
    }
}

void VellmoorGameSaveMgr::LoadAllLocalSave(Callback callback) {
    Log("===加载所有本地存档===");
    using Lines = std::vector<std::string>;
    disk_.Do<Lines>(
        [](auto& settings) {
            // The answer relies on this order: places 0 to 4 are the summaries by id, and the
            // last, 5, is the player's record.
            Lines lines;
            for (int id = 0; id < slotCount; ++id) lines.push_back(settings.GetText(SummaryKey(id)));
            lines.push_back(settings.GetText(userKey));
            return lines;
        },
        [=, this](std::optional<Lines> lines) {
            // What was known of the slots and the record stays when the read fails.
            if (!lines) return Answer(callback, failed);
            for (int id = 0; id < slotCount; ++id) {
                // ReadSummary gives a summary even for a line it can't read, so the access in the
                // log line below has a value.
                summaries_[id] = ReadSummary(id, (*lines)[id]);
                Log("加载本地存档信息：" + GetGameSaveDataPath(id) + "@" + summaries_[id]->ToString());
            }
            // Reset first, so that nothing of the record known before outlives a text that can't
            // be bound. Such an error stays within Guarded, and the answer is still done.
            userData_ = {};
            engine::Guarded("the player's record", [&] { userData_.Bind(lines->back()); });
            Log("加载本地用户存档：" + userData_.ToString());
            Log("===加载所有本地存档End===");
            Answer(callback, done);
        });
}

// What lies in the slots

GameSaveSummary* VellmoorGameSaveMgr::GetGameSaveSummaryByPath(int id) {
    // The pointer leads into summaries_, so a later save or load of this slot changes what its
    // holder sees.
    return id >= 0 && id < slotCount && summaries_[id] ? &*summaries_[id] : nullptr;
}

GameSaveSummary* VellmoorGameSaveMgr::GetGameSaveSummaryById(int id) {
    auto* summary = GetGameSaveSummaryByPath(id);
    // WriteGame puts the slot's id into saveID; a summary with another number there isn't that of
    // a game saved in this slot.
    return summary != nullptr && summary->saveID == id ? summary : nullptr;
}

bool VellmoorGameSaveMgr::HasGameSaveSummary() const {
    // Having a summary is not enough, since emptied slots have one too; -1 in saveID marks a slot
    // without a game.
    return std::ranges::any_of(summaries_,
                               [](const auto& summary) { return summary && summary->saveID != -1; });
}

// Portraits

void VellmoorGameSaveMgr::SaveUserLiHui(std::string_view group, int index, std::string_view data,
                                        std::string_view name) {
    engine::SettingsChange change(engine::Settings());
    // Group "a" and index 3 give "UserLiHui_a_3" and "UserLiHuiName_a_3". The getters below must
    // build the same keys. Both texts go into one change, so that picture and name stay together.
    change.Set(Format("UserLiHui_{0}_{1}", {group, index}), data);
    change.Set(Format("UserLiHuiName_{0}_{1}", {group, index}), name);
    change.Commit();
}

std::string VellmoorGameSaveMgr::GetUserLiHui(std::string_view group, int index) const {
    return engine::Settings().GetText(Format("UserLiHui_{0}_{1}", {group, index}));
}

std::string VellmoorGameSaveMgr::GetUserLiHuiName(std::string_view group, int index,
                                                  std::string_view defName) const {
    return engine::Settings().GetText(Format("UserLiHuiName_{0}_{1}", {group, index}), defName);
}

void VellmoorGameSaveMgr::ExportSave() {
    // Runs behind the saves asked for earlier, so the files hold those too. Nobody is called back;
    // only the log tells of it.
    disk_.Do<int>(
        [](auto& settings) {
            int count = 0;
            for (int id = 0; id < slotCount; ++id) {
                auto key = GetGameSaveDataPath(id);
                auto path = engine::DataFolder() + "/../GameSaveFile/" + key + ".txt";
                engine::WriteFile(path, settings.GetText(key));
                Log("导出游戏存档文件成功：" + path);
                ++count;
            }
            return count;
        },
        [](auto) {});
}

}  // namespace Vellmoor

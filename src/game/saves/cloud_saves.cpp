// The save manager's copies on the game server. They lie there under the names that the slots have here.
#include "game/saves/save_slots.h"
#include "util/container/container.h"
#include "util/json/json_reader.h"

namespace Vellmoor {

using engine::Log;
using engine::LogError;
using namespace SaveSlots;

namespace {

using Texts = ISaveServer::Texts;

Shared<ISaveServer> Server() {
    return Container::TryResolve<ISaveServer>();
}

std::vector<std::string> SlotKeys() {
    std::vector<std::string> keys;
    for (int id = 0; id < VellmoorGameSaveMgr::slotCount; ++id) {
        keys.push_back(VellmoorGameSaveMgr::GetGameSaveDataPath(id));
    }
    return keys;
}

// Null means that the answer doesn't mention the key, an empty text that the slot is known to be
// empty. The pointer is good only as long as the map.
const std::string* Find(const Texts& texts, const std::string& key) {
    auto found = texts.find(key);
    return found == texts.end() ? nullptr : &found->second;
}

// Five empty slots are no copy: on either side they would only cost the player his saves.
bool HoldsAnyGame(const Texts& data) {
    return std::ranges::any_of(SlotKeys(), [&](const auto& key) {
        const auto* archive = Find(data, key);
        return archive != nullptr && !archive->empty();
    });
}

// saveID keeps its default of -1, which marks the slot as empty.
GameSaveSummary EmptySlot(const std::string& key) {
    GameSaveSummary summary;
    summary.filePath = key;
    return summary;
}

// Both maps use the slot's own key. In the local settings a summary has a separate key,
// SummaryKey(id), so the two are translated on the way out and back.
struct Backup {
    Texts data, summaries;
};

Backup ReadAllSlots(engine::StoredSettings& settings) {
    Backup backup;
    for (int id = 0; id < VellmoorGameSaveMgr::slotCount; ++id) {
        auto key = VellmoorGameSaveMgr::GetGameSaveDataPath(id);
        GameSaveSummary summary;
        bool isRead =
            engine::Guarded(key, [&] { summary = GameSaveSummary(settings.GetText(SummaryKey(id))); });
        if (!isRead) continue;  // the copy on the server may be all that is left of that game
        // The summary decides: with saveID -1 an empty text is sent, whatever lies under the
        // slot's key.
        backup.data[key] = summary.saveID == -1 ? "" : settings.GetText(key);
        backup.summaries[key] = summary.ToString();
    }
    backup.data[userKey] = settings.GetText(userKey);
    backup.summaries[userKey] = "";
    return backup;
}

// What was cut short on its way must not take the place of a whole game.
void CheckGames(const SaveDisk::Texts& texts) {
    // Only filled slots are parsed, since summaries and the player's record are no JSON. The
    // parsed table is dropped: what counts is the error that a broken archive raises.
    auto slots = SlotKeys();
    for (const auto& [key, text] : texts) {
        if (!text.empty() && std::ranges::find(slots, key) != slots.end()) ReadJson(text).AsTable();
    }
}

}  // namespace

void VellmoorGameSaveMgr::SaveGameData(int id, Callback callback) {
    auto server = Server();
    auto game = WriteGame(id);
    if (!server || !game) return Refuse(callback);
    auto key = GetGameSaveDataPath(id);
    server->SaveDataByPath({{key, game->transcript.ToArchive()}}, {{key, game->summary.ToString()}},
                           [callback](int result) { Answer(callback, result); });
}

void VellmoorGameSaveMgr::SaveUserData(Callback callback) {
    auto server = Server();
    if (!server) return Refuse(callback);
    server->SaveDataByPath({{userKey, userData_.ToString()}}, {{userKey, ""}},
                           [callback](int result) { Answer(callback, result); });
}

void VellmoorGameSaveMgr::NewGameSave(Callback callback) {
    auto server = Server();
    if (!server) return Refuse(callback);
    // The slots are sent as empty texts rather than left out, because TakeBackup() takes an absent
    // key as nothing known and keeps the local slot.
    Backup empty{{{userKey, userData_.ToString()}}, {{userKey, ""}}};
    for (const auto& key : SlotKeys()) {
        empty.data[key] = "";
        empty.summaries[key] = EmptySlot(key).ToString();
    }
    server->SaveDataByPath(empty.data, empty.summaries, [callback](int result) { Answer(callback, result); });
}

void VellmoorGameSaveMgr::LoadGameData(int id, Callback callback, bool localFirst) {
    if (localFirst) return LoadLocalGameSave(id, callback);
    auto server = Server();
    if (!server) return Refuse(callback);
    auto key = GetGameSaveDataPath(id);
    server->LoadDataByPath({key}, [=, this](std::optional<Texts> texts) {
        std::shared_ptr<BuiltTree> tree;
        const auto* text = texts ? Find(*texts, key) : nullptr;
        // When the fetch or the reading fails the tree stays null, and PlayGame() is called all
        // the same, so that it also deals with the failure.
        if (text != nullptr) engine::Guarded(key, [&] { tree = ReadGame(*text); });
        PlayGame(id, tree, callback);
    });
}

void VellmoorGameSaveMgr::LoadUserData(Callback callback) {
    auto server = Server();
    if (!server) return Refuse(callback);
    server->LoadDataByPath({userKey}, [=, this](std::optional<Texts> texts) {
        const auto* line = texts ? Find(*texts, userKey) : nullptr;
        // Without a line the record in memory stays as it was and the caller gets `failed`.
        bool isRead = line != nullptr && engine::Guarded(userKey, [&] { userData_.Bind(*line); });
        Answer(callback, isRead ? done : failed);
    });
}

void VellmoorGameSaveMgr::LoadGameSaveSummaryList(Callback callback) {
    auto server = Server();
    if (!server) return Refuse(callback);
    server->LoadSummaryByPath(SlotKeys(), [=, this](std::optional<Texts> lines) {
        if (!lines) return Answer(callback, failed);
        for (int id = 0; id < slotCount; ++id) {
            const auto* line = Find(*lines, GetGameSaveDataPath(id));
            // A slot missing from the answer loses its summary, whereas no answer at all leaves
            // the whole list as it was.
            summaries_[id] = line != nullptr ? ReadSummary(id, *line) : std::nullopt;
        }
        Answer(callback, done);
    });
}

void VellmoorGameSaveMgr::BackUpGameSave(Callback callback) {
    auto server = Server();
    if (!server) return Refuse(callback);
    disk_.Do<Backup>(&ReadAllSlots, [=](std::optional<Backup> backup) {
        if (!backup || !HoldsAnyGame(backup->data)) return Answer(callback, failed);
        for (const auto& [key, text] : backup->data) {
            Log("添加备份云存档：" + key + "@" + std::to_string(text.size()));
        }
        server->SaveDataByPath(backup->data, backup->summaries,
                               [callback](int result) { Answer(callback, result); });
    });
}

void VellmoorGameSaveMgr::SynBackUpGameSave(Callback callback) {
    // The routine relies on this check: it uses Server() without testing it.
    if (!Server()) return Refuse(callback);
    engine::StartRoutine(SynBackUp(std::move(callback)));
}

// Fetches the summaries, then the archives; each completion serves as the callback of its request
// and gives nothing when the server did not answer. The local saves are untouched until both have
// arrived. The callback is taken by value because a reference could be gone after the first wait.
engine::Routine VellmoorGameSaveMgr::SynBackUp(Callback callback) {
    Log("开始同步云存档信息..." + GetSaveNowTimes());
    engine::CompletionOf<std::optional<Texts>> summaries, data;
    Server()->LoadSummaryByPath(SlotKeys(), summaries);
    if (!co_await summaries) {
        LogError("同步云存档信息失败！" + GetSaveNowTimes());
        co_return Answer(callback, failed);
    }
    Log("开始同步云存档..." + GetSaveNowTimes());
    auto keys = SlotKeys();
    // The player's record is stored with an empty summary, so it is asked for only here.
    keys.push_back(userKey);
    Server()->LoadDataByPath(keys, data);
    if (co_await data) co_return TakeBackup(*data.Result(), *summaries.Result(), callback);
    LogError("同步云存档失败！" + GetSaveNowTimes());
    Answer(callback, failed);
}

// A game and its summary belong together: where the copy has only one of them, nothing of it is taken.
void VellmoorGameSaveMgr::TakeBackup(const Texts& data, const Texts& lines, Callback callback) {
    if (!HoldsAnyGame(data)) {
        LogError("没有任何云存档");
        return Answer(callback, failed);
    }
    SaveDisk::Texts texts;
    // Changes go to a copy, so that giving up at a later slot leaves the list in memory as it was.
    auto summaries = summaries_;
    for (int id = 0; id < slotCount; ++id) {
        auto key = GetGameSaveDataPath(id);
        const auto *archive = Find(data, key), *line = Find(lines, key);
        // A slot that the copy doesn't mention keeps its local game and summary.
        if (archive == nullptr && line == nullptr) continue;
        bool holdsGame = archive != nullptr && !archive->empty();
        // Begins with saveID -1 and keeps it when the line is missing or can't be read, so such a
        // slot counts as empty in the test below.
        auto& summary = summaries[id].emplace();
        if (line != nullptr) engine::Guarded(key, [&] { summary = GameSaveSummary(*line); });
        // Example: a filled archive without a line gives true != false, and the whole copy is
        // refused, including the slots already gone through. Nothing has been written by then.
        if (holdsGame != (summary.saveID != -1)) {
            LogError("云存档不完整：" + key);
            return Answer(callback, failed);
        }
        texts.emplace_back(key, holdsGame ? *archive : "");
        texts.emplace_back(SummaryKey(id), summary.ToString());
    }

    auto user = userData_;
    const auto* line = Find(data, userKey);
    if (line != nullptr) engine::Guarded(userKey, [&] { user = UserSaveData(*line); });
    texts.emplace_back(userKey, user.ToString());
    Log("开始覆盖本地存档文件..." + GetSaveNowTimes());
    // CheckGames() raises its error before Store() is reached, so one broken archive keeps all
    // local slots as they were.
    auto store = [texts = std::move(texts)](auto& settings) {
        CheckGames(texts);
        SaveDisk::Store(settings, texts);
        return true;
    };
    disk_.Do<bool>(std::move(store), [=, this](std::optional<bool> isStored) {
        if (!isStored) return Answer(callback, failed);
        // The memory follows only when the disk has taken the copy; after a failure it still holds
        // the old summaries and record.
        summaries_ = summaries;
        userData_ = user;
        Answer(callback, done);
    });
}

}  // namespace Vellmoor

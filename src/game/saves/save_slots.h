// What the parts of the save manager share: the keys under which slots are stored, and how it calls back.
#pragma once

#include "game/saves/vellmoor_game_save_mgr.h"
#include "util/json/json_reader.h"

namespace Vellmoor::SaveSlots {

inline constexpr int done = 0, failed = 1;
inline constexpr char userKey[] = "UserSave";

inline std::string SummaryKey(int id) {
    return VellmoorGameSaveMgr::GetGameSaveDataPath(id) + "_SUMMARY";
}

// Null for an empty slot, and for what can't be read.
inline std::shared_ptr<BuiltTree> ReadGame(const std::string& archive) {
    return archive.empty() ? nullptr : RuntimeData::Read(ReadJson(archive).AsTable());
}

inline void Answer(const VellmoorGameSaveMgr::Callback& callback, int result) {
    if (callback) callback(result);
}

// Also what fails at once is answered later, like everything else.
inline void Refuse(const VellmoorGameSaveMgr::Callback& callback) {
    engine::RunOnMainThread([callback] { Answer(callback, failed); });
}

}  // namespace Vellmoor::SaveSlots

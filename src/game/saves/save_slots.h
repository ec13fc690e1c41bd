// What the parts of the save manager share: the keys under which slots are stored, and how it calls back.
#pragma once

#include "game/saves/vellmoor_game_save_mgr.h"

namespace Vellmoor::SaveSlots {

inline constexpr int done = 0, failed = 1;
inline constexpr char userKey[] = "UserSave";

inline std::string SummaryKey(int id) {
    return VellmoorGameSaveMgr::GetGameSaveDataPath(id) + "_SUMMARY";
}

inline void Answer(const VellmoorGameSaveMgr::Callback& callback, int result) {
    if (callback) callback(result);
}

// Also what fails at once is answered later, like everything else.
inline void Refuse(const VellmoorGameSaveMgr::Callback& callback) {
    engine::RunOnMainThread([callback] { Answer(callback, failed); });
}

}  // namespace Vellmoor::SaveSlots

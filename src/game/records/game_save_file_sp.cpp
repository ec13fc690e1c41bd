/*
 * Describes a save slot in three lines; a status without a text, such as None, is shown as 管理.
 */
#include "game/records/game_save_file_sp.h"

#include "base/format.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

std::string GameSaveFileSP::Desc() const {
    auto state = TextOfSavedStatus(GameState, GameRuntimeData::Instance()->CurrentIndependentScene.Get());
    if (state.empty()) state = "管理";
    return Format("游戏内时间：{0}\n状态：{1}\n读档上限：{2}", {GameTimes, state, 0});
}

}  // namespace Vellmoor

// Where the root of the save tree learns the classes of its children, so that its header needs none of them.
#include <all_records.h>

#include "game/records/game_runtime_data.h"
#include "game/records/game_save_file_sp.h"
#include "game/records/screen_play_time_sp.h"

namespace Vellmoor {

GameRuntimePool::GameRuntimePool() = default;
GameRuntimeData::GameRuntimeData() = default;
GameSaveFileSP::GameSaveFileSP() = default;

}  // namespace Vellmoor

#include "app/flow/modes/home/home_mode.h"

#include "adventure/explore_trees.h"
#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/home/loading_guan_li_procedure.h"
#include "app/loading/modes.h"
#include "game/audio/audio_play_manager.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "story/homecoming.h"

namespace Vellmoor {

void AddHomeMode() {
    AddMode<GuanLiState, LoadingGuanLiProcedure>(GameStatus::GuanLi);
}

void GuanLiState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::MAIN_STATE_BGM, true);
    GameDebug::Log("进入管理状态");
    // Fame that was earned on the way is granted when the player can see it.
    System<HallvarSystem>().GrantAfterRewardShengWang(true);
    // The game was saved on the way here: whoever loads it comes home once more.
    bool isJustHome = GameRuntimeData::Instance()->IsJustHome();
    if (isJustHome) Tell(AutoDisplyHallvarStateWin());
    CheackExploreTreeNodeAutoActive();
    TellWhatAwaitsHimAtHome(isJustHome);
}

}  // namespace Vellmoor

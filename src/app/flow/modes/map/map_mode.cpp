#include "app/flow/modes/map/map_mode.h"

#include "app/flow/modes/map/loading_xing_xia_go_procedure.h"
#include "app/flow/modes/map/road_diary_procedure.h"
#include "app/loading/modes.h"
#include "engine/scene/scene.h"
#include "game/audio/audio_play_manager.h"
#include "log/game_debug.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/ui_road_diary_panel.h"

namespace Vellmoor {

void AddMapMode() {
    AddMode<XingXiaGoState, LoadingXingXiaGoProcedure>(GameStatus::XingXia);
    engine::AddScene(NameOf(GameScene::XingXiaScene), [] {});
}

void XingXiaGoState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::XINGXIA_STATE_BGM, true);
    GameDebug::Log("进入行侠状态");
    InitProcedures<RoadDiaryProcedure>();
    ZRUIManager::Instance().OpenUI<UIRoadDiaryPanel>();
    StartProcedure<RoadDiaryProcedure>();
}

}  // namespace Vellmoor

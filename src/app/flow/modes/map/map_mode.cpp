/*
 * Registers the map as a mode, with the procedure that loads it, and opens its windows on entry.
 * LoadingXingXiaGoProcedure has already created the menu bar and the feedback view by then.
 */
#include "app/flow/modes/map/map_mode.h"

#include "app/flow/modes/map/loading_xing_xia_go_procedure.h"
#include "app/flow/modes/map/xing_xia_go_time_pass_procedure.h"
#include "app/loading/modes.h"
#include "engine/scene/scene.h"
#include "game/audio/audio_play_manager.h"
#include "log/game_debug.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/bars/ui_xing_xia_go_menu_bar_panel.h"
#include "ui/screens/xing_xia/events/ui_xing_xia_go_over_feedback_view.h"
#include "ui/screens/xing_xia/map/xing_xia_mgr.h"

namespace Vellmoor {

void AddMapMode() {
    AddMode<XingXiaGoState, LoadingXingXiaGoProcedure>(GameStatus::XingXia);
    // The function given for the scene does nothing; the entry has to exist under this name for
    // the loading procedure.
    engine::AddScene(NameOf(GameScene::XingXiaScene), [] {});
}

void XingXiaGoState::OnEnterStatus() {
    AudioPlayManager::Instance().PlayBGM(AudioBGM::XINGXIA_STATE_BGM, true);
    GameDebug::Log("进入行侠状态");
    InitProcedures<XingXiaGoTimePassProcedure>();
    auto& windows = ZRUIManager::Instance();
    windows.OpenUI<XingXiaMgr>();
    windows.OpenUI<UIXingXiaGoMenuBarPanel>().ShowMapView(true);
    windows.OpenUI<UIXingXiaGoOverFeedbackView>();
    // Comes last, so that the days begin when the windows are open.
    StartProcedure<XingXiaGoTimePassProcedure>();
}

}  // namespace Vellmoor

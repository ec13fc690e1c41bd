#include "app/flow/game_flow.h"

#include "app/flow/login/ui_user_login_panel.h"
#include "app/flow/menu/game_main_state.h"
#include "app/flow/modes/loading_guan_li_procedure.h"
#include "app/flow/modes/loading_independent_scene_procedure.h"
#include "app/flow/modes/loading_procedures.h"
#include "app/flow/modes/loading_xing_xia_go_procedure.h"
#include "app/flow/modes/mode_states.h"
#include "app/flow/start/game_start_state.h"
#include "base/classes.h"
#include "engine/scene/scene.h"
#include "resource/paths/template_paths.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

void AddGameFlow() {
    Classes<ZRBaseApplicationStatus>()
        .Add<GameStartState, GameLoadingState, GameMainState, GuanLiState, XingXiaGoState, XTravelState,
             IndependentSceneState, GameTestState>();
    Classes<LoadingProcedure>()
        .Add<LoadingMainProcedure, LoadingGuanLiProcedure, LoadingXingXiaGoProcedure, LoadingTravelProcedure,
             LoadingIndependentSceneProcedure, LoadingGameTestProcedure>();
    AddWindow<UIUserLoginPanel>("Main");
    // Nothing but windows, until somebody builds the world behind them.
    for (const auto& scene : NamesOf(GameScene()).Members()) engine::AddScene(scene.name, [] {});
}

}  // namespace Vellmoor

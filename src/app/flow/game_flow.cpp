/*
 * Makes the statuses, modes, windows and scenes of the game known before they are needed. The
 * start status, the main menu with its loading procedure, the login panel and two empty scenes are
 * added directly; the other modes bring their own registration function.
 */
#include "app/flow/game_flow.h"

#include "app/flow/login/ui_user_login_panel.h"
#include "app/flow/menu/game_main_state.h"
#include "app/flow/menu/loading_main_procedure.h"
#include "app/flow/modes/home/home_mode.h"
#include "app/flow/modes/map/map_mode.h"
#include "app/flow/modes/simulator/simulator_mode.h"
#include "app/flow/modes/single_place/single_place_mode.h"
#include "app/flow/modes/stories/story_mode.h"
#include "app/flow/modes/travel/travel_mode.h"
#include "app/flow/start/game_start_state.h"
#include "app/loading/modes.h"
#include "engine/scene/scene.h"
#include "ui/framework/windows/window_list.h"

namespace Vellmoor {

void AddGameFlow() {
    // The status manager's EnterStatus with a string needs a registered class; the template form
    // would add the class by itself.
    Classes<ZRBaseApplicationStatus>().Add<GameStartState>();
    AddMode<GameMainState, LoadingMainProcedure>(GameStatus::Main);
    AddWindow<UIUserLoginPanel>("Main");
    // Nothing but windows. A mode with a world behind them adds its own scene.
    for (auto scene : {GameScene::GameScene, GameScene::GameRunScene}) engine::AddScene(NameOf(scene), [] {});

    AddHomeMode();
    AddMapMode();
    AddStoryMode();
    AddTravelMode();
    AddSinglePlaceMode();
    AddSimulatorMode();
}

}  // namespace Vellmoor

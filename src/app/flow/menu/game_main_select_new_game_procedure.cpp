/*
 * Walks the player through four windows and then loads the state in which his scenario begins.
 * OnEnter registers the listeners first and then starts PreLoadCreateUI, which clears the last
 * round behind an occlusion and opens the first window. From there a confirmation closes its
 * window and opens the next, and GoBack does the reverse. The step he has reached is not stored:
 * it is read from which window is open.
 */
#include "app/flow/menu/game_main_select_new_game_procedure.h"

#include <algorithm>
#include <array>

#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/flow/menu/game_main_procedure.h"
#include "app/loading/game_loading_state.h"
#include "avatar/editor/ui_head_avata_editor_panel.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "online/accounts/local_save_data.h"
#include "round/game_over.h"
#include "round/new_game.h"
#include "ui/framework/manager/windows_ahead.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/start/new_game_messages.h"

namespace Vellmoor {

namespace {

constexpr float fadeSeconds = 0.2f;
constexpr char levelPanel[] = "UINewGameLevelSelectPanel";
constexpr char pointPanel[] = "UINewGamePointSelectPanel";
constexpr char facePanel[] = "UIHeadAvataEditorPanel";
constexpr char namePanel[] = "UINewGameInfoSettingPanel";
// GoBack takes the window before the open one from this order, so the pairs in OnEnter have to
// follow it too.
constexpr std::array panels{levelPanel, pointPanel, facePanel, namePanel};  // as the player meets them

}  // namespace

void GameMainSelectNewGameProcedure::OnEnter() {
    GoOnAt<NewGameConfirmLevelSelect>(levelPanel, pointPanel);
    GoOnAt<NewGameConfirmPointShopSelect>(pointPanel, facePanel);
    GoOnAt<NewGameConfirmHeadAvataEditor>(facePanel, namePanel);
    Listen<NewGameSettingConfirm>(visit_.Life(), [](auto&) { OnNewGameSettingConfirm(); });
    Listen<NewGameStepBack>(visit_.Life(), [this](auto&) { GoBack(); });
    Listen<NewGameLeaveHeadAvataEditor>(visit_.Life(), [this](auto&) { GoBack(); });
    Start(PreLoadCreateUI());
}

template <class Message>
void GameMainSelectNewGameProcedure::GoOnAt(const std::string& uiName, const std::string& nextUIName) {
    // Captured by copy: the strings behind both references are temporaries that end with the call
    // to GoOnAt, long before a message comes.
    Listen<Message>(visit_.Life(), [=](auto&) {
        auto& windows = ZRUIManager::Instance();
        if (!windows.GetUI(uiName)) return;  // confirmed twice
        windows.CloseUI(uiName);
        windows.OpenUI(nextUIName);
    });
}

void GameMainSelectNewGameProcedure::GoBack() {
    auto& windows = ZRUIManager::Instance();
    auto open = std::ranges::find_if(panels, [&](const char* panel) { return bool(windows.GetUI(panel)); });
    if (open == panels.end()) return;  // it has gone already
    windows.CloseUI(*open);
    // Has to return here, as nothing stands before the first element. From facePanel, at index 2,
    // he gets pointPanel, at index 1; from levelPanel, at index 0, the main menu.
    if (open == panels.begin()) return ChangeProcedure<GameMainProcedure>();
    windows.OpenUI(*std::prev(open));
}

engine::Routine GameMainSelectNewGameProcedure::PreLoadCreateUI() {
    auto& windows = ZRUIManager::Instance();
    engine::Completion covered, seen;
    windows.OpenOcclusion(ZRUIOcclusionMode::Waiting, fadeSeconds, covered);
    // The old round is cleared once the occlusion has closed, and the windows are made before it
    // opens again.
    co_await covered;
    ClearGameRound();
    SetScenarioDate(CurrentScenario());
    co_await MakeAhead({panels.begin(), panels.end()});
    LocalSaveData::ClearNewGameConfig();
    windows.CloseOcclusion(fadeSeconds, seen);
    co_await seen;
    windows.OpenUI(levelPanel);
}

void GameMainSelectNewGameProcedure::OnNewGameSettingConfirm() {
    ZRUIManager::Instance().CloseUI(namePanel, true, [](ZRUIBase&) { BeginGame(); });
}

void GameMainSelectNewGameProcedure::BeginGame() {
    // The text names either a state or a scene. "GuanLi" loads that state directly; a text that is
    // neither of the two below is stored as CurrentIndependentScene, where IndependentSceneState
    // looks for the scene to enter.
    const auto& state = CurrentScenario().newGameBeginState;
    if (state == "XingXia") return GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
    if (state == "GuanLi") return GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    GameRuntimeData::Instance()->CurrentIndependentScene = state;
    GameLoadingState::LoadGameStatus(GameStatus::IndependentScene, true);
}

}  // namespace Vellmoor

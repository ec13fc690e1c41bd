/*
 * Moves the game between statuses by way of a status of its own. A request is written into one
 * process-wide record, and entering this status starts a routine that clears the screen, runs the
 * target's loading procedure, saves where that is due, waits for the panel's animation and then
 * enters the target. An error thrown on the way ends in a message that leads back to the main menu
 * instead.
 */
#include "app/loading/game_loading_state.h"

#include "app/core/application/zr_application_manager.h"
#include "app/core/status/zr_application_status_manager.h"
#include "app/loading/loading_procedure.h"
#include "app/loading/modes.h"
#include "app/loading/save_on_the_way.h"
#include "engine/layout/layouts.h"
#include "engine/loop/clock.h"
#include "engine/scene/scene.h"
#include "engine/widgets/canvas.h"
#include "log/game_debug.h"
#include "resource/resource_loader.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/popups/ui_game_state_loading_panel.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

using engine::RealSeconds;
using engine::Routine;

namespace {

// The program begins in the first status.
struct Change {
    GameStatus from = GameStatus::Start, to = GameStatus::Start;
    // False from the request until the target is about to be entered. While it is false, `to` has
    // not been reached and `from` is still the part that was left.
    bool isOver = true;
    bool maySave = true;
};

Change& TheChange() {
    return ProcessWide<Change>();
}

// Outside of a release, statuses first load their test data.
void EnterStatus(std::string_view statusName) {
    auto statuses = ZRApplicationStatusManager::Instance();
    bool isDeveloping = ZRApplicationManager::AppMode() == ApplicationMode::Developing;
    isDeveloping ? statuses->EnterTestModel(statusName) : statuses->EnterStatus(statusName);
}

// What was read of layouts is made for the shape that the screen had then.
void TakeShapeOfScreen() {
    if (!engine::Canvas::HasShapeOfScreen()) {
        ResourceLoader::UnloadAllExcept("窗口换了宽窄", {});
        engine::ForgetLayouts();
    }
    // Comes after the check, which would otherwise find the new shape already taken and keep the
    // old layouts.
    engine::Canvas::TakeShapeOfScreen();
}

}  // namespace

void GameLoadingState::LoadGameStatus(GameStatus toStatu, bool save) {
    // Called for its error alone: a status that nothing leads to throws here, before the record
    // changes or the present status is left.
    ModeOf(toStatu);
    auto& change = TheChange();
    // On the way from A to B, a request for C gives A to C, because B was never reached. Once B
    // has been entered, the same request gives B to C.
    change = {change.isOver ? change.to : change.from, toStatu, false, save};
    Classes<ZRBaseApplicationStatus>().Add<GameLoadingState>();
    EnterStatus(FullClassName(typeid(GameLoadingState)));
}

engine::Completion GameLoadingState::LoadGameScene(GameScene scene) {
    return engine::LoadScene(NameOf(scene));
}

GameStatus GameLoadingState::s_preState() {
    return TheChange().from;
}
GameStatus GameLoadingState::s_targetState() {
    return TheChange().to;
}

void GameLoadingState::OnEnterStatus() {
    change_ = Start(LoadingState(s_targetState()));
}

void GameLoadingState::OnExitStatus() {
    // A routine left running could still enter its old target after a newer request has taken
    // over.
    change_.Stop();
    ZRBaseApplicationStatus::OnExitStatus();
    if (_uiloadingPanel && ZRUIManager::Instance().GetIsExits(*_uiloadingPanel))
        ZRUIManager::Instance().CloseUI(_uiloadingPanel);
    _uiloadingPanel = {};
}

// All of it goes by real time: the game may stand still.
Routine GameLoadingState::LoadingState(GameStatus target) {
    try {
        co_await engine::NextFrame();
        co_await ClearScreen();
        co_await Prepare(target);
        co_await SaveOnTheWay(*this, target, TheChange().maySave);
        while (!LoadingAnimationFinish()) co_await engine::NextFrame();
        MatchEnterState();
    } catch (const std::exception& error) {
        TurnBack(error);
    }
}

Routine GameLoadingState::ClearScreen() {
    constexpr double longestAnimation = 3;
    auto& windows = ZRUIManager::Instance();
    windows.OpenOcclusion(ZRUIOcclusionMode::Black, 0);
    windows.CloseAllUI(false);
    // Closing animations get 3 seconds at most. After that the windows are destroyed even in
    // mid-animation, so that one which doesn't end can't hold up the change.
    double latest = engine::TheClock().RealSeconds() + longestAnimation;
    while (windows.CheackHasUIEnterOrEixtAnimationPlaying() && engine::TheClock().RealSeconds() < latest)
        co_await engine::EndOfFrame();
    windows.DestroyAllUI();
    co_await engine::EndOfFrame();
    // Waits until the old windows are destroyed, as it may unload the resources and layouts they
    // were built from.
    TakeShapeOfScreen();
}

Routine GameLoadingState::Prepare(GameStatus target) {
    constexpr float fadeSeconds = 0.2f;
    ZRUIManager::Instance().CloseOcclusion(fadeSeconds);

    auto made = Classes<LoadingProcedure>().Create(ModeOf(target).loaderName);
    if (!made) throw Error("nothing prepares the status " + NameOf(target));
    // Ownership moves on to the status below and leaves `made` empty, so the loader is reached
    // through this reference from here on.
    const auto& loader = *made;
    std::vector<std::unique_ptr<ZRProcedureBase>> procedures;
    procedures.push_back(std::move(made));
    InitProcedures(std::move(procedures));
    StartProcedure(FullClassName(typeid(loader)));

    // The loader is already at work during the fade. Its handle is set in OnEnter, so
    // StartProcedure has to come before Loading() is awaited.
    co_await RealSeconds(fadeSeconds);
    co_await loader.Loading();
    // Passes the loader's failure on to LoadingState, whose catch keeps a half-prepared target
    // from being entered.
    if (auto error = loader.Loading().Error()) std::rethrow_exception(error);
}

void GameLoadingState::OpenLoadingPanel() {
    _uiloadingPanel = &ZRUIManager::Instance().OpenUI<UIGameStateLoadingPanel>();
}

void GameLoadingState::RefreshLoadingProgress(float p, const std::string& txt) {
    if (_uiloadingPanel) _uiloadingPanel->RefreshLoadingProgress(p, txt);
}

// A panel that was never opened or is no longer active counts as finished, so that LoadingState
// doesn't wait for it forever.
bool GameLoadingState::LoadingAnimationFinish() const {
    return !_uiloadingPanel || !_uiloadingPanel->IsActive() || _uiloadingPanel->AnimationFinish();
}

void GameLoadingState::MatchEnterState() {
    // Set before the target is entered, so that a request made while it enters already counts it
    // as the part being left.
    TheChange().isOver = true;
    ZRApplicationManager::Instance()->ResumeGame();  // the part that was left may have stood still
    EnterStatus(ModeOf(s_targetState()).statusName);
}

// The record stays unfinished here. After a failed way from A to B, the request for the main menu
// therefore still has A as the part that was left, and it gives no leave to save.
void GameLoadingState::TurnBack(const std::exception& error) {
    GameDebug::LogError("[LoadingState]" + NameOf(s_targetState()) + "加载失败：" + error.what());
    ZRUIManager::Instance().CloseOcclusion(0);
    UIUtility::OpenSystemPopUpPanel2SingleSelectFormRes("加载失败，请回到主菜单再试一次。", "返回主菜单",
                                                        [] { LoadGameStatus(GameStatus::Main, false); });
}

}  // namespace Vellmoor

/*
 * Passes the engine's calls to the game object and then to the listeners, and applies the config
 * to the clock, the loop and the log. OnCreate makes the game and the labels, OnStart launches the
 * framework and the first status; an error in either drops the game, which is why the later calls
 * check game_ for null. The setters write their value back into config_, where the getters read
 * it. The signals are kept process-wide and not in the manager, so listeners can be added without
 * an instance.
 */
#include "app/core/application/zr_application_manager.h"

#include "app/core/application/application_labels.h"
#include "app/core/console/game_console.h"
#include "app/core/status/zr_application_status_manager.h"
#include "base/classes.h"
#include "engine/platform/device.h"
#include "engine/platform/log.h"
#include "engine/widgets/label.h"
#include "log/game_debug.h"
#include "log/game_log.h"

namespace Vellmoor {

namespace {

constexpr int startFailed = 1;  // the program's exit code

struct TheApplication {
    engine::Handle<ZRApplicationManager> manager;
};

struct Callbacks {
    Signal<> update, fixedUpdate, lateUpdate, guiPass, quit;
    Signal<bool> pause, focus;
};

}  // namespace

engine::Handle<ZRApplicationManager> ZRApplicationManager::Instance() {
    return ProcessWide<TheApplication>().manager;
}

Signal<>& ZRApplicationManager::s_OnApplicationUpdate() {
    return ProcessWide<Callbacks>().update;
}
Signal<>& ZRApplicationManager::s_OnApplicationFixedUpdate() {
    return ProcessWide<Callbacks>().fixedUpdate;
}
Signal<>& ZRApplicationManager::s_OnApplicationLateUpdate() {
    return ProcessWide<Callbacks>().lateUpdate;
}
Signal<>& ZRApplicationManager::s_OnApplicationGuiPass() {
    return ProcessWide<Callbacks>().guiPass;
}
Signal<>& ZRApplicationManager::s_OnApplicationQuit() {
    return ProcessWide<Callbacks>().quit;
}
Signal<bool>& ZRApplicationManager::s_OnApplicationPause() {
    return ProcessWide<Callbacks>().pause;
}
Signal<bool>& ZRApplicationManager::s_OnApplicationFocus() {
    return ProcessWide<Callbacks>().focus;
}

// The start.

void ZRApplicationManager::OnCreate() {
    // Set before the game is made, so that its code can already reach Instance().
    ProcessWide<TheApplication>().manager = this;
    std::string gameClass = config_.GameNameSpace + "." + config_.games;
    game_ = Classes<ZRBaseGame>().Create(gameClass);
    // A missing class is logged but doesn't quit: the loop goes on without a game, and listeners
    // still get their calls.
    if (game_ == nullptr) return engine::LogError("游戏类为空：" + gameClass);
    StartOrQuit([this] {
        // The labels come before the first AppLog, or that line would reach the log but not the
        // screen.
        ShowLabels();
        AppLog("游戏创建");
        game_->OnApplicationAwake();
    });
}

void ZRApplicationManager::OnStart() {
    // After a failed OnCreate game_ is null as well; without this check the log would also blame a
    // missing class.
    if (hasFailedToStart_) return;
    if (game_ == nullptr) return engine::LogError("游戏类为空：");
    StartOrQuit([this] {
        AppLog("游戏启动1");
        game_->OnLauchBeforeFramework();
        AppLog("启动内部框架");
        // Has to come before StartFirstGameState, as it turns config_.status into the full class
        // name that is passed there.
        AppLauchFramework();
        AppLog("游戏启动2");
        game_->OnLauchAfterFramework();
        AppLog("开始第一个游戏状态" + config_.status);
        game_->StartFirstGameState(config_.appMode, config_.status);
    });
}

// A game that is only half there must not run.
void ZRApplicationManager::StartOrQuit(const std::function<void()>& step) {
    if (engine::Guarded("the start of the game", step)) return;
    hasFailedToStart_ = true;
    // The move leaves game_ null, so calls that still arrive before the loop ends skip the game.
    ApplicationPart::End(std::move(game_));
    engine::Loop::Quit(startFailed);
}

void ZRApplicationManager::AppLauchFramework() {
    GameLog::Instance().SetEnableDebug(config_.debugLogEnable);
    GameLog::Instance().SetEnableOutputFile(config_.debugLogFileOutPutEnable);
    GameConsole::Instance()->SetActive(config_.gameConsoleEnable);
    // Must run only once: "A" and "S" give "A.S", and a second run would make "A.A.S" of it.
    config_.status = config_.GameNameSpace + "." + config_.status;
    SetFrameRate(config_.frameRate);
    SetGameSpeed(config_.gameSpeed);
    SetRunInBackground(config_.runInBackground);
    SetNeverSleep(config_.neverSleep);
}

void ZRApplicationManager::AppLog(const std::string& txt) {
    GameDebug::Log(txt);
    if (AppLoging) AppLoging->SetText(txt);
}

void ZRApplicationManager::ShowLabels() {
    // Without a layout the three handles stay empty, and AppLog and ShowSystemInfo pass over them.
    if (config_.labels.empty()) return;
    const auto& labels = ApplicationLabels::Show(config_.labels);
    AppLoging = labels.AppLoging;
    ShowLoading = labels.ShowLoading;
    SystemInfo = labels.SystemInfo;
}

// What the engine tells.

void ZRApplicationManager::ShowSystemInfo() const {
    if (!SystemInfo) return;
    SystemInfo->GetNode().SetActive(config_.displySystemInfo);
    // While hidden, the text isn't put together each frame.
    if (!config_.displySystemInfo) return;
    auto console = GameConsole::Instance();
    SystemInfo->SetText(console->FpsMsg() + "\n" + console->MemoryMsg());
}

void ZRApplicationManager::OnFrame() {
    ShowSystemInfo();
    if (game_) game_->Update();
    s_OnApplicationUpdate().Send();
}

void ZRApplicationManager::OnFixedStep() {
    if (game_) game_->FixedStepUpdate();
    s_OnApplicationFixedUpdate().Send();
}

void ZRApplicationManager::OnLateFrame() {
    if (game_) game_->LateFrameUpdate();
    s_OnApplicationLateUpdate().Send();
}

void ZRApplicationManager::OnGuiPass() {
    if (game_) game_->OnGuiPass();
    s_OnApplicationGuiPass().Send();
}

void ZRApplicationManager::OnPause(bool paused) {
    if (game_) game_->OnApplicationPause(paused);
    s_OnApplicationPause().Send(paused);
}

void ZRApplicationManager::OnFocus(bool hasFocus) {
    if (game_) game_->OnApplicationFocus(hasFocus);
    s_OnApplicationFocus().Send(hasFocus);
}

// There is no next time: whoever still has something to write down is asked, whatever became of the others.
void ZRApplicationManager::OnQuit() {
    auto guarded = [](const auto& call) { engine::Guarded("the end of the game", call); };
    if (game_) guarded([this] { game_->OnApplicationQuit(); });
    // SendEach is given the guard so that each listener is called under one of its own.
    s_OnApplicationQuit().SendEach(guarded);
}

void ZRApplicationManager::OnDestroy() {
    // The guard covers the game alone, so the log is closed even when the game's own end throws.
    engine::Guarded("the end of the game", [this] {
        if (game_) game_->OnApplicationDestroy();
    });
    GameLog::Instance().Close();  // with all that went wrong before
}

// How time goes.

void ZRApplicationManager::SetFrameRate(int framesPerSecond) {
    config_.frameRate = framesPerSecond;
    engine::TheClock().SetTargetFrameRate(framesPerSecond);
}

void ZRApplicationManager::SetRunInBackground(bool run) {
    config_.runInBackground = run;
    engine::Loop::RunInBackground(run);
}

void ZRApplicationManager::SetNeverSleep(bool never) {
    config_.neverSleep = never;
    engine::KeepScreenOn(never);
}

void ZRApplicationManager::SetGameSpeed(float speed) {
    // A speed of -2 is kept as 0, which counts as paused.
    config_.gameSpeed = std::max(speed, 0.f);
    engine::TheClock().SetTimeScale(config_.gameSpeed);
}

void ZRApplicationManager::PauseGame() {
    // A second pause must not get past here: it would remember 0 as the speed before, and
    // ResumeGame could no longer set the game going. At speed 2, two pauses and one resume lead
    // back to 2.
    if (IsGamePaused()) return;
    gameSpeedBeforePause_ = GameSpeed();
    SetGameSpeed(0);
}

void ZRApplicationManager::ResumeGame() {
    // Does nothing while the game runs, so a speed of 3 set during the pause survives a later
    // resume. If the game has been at 0 since the start and was never paused, it resumes at 1, the
    // initial value of gameSpeedBeforePause_.
    if (IsGamePaused()) SetGameSpeed(gameSpeedBeforePause_);
}

}  // namespace Vellmoor

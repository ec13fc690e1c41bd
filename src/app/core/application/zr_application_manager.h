// The program as the engine sees it. It makes the game object, launches the framework, and passes on whatever
// the engine calls: first to the game, then to everyone who listens:
//     ZRApplicationManager::s_OnApplicationQuit().Add(this, &RecordWriter::Close);
#pragma once

#include "app/core/application/zr_application_config.h"
#include "app/core/application/zr_base_game.h"
#include "base/signal.h"
#include "engine/loop/application.h"

namespace Vellmoor::engine {
class Label;
}

namespace Vellmoor {

class ZRApplicationManager final : public engine::Application, public engine::Object {
  public:
    explicit ZRApplicationManager(ZRApplicationConfig config) : config_(std::move(config)) {}

    static engine::Handle<ZRApplicationManager> Instance();  // empty before the program has one
    static ApplicationMode AppMode() { return Instance()->config_.appMode; }

    // The game, or null when it is of another class.
    template <class Game>
    Game* GetGameInstance() const {
        return dynamic_cast<Game*>(game_.get());
    }

    int FrameRate() const { return config_.frameRate; }
    void SetFrameRate(int framesPerSecond);
    bool RunInBackground() const { return config_.runInBackground; }
    void SetRunInBackground(bool run);
    bool NeverSleep() const { return config_.neverSleep; }
    void SetNeverSleep(bool never);

    float GameSpeed() const { return config_.gameSpeed; }
    void SetGameSpeed(float speed);  // below 0 is 0
    void PauseGame();
    void ResumeGame();  // at the speed that it had
    void ResetNormalGameSpeed() { SetGameSpeed(1); }
    bool IsGamePaused() const { return GameSpeed() <= 0; }
    bool IsNormalGameSpeed() const { return GameSpeed() == 1; }

    // A line that tells how far the start has come.
    void AppLog(const std::string& txt);

    // Labels of the scene, each where there is one.
    engine::Handle<engine::Label> AppLoging;    // the last line of the start
    engine::Handle<engine::Label> ShowLoading;  // that the program waits for a server
    engine::Handle<engine::Label> SystemInfo;   // frames and memory, unless the config wants them hidden

    // An error of a listener to the frames or the fixed steps keeps those behind it from this one call; it is
    // the same for pause and focus. All hear of the end.
    static Signal<>& s_OnApplicationUpdate();
    static Signal<>& s_OnApplicationFixedUpdate();
    static Signal<>& s_OnApplicationLateUpdate();
    static Signal<>& s_OnApplicationGuiPass();
    static Signal<>& s_OnApplicationQuit();
    static Signal<bool>& s_OnApplicationPause();
    static Signal<bool>& s_OnApplicationFocus();

  private:
    void OnCreate() override;
    void OnStart() override;
    void OnFixedStep() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnGuiPass() override;
    void OnPause(bool paused) override;
    void OnFocus(bool hasFocus) override;
    void OnQuit() override;
    void OnDestroy() override;

    void StartOrQuit(const std::function<void()>& step);
    void AppLauchFramework();
    void ShowLabels();
    void ShowSystemInfo() const;

    ZRApplicationConfig config_;
    std::unique_ptr<ZRBaseGame> game_;
    bool hasFailedToStart_ = false;
    float gameSpeedBeforePause_ = 1;
};

}  // namespace Vellmoor

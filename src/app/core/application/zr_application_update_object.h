// Hears all that the engine tells the program, at an interval of its own. A class overrides what it needs:
//     class Weather : public ZRApplicationUpdateObject { void FixedUpdateGame() override; };
//     weather.SetUpdateDeltaTime(0.5f);
//     weather.StartAppUpdate();
#pragma once

#include "app/core/application/update_gate.h"
#include "app/core/application/zr_application_manager.h"
#include "engine/scene/component.h"

namespace Vellmoor {

template <class Base>
class ApplicationUpdate : public Base, public UpdateGate {
  public:
    void StartAppUpdate() {
        ForEachList([this](auto& list, auto hook) { list.Add(this, hook); });
    }
    void CloseAppUpdate() {
        ForEachList([this](auto& list, auto hook) { list.Remove(this, hook); });
    }

    virtual void FixedUpdateGame() {}  // when the interval is over
    virtual void UpdateGame() {}       // in the frames after such a fixed step
    virtual void LateUpdateGame() {}
    virtual void OnGameGuiPass() {}
    virtual void OnApplicationGameQuit() {}
    virtual void OnApplicationGamePause(bool /*paused*/) {}
    virtual void OnApplicationGameFocus(bool /*hasFocus*/) {}

  private:
    template <class Call>
    static void ForEachList(Call call) {
        using Application = ZRApplicationManager;
        call(Application::s_OnApplicationUpdate(), &ApplicationUpdate::OnAppUpdate);
        call(Application::s_OnApplicationFixedUpdate(), &ApplicationUpdate::OnAppFixedUpdate);
        call(Application::s_OnApplicationLateUpdate(), &ApplicationUpdate::OnAppLateUpdate);
        call(Application::s_OnApplicationGuiPass(), &ApplicationUpdate::OnGameGuiPass);
        call(Application::s_OnApplicationQuit(), &ApplicationUpdate::OnApplicationGameQuit);
        call(Application::s_OnApplicationPause(), &ApplicationUpdate::OnApplicationGamePause);
        call(Application::s_OnApplicationFocus(), &ApplicationUpdate::OnApplicationGameFocus);
    }

    void OnAppFixedUpdate() {
        if (PassFixedStep()) FixedUpdateGame();
    }
    void OnAppUpdate() {
        if (IsOnTime()) UpdateGame();
    }
    void OnAppLateUpdate() {
        if (IsOnTime()) LateUpdateGame();
    }
};

using ZRApplicationUpdateObject = ApplicationUpdate<Listener>;
using ZRApplicationEngineObject = ApplicationUpdate<engine::Component>;

}  // namespace Vellmoor

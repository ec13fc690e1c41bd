// A game that a test leads from one part to the next, and plays by touches.
#pragma once

#include "app/core/status/zr_application_status_manager.h"
#include "app/flow/game_flow.h"
#include "app/loading/game_loading_state.h"
#include "engine/platform/settings.h"
#include "engine/player.h"
#include "game/running_game.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/screens.h"

namespace Vellmoor {

class PlayedGame : public RunningGame {
  protected:
    PlayedGame() { AddWhatIsPlayed(); }
    ~PlayedGame() override {
        // To look at what the tests saw last: VELLMOOR_PICTURES=/tmp/pictures build/check/app_flow_test
        if (const char* folder = std::getenv("VELLMOOR_PICTURES")) {
            std::string test = testing::UnitTest::GetInstance()->current_test_info()->name();
            GetEngine().GetScreen().SavePicture(folder + ("/" + test) + ".png");
        }
    }

    // The player closes the game, and starts it again.
    void ComeBackLater() {
        Restart();
        AddWhatIsPlayed();
    }

    static ZRUIManager& Windows() { return ZRUIManager::Instance(); }
    static bool IsOpen(const std::string& window) { return static_cast<bool>(Windows().GetUI(window)); }
    static std::string Status() {
        const auto& status = *ZRApplicationStatusManager::Instance()->CurrentAppState();
        return PlainClassName(typeid(status));
    }
    static std::string TextOn(const std::string& window, std::string_view label) {
        return Windows().GetUI(window)->GetNode().Find(label)->Get<engine::Label>()->GetText();
    }
    // As soon as no window moves any more.
    void ClickOn(const std::string& window, std::string_view control) {
        Play([] { return !Windows().CheackHasUIEnterOrEixtAnimationPlaying(); });
        engine::Player(GetEngine())
            .Click(*Windows().GetUI(window)->GetNode().Find(control)->Get<engine::Button>());
    }

    // Until that is so, at most for so many seconds of the game's clock. While other threads work, it goes no
    // faster than theirs.
    bool Play(const std::function<bool()>& isSo, float seconds = 10) {
        constexpr float frame = 1.f / 30;
        for (float passed = 0; !isSo(); passed += frame) {
            if (passed > seconds) return false;
            auto next = std::chrono::steady_clock::now() + std::chrono::duration<double>(frame);
            Pass(frame);
            if (engine::IsAnythingBusy()) std::this_thread::sleep_until(next);
        }
        return true;
    }
    void Play(float seconds) {
        Play([] { return false; }, seconds);
    }

  private:
    static void AddWhatIsPlayed() {
        AddScreens();
        AddGameFlow();
    }
};

}  // namespace Vellmoor

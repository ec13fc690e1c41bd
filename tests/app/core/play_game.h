// A test's own running program: the application with a game object of the test's choice, on a clock that only
// the test moves.
#pragma once

#include "app/core/application/zr_application_manager.h"
#include "app/core/status/zr_base_application_status.h"
#include "base/classes.h"
#include "engine/play.h"

namespace Vellmoor {

class PlayGame : public engine::Play {
  protected:
    // Up to its first frame. Where the config names no status, the first one does nothing.
    template <class Game = ZRBaseGame>
    void Create(ZRApplicationConfig config = {}) {
        Classes<ZRBaseGame>().Add<Game>("Test.Game");
        config.GameNameSpace = "Test";
        if (config.games.empty()) config.games = "Game";
        if (config.status.empty()) {
            Classes<ZRBaseApplicationStatus>().Add<ZRBaseApplicationStatus>("Test.Nothing");
            config.status = "Nothing";
        }
        game = std::make_unique<engine::Loop>(std::make_unique<ZRApplicationManager>(std::move(config)));
    }
    // Up to its first status, in which no time has gone by yet.
    void Launch() {
        Create();
        Frame(0);
    }
    void TearDown() override {
        game.reset();
        Play::TearDown();
    }

    void Frame(float seconds = 0.02f) { game->RunFrame(seconds); }
    void Frames(int count, float seconds = 0.02f) {
        while (count-- > 0) Frame(seconds);
    }

    std::unique_ptr<engine::Loop> game;
};

}  // namespace Vellmoor

// A running game whose slots a test fills, empties and takes up again.
#pragma once

#include "app/core/systems/zr_game_system_manager.h"
#include "engine/platform/settings.h"
#include "game/records/runtime_data.h"
#include "game/running_game.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "world/game_world_system.h"

namespace Vellmoor {

// Results follow one rule in all the helpers: 0 is success, anything else a failure.
class SaveSlots : public RunningGame {
  protected:
    using Callback = VellmoorGameSaveMgr::Callback;

    static VellmoorGameSaveMgr& Saves() { return VellmoorGameSaveMgr::Instance(); }
    static GameRuntimeData& Run() { return *GameRuntimeData::Instance(); }
    // Reads the raw text under a settings key, past the manager, so that a test can compare what
    // is really stored.
    static std::string Stored(const std::string& key) { return engine::Settings().GetText(key); }

    // ResultOf hands the operation a callback and returns what that callback was told, so a test
    // reads an asynchronous save like a plain call.
    int Save(int id) {
        return ResultOf([=](Callback callback) { Saves().SaveGameDataLocal(id, callback); });
    }
    int Load(int id) {
        return ResultOf([=](Callback callback) { Saves().LoadLocalGameSave(id, callback); });
    }
    int LoadAll() {
        return ResultOf([](Callback callback) { Saves().LoadAllLocalSave(callback); });
    }
    // Year and month stay 1, so that the day alone tells one saved game from another.
    void BeginDay(int day) { System<GameWorldSystem>().SetGameStartTime(1, 1, day); }
    // A failure also tells why.
    void ExpectFailure(int result, const std::string& what = "") {
        EXPECT_NE(result, 0) << what;
        EXPECT_THAT(Errors(), testing::Not(testing::IsEmpty())) << what;
    }
};

}  // namespace Vellmoor

// The real game with its real content, launched and set up, on a clock that only the test moves. It stands in
// a status that does nothing, with an empty run.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <chrono>
#include <filesystem>
#include <sstream>
#include <thread>

#include "app/core/application/zr_application_manager.h"
#include "app/core/status/zr_base_application_status.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/classes.h"
#include "content/bundles/pack_bundles.h"
#include "content/pack_tables.h"
#include "engine/engine.h"
#include "engine/logged_errors.h"
#include "engine/platform/files.h"
#include "engine/platform/threads.h"
#include "engine/scene/scene.h"
#include "game/records/game_runtime_data.h"
#include "online/accounts/local_save_data.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"
#include "resource/resource_loader.h"
#include "role/records/role_sp.h"
#include "round/vellmoor_game.h"
#include "script/commands/all_commands.h"
#include "script/game_script_system.h"

namespace Vellmoor {

class RunningGame : public testing::Test {
  protected:
    RunningGame() {
        std::filesystem::remove_all(dataFolder_);
        Launch();
    }
    ~RunningGame() override { Leave(); }

    // The program ends, and what it had stored is all that is left.
    void Restart() {
        Leave();
        Launch();
    }

    // No saved game is taken up without one.
    static void AddLeader() {
        auto leader = MakeShared<RoleSP>();
        leader->Key = std::string(GameRuntimeData::userKeyTag) + "李青山";
        GameRuntimeData::Instance()->XiaKeMembers.push_back(leader);
    }

    void Pass(float seconds) { engine_->Pass(seconds); }
    engine::Engine& GetEngine() { return *engine_; }
    // Other threads need real time.
    void PassUntil(const std::function<bool()>& isDone) {
        for (int i = 0; i < 20000 && !isDone(); ++i) {
            engine_->Pass(0);
            if (engine::IsAnythingBusy()) std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
    }
    // What an operation calls back with; it must do so, and only once.
    int ResultOf(const std::function<void(std::function<void(int)>)>& operation) {
        auto results = std::make_shared<std::vector<int>>();
        operation([results](int result) { results->push_back(result); });
        PassUntil([&] { return !results->empty(); });
        Pass(0.1f);
        EXPECT_EQ(results->size(), 1u) << "calls back";
        return results->empty() ? -1 : results->front();
    }

    // The errors since the last time. Whoever asks for them keeps them out of the output.
    std::vector<std::string> Errors() { return errors_->Take(); }

    VellmoorGame& game() { return *VellmoorGame::Instance(); }

    static inline bool isMeasured = false;  // frame by frame, as a player sees it

  private:
    // Made once for all tests.
    static const std::string& PackedContent() {
        static const std::string folder = [] {
            engine::SetPackedFolder(engine::DataFolder() + "/real-content");
            std::ostringstream faults;
            if (!PackTables(faults)) throw Error(faults.str());
            PackBundles(engine::PackageFolder(), engine::PackedFolder());
            auto packed = engine::PackedFolder();
            ClearProcessWide();  // the game starts in a process of its own
            return packed;
        }();
        return folder;
    }

    void Launch() {
        ClearProcessWide();  // another test may have left something
        engine::SetPackedFolder(packedFolder_);
        engine::SetDataFolder(dataFolder_);
        ResourceLoader::UsePackedFiles();
        errors_ = std::make_unique<engine::LoggedErrors>();
        Classes<ZRBaseGame>().Add<VellmoorGame>();
        Classes<ZRBaseApplicationStatus>().Add<ZRBaseApplicationStatus>("Vellmoor.Nothing");
        engine::AddScene("GameRunScene", [] {});
        AddAllCommands(System<GameScriptSystem>().Commands());
        AnswerForNamesInLines();
        ZRApplicationConfig config;
        config.GameNameSpace = "Vellmoor";
        config.games = "VellmoorGame";
        config.status = "Nothing";
        engine_ = std::make_unique<engine::Engine>(ScreenInMemory(),
                                                   std::make_unique<ZRApplicationManager>(config));
        Pass(0);
        ConfigTable::Instance().InitSync();
        game().OnGameSystemInit();
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate =
            "游侠出身";  // without a leader no game begins
    }
    // Else most of the time would go into pictures that nobody sees.
    static engine::Engine::Options ScreenInMemory() {
        if (isMeasured) return {.inMemory = true, .keepsTime = true};
        if (std::getenv("VELLMOOR_PICTURES") != nullptr) return {.inMemory = true};
        return {.width = 270, .height = 480, .inMemory = true};
    }
    void Leave() {
        engine_.reset();
        errors_.reset();
        ClearProcessWide();
    }

    const std::string packedFolder_ = PackedContent();
    const std::string dataFolder_ = packedFolder_ + "/../player/vellmoor";
    std::unique_ptr<engine::LoggedErrors> errors_;
    std::unique_ptr<engine::Engine> engine_;
};

}  // namespace Vellmoor

// A small packed game in a folder of its own, made by the test, and an engine that plays it in memory.
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <thread>

#include "base/process_wide.h"
#include "engine/engine.h"
#include "engine/platform/files.h"
#include "engine/platform/threads.h"
#include "env/kt_engine_env.h"
#include "log/game_errors.h"
#include "resource/bundles/asset_bundle.h"
#include "resource/bundles/asset_bundle_manager.h"
#include "resource/bundles/resource_index.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

class PackedGame : public testing::Test {
  protected:
    using Assets = std::map<std::string, std::string>;

    // Built-in assets are read once, so a test gives its own from the start.
    explicit PackedGame(Assets builtIn = {}) {
        engine::SetPackedFolder(folder);
        builtIn.merge(Assets{{"Assets/theme/theme.xml", "<theme/>"},
                             {"Assets/Texts/more.txt", "old"},
                             {"Assets/Texts/third.txt", "张"}});
        Pack("builtin.bundle", builtIn);
        ResourceLoader::UsePackedFiles();
    }
    ~PackedGame() override {
        engine_.reset();
        errors_.reset();
        ClearProcessWide();
        std::filesystem::remove_all(folder);
    }

    void Pack(const std::string& bundle, const Assets& assets) {
        WriteAssetBundle(folder + "/" + bundle, assets);
    }
    // Packs them and enters them into the index.
    void Add(const std::string& bundle, const Assets& assets,
             const std::vector<std::string>& dependencies = {}) {
        Pack(bundle, assets);
        for (const auto& [key, bytes] : assets) index.Add(key, bundle, dependencies);
        WriteIndex(index.Write());
    }
    void WriteIndex(const std::string& bytes) {
        Pack(KTEngineEnv::ResourceABIndexABName, {{KTEngineEnv::ResourceABIndexFile, bytes}});
    }
    void Pass(float seconds) { engine_->Pass(seconds); }
    // Other threads need real time.
    void PassUntilLoaded() {
        for (int i = 0; i < 5000 && ResourceLoader::AssetLoader().RefreshBound(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(engine::IsAnythingBusy() ? 1 : 0));
            engine_->Pass(0);
        }
    }

    // The errors since the last time. Whoever asks for them keeps them out of the output.
    std::vector<std::string> Errors() { return errors_->Take(); }

    const std::string folder = engine::DataFolder() + "/packed";
    ResourceIndex index;

  private:
    std::unique_ptr<GameErrors> errors_ = std::make_unique<GameErrors>();
    std::unique_ptr<engine::Engine> engine_ =
        std::make_unique<engine::Engine>(engine::Engine::Options{.inMemory = true});
};

}  // namespace Vellmoor

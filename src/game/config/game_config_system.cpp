/*
 * Loads the global numbers, the string keys and the scenarios, and hands them out by reference or
 * pointer. OnInit goes in a fixed order: the setting names the config file, and the choice of a
 * scenario comes after that file is loaded, since it may need the default in it. The current
 * scenario is kept only as a key and looked up at each request.
 */
#include "game/config/game_config_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"

namespace Vellmoor {

GameConfigSystem& GameConfigSystem::Instance() {
    return ZRGameSystemManager::GetGameSystem<GameConfigSystem>();
}

const GameStringKeyConfig& GameStringKeyConfig::StringKey() {
    return GameConfigSystem::Instance().StringKeyConfig();
}

void GameConfigSystem::OnInit() {
    ZRGameSystem::OnInit();
    auto setting = ResourceLoader::LoadAsset<VellmoorGameConfigSetting>(ConStr::VellmoorGameConfigSetting);
    std::string file = setting ? setting->vellmoorGameCofigFile : Text();
    // A missing setting and one without a file name both end here, before any member has changed.
    if (file.empty()) {
        GameDebug::LogErrorAndThrow("当前全局配置为空！！");
        throw Error("当前全局配置为空！！");
    }
    gameConfig_ =
        ResourceLoader::LoadAsset<VellmoorGameConfig>(Format(ConStr::VellmoorGameConfigPathFormat, {file}));
    stringKeyConfig_ = ResourceLoader::LoadAsset<GameStringKeyConfig>(ConStr::GameStringKeyConfig);
    GetAllGameScreenPlayConfig();
    ChooseScenario();
    GameDebug::Log("当前使用的全局配置：" + file);
}

// A run that was loaded goes on in its own scenario.
void GameConfigSystem::ChooseScenario() {
    std::string ofRun = GameRuntimeData::Instance()->CurrentGameScreenPlayKey();
    // The default is read only when the run names no scenario. Neither key is checked against
    // those loaded.
    currentScreenKey_ = ofRun.empty() ? std::string(GameConfig().defaultTestScreenPly) : ofRun;
}

void GameConfigSystem::Clear() {
    ZRGameSystem::Clear();
    gameConfig_.reset();
    stringKeyConfig_.reset();
    // The empty list makes the next GetAllGameScreenPlayConfig load again. Until then
    // scenariosByKey_ still shares ownership, so pointers to scenarios stay valid.
    scenarios_.clear();
}

const VellmoorGameConfig& GameConfigSystem::GameConfig() const {
    if (!gameConfig_) throw EmptyReferenceError("VellmoorGameConfig");
    return *gameConfig_;
}
const GameStringKeyConfig& GameConfigSystem::StringKeyConfig() const {
    if (!stringKeyConfig_) throw EmptyReferenceError("GameStringKeyConfig");
    return *stringKeyConfig_;
}

const GameConfigSystem::Scenarios& GameConfigSystem::GetAllGameScreenPlayConfig() {
    // Empty stands for not loaded, so where no scenarios exist, each call tries again.
    if (!scenarios_.empty()) return scenarios_;
    auto loaded =
        ResourceLoader::LoadAllAsset<GameScreenPlayConfig>(ConStr::ScriptObjectGameScreenPlayConfigPath);
    // Filled apart from the members: if two scenarios share a key, the error leaves the list and
    // the map as they were.
    decltype(scenariosByKey_) byKey;
    for (const auto& scenario : loaded) {
        bool isNew = byKey.emplace(scenario->screenKey, scenario).second;
        if (!isNew) throw IndexError("two scenarios are called " + scenario->screenKey);
    }
    scenarios_ = std::move(loaded);
    scenariosByKey_ = std::move(byKey);
    return scenarios_;
}

const GameScreenPlayConfig* GameConfigSystem::GetGameScreenPlayConfigForKey(std::string_view key) const {
    auto found = scenariosByKey_.find(key);
    return found == scenariosByKey_.end() ? nullptr : found->second.get();
}

const GameScreenPlayConfig* GameConfigSystem::CurrentGameScreenPlayConfig() const {
    return GetGameScreenPlayConfigForKey(currentScreenKey_);
}

}  // namespace Vellmoor

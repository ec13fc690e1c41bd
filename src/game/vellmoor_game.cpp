/*
 * Connects the application's life cycle with the game systems. After the framework's launch the
 * pointers to the systems are fetched from the system manager; from then on this class passes
 * setup, frame updates and clearing on to that manager, which runs the systems. Code that follows
 * one of the pointers therefore has to run after OnLauchAfterFramework, as they are null until
 * then.
 */
#include "game/vellmoor_game.h"

#include "adventure/xingxia_go_system.h"
#include "adventure/xingxia_system.h"
#include "app/core/application/zr_application_manager.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/not_built.h"
#include "battle/battle_system.h"
#include "engine/draw/sprite.h"
#include "engine/loop/clock.h"
#include "game/boot/crossplatform_setup_helper.h"
#include "game/config/game_config_system.h"
#include "game/world/game_world_system.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"
#include "role/xiake_behavior_system.h"
#include "role/xiake_system.h"
#include "script/game_memory_system.h"
#include "script/game_record_system.h"
#include "script/game_script_system.h"
#include "sect/article_system.h"
#include "sect/hallvar_system.h"
#include "story/com_competition_system.h"
#include "story/competition_system.h"
#include "story/game_avg_system.h"
#include "story/game_story_group_system.h"
#include "territory/game_territory_system.h"
#include "territory/worker_project_system.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// The declared type of the pointer picks the system, so a call needs no template argument. What is
// stored is the address of an object that the manager hands out by reference; the game doesn't
// delete it.
template <class System>
void Fetch(System*& system) {
    system = &ZRGameSystemManager::GetGameSystem<System>();
}

}  // namespace

// Looked up anew on each call instead of being kept. Without an application the result is null as
// well, so code that may run that early has to check it.
VellmoorGame* VellmoorGame::Instance() {
    auto application = ZRApplicationManager::Instance();
    return application ? application->GetGameInstance<VellmoorGame>() : nullptr;
}

void VellmoorGame::OnApplicationAwake() {
    ZRBaseGame::OnApplicationAwake();
    CrossplatformSetupHelper::ColdBind();
    NotBuilt("TapDbCtrl.Init");
}

// They are set up, updated and cleared in the order in which they come into being here.
void VellmoorGame::OnLauchAfterFramework() {
    ZRUIManager::Instance().Init(nullptr);
    Fetch(gameMemeroySystem);
    Fetch(gameScriptSystem);
    Fetch(gameConfigSystem);
    Fetch(gameRecordSystem);
    Fetch(gameWordlSystem);
    Fetch(hallvarSystem);
    Fetch(xiakeSystem);
    Fetch(xiakeBehaviorSystem);
    Fetch(xingxiaSystem);
    Fetch(xingxiaGoSystem);
    Fetch(travailSystem);
    Fetch(competitionSystem);
    Fetch(battleSystem);
    Fetch(gameStoryGroupSystem);
    Fetch(gameAVGSystem);
    Fetch(gameTerritorySystem);
    Fetch(articleSystem);
    Fetch(workProjectSystem);
    Fetch(comCompetitionSystem);
}

void VellmoorGame::OpenSysemMenuWin() {
    UIUtility::OpenSysemMenuWin();
}

// An empty name is turned away before loading, as it would otherwise ask for a file called just
// ".png". The name "lake" asks for StoryCarPicturePath followed by "lake.png".
engine::SpriteRef VellmoorGame::GetStoryCarPicture(const std::string& name) {
    if (name.empty()) return nullptr;
    return ResourceLoader::LoadAsset<engine::Sprite>(ConStr::StoryCarPicturePath + name + ".png");
}

void VellmoorGame::OnGameSystemInit() {
    ZRGameSystemManager::InitSystems();
}

void VellmoorGame::GameSystemClear() {
    ZRGameSystemManager::ClearSystems();
}

// The base class has its turn before the systems. These receive both the time of this frame and
// the fixed step.
void VellmoorGame::Update() {
    ZRBaseGame::Update();
    ZRGameSystemManager::Update(engine::TheClock().FrameTime(), engine::Clock::fixedStep);
}

void VellmoorGame::OnApplicationQuit() {
    NotBuilt("TapDbCtrl.OnStop");
    ZRBaseGame::OnApplicationQuit();
}

void VellmoorGame::OnApplicationPause(bool pauseStatus) {
    NotBuilt(pauseStatus ? "TapDbCtrl.OnStop" : "TapDbCtrl.OnResume");
    ZRBaseGame::OnApplicationPause(pauseStatus);
}

}  // namespace Vellmoor

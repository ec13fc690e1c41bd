/*
 * Ties the events of the application to the systems of the game. The launch prepares the
 * interface, adds the systems and registers answers to requests, so that other code can ask for a
 * save or the end of a game without knowing this class. In each frame the base class is updated
 * first and the systems after it. Quitting and pausing both stop the analytics and save before the
 * base class hears of it.
 */
#include "round/vellmoor_game.h"

#include "adventure/cards/story_runner.h"
#include "adventure/explore_trees.h"
#include "app/core/application/zr_application_manager.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "battle/settlement/battle_requests.h"
#include "boot/analytics/tap_db_ctrl.h"
#include "engine/loop/clock.h"
#include "env/game_settings.h"
#include "game/game_over_mark.h"
#include "role/records/role_sp.h"
#include "role/requests.h"
#include "round/boot/crossplatform_setup_helper.h"
#include "round/game_asset.h"
#include "round/game_over.h"
#include "round/game_systems.h"
#include "round/saved_rounds.h"
#include "sect/sect_requests.h"
#include "story/story_requests.h"
#include "territory/economy/location_services.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "work/worker_project_system.h"

namespace Vellmoor {

VellmoorGame* VellmoorGame::Instance() {
    auto application = ZRApplicationManager::Instance();
    return application ? application->GetGameInstance<VellmoorGame>() : nullptr;
}

void VellmoorGame::OnApplicationAwake() {
    ZRBaseGame::OnApplicationAwake();
    CrossplatformSetupHelper::ColdBind();
    TapDbCtrl::Init(GameSettings::GAME_VERSION, "TALLOWMERE");
}

namespace {

// Ends a garrison and a work project independently of each other, each only where the member has
// it, so a member without duties passes through unchanged. The asker must name a member.
void Release(const ReleaseFromDuties& asked) {
    auto& member = *asked.member;
    if (!member.GarrisonLocation.Get().empty()) RemoveLocationRegulator(member);
    if (member.BehaviorStateValue.Get() == XiaKeBehaviorState::Working)
        System<WorkerProjectSystem>().RemoveWorkerToWorkProject(member.Key);
}

}  // namespace

void VellmoorGame::OnLauchAfterFramework() {
    ZRUIManager::Instance().Init(nullptr);
    AddGameSystems();
    AnswerTo<GetGameAsset>([](const GetGameAsset&) { return ComputeGameAsset(); });
    AnswerTo<ActivateExploreTrees>([](const ActivateExploreTrees&) { CheackExploreTreeNodeAutoActive(); });
    // The answer tells whether the purse took the money: without a configured journey nothing is
    // added and the asker gets false.
    AnswerTo<PutIntoTravelPurse>([](const PutIntoTravelPurse& found) {
        auto& travel = System<TravelSystem>();
        if (travel.Configed()) travel.ChangeCarryMoney(Sign::Plus, found.liang);
        return travel.Configed();
    });
    // A save that is asked for while a story is under way, or while travel forbids it, is dropped
    // and not made up for later.
    AnswerTo<SaveGame>([](const SaveGame&) {
        if (System<TravelSystem>().CanSave() && !System<StoryRunner>().IsUnderWay()) ForceSaveGame();
    });
    AnswerTo<EndLostGame>([](const EndLostGame&) { ReadyGameOver(); });
    AnswerTo<ReleaseFromDuties>(&Release);
}

void VellmoorGame::OnGameSystemInit() {
    ZRGameSystemManager::InitSystems();
}

void VellmoorGame::GameSystemClear() {
    ZRGameSystemManager::ClearSystems();
    UIUtility::ForgetPopUpTexts();
}

void VellmoorGame::Update() {
    ZRBaseGame::Update();
    ZRGameSystemManager::Update(engine::TheClock().FrameTime(), engine::Clock::fixedStep);
}

void VellmoorGame::OnApplicationQuit() {
    TapDbCtrl::OnStop();
    SaveAtRest();
    ZRBaseGame::OnApplicationQuit();
}

void VellmoorGame::OnApplicationPause(bool pauseStatus) {
    pauseStatus ? TapDbCtrl::OnStop() : TapDbCtrl::OnResume();
    // Only the way into the pause saves, not the return. Mobile systems may end a paused program
    // without a further call.
    if (pauseStatus) SaveAtRest();
    ZRBaseGame::OnApplicationPause(pauseStatus);
}

}  // namespace Vellmoor

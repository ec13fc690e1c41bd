#include "app/flow/modes/mode_states.h"

#include "adventure/explore_trees.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/behavior_simulator_procedure.h"
#include "app/flow/modes/mode_procedures.h"
#include "app/flow/modes/xing_xia_go_time_pass_procedure.h"
#include "game/audio/audio_play_manager.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/settings/common_setting.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/flags/game_record_system.h"
#include "sect/hallvar_system.h"
#include "sect/sect_messages.h"
#include "sect/standing/lineage_missions.h"
#include "story/game_avg_system.h"
#include "story/scenes/scene_memory.h"
#include "story/talks/talks.h"
#include "travel/travel_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"

namespace Vellmoor {

namespace {

void Begin(const char* music, const char* log) {
    AudioPlayManager::Instance().PlayBGM(music, true);
    GameDebug::Log(log);
}

// Whoever closes the game in the middle of it hears it again the next time.
void TellOpening() {
    bool isTold = System<GameRecordSystem>().SystemFlagActive(GameSystemFlag::SYS_GUANLI_OPENING_TOLD);
    const auto& opening = CurrentScenario().openingScene;
    if (isTold || opening.empty() || !CommonSetting::TELLS_OPENING) return;
    System<GameAVGSystem>().RunAVGStory(opening, nullptr);
}

// One at each homecoming: the others wait for the next.
void TellReachedGoal() {
    for (auto goal = TakeReachedGoal(); !goal.empty(); goal = TakeReachedGoal()) {
        auto scene = "传承·" + goal;
        if (ConfigTable::Get<StoryEventConstruction>(scene))
            return System<GameAVGSystem>().RunAVGStory(scene, nullptr);
    }
}

// What can't wait until he meets people: he walks in on it. One at a time, and whoever closes the game before
// he has read it meets it again.
void WalkInOn(const std::string& topic) {
    if (!System<GameAVGSystem>().IsAllOver()) return;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (!CannotWait(member, topic)) continue;
        AddInteractionRole(member);
        return System<GameAVGSystem>().RunAVGStory("进门·" + topic, nullptr);
    }
}

}  // namespace

void GuanLiState::OnEnterStatus() {
    Begin(AudioBGM::MAIN_STATE_BGM, "进入管理状态");
    // Fame that was earned on the way is granted when the player can see it.
    System<HallvarSystem>().GrantAfterRewardShengWang(true);
    // The game was saved on the way here: whoever loads it comes home once more.
    bool isJustHome = GameRuntimeData::Instance()->IsJustHome();
    if (isJustHome) Tell(AutoDisplyHallvarStateWin());
    CheackExploreTreeNodeAutoActive();
    TellOpening();
    WalkInOn("掌门生辰");  // goals and lovers have time
    if (isJustHome && System<GameAVGSystem>().IsAllOver()) TellReachedGoal();
    WalkInOn("撞见");
}

void XingXiaGoState::OnEnterStatus() {
    Begin(AudioBGM::XINGXIA_STATE_BGM, "进入行侠状态");
    InitProcedures<XingXiaGoTimePassProcedure>();
    ZRUIManager::Instance().OpenUI<UIXingXiaGoMenuBarPanel>();
    StartProcedure<XingXiaGoTimePassProcedure>();
}

void XTravelState::OnEnterStatus() {
    Begin(AudioBGM::XINGXIA_STATE_BGM, "进入旅途状态");
    InitProcedures<TravelReadyProcedure, RunTravelProcedure, RunTravelXXStoryProcedure>();
    const auto& travel = System<TravelSystem>();
    bool isPrepared = travel.CurrentTravailState() == TravelRunningState::None && travel.Configed() &&
                      travel.DisplyReadUI();
    isPrepared ? StartProcedure<TravelReadyProcedure>() : StartProcedure<RunTravelProcedure>();
}

void IndependentSceneState::OnEnterStatus() {
    const auto& scene = GameRuntimeData::Instance()->CurrentIndependentScene.Get();
    if (scene.empty()) return GameDebug::LogError("当前没有独立的场景可以进入");
    System<GameTerritorySystem>().SetCurrentEnterScene(scene);
    GameDebug::Log("进入独立场景状态：" + scene);
}

void IndependentSceneState::OnExitStatus() {
    ZRBaseApplicationStatus::OnExitStatus();
    GameDebug::Log("离开独立场景状态：" + GameRuntimeData::Instance()->CurrentIndependentScene);
    System<GameTerritorySystem>().SetCurrentEnterScene("");
}

void GameTestState::OnEnterStatus() {
    InitProcedures<BehaviorSimulatorProcedure>();
    if (s_CurrentTestProject == GameTestProject::BehaviorSimulator)
        StartProcedure<BehaviorSimulatorProcedure>();
}

}  // namespace Vellmoor

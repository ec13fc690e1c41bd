/*
 * Takes the player through a battle in routines that wait for one another. A request to watch
 * shuts the doors, builds the scene behind them, rehearses it, opens them and waits for the end;
 * the reply goes out after that. A request for the report shows the card, then either ends the
 * game or leaves by the same doors. Between the two, the manager keeps the battle's row, the scene
 * and the music that played before, so the report has to follow its own battle.
 */
#include "ui/screens/battle/battle_scene_manager.h"

#include "base/process_wide.h"
#include "battle/field/battle_field.h"
#include "game/audio/audio_play_manager.h"
#include "game/game_over_mark.h"
#include "game/leader.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "round/game_over.h"
#include "ui/framework/manager/place_beside.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/battle/battle_scene.h"
#include "ui/screens/battle/battle_ui.h"
#include "ui/screens/battle/ui_battle_loading_panel.h"
#include "ui/screens/battle/ui_battle_result_panel.h"
#include "ui/screens/story/story_sounds.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr char hidden[] = "BattleScene";  // the windows that wait until it is over

ZRUIManager& Windows() {
    return ZRUIManager::Instance();
}

// Both ways through use the same window, and it is opened anew if it has been closed in between.
UIBattleLoadingPanel& Doors() {
    auto open = Windows().GetUI<UIBattleLoadingPanel>();
    return open ? *open : Windows().OpenUI<UIBattleLoadingPanel>();
}

}  // namespace

BattleSceneManager& BattleSceneManager::Instance() {
    return ProcessWide<BattleSceneManager>();
}

Routine BattleSceneManager::Watch(WatchBattle asked) {
    // The row is kept even if nothing is shown, because EndsTheGame asks it what a defeat means.
    row_ = asked.row;
    if (!showsBattles) co_return;
    auto& doors = Doors();
    // The fight runs on the doors and this routine outside them. If the doors go, the fight stops
    // with them, but this wait still ends and the reply can be sent.
    auto fight = StartRoutine(doors, ShowFight(doors, asked));
    co_await Until([&fight] { return !fight.IsRunning(); });
}

// Whoever loads another game meanwhile ends it with its doors.
Routine BattleSceneManager::ShowFight(UIBattleLoadingPanel& doors, WatchBattle asked) {
    doors.InitDoorOpen();
    // It has to be read before the battle's music starts; Leave plays it again.
    preBGM_ = AudioPlayManager::Instance().CurrentBGMName();
    AudioPlayManager::Instance().PlayBGM("battle_BGM", true);
    PlaySound(StorySound::Doors);
    co_await doors.CloseDoor();
    // The others are hidden once the doors are shut, so nobody sees them go. The doors are then
    // shown again, as they must stay in front.
    Windows().HideOtherUIGroup(hidden);
    Windows().ShowUI(doors);
    bool isShown = LoadScene(asked);
    PlaceBeside::GiveWay(isShown);
    if (isShown) {
        auto rehearsal = StartRoutine(*scene_, scene_->Rehearse());
        co_await Until([&rehearsal] { return !rehearsal.IsRunning(); });
    }
    co_await doors.OpenDoor();
    // There is no scene if it couldn't be built or was cleared meanwhile. The routine then ends at
    // once, with the doors open.
    if (!scene_) co_return;
    scene_->Begin();
    // Clear may take the scene away during the wait, so the handle is asked before the scene is.
    co_await Until([this] { return !scene_ || scene_->IsOver(); });
}

bool BattleSceneManager::LoadScene(const WatchBattle& asked) {
    auto& ui = Windows().OpenUI<BattleUI>();
    try {
        auto& scene = BattleScene::Build(asked.field, asked.row->scene, ui);
        // It is kept before Bind is called, so that Clear finds it and destroys it if Bind throws.
        scene_ = &scene;
        Windows().allClosed.Add(&scene, [this] { Clear(); });  // the game is over, or another one begins
        ui.Bind(scene, asked.row->name);
        return true;
    } catch (const std::exception& error) {
        GameDebug::LogError("战场没法显示：" + std::string(error.what()));
        // The window was opened before the scene was built, so a failure must close it again.
        Clear();
        return false;
    }
}

void BattleSceneManager::Clear() {
    Windows().CloseUI<BattleUI>(false);
    // This may be called when nothing was built or when it has been cleared already, so the handle
    // is asked first.
    if (scene_) scene_->GetNode().Destroy();
    scene_ = nullptr;
    PlaceBeside::GiveWay(false);
}

Routine BattleSceneManager::ShowReport(BattleReport report) {
    auto& card = Windows().OpenUI<UIBattleResultPanel>();
    // What the player did is told by the scene, so the card must come before Leave, which destroys
    // it. A fight that wasn't shown has nothing to tell.
    co_await card.ShowCar(report, scene_ ? scene_->WhatWeDid() : "");
}

// After some defeats there is nobody left to go on.
bool BattleSceneManager::EndsTheGame(const BattleReport& report) const {
    // The first of ours is the one who counts. With Over any defeat ends the game, with
    // ZhangMenOver only one under the leader himself. A victory never does, nor does a defeat
    // without a row.
    bool isLeader = !report.ours.empty() && report.ours[0] == Leader();
    bool counts =
        row_ && (row_->defeatConfig == "Over" || (row_->defeatConfig == "ZhangMenOver" && isLeader));
    return !report.isWon && counts;
}

Routine BattleSceneManager::Leave() {
    constexpr float pause = 0.2f;
    auto& doors = Doors();
    doors.InitDoorOpen();
    PlaySound(StorySound::Doors);
    co_await doors.CloseDoor(pause);
    // The scene, the card and the windows change places while the doors are shut. The doors' own
    // window is closed last, after they have opened.
    Clear();
    Windows().CloseUI<UIBattleResultPanel>(false);
    Windows().ShowOtherUIGroup(hidden);
    co_await doors.OpenDoor();
    AudioPlayManager::Instance().PlayBGM(preBGM_, true);
    Windows().CloseUI<UIBattleLoadingPanel>(false);
}

namespace {

// The request and the reply are taken by value, because the routine goes on after the handler that
// was given them by reference has returned.
Routine AnswerWatch(WatchBattle asked, ReplyTo<WatchBattle> reply) {
    co_await BattleSceneManager::Instance().Watch(asked);
    reply.Send();
}

Routine AnswerReport(ShowBattleReport asked, ReplyTo<ShowBattleReport> reply) {
    auto& manager = BattleSceneManager::Instance();
    if (manager.showsBattles) co_await manager.ShowReport(asked.report);
    if (manager.EndsTheGame(asked.report)) {
        // The game ends here: the doors aren't used again and no reply is sent, so whoever asked
        // doesn't go on from this battle.
        SetGameOverTag(true, "你倒在血泊中，身体逐渐失去了意识......", "failed");
        ReadyGameOver();
        co_return;
    }
    if (manager.showsBattles) co_await manager.Leave();
    reply.Send();
}

}  // namespace

void AddBattleWindows() {
    AddToLayouts<BattleUnitUI, FloatingWords>();
    AddWindow<BattleUI, UISkillBtn, UISkillPower, UIRoleSelectItem>("Common");
    AddWindow<UIBattleLoadingPanel>("Common");
    AddWindow<UIBattleResultPanel>("Common");
    AnswerTo<WatchBattle>([](const WatchBattle& asked, const ReplyTo<WatchBattle>& reply) {
        StartRoutine(AnswerWatch(asked, reply));
    });
    AnswerTo<ShowBattleReport>([](const ShowBattleReport& asked, const ReplyTo<ShowBattleReport>& reply) {
        StartRoutine(AnswerReport(asked, reply));
    });
}

}  // namespace Vellmoor

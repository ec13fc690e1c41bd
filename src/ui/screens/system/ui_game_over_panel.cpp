/*
 * Shows the end of a run in two steps on one panel: first the ending's text and picture, then the
 * points that the run has earned. EnterLineage switches from the one to the other, works out the
 * points and has ShowRecord compare them with the stored record of this scenario. A better result
 * is stored at once, not when the panel closes. Leaving goes through OverGame, which passes on
 * whether the run is to be cleared.
 */
#include "ui/screens/system/ui_game_over_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/game_over_mark.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "online/accounts/local_save_data.h"
#include "round/game_over.h"
#include "sect/standing/lineage_missions.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/guan_li/news/ui_mission_note_popup_win.h"
#include "world/game_world_system.h"
#include "world/story_car_picture.h"

namespace Vellmoor {

namespace {

// These stand in where the ending brings no text or no picture. Each is chosen by itself, so an
// ending may have its own text and the common picture.
constexpr char anyEnd[] = "你的掌门之旅就此结束......或许还有其他的办法挽回？亦或是选择一种新的开始";
constexpr char anyPicture[] = "zhongshang";

// What a run has earned for the next one. A harder world pays more.
int LineagePoints() {
    // Has to come before the sum is read, so that missions finished last are counted.
    UpdateLineageMissionFinish();
    int score = std::max(0, GetSumLineageScore());
    int level = System<GameWorldSystem>().GameWorldLevel();
    // Level 1 pays 120 percent, level 2 pays 150, and every other level the plain score.
    int percent = level == 1 ? 120 : level == 2 ? 150 : 100;
    // The product is taken in 64 bits, as a large score times 150 could overflow an int. The
    // division drops the fraction: a score of 333 at level 1 gives 39960 / 100 = 399.
    return static_cast<int>(int64_t{score} * percent / 100);
}

void StoreRecord(const std::string& screenKey, int points) {
    auto& saves = VellmoorGameSaveMgr::Instance();
    saves.SaveStoryLineageScore(screenKey, points);
    // A failed write is only logged; the panel goes on as if nothing had happened, with the new
    // record already handed to the save manager.
    saves.SaveUserDataLocal([](int result) {
        if (result != 0) GameDebug::LogError("用户数据保存失败@" + LocalSaveData::Account());
    });
}

}  // namespace

void UIGameOverPanel::OnOpen() {
    UIUtility::ForgetPopUpTexts();  // a life is over, and so is its news
    overCarRect->SetActive(true);
    lineageCarRect->SetActive(false);
    ShowEnd(GameOverDesc(), GameOverPic());
    WhileInUse(overReturnBtn->clicked, &UIGameOverPanel::ReturnContinue);
    WhileInUse(enternLineageBtn->clicked, &UIGameOverPanel::EnterLineage);
    WhileInUse(lineageDetailnBtn->clicked, &UIGameOverPanel::LineageDetail);
    WhileInUse(overGameBtn->clicked, [this] { engine::StartRoutine(*this, EndForGood()); });
}

void UIGameOverPanel::ShowEnd(const std::string& desc, const std::string& picture) {
    overDesc->SetText(desc.empty() ? anyEnd : desc);
    overPic->SetSprite(GetStoryCarPicture(picture.empty() ? anyPicture : picture));
}

void UIGameOverPanel::EnterLineage() {
    overCarRect->SetActive(false);
    lineageCarRect->SetActive(true);
    int points = LineagePoints();
    numberText->SetText(std::to_string(points));
    ShowRecord(points);
}

void UIGameOverPanel::ShowRecord(int points) {
    const auto& scenario = CurrentScenario();
    int record = VellmoorGameSaveMgr::Instance().GetStoryLineageScore(scenario.screenKey);
    // Equalling the record doesn't break it: with 300 stored, 300 points leave it standing and 301
    // replace it. With nothing stored and no points earned, both lines stay hidden.
    bool isBroken = points > record;
    const auto &oldRecord = infoItemTexts.at(0), &newRecord = infoItemTexts.at(1);
    oldRecord->GetNode().SetActive(record > 0);  // a first life breaks none
    newRecord->GetNode().SetActive(isBroken);
    if (!isBroken) return oldRecord->SetText(Format("很遗憾，你未能突破{0}传承点数的记录", {record}));
    oldRecord->SetText(Format("你打破了{0}传承点数的记录！", {record}));
    // The points come on top of what the scenario grants anyway: with 100 screenPoints and 301
    // earned, the player reads 401.
    newRecord->SetText(Format("你的开局可用传承点数提高到了{0}！", {scenario.screenPoints + points}));
    StoreRecord(scenario.screenKey, points);
}

void UIGameOverPanel::LineageDetail() {
    ZRUIManager::Instance().OpenUI<UIMissionNotePopupWin>().OnlyLookLineage();
}

// All saves of this life go with it.
engine::Routine UIGameOverPanel::EndForGood() {
    auto choice = co_await AskPlayer(
        "就此别过，这一世的存档会全部删去，再也读不回来。还想走走别的路，就重整旗鼓。",
        {"就此别过", "重整旗鼓", "再想想"});
    if (choice) OverGame(*choice == 0);
}

void UIGameOverPanel::OverGame(bool isClearOver) {
    // The cover goes up before the panel closes, so that nothing beneath it can be clicked while
    // the game over logic runs. It isn't lifted here.
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0);
    Close();
    RunGameOverLogic(isClearOver);
}

}  // namespace Vellmoor

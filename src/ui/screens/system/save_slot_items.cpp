/*
 * Fills the rows of the save and load window and runs what a click on them starts. Binding a row
 * keeps the slot's id, writes its three texts and hooks the button. The click starts a routine
 * that works on copies of the row's values, so it needs nothing of the row afterwards. A save
 * leaves the cover and the messages to SaveInto, while a load lifts the cover itself, and only
 * when it has failed.
 */
#include "ui/screens/system/save_slot_items.h"

#include "base/format.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "round/saved_rounds.h"
#include "ui/framework/utility/ask_player.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/system/saving.h"

namespace Vellmoor {

namespace {

std::string TitleOf(int saveId) {
    return saveId == VellmoorGameSaveMgr::automaticSlot ? "自动存档" : "档案" + std::to_string(saveId);
}

engine::Routine Save(int saveId, bool isNone, std::function<void()> saved) {
    // An empty slot is written without asking. Answers count from 0, so only the first one goes
    // on; the second, or no answer at all, is unequal to 0 and ends the routine.
    if (!isNone && co_await AskPlayer("是否覆盖该档案？", {"是", "否"}) != 0) co_return;
    co_await SaveInto(saveId, std::move(saved));
}

// The cover of a game that was loaded is lifted on the way into it.
engine::Routine Load(int saveId) {
    int result = co_await UnderCover([=](auto done) { LoadGameSave(saveId, done); });
    if (result == 0) co_return;
    Uncover();
    const char* reason = result == scenarioIsGone ? "这份档案的剧本已不在书中" : "这份档案无法读取";
    UIUtility::OpenSystemPopUpPanelTips(Format("读档失败！\n{0}，眼下的江湖不受影响。", {reason}));
}

}  // namespace

void SaveSlotItem::Tell(const std::string& title, const std::string& saveTimes, const std::string& desc) {
    titleText->SetText(title);
    saveTimesText->SetText(saveTimes);
    descText->SetText(desc);
}

// --- Save ---

void UISaveItem::Bind(int saveId, const GameSaveSummary* summary, std::function<void()> saved) {
    saveId_ = saveId;
    isNone_ = summary == nullptr;
    saved_ = std::move(saved);
    // isNone_ guards both reads of the summary, which is null for an empty slot.
    Tell(TitleOf(saveId), isNone_ ? "" : summary->saveTimes, isNone_ ? "未记录" : summary->Desc());
    WhileInUse(ctrBtn->clicked, &UISaveItem::SaveClick);
}

// It goes on without the window: its cover has to be lifted again.
void UISaveItem::SaveClick() {
    // The callback is handed over as a copy: it may rebuild the list and so destroy this very row
    // while the routine still runs.
    engine::StartRoutine(Save(saveId_, isNone_, saved_));
}

// --- Load ---

void UILoadItem::Bind(const GameSaveSummary& summary, bool isNewest) {
    saveId_ = summary.saveID;
    Tell(TitleOf(saveId_), summary.saveTimes, summary.Desc());
    normalFace->SetActive(saveId_ != VellmoorGameSaveMgr::automaticSlot);
    newestText->SetActive(isNewest);
    WhileInUse(ctrBtn->clicked, &UILoadItem::LoadClick);
}

void UILoadItem::LoadClick() {
    engine::StartRoutine(Load(saveId_));
}

}  // namespace Vellmoor

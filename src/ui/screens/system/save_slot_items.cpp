#include "ui/screens/system/save_slot_items.h"

#include "game/saves/vellmoor_game_save_mgr.h"
#include "log/game_debug.h"
#include "round/saved_rounds.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// Nobody touches anything while a save is written or read.
void UnderCover(ZRUIManager::Action work) {
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Waiting, 0, std::move(work));
}

void Uncover() {
    ZRUIManager::Instance().CloseOcclusion(0);
}

std::string TitleOf(int saveId) {
    return saveId == VellmoorGameSaveMgr::automaticSlot ? "自动存档" : "档案" + std::to_string(saveId);
}

void Save(int saveId, const std::function<void()>& saved) {
    GameDebug::Log("存档时间：" + VellmoorGameSaveMgr::GetSaveNowTimes());
    UnderCover([=] {
        VellmoorGameSaveMgr::Instance().SaveGameDataLocal(saveId, [saved](int result) {
            Uncover();
            if (result == 0) {
                GameDebug::Log("存档成功！");
                saved();
            } else {
                GameDebug::LogError("存档失败！");
                UIUtility::OpenSystemPopUpPanelTips("存档失败！\n请检查设备的存储空间，然后再试一次。");
            }
        });
    });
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
    Tell(TitleOf(saveId), isNone_ ? "" : summary->saveTimes, isNone_ ? "未记录" : summary->Desc());
    WhileInUse(ctrBtn->clicked, &UISaveItem::SaveClick);
}

void UISaveItem::SaveClick() {
    auto save = [saveId = saveId_, saved = saved_] { Save(saveId, saved); };
    if (isNone_) return save();
    UIUtility::OpenSystemPopUpPanel2TwoSelect("是否覆盖该档案？", "是", "否", save);
}

// --- Load ---

void UILoadItem::Bind(const GameSaveSummary& summary) {
    saveId_ = summary.saveID;
    Tell(TitleOf(saveId_), summary.saveTimes, summary.Desc());
    normalFace->SetActive(saveId_ != VellmoorGameSaveMgr::automaticSlot);
    WhileInUse(ctrBtn->clicked, &UILoadItem::LoadClick);
}

// The cover of a game that was loaded is lifted on the way into it.
void UILoadItem::LoadClick() {
    UnderCover([saveId = saveId_] {
        LoadGameSave(saveId, [](int result) {
            if (result == 0) return;
            Uncover();
            UIUtility::OpenSystemPopUpPanelTips(
                result == scenarioIsGone ? "读档失败！\n这份档案的剧本已不在书中，眼下的江湖不受影响。"
                                         : "读档失败！\n这份档案无法读取，眼下的江湖不受影响。");
        });
    });
}

}  // namespace Vellmoor

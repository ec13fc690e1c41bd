#include "ui/screens/system/ui_system_save_or_load_win.h"

#include <algorithm>

#include "base/format.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "round/saved_rounds.h"
#include "ui/screens/system/save_slot_items.h"

namespace Vellmoor {

void UISystemSaveOrLoadWin::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Close(); });
}

void UISystemSaveOrLoadWin::ShowView(bool isSaving) {
    titleSave->SetActive(isSaving);
    saveView->SetActive(isSaving);
    titleLoad->SetActive(!isSaving);
    loadView->SetActive(!isSaving);
}

void UISystemSaveOrLoadWin::DisplySaveView() {
    ShowView(true);
    RefreshSaveView();
}

void UISystemSaveOrLoadWin::DisplyLoadView() {
    ShowView(false);
    RefreshLoadView();
}

void UISystemSaveOrLoadWin::RefreshSaveView() {
    auto& saves = VellmoorGameSaveMgr::Instance();
    DestroyAllWidget<UISaveItem>();
    for (int id = 1; id < saves.slotCount; ++id) {
        AddWidget<UISaveItem>(uiSaveItemTemplate, uiSaveItemContent)
            .Bind(id, saves.GetGameSaveSummaryById(id), [self = Handle<UISystemSaveOrLoadWin>(this)] {
                if (self) self->RefreshSaveView();
            });
    }
}

void UISystemSaveOrLoadWin::RefreshLoadView() {
    auto& saves = VellmoorGameSaveMgr::Instance();
    DestroyAllWidget<UILoadItem>();
    int count = saves.HasGameSaveSummary() ? saves.LoadGameSaveCount() : 0;
    loadTitleText->SetText("已读档次数：" + std::to_string(count));
    int periods = 0;
    for (int id : {1, 2, 3, 4, saves.automaticSlot}) {
        if (const auto* summary = saves.GetGameSaveSummaryById(id)) {
            AddWidget<UILoadItem>(uiLoadItemTemplate, uiLoadItemContent).Bind(*summary);
            periods = std::max(periods, summary->xunCounter);
        }
    }
    int freeLoads = GetLoadGameLimitCout(periods) - count;
    freeLoadsText->SetText(freeLoads > 0
                               ? Format("放心读。再读{0}次，传承也分毫不减。每过一旬，添三次。", {freeLoads})
                               : "往后每读一次，这一局的传承少一点。");
}

}  // namespace Vellmoor

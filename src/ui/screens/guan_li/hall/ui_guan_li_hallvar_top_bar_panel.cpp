/*
 * Writes the state of the sect into the bar and works the sheet that hangs from it. Refresh reads
 * its values anew from the systems, on opening, on showing and when money, fame or stability
 * change, so the bar keeps no copy of them. The sheet is made once in OnCreate, and OnOpen and the
 * buttons depend on that. Touches go through UnrollOrRollUp, while the message that unrolls the
 * books by itself starts a routine that waits first.
 */
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_top_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "resource/paths/template_paths.h"
#include "resource/resource_loader.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "story/game_avg_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/guan_li/hall/fame_pictures.h"
#include "world/game_world_system.h"

namespace Vellmoor {

void UIGuanLiHallvarTopBarPanel::OnCreate() {
    auto original = ResourceLoader::LoadTemplateCached(ConStr::WindowPath("GuanLi", "UIHallvarStatePopuWin"));
    hallvarStateUi_ = original->Copy(hallvarStateRect)->Get<UIHallvarStatePopuWin>();
}

void UIGuanLiHallvarTopBarPanel::OnOpen() {
    Refresh();
    // A sheet left down when the bar was last open starts rolled up again, without a slide.
    hallvarStateUi_->PutAway(sPosY);
    for (const auto& button : {hallvarButton, unrollButton})
        WhileInUse(button->clicked, [this] { UnrollOrRollUp(UIHallvarStatePopuWin::State); });
    WhileInUse(purseButton->clicked, [this] { UnrollOrRollUp(UIHallvarStatePopuWin::Books); });
    WhileInUse(&UIGuanLiHallvarTopBarPanel::OnMoneyChange);
    WhileInUse(&UIGuanLiHallvarTopBarPanel::OnShengWangChange);
    WhileInUse(&UIGuanLiHallvarTopBarPanel::OnWenDingChange);
    WhileInUse(&UIGuanLiHallvarTopBarPanel::OnAutoDisplyHallvarStateWin);
}

void UIGuanLiHallvarTopBarPanel::OnShow() {
    Refresh();
    hallvarStateUi_->Refresh();
}

void UIGuanLiHallvarTopBarPanel::Refresh(const Values& /*args*/) {
    auto& sect = System<HallvarSystem>();
    dayTimeText->SetText(System<GameWorldSystem>().CurrentTimeChineseString());
    int liang = sect.GetHallvarMoney().liang;
    // The amount goes without its sign, as word and colour tell of the debt: -120 shows 120 beside
    // 欠债. Zero counts as owned.
    moneyText->SetText(std::to_string(std::abs(liang)));
    moneyText->SetColor(liang < 0 ? owed : owned);
    moneyWord->SetText(liang < 0 ? "欠债" : "资金");
    shengwangText->SetText(std::to_string(sect.GetShengWang()));
    shengwangIcon->SetSprite(FameSeal(sect.GetShengWangLv()));
    hallvarName->SetText(sect.GetHallvarName());
    stability->SetWenDingDisply(static_cast<float>(GetHallvarWenDing()),
                                static_cast<float>(GetHallvarWenDingChangeValue()));
    wendingNumberText->SetText(std::to_string(GetHallvarWenDing()));
}

// What awaits the leader at home comes first, a scene or news of the sect's fame: the books count it, too.
engine::Routine UIGuanLiHallvarTopBarPanel::UnrollBooks() {
    co_await engine::NextFrame();  // by then it has begun
    co_await engine::Until([] {
        return System<GameAVGSystem>().IsAllOver() &&
               !ZRUIManager::Instance().GetUI("UIShengWangUpgradePopupWin");
    });
    Unroll(UIHallvarStatePopuWin::Books);
}

void UIGuanLiHallvarTopBarPanel::UnrollOrRollUp(UIHallvarStatePopuWin::Page page) {
    // The sheet counts as down from the start of unrolling until it is put away. A touch during a
    // slide goes to RollUp, which ignores it, and the purse rolls up an open state page instead of
    // turning it to the books.
    hallvarStateUi_->IsDown() ? hallvarStateUi_->RollUp() : Unroll(page);
}

void UIGuanLiHallvarTopBarPanel::Unroll(UIHallvarStatePopuWin::Page page) {
    hallvarStateUi_->Disply(sPosY, ePosY, page, {});
}

}  // namespace Vellmoor

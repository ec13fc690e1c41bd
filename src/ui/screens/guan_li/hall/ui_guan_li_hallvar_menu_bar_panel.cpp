/*
 * Carries a touch on a tab through to the views under it. A change of a toggle calls the Show
 * method bound to it in OnOpen; with true that goes on to OpenViews, which sets the toggle, clears
 * the game layer, opens the new views by name and blocks touches until the last one has come in.
 * Code may call the Show methods directly and takes the same path. currentShowViews_ hands what
 * one tab opened to the closing done by the next, and isTurning_ keeps toggles moved by code from
 * starting the path again.
 */
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "script/flags/game_record_system.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIGuanLiHallvarMenuBarPanel::OnOpen() {
    auto onTouch = [this](const Handle<Toggle>& tab, auto open) {
        // OpenViews sets the toggle itself, so a call from code such as ShowItemView(true) would
        // otherwise come back through changed and open the same views a second time.
        WhileInUse(tab->changed, [this, open](bool isOn) {
            if (!isTurning_) (this->*open)(isOn);
        });
    };
    onTouch(hallvarToggle, &UIGuanLiHallvarMenuBarPanel::ShowHallvarView);
    onTouch(xiakeToggle, &UIGuanLiHallvarMenuBarPanel::ShowXiaKeView);
    onTouch(itemsToggle, &UIGuanLiHallvarMenuBarPanel::ShowItemView);
    onTouch(targetToggle, &UIGuanLiHallvarMenuBarPanel::ShowTargetView);
    onTouch(regularToggle, &UIGuanLiHallvarMenuBarPanel::ShowRegularView);
    WhileInUse(systemButton->clicked, &UIUtility::OpenSysemMenuWin);
    WhileInUse(&UIGuanLiHallvarMenuBarPanel::OnSystemFlagChange);
    ShowOpenTabs();
}

void UIGuanLiHallvarMenuBarPanel::ShowOpenTabs() {
    auto showBy = [](const Handle<Toggle>& tab, GameSystemFlag flag) {
        tab->GetNode().SetActive(System<GameRecordSystem>().SystemFlagActive(flag));
    };
    showBy(xiakeToggle, GameSystemFlag::SYS_GUANLI_ROLELIST_ENTER);
    showBy(itemsToggle, GameSystemFlag::SYS_GUANLI_WAREHOUSE_ENTER);
    showBy(regularToggle, GameSystemFlag::SYS_GUANLI_REGULATE_ENTER);
    targetToggle->GetNode().SetActive(false);
}

void UIGuanLiHallvarMenuBarPanel::ShowHallvarView(bool active) {
    if (active) OpenViews(*hallvarToggle, {"UIGuanLiHallvarTopBarPanel", "UIGamLiHallvarPanel"});
}
void UIGuanLiHallvarMenuBarPanel::ShowXiaKeView(bool active) {
    if (active) OpenViews(*xiakeToggle, {"UIGuanLiXiaKesPanel"});
}
void UIGuanLiHallvarMenuBarPanel::ShowItemView(bool active) {
    if (active) OpenViews(*itemsToggle, {"UIGuanLiArticleListPanel"});
}
void UIGuanLiHallvarMenuBarPanel::ShowTargetView(bool active) {
    if (active) OpenViews(*targetToggle, {"UIGameStoryLogPanel"});
}
void UIGuanLiHallvarMenuBarPanel::ShowRegularView(bool active) {
    if (active) OpenViews(*regularToggle, {"UIGuanLiRegulatorMenuPanel"});
}

void UIGuanLiHallvarMenuBarPanel::TurnOn(Toggle& tab) {
    isTurning_ = true;
    tab.SetOn(true);
    isTurning_ = false;
}

void UIGuanLiHallvarMenuBarPanel::OpenViews(Toggle& tab, const std::vector<std::string>& views) {
    TurnOn(tab);
    CloseCurrentShowUI();
    for (const auto& view : views) currentShowViews_.push_back(&ZRUIManager::Instance().OpenUI(view));
    // The last view opened is the one waited for, so the list of names must not be empty.
    engine::StartRoutine(*this, ActiveClickOnceThere(currentShowViews_.back()));
}

// Nobody touches what is still coming in.
engine::Routine UIGuanLiHallvarMenuBarPanel::ActiveClickOnceThere(Handle<ZRUIBase> view) {
    auto isComing = [view] { return view && view->EnterOrExitAnimatinPlaying(); };
    // A view that stands still needs no occlusion. One that has gone counts as still, too, which
    // also ends the wait below.
    if (!isComing()) co_return;
    ZRUIManager::Instance().OpenOcclusion(ZRUIOcclusionMode::Transparency, 0);
    co_await engine::Until([isComing] { return !isComing(); });
    ZRUIManager::Instance().CloseOcclusion(0);
}

void UIGuanLiHallvarMenuBarPanel::CloseCurrentShowUI() {
    auto& manager = ZRUIManager::Instance();
    auto views = std::exchange(currentShowViews_, {});
    // What was opened from those views is found among the children of the layer. They are
    // collected before the first is closed, so that the children do not change under the loop.
    for (const auto& node : manager.uiLayerManager->LayerOf(ZRUIType::GameUI).Children()) {
        Handle<ZRUIBase> view = node->Get<ZRUIBase>();
        if (view && std::ranges::find(views, view) == views.end()) views.push_back(view);
    }
    for (const auto& view : views) {
        // Asked right before each close, since closing one view may have taken a later one with
        // it.
        if (view && manager.GetIsExits(*view)) manager.CloseUI(view);
    }
}

}  // namespace Vellmoor

/*
 * Opens a page of its own for each tab and keeps the map clock held while the heroes or the store
 * are open. A toggle's change leads to one of the Show methods, which ignores the news that its
 * tab went off and lets OpenView replace the page. The hold and the open page are shared state, so
 * both have to change together with the tab.
 */
#include "ui/screens/xing_xia/bars/ui_xing_xia_go_menu_bar_panel.h"

#include "adventure/map/map_clock.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "script/flags/game_record_system.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

void UIXingXiaGoMenuBarPanel::OnOpen() {
    // Toggles that OpenView moves report a change as well; isTurning_ keeps that report from
    // opening the page a second time.
    auto onTouch = [this](const Handle<Toggle>& tab, auto open) {
        WhileInUse(tab->changed, [this, open](bool isOn) {
            if (!isTurning_) (this->*open)(isOn);
        });
    };
    onTouch(mapToggle, &UIXingXiaGoMenuBarPanel::ShowMapView);
    onTouch(xiakeToggle, &UIXingXiaGoMenuBarPanel::ShowXiaKeView);
    onTouch(itemsToggle, &UIXingXiaGoMenuBarPanel::ShowItemView);
    WhileInUse(&UIXingXiaGoMenuBarPanel::OnSystemFlagChange);
    CheackSystemFun();
}

void UIXingXiaGoMenuBarPanel::OnClose() {
    // Without this the clock would stay held for as long as the closed bar exists.
    hold_ = nullptr;
    view_ = {};
}

void UIXingXiaGoMenuBarPanel::CheackSystemFun() {
    auto showBy = [](const Handle<Toggle>& tab, GameSystemFlag flag) {
        tab->GetNode().SetActive(System<GameRecordSystem>().SystemFlagActive(flag));
    };
    showBy(xiakeToggle, GameSystemFlag::SYS_GUANLI_ROLELIST_ENTER);
    showBy(itemsToggle, GameSystemFlag::SYS_GUANLI_WAREHOUSE_ENTER);
}

void UIXingXiaGoMenuBarPanel::ShowMapView(bool isOn) {
    if (!isOn) return;
    OpenView(*mapToggle, "UIXingXiaGoTopBarPanel");
    // Time is let go only after the map's bar has been opened.
    hold_ = nullptr;
}

void UIXingXiaGoMenuBarPanel::ShowXiaKeView(bool isOn) {
    if (!isOn) return;
    // Coming from the store, the new hold is taken before the old one is dropped, so no time slips
    // through between the two.
    hold_ = System<MapClock>().Hold();
    OpenView(*xiakeToggle, "UIGuanLiXiaKesPanel");
}

void UIXingXiaGoMenuBarPanel::ShowItemView(bool isOn) {
    if (!isOn) return;
    hold_ = System<MapClock>().Hold();
    OpenView(*itemsToggle, "UIGuanLiArticleListPanel");
}

void UIXingXiaGoMenuBarPanel::OpenView(Toggle& tab, const char* view) {
    auto& windows = ZRUIManager::Instance();
    isTurning_ = true;
    // The Show methods can also be called from code, when no finger has moved the toggle; then the
    // tab has to follow the page.
    tab.SetOn(true);
    isTurning_ = false;
    if (view_ && windows.GetIsExits(*view_)) windows.CloseUI(view_);
    for (const auto& node : windows.uiLayerManager->LayerOf(ZRUIType::GameUI).Children()) {
        Handle<ZRUIBase> open = node->Get<ZRUIBase>();  // from the heroes one comes to others
        if (open && open->UIName() != "XingXiaMgr" && windows.GetIsExits(*open)) windows.CloseUI(open);
    }
    view_ = &windows.OpenUI(view);
    // What is written over the map would lie over any other page.
    auto notes = windows.GetUI("UIXingXiaGoOverFeedbackView");
    if (notes) &tab == mapToggle.Get() ? windows.ShowUI(*notes) : windows.HideUI(*notes);
}

}  // namespace Vellmoor

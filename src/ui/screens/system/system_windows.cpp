/*
 * Enters the windows of this folder in the window list, one AddWindow call for each. The first
 * three go under a resource path of their own, the others under "Common". Two of them also name
 * the request that they answer.
 */
#include "ui/screens/system/system_windows.h"

#include "round/game_over.h"
#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/system/save_slot_items.h"
#include "ui/screens/system/ui_behavior_simulator.h"
#include "ui/screens/system/ui_game_over_panel.h"
#include "ui/screens/system/ui_hot_fix_panel.h"
#include "ui/screens/system/ui_start_animation_panel.h"
#include "ui/screens/system/ui_start_loading_panel.h"
#include "ui/screens/system/ui_system_menu_win.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

void AddSystemWindows() {
    AddWindow<UIStartAnimationPanel>(UIResourcesPath::UIStartAnimationPanel);
    AddWindow<UIStartLoadingPanel>(UIResourcesPath::UIStartLoadingPanel);
    AddWindow<UIHotFixPanel>(UIResourcesPath::UIHotFixPanel);
    AddWindow<UISystemMenuWin>("Common").Answers<ShowSystemMenu>();
    // The types after the window are its rows. The window makes them itself with AddWidget, so a
    // new kind of row has to be named here too.
    AddWindow<UISystemSaveOrLoadWin, UISaveItem, UILoadItem>("Common");
    AddWindow<UIBehaviorSimulator, UIBehaviorSimulatorRoleItem, UIBehaviorSimulatorDay>("Common");
    AddWindow<UIGameOverPanel>("Common").Answers<ShowGameOver>();
}

}  // namespace Vellmoor

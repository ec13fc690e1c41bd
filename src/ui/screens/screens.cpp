#include "ui/screens/screens.h"

#include "avatar/avatar_windows.h"
#include "resource/paths/template_paths.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/new_game/ui_new_game_point_select_panel.h"
#include "ui/screens/start/drifting.h"
#include "ui/screens/start/ui_main_background_panel.h"
#include "ui/screens/start/ui_main_menu_panel.h"
#include "ui/screens/start/ui_new_game_info_setting_panel.h"
#include "ui/screens/start/ui_new_game_level_select_panel.h"
#include "ui/screens/start/ui_new_game_story_select_panel.h"
#include "ui/screens/start/ui_new_game_ys_select_panel.h"
#include "ui/screens/system/save_slot_items.h"
#include "ui/screens/system/ui_game_over_panel.h"
#include "ui/screens/system/ui_start_animation_panel.h"
#include "ui/screens/system/ui_start_loading_panel.h"
#include "ui/screens/system/ui_system_menu_win.h"
#include "ui/screens/system/ui_system_save_or_load_win.h"

namespace Vellmoor {

void AddScreens() {
    AddAvatarWindows();
    engine::AddToLayouts<Drifting>();
    AddWindow<UIStartAnimationPanel>(UIResourcesPath::UIStartAnimationPanel);
    AddWindow<UIStartLoadingPanel>(UIResourcesPath::UIStartLoadingPanel);

    AddWindow<UIMainBackgroundPanel>(ConStr::UIMainBackgroundPanel);
    AddWindow<UIMainMenuPanel>(ConStr::UIMainMenuPanel);
    AddWindow<UINewGameLevelSelectPanel>(ConStr::UINewGameLevelSelectPanel);
    AddWindow<UINewGamePointSelectPanel>(ConStr::UINewGamePointSelectPanel);
    AddWindow<UINewGameInfoSettingPanel>(ConStr::UINewGameInfoSettingPanel);
    AddWindow<UINewGameStorySelectPanel>(ConStr::UINewGameStorySelectPanel);
    AddWindow<UINewGameYSSelectPanel>(ConStr::UINewGameYSSelectPanel);

    AddWindow<UIGuanLiHallvarMenuBarPanel>(ConStr::UIGuanLiHallvarMenuBarPanel);

    AddWindow<UISystemMenuWin>(ConStr::UISystemMenuWin);
    AddWindow<UISystemSaveOrLoadWin, UISaveItem, UILoadItem>(ConStr::UISystemSaveOrLoadWin);
    AddWindow<UIGameOverPanel>(ConStr::UIGameOverPanel);
}

}  // namespace Vellmoor

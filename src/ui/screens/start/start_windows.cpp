#include "ui/screens/start/start_windows.h"

#include "resource/paths/template_paths.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/start/drifting.h"
#include "ui/screens/start/ui_main_background_panel.h"
#include "ui/screens/start/ui_main_menu_panel.h"
#include "ui/screens/start/ui_new_game_info_setting_panel.h"
#include "ui/screens/start/ui_new_game_level_select_panel.h"
#include "ui/screens/start/ui_new_game_story_select_panel.h"
#include "ui/screens/start/ui_new_game_ys_select_panel.h"

namespace Vellmoor {

void AddStartWindows() {
    engine::AddToLayouts<Drifting>();
    AddWindow<UIMainBackgroundPanel>(ConStr::UIMainBackgroundPanel);
    AddWindow<UIMainMenuPanel>(ConStr::UIMainMenuPanel);
    AddWindow<UINewGameLevelSelectPanel>(ConStr::UINewGameLevelSelectPanel);
    AddWindow<UINewGameInfoSettingPanel>(ConStr::UINewGameInfoSettingPanel);
    AddWindow<UINewGameStorySelectPanel>(ConStr::UINewGameStorySelectPanel);
    AddWindow<UINewGameYSSelectPanel>(ConStr::UINewGameYSSelectPanel);
}

}  // namespace Vellmoor

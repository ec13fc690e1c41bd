/*
 * Registers the main menu, its background and the panels of a new game by their types, so each of
 * them is known before one is asked for. Panels go through AddWindow under "Main"; Drifting and
 * the six pages of the point selection go through AddToLayouts.
 */
#include "ui/screens/start/start_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/new_game/ui_new_game_point_select_panel.h"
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
    AddWindow<UIMainBackgroundPanel>("Main");
    AddWindow<UIMainMenuPanel>("Main");
    AddWindow<UINewGameLevelSelectPanel>("Main");
    AddWindow<UINewGamePointSelectPanel, UIPointSelectItem>("Main");
    // These pages are registered as parts for layouts and so get no "Main".
    engine::AddToLayouts<UIPointSelectZhangMenPage, UIPointSelectTraitPage, UIPointSelectWuXuePage,
                         UIPointSelectXiaKePage, UIPointSelectArticlePage, UIPointSelectEventPage>();
    AddWindow<UINewGameInfoSettingPanel>("Main");
    AddWindow<UINewGameStorySelectPanel>("Main");
    AddWindow<UINewGameYSSelectPanel>("Main");
}

}  // namespace Vellmoor

#include "ui/screens/screens.h"

#include "avatar/avatar_windows.h"
#include "resource/paths/template_paths.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/new_game/ui_new_game_point_select_panel.h"

namespace Vellmoor {

void AddScreens() {
    AddAvatarWindows();
    AddWindow<UINewGamePointSelectPanel>(ConStr::UINewGamePointSelectPanel);
    AddWindow<UIGuanLiHallvarMenuBarPanel>(ConStr::UIGuanLiHallvarMenuBarPanel);
}

}  // namespace Vellmoor

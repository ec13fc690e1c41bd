#include "ui/screens/guan_li/guan_li_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/ui_guan_li_hallvar_menu_bar_panel.h"

namespace Vellmoor {

void AddGuanLiWindows() {
    AddWindow<UIGuanLiHallvarMenuBarPanel>("GuanLi");
}

}  // namespace Vellmoor

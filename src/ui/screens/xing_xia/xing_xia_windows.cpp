#include "ui/screens/xing_xia/xing_xia_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"

namespace Vellmoor {

void AddXingXiaWindows() {
    AddWindow<UIXingXiaGoMenuBarPanel, XingXiaDayLine, XingXiaHomeLine>("XingXiaGo");
}

}  // namespace Vellmoor

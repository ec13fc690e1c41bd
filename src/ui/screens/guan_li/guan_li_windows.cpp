#include "ui/screens/guan_li/guan_li_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"
#include "ui/screens/guan_li/people/ui_guan_li_xia_kes_panel.h"
#include "ui/screens/guan_li/ui_guan_li_hallvar_menu_bar_panel.h"

namespace Vellmoor {

namespace {

void AddPeople() {
    AddWindow<UIGuanLiXiaKesPanel>("GuanLi");
    AddWindow<UIGuanLiTeamPanel>("GuanLi");
    engine::AddToLayouts<UIGuanLiTeamPosItem>();
}

}  // namespace

void AddGuanLiWindows() {
    AddWindow<UIGuanLiHallvarMenuBarPanel>("GuanLi");
    AddPeople();
}

}  // namespace Vellmoor

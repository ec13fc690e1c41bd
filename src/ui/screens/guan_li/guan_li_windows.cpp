#include "ui/screens/guan_li/guan_li_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/hall/ui_gam_li_hallvar_panel.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_top_bar_panel.h"
#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"
#include "ui/screens/guan_li/people/ui_guan_li_xia_kes_panel.h"

namespace Vellmoor {

namespace {

void AddHall() {
    AddWindow<UIGuanLiHallvarMenuBarPanel>("GuanLi");
    AddWindow<UIGuanLiHallvarTopBarPanel>("GuanLi");
    AddWindow<UIGamLiHallvarPanel, SceneItemBtn>("GuanLi");
    AddWindow<UIHallvarStatePopuWin, HallvarStateLine, HallvarStateItem>("GuanLi");
    engine::AddToLayouts<PlaceSign, StabilityGauge>();
}

void AddPeople() {
    AddWindow<UIGuanLiXiaKesPanel>("GuanLi");
    AddWindow<UIGuanLiTeamPanel>("GuanLi");
    engine::AddToLayouts<UIGuanLiTeamPosItem>();
}

}  // namespace

void AddGuanLiWindows() {
    AddHall();
    AddPeople();
}

}  // namespace Vellmoor

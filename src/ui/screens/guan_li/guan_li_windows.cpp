/*
 * Makes the windows of this part of the game known to the window list, with the widgets that go
 * with them. AddGuanLiWindows() is the one way in from outside; it runs a helper for each subject,
 * and the helpers share no state. In each AddWindow() the window's type comes first and the types
 * of its parts follow. Widgets that aren't listed with a window go through engine::AddToLayouts().
 */
#include "ui/screens/guan_li/guan_li_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/guan_li/hall/falling_things.h"
#include "ui/screens/guan_li/hall/ui_gam_li_hallvar_panel.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_menu_bar_panel.h"
#include "ui/screens/guan_li/hall/ui_guan_li_hallvar_top_bar_panel.h"
#include "ui/screens/guan_li/news/ui_guan_li_target_panel.h"
#include "ui/screens/guan_li/news/ui_mission_note_popup_win.h"
#include "ui/screens/guan_li/news/ui_sheng_wang_upgrade_popup_win.h"
#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"
#include "ui/screens/guan_li/people/ui_guan_li_xia_kes_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_faction_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_investment_pop_up_win.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_menu_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_ctr_win.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_salary_ctr_win.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulatori_location_managemen_win.h"
#include "ui/screens/guan_li/schools/ui_guan_li_hallvar_liu_pai_panel.h"
#include "ui/screens/guan_li/schools/ui_hallvar_liu_pai_image_select_panel.h"
#include "ui/screens/guan_li/warehouse/ui_guan_li_article_list_panel.h"

namespace Vellmoor {

namespace {

void AddHall() {
    AddWindow<UIGuanLiHallvarMenuBarPanel>("GuanLi");
    AddWindow<UIGuanLiHallvarTopBarPanel>("GuanLi");
    // SceneItemBtn is listed as a part of the hall's window, unlike the widgets handed to the
    // layouts below.
    AddWindow<UIGamLiHallvarPanel, SceneItemBtn>("GuanLi");
    AddWindow<UIHallvarStatePopuWin, HallvarStateLine, HallvarStateItem>("GuanLi");
    engine::AddToLayouts<BooksPage, Curiosity, FallingThings, PlaceSign, SeenWhile, StabilityGauge>();
}

// The team's places are added to the layouts, not listed behind the team's window.
void AddPeople() {
    AddWindow<UIGuanLiXiaKesPanel>("GuanLi");
    AddWindow<UIGuanLiTeamPanel>("GuanLi");
    engine::AddToLayouts<UIGuanLiTeamPosItem>();
}

// The cell, the row and the role's card are listed apart from the windows; only UICtrActionItem is
// given along with one.
void AddRegulator() {
    engine::AddToLayouts<RegulatorCell, UIGuanLiRegulatorRowInfoItem, UIGuanLiRegulatorRoleInfoCar>();
    AddWindow<UIGuanLiRegulatorMenuPanel>("GuanLi");
    AddWindow<UIGuanLiRegulatorRolePanel>("GuanLi");
    AddWindow<UIGuanLiRegulatorRoleCtrWin, UICtrActionItem>("GuanLi");
    AddWindow<UIGuanLiRegulatorSalaryCtrWin>("GuanLi");
    AddWindow<UIGuanLiRegulatorLocationPanel>("GuanLi");
    AddWindow<UIGuanLiRegulatoriLocationManagemenWin>("GuanLi");
    AddWindow<UIGuanLiRegulatorLocationInvestmentPopUpWin>("GuanLi");
    AddWindow<UIGuanLiRegulatorFactionPanel>("GuanLi");
}

void AddSchools() {
    AddWindow<UIGuanLiHallvarLiuPaiPanel, UILiuPaiSelectToggle>("GuanLi");
    // Takes "Common" where the window above takes "GuanLi": the name is chosen for each window,
    // not for each helper.
    AddWindow<UIHallvarLiuPaiImageSelectPanel, ImageItem>("Common");
}

void AddNews() {
    AddWindow<UIMissionNotePopupWin, UINoteItem, UILienageMissionItem>("Common");
    AddWindow<UIGuanLiTargetPanel>("GuanLi");
    // Answers<>() ties this window to the request type ShowShengWangUpgrade; the other windows
    // here are added without one.
    AddWindow<UIShengWangUpgradePopupWin, FeedbackLine>("Common").Answers<ShowShengWangUpgrade>();
}

}  // namespace

// A new helper has to be called from here, or its windows are never added. The article list has no
// helper and is added directly.
void AddGuanLiWindows() {
    AddHall();
    AddPeople();
    AddRegulator();
    AddSchools();
    AddNews();
    AddWindow<UIGuanLiArticleListPanel>("GuanLi");
}

}  // namespace Vellmoor

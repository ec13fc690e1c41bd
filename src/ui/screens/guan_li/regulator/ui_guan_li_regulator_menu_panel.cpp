/*
 * Leads from a menu to three views and keeps the menu hidden while one of them is open. The view's
 * closeCallback brings it back.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_menu_panel.h"

#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_faction_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_panel.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_panel.h"

namespace Vellmoor {

void UIGuanLiRegulatorMenuPanel::OnOpen() {
    using Panel = UIGuanLiRegulatorMenuPanel;
    WhileInUse(roleRegulatorBtn->clicked, &Panel::OpenView<UIGuanLiRegulatorRolePanel>);
    WhileInUse(locationRegulatorBtn->clicked, &Panel::OpenView<UIGuanLiRegulatorLocationPanel>);
    WhileInUse(factionRegulatorBtn->clicked, &Panel::OpenView<UIGuanLiRegulatorFactionPanel>);
    // An earlier visit may have left the menu hidden, so each opening shows it again.
    DisplyMenu();
}

template <class View>
void UIGuanLiRegulatorMenuPanel::OpenView() {
    ZRUIManager::Instance().OpenUI<View>().closeCallback = [this] { DisplyMenu(); };
    HidMenu();
}

}  // namespace Vellmoor

/*
 * Fills one table with two kinds of places, those of the sect and those of the factions. The first
 * toggle alone picks the page, and each Refresh asks the territory system again, so no place is
 * stored in the panel. Investing opens a window while this panel stays, and changing a governor
 * makes the panel step aside. After either the rows have to be built again, as the numbers and
 * names in them are plain text.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_location_investment_pop_up_win.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulatori_location_managemen_win.h"

namespace Vellmoor {

namespace {

constexpr char none[] = "无";

// A governor who is gone leaves his post at once.
Shared<RoleSP> GovernorOf(TerritoryLocationSP& location) {
    if (location.GarrisonRole().empty()) return nullptr;
    auto governor = System<XiaKeSystem>().GetGlobalXiaKeForKey(location.GarrisonRole());
    // The role is not found although the place still names one, so the post is cleared here.
    // Drawing a row can therefore change the place, which is why the parameter is not const.
    if (!governor) RemoveLocationRegulator(location);
    return governor;
}

// Needs a building team, a known structure and the manager type "1" together; a structure that is
// not found counts as no.
bool IsGovernedByPeople(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    return !location.CurrentBuildTeamKey.Get().empty() && structure && structure->managerType == "1";
}

}  // namespace

void UIGuanLiRegulatorLocationPanel::OnOpen() {
    RegulatorTable::OnOpen();
    // Set before the handler is added, so this change does not cause a refresh of its own. The
    // call at the end draws the page once.
    switchToggles.at(0)->SetOn(true);
    WhileInUse(switchToggles.at(0)->changed, [this](bool) { Refresh(); });
    Refresh();
}

void UIGuanLiRegulatorLocationPanel::Refresh(const Values& /*args*/) {
    // Only toggle 0 is read, so anything but its on state means the second page.
    bool isOwn = switchToggles.at(0)->IsOn();
    titleBarGos.at(0)->SetActive(isOwn);
    titleBarGos.at(1)->SetActive(!isOwn);
    isOwn ? RefreshPageOne() : RefreshPageTwo();
}

void UIGuanLiRegulatorLocationPanel::RefreshPageOne() {
    auto locations = System<GameTerritorySystem>().GetHallvarLocationList();
    // Rows are made over time, after this method has ended, so the lambda owns a copy of the list.
    ShowRows(locations.size(), [=, this](Row& row, size_t index) {
        auto& location = *locations[index];
        row.BindLabel(0, location.ShowName());
        row.BindLabel(1, std::to_string(FinalScaleLv(location)));
        // Worked out once for both columns: what comes in and what the upkeep costs.
        auto account = AccountOf(location);
        row.BindLabel(2, std::to_string(account.Received()));
        row.BindLabel(3, std::to_string(account.upkeep));
        row.BindIconBtn(4, "upgrade", {});  // extending comes from the place itself
        // Without the need for a governor the cell is a plain label, so there is nothing to touch.
        IsGovernedByPeople(location) ? BindGovernor(row, locations[index]) : row.BindLabel(5, none);
    });
}

void UIGuanLiRegulatorLocationPanel::RefreshPageTwo() {
    auto locations = System<GameTerritorySystem>().GetFactionLocationList();
    ShowRows(locations.size(), [=, this](Row& row, size_t index) {
        const auto& place = locations[index];
        auto& location = *place;
        // A place without a geographical structure gets neither investment nor governor, whatever
        // its own flags say.
        bool isLand = !location.GeographicalStructureKey.Get().empty();
        row.BindLabel(0, location.ShowName());
        row.BindLabel(1, "0");
        row.BindLabel(2, std::to_string(FinalScaleLv(location)));
        row.BindLabel(3, std::to_string(AccountOf(location).Received()));
        if (isLand && location.EnableInvestment())
            row.BindIconBtn(4, "coins", [this, place](int) { OnInvestmentClick(place); });
        else
            row.BindLabel(4, none);
        isLand&& location.EnableGarrison() ? BindGovernor(row, place) : row.BindLabel(5, none);
    });
}

// The cell is a button even when nobody governs, since that is how a vacant place gets its first
// governor.
void UIGuanLiRegulatorLocationPanel::BindGovernor(Row& row, const Location& location) {
    auto governor = GovernorOf(*location);
    row.BindLabelBtn(5, governor ? governor->Name() : none,
                     [this, location](int) { OnChangeRole(location); });
}

void UIGuanLiRegulatorLocationPanel::OnInvestmentClick(const Location& location) {
    auto& window = ZRUIManager::Instance().OpenUI<UIGuanLiRegulatorLocationInvestmentPopUpWin>();
    // This panel is not hidden by the window and gets no OnShow from its return, so the callback
    // refreshes the rows.
    window.closeCallback = [this] { Refresh({}); };
    window.Bind(location);
}

void UIGuanLiRegulatorLocationPanel::OnChangeRole(const Location& location) {
    // No callback of its own is needed: StepAsideFor installs one that shows this panel again, and
    // OnShow refreshes it.
    StepAsideFor<UIGuanLiRegulatoriLocationManagemenWin>().Bind(location);
}

}  // namespace Vellmoor

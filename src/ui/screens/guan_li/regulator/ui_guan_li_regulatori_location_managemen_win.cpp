/*
 * Offers candidates for the stewardship of one location and carries out the choice. Bind stores
 * the location and calls Refresh, which finds the two attributes that matter, writes the heading
 * and builds one row for each candidate. The same two attributes head the columns and supply their
 * numbers. Pressing a row's button appoints or removes a steward and closes the window, which
 * releases the location.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulatori_location_managemen_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "role/attributes/attribute_names.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "territory/economy/best_openings.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// A demand of one line replaces the first attribute only, and so does one of more than two.
std::pair<std::string, std::string> AttributesThatMatter(const TerritoryLocationSP& location) {
    std::pair<std::string, std::string> attributes{"智慧", "管理"};
    auto structure = location.GetBuildingStructure();
    // Without a building structure or a demand the pair stays at 智慧 and 管理.
    if (!structure || structure->managerAttributeDemand.empty()) return attributes;
    auto demands = Split(structure->managerAttributeDemand, "\n");
    attributes.first = demands[0];
    if (demands.size() == 2) attributes.second = demands[1];
    // A demand of 管理 alone would give 管理 twice, as it is also the default second, so the second
    // becomes 智慧.
    if (attributes.first == attributes.second) attributes.second = "智慧";
    return attributes;
}

}  // namespace

void UIGuanLiRegulatoriLocationManagemenWin::Bind(const Shared<TerritoryLocationSP>& location) {
    location_ = location;
    Refresh();
}

void UIGuanLiRegulatoriLocationManagemenWin::OnClose() {
    RegulatorTable::OnClose();
    location_ = nullptr;
}

void UIGuanLiRegulatoriLocationManagemenWin::Refresh(const Values& /*args*/) {
    if (!location_) return;
    auto [first, second] = AttributesThatMatter(*location_);
    nameText->SetText(location_->ShowName());
    auto advice = TellBestSteward(location_);
    descText->SetText("相关属性：" + first + "、" + second + (advice.empty() ? "" : "\n" + advice));
    attributeText1->SetText(first);
    attributeText2->SetText(second);
    auto candidates = FreeForSteward();
    // A null entry at index 0 stands for leaving the post empty. It is added only where somebody
    // holds the post, so there is something to remove.
    if (!location_->GarrisonRole().empty()) candidates.insert(candidates.begin(), nullptr);  // nobody
    // The list and both attribute names are captured by value, so a row can still be filled after
    // Refresh has returned.
    ShowRows(candidates.size(), [=, this, first = first, second = second](Row& row, size_t index) {
        const auto& role = candidates[index];
        if (!role) {
            row.BindLabel(0, "无");
            // Columns 1 to 4 hold numbers and get a zero here; column 5 keeps the button.
            for (size_t column = 1; column < 5; ++column) row.BindLabel(column, "0");
            return row.BindIconBtn(5, "discard", [this](int) { OnCancleClick(); });
        }
        row.BindLabel(0, role->Name());
        row.BindLabel(
            1, std::to_string(GetXiaKeExecution(*role)) + "/" + std::to_string(GetXiaKeMaxExecution(*role)));
        row.BindLabel(2, ToText(GetXiaKeAttributeNumberForChinese(*role, "掌门好感")));
        row.BindLabel(3, ToText(GetXiaKeAttributeNumberForChinese(*role, first)));
        row.BindLabel(4, ToText(GetXiaKeAttributeNumberForChinese(*role, second)));
        // The closure shares ownership of the role, so the reference handed to OnSelectClick stays
        // valid as long as the button can be pressed.
        row.BindIconBtn(5, "key", [this, role](int) { OnSelectClick(*role); });
    });
}

void UIGuanLiRegulatoriLocationManagemenWin::OnSelectClick(RoleSP& role) {
    // Must come before closing, since OnClose clears location_.
    SetLocationRegulator(*location_, role);
    OnCloseClick();
}

void UIGuanLiRegulatoriLocationManagemenWin::OnCancleClick() {
    RemoveLocationRegulator(*location_);
    OnCloseClick();
}

}  // namespace Vellmoor

/*
 * Fills the page that describes one place: its name, its description, a text of figures and the
 * steward's block. ShowPlace has Figures build the text first, ShowSteward may then add lines to
 * the same string, and only after that is the label set. The steward button starts a routine that
 * waits for the player's choice and redraws the page only if a choice was made and the page still
 * shows the same place.
 */
#include "ui/screens/land/pages/ui_territory_build_info_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "game/config/game_config_system.h"
#include "places/game_territory_system.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "role/attributes/attribute_names.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "territory/economy/best_openings.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "ui/screens/land/pages/choose_people.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

// Empty where nobody can be steward.
std::string StewardTitle(TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    if (!structure) return "";
    // Type "1" needs a standing place and type "2" an open garrison. Whatever fails both tests
    // ends in the empty title, which makes ShowSteward hide the whole block.
    if (structure->managerType == "1" && IsStanding(location)) return "管事";
    if (structure->managerType == "2" && location.EnableGarrison()) return "外派管事";
    return "";
}

// Each figure brings its own line break in front, so the text must already have a first line. In
// Figures that is the scale.
void AddFigure(std::string& text, std::string_view what, const std::string& figure) {
    text.append("\n").append(what).append(figure);
}
// A figure of zero gets no line, while a negative one is written with its sign. Callers that want
// a zero shown pass a string, which takes the other overload.
void AddFigure(std::string& text, std::string_view what, int figure) {
    if (figure != 0) AddFigure(text, what, std::to_string(figure));
}

std::string OwnerOf(const TerritoryLocationSP& location) {
    const auto& parent = location.ParentLocationKey.Get();
    // This key is answered by the sect system and not looked up among the places. Any other key
    // that matches no place gives an empty name.
    if (parent == "Hallvar") return System<HallvarSystem>().GetHallvarName();
    auto seat = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey(parent);
    return seat ? seat->ShowName() : "";
}

}  // namespace

void UITerritoryBuildInfoPanel::OnOpen() {
    WhileInUse(selectManagerBtn->clicked, [this] { engine::StartRoutine(*this, SelectSteward()); });
}

void UITerritoryBuildInfoPanel::ShowPlace() {
    buildNameText->SetText(Place()->ShowName());
    buildDescText->SetText(Place()->Desc());
    auto figures = Figures();
    ShowSteward(figures);
    figureText->SetText(figures);
    // Each redraw goes back to the start, also the one after a steward was chosen.
    scroll->SetScrolled({});
}

std::string UITerritoryBuildInfoPanel::Figures() const {
    auto& location = *Place();
    int scale = FinalScaleLv(location);
    std::string text = "建筑规模：" + std::to_string(scale);
    if (auto raised = WhatScaleRaises(location); !raised.empty()) text += "（" + raised + "）";
    // Each level adds 0.05, so level 3 gives 3 * 0.05 = 0.15. Level 0 has to be tested here,
    // because the string overload of AddFigure leaves nothing out.
    if (location.BuildEntityKey.Get() == "讲武堂" && scale > 0)
        AddFigure(text, "外门弟子全属性：+", ToText(static_cast<float>(scale) * 0.05f));
    auto structure = location.GetBuildingStructure();
    if (structure && structure->StructureType() != BuildingStructureType::Hallvar) {
        // Written without AddFigure's test for zero, so a place with no experience yet still shows
        // 0 against what the next level needs.
        text += Format("\n规模升级经验：{0}/{1}",
                       {location.ScaleUpgradeExp.Get(),
                        GameConfigSystem::ComputeTerritoryLocationScaleLvUpgradeEXP(scale)});
    }
    if (location.StructureType == TerritoryStructureType::FactionChild)
        AddFigure(text, "所属势力：", OwnerOf(location));
    // All figures below are for a standing place; any other ends with its scale, experience and
    // owner.
    if (!IsStanding(location)) return text;
    AddFigure(text, "每旬声望收益：", ComputeLocationShengWangInComeEveryXun(location));
    auto account = AccountOf(location);
    AddFigure(text, "每旬银两收益：", account.Received());
    // The part of the income that is not received: with an income of 100 and 80 received, this
    // line says 20. If both are equal, it is left out.
    AddFigure(text, "进了管事袖子：", account.income - account.Received());
    AddFigure(text, "每旬维护费：", account.upkeep);
    if (int stability = ComputeLocationBaseWenDing(location); stability != 0)
        AddFigure(text, "基础稳定：", VellmoorGameUtility::StringNumber(stability));
    AddFigure(text, "每旬人才点数收益：", ComputeLocationRenCaiPoint(location));
    return text;
}

void UITerritoryBuildInfoPanel::ShowSteward(std::string& figures) {
    auto& location = *Place();
    auto title = StewardTitle(location);
    managerGo->SetActive(!title.empty());
    if (title.empty()) return;

    // The structure needs no test for null here, since StewardTitle gives a title only where there
    // is one.
    auto demand = location.GetBuildingStructure()->managerAttributeDemand;
    auto attributes = Lines(demand);
    auto role = location.GarrisonRole().empty()
                    ? nullptr
                    : System<XiaKeSystem>().GetGlobalXiaKeForKey(location.GarrisonRole(), false);
    // A key that finds nobody is more than drawn as vacant: the location itself is passed on to
    // have its steward removed, so showing this page can change the record.
    if (!role && !location.GarrisonRole().empty()) RemoveLocationRegulator(location);

    std::string about = "相关属性：", his = "管事属性：";
    for (const auto& attribute : attributes) {
        about += attribute + "、";
        if (role)
            his += attribute + ToText(XiaKeExtension::GetXiaKeAttributeNumberForChinese(*role, attribute)) +
                   "、";
    }
    // Cuts by the size of the mark, which takes more than one byte in UTF-8: "A、B、" becomes "A、B".
    // With no attributes the text ends in a colon and stays whole.
    auto withoutLast = [](std::string text) {
        return text.ends_with("、") ? text.substr(0, text.size() - std::string("、").size()) : text;
    };
    managerTitleText->SetText(role ? title + " " + role->Name() : title + "（空缺）");
    managerInfoText->SetText(withoutLast(about) + "\n" +
                             (role ? withoutLast(his) : TellBestSteward(Place())));
    managerHead->GetNode().SetActive(role != nullptr);
    emptyHead->SetActive(!role);
    if (!role) return;
    managerHead->Bind(role->LiHuiData.Get());
    // Passed as a string, so a steward who gains nothing still gets this line.
    AddFigure(figures, "属性经验收益：", std::to_string(ComputeLocationRewardExpEveryXun(location)));
    if (title == "外派管事")
        AddFigure(figures, "驻守银两收益：", std::to_string(AccountOf(location).Received()));
}

engine::Routine UITerritoryBuildInfoPanel::SelectSteward() {
    // Held across the wait, to be compared with the place the page shows afterwards.
    auto location = Place();
    if (co_await ChooseSteward(location) && Place() == location) ShowPlace();
}

}  // namespace Vellmoor

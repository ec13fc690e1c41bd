/*
 * Lists the plans that can be carried out on a plot and takes the picked one through to the work.
 * ShowOffers makes an item for each plan, and pressing it leads to SelectPlan. That links a team
 * to the plan, opens the confirming window, and hands the plan to Carry on a yes. A plan that
 * isn't carried out loses its team again.
 */
#include "ui/screens/land/building/ui_territory_build_construction_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "game/texts/display_texts.h"
#include "resource/paths/picture_paths.h"
#include "territory/building/building_system.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/building/ui_build_plan_construction_pop_up_win.h"

namespace Vellmoor {

void ConstructionPlanItem::Bind(const BuildingPlanSP& plan, std::function<void()> pressed) {
    // The article alone decides here: with one, the item shows its icon and name; without one, the
    // other icon and the word for demolition or repair.
    bool isNew = plan.planArticle != nullptr;
    icon->GetNode().SetActive(isNew);
    destroyIcon->SetActive(!isNew);
    if (isNew)
        icon->SetSprite(
            Format(VellmoorPathSetting::ArticleIconPath, {ArticleFacts::Icon(*plan.planArticle)}));
    name->SetText(isNew                                        ? ArticleFacts::Name(*plan.planArticle)
                  : plan.PlanType == BuildingPlanType::Destroy ? "拆除"
                                                               : "修复");
    cost->SetText(Format("{0}两 · {1}天", {plan.SpendMoney.Get(), plan.BuildTimes.Get()}));
    WhileInUse(planBtn->clicked, std::move(pressed));
}

// The plot no longer has the name of what stood there.
std::string UITerritoryBuildConstructionPanel::WhatIsDone(const BuildingPlanSP& plan) const {
    switch (plan.PlanType.Get()) {
        case BuildingPlanType::Build:
            return "正在建设.....";
        case BuildingPlanType::Destroy:
            return "正在拆除.....";
        case BuildingPlanType::Repair:
            return "正在修复.....";
        case BuildingPlanType::Extension:
            return "正在扩建.....";
    }
    return "";
}

void UITerritoryBuildConstructionPanel::ShowOffers() {
    nothing->SetText(Format("手里没有合这块{0}的图纸。\n图纸挑地，上头都写着。杂货铺和渡口木行，常压着几张。",
                            {VellmoorGameUtility::TerritoryTerrainTypeToChinese(Place()->TerrainType)}));
    DestroyAllWidget<ConstructionPlanItem>();
    // The handler captures the shared plan itself, so the plan lives as long as the item can be
    // pressed.
    for (const auto& plan : System<BuildingSystem>().GetBuildingEnablePlanList(*Place()))
        AddWidget<ConstructionPlanItem>(planPrefab, planContent).Bind(*plan, [this, plan] {
            SelectPlan(plan);
        });
}

void UITerritoryBuildConstructionPanel::SelectPlan(const Plan& plan) {
    // Leaves before anything is linked, so there is nothing to undo.
    if (!CurrentTeam()) return UIUtility::OpenSystemPopUpPanelTips("没有可用工匠队！");
    auto& building = System<BuildingSystem>();
    // The link has to come before the window opens, because OnSelectPlan asks CanBuild about the
    // plan at once.
    building.ConnectBuilTeamToBuildingPlan(plan, building.WhoHasTimeFor(*plan, CurrentTeam()));
    ZRUIManager::Instance().OpenUI<UIBuildPlanConstructionPopUpWin>().OnSelectPlan(
        *plan, *Place(), [this, plan](bool isConfirmed) {
            // Carry runs only after a yes. If the player declines or Carry fails, the team is
            // unlinked, or the plan would keep a team without being built.
            if (!isConfirmed || !Carry(plan))
                System<BuildingSystem>().ConnectBuilTeamToBuildingPlan(plan, nullptr);
        });
}

}  // namespace Vellmoor

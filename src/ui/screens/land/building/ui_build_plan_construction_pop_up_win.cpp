/*
 * Lays a plan before the player and reports a yes or no through a callback. OnSelectPlan stores
 * the callback and fills the texts by the kind of plan, then lets CanBuild decide whether confirm
 * can be pressed. Both buttons end in Answer, which closes the window before it calls back.
 */
#include "ui/screens/land/building/ui_build_plan_construction_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_facts.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "territory/building/building_system.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_build_feature.h"
#include "ui/screens/land/building/promise_of_house.h"

namespace Vellmoor {

void UIFeatureItem::Bind(const std::string& name, const std::string& desc) {
    text->SetText(Format("获得特性：{0}", {name}));
    descText->SetText(desc);
}

void UIBuildPlanConstructionPopUpWin::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Answer(false); });
    WhileInUse(confirmBtn->clicked, [this] { Answer(true); });
}

// The callback is moved out before Close, so it runs once at most, and after this window is done
// with. A no is reported as well: a caller may have to undo what it prepared.
void UIBuildPlanConstructionPopUpWin::Answer(bool isConfirmed) {
    auto answered = std::exchange(answered_, nullptr);
    Close();
    if (answered) answered(isConfirmed);
}

void UIBuildPlanConstructionPopUpWin::OnSelectPlan(const BuildingPlanSP& plan, TerritoryLocationSP& location,
                                                   Callback answered) {
    answered_ = std::move(answered);
    // Only a building plan with an article is new. It takes name and description from the article;
    // otherwise they come from what stands at the location.
    bool isNew = plan.PlanType == BuildingPlanType::Build && plan.planArticle;
    titleText->SetText(isNew ? ArticleFacts::Name(*plan.planArticle) : location.ShowName());
    descText->SetText(isNew ? ArticleFacts::Desc(*plan.planArticle) : location.Desc());
    confirmText->SetText(isNew ? "建造" : plan.PlanType == BuildingPlanType::Repair ? "修复" : "拆除");

    bool isForUse = plan.PlanType != BuildingPlanType::Destroy;
    auto demand = Format("需要时间：{0}天{1}\n消耗银两：{2}",
                         {plan.BuildTimes.Get(), isForUse ? usedAtOnce : "", plan.SpendMoney.Get()});
    if (isNew) demand += Format("\n最大扩建次数：{0}", {plan.MaxExtensionCount.Get()});
    // Must follow the SetText above, as it appends to the description just set. A demolition gets
    // no promise.
    if (isForUse)
        descText->SetText(descText->GetText() + "\n" +
                          PromiseOfHouse(plan.BuildEntityKey.Get(), Lines(plan.FinishBuildFeatures.Get()),
                                         plan.SpendMoney));
    demandText->SetText(demand + "\n" + PurseBeforeBuilding(plan.SpendMoney));
    // An empty string for other plans still clears the items of an earlier one.
    ShowFeatures(isNew ? std::string(plan.FinishBuildFeatures) : "");

    auto verdict = System<BuildingSystem>().CanBuild(location, plan);
    confirmBtn->SetInteractable(bool(verdict));
    confirmText->SetColor(verdict ? engine::Color() : engine::Color{0.69f, 0.19f, 0.13f, 1});
    whyNotText->SetText(verdict.Why());
    whyNotText->GetNode().SetActive(!verdict);
}

void UIBuildPlanConstructionPopUpWin::ShowFeatures(const std::string& features) {
    DestroyAllWidget<UIFeatureItem>();
    for (const auto& key : Split(features, "\n")) {
        // Blank lines and keys without a row are skipped, so such a key leaves no empty item.
        auto row = key.empty() ? nullptr : TerritoryBuildFeature::GetTerritoryBuildFeature(key);
        if (row) AddWidget<UIFeatureItem>(featurePrefab, featureContent).Bind(row->name, WhatFeatureIs(*row));
    }
}

}  // namespace Vellmoor

/*
 * Shows the ways to extend a building as projects the player can tick, and hands the plan of the
 * ticked one to the caller's callback. Both entry points store the callback, clear the old
 * projects, fill new ones and end in OfferProjects, which ticks the first. A tick leads to
 * RefreshConfirm, which weighs the callback, the money and the teams before it frees the confirm
 * button. Begin then asks the project for its plan, closes the window and passes the plan on.
 */
#include "ui/screens/land/building/ui_build_construction_feature_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "sect/hallvar_system.h"
#include "territory/building/building_system.h"
#include "territory/economy/location_income.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "ui/screens/land/building/promise_of_house.h"

namespace Vellmoor {

namespace {

constexpr const char* unknown = "动了土，才知道底下有什么。";

// 3 and 5 give "3-5", while 3 and 3 give "3". An upper end below the lower one is left out too.
std::string Range(int least, int most) {
    return std::to_string(least) + (most > least ? "-" + std::to_string(most) : "");
}

std::string WhatItIsGoodFor(const TerritoryLocationSP& house) {
    auto raised = WhatScaleRaises(house);
    return raised.empty() ? "" : "（" + raised + "）";
}

}  // namespace

// Only switching on is passed on; a toggle that goes off calls nothing. The plan maker is merely
// stored here and runs on Plan().
void ExtensionProject::Bind(PlanMaker plan, const std::function<void()>& whenTicked) {
    plan_ = std::move(plan);
    WhileInUse(chooseToggle->changed, [whenTicked](bool isOn) {
        if (isOn) whenTicked();
    });
}

bool ExtensionProject::CanBePaid() const {
    return System<HallvarSystem>().GetHallvarMoney().liang >= cost_;
}

bool ExtensionProject::FindsTeam() const {
    return System<BuildingSystem>().WhoHasTime(days_) != nullptr;
}

// Call it before ShowDemand, which works out the earnings with feature_. That stays empty for an
// unknown feature, so the estimate doesn't count it, and also for a key without a row, which reads
// as none.
void ExtensionProject::ShowFeature(const std::string& feature, bool isUnknown) {
    auto row =
        isUnknown || feature.empty() ? nullptr : TerritoryBuildFeature::GetTerritoryBuildFeature(feature);
    featureText->SetText("获得特性：" + (isUnknown ? "未知" : row ? std::string(row->name) : "无"));
    featureDescText->SetText(isUnknown ? unknown : row ? WhatFeatureIs(*row) : "");
    feature_ = row ? feature : "";
}

void ExtensionProject::ShowDemand(TerritoryLocationSP& house, const std::string& scale, int days, int cost) {
    cost_ = cost;
    days_ = days;
    // "3#5" gives the ends 3 and 5; a lone "3" has no mark, so front and back are the same piece
    // and both ends are 3. What can't be parsed counts as 0.
    auto ends = Split(scale, "#");
    int least = ParseInt(ends.front()).value_or(0), most = ParseInt(ends.back()).value_or(0);
    // The time to pay back is reckoned from the lower end and rounded up: a cost of 100 at a gain
    // of 30 takes (100 + 29) / 30 = 4 periods. Without a gain this branch isn't taken, so nothing
    // is divided by zero.
    int gain = GainOfExtension(house, least, feature_);
    auto earns = gain > 0
                     ? Format("（每旬约多收{0}两，{1}旬回本）",
                              {Range(gain, GainOfExtension(house, most, feature_)), (cost + gain - 1) / gain})
                     : WhatItIsGoodFor(house);
    demandText->SetText(
        Format("规模增加：{0}{1}\n需要时间：{2}天{3}\n需要银两：{4}\n{5}",
               {Range(least, most), earns, days, usedAtOnce, cost, PurseBeforeBuilding(cost)}));
}

void UIBuildConstructionFeaturePopUpWin::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Close(); });
    WhileInUse(confirmBtn->clicked, &UIBuildConstructionFeaturePopUpWin::Begin);
}

ExtensionProject& UIBuildConstructionFeaturePopUpWin::AddProject(ExtensionProject::PlanMaker plan) {
    auto& project = AddWidget<ExtensionProject>(projectPrefab, projectContent);
    project.Bind(std::move(plan), [this] { RefreshConfirm(); });
    return project;
}

// Needs at least one project, since it takes the front one. A refusal drops the callback, and
// RefreshConfirm reads the empty chosen_ as barred: the reason stays visible and the button dead,
// however the player ticks.
void UIBuildConstructionFeaturePopUpWin::OfferProjects(const Verdict& isOpen) {
    if (!isOpen) chosen_ = nullptr;
    whyNotText->SetText(isOpen.Why());
    auto projects = GetWidgetList<ExtensionProject>();
    for (const auto& project : projects) project->ShowTick(projects.size() > 1);
    projects.front()->Tick();
    RefreshConfirm();
}

auto UIBuildConstructionFeaturePopUpWin::Ticked() const -> Handle<ExtensionProject> {
    auto projects = GetWidgetList<ExtensionProject>();
    auto ticked = std::ranges::find_if(projects, [](const auto& project) { return project->IsTicked(); });
    return ticked == projects.end() ? Handle<ExtensionProject>() : *ticked;
}

// The text about the builders replaces the verdict's reason only while chosen_ is set, so a
// refusal from OfferProjects is never overwritten. Lack of money just disables the button; the
// purse already stands in the project's demand text.
void UIBuildConstructionFeaturePopUpWin::RefreshConfirm() {
    auto project = Ticked();
    bool isTooLong = chosen_ && project && !project->FindsTeam();
    if (isTooLong) whyNotText->SetText("工匠人手不够，接不下这个活。");
    whyNotText->GetNode().SetActive(!chosen_ || isTooLong);
    confirmBtn->SetInteractable(chosen_ && project && project->CanBePaid() && !isTooLong);
}

void UIBuildConstructionFeaturePopUpWin::Begin() {
    auto project = Ticked();
    // Taken out first, so a second press finds no callback and returns. The plan is made before
    // Close, while the project is still in use, and the callback runs last, when it may open
    // another window.
    auto chosen = std::exchange(chosen_, nullptr);
    if (!project || !chosen) return;
    auto plan = project->Plan();
    Close();
    chosen(plan);
}

void UIBuildConstructionFeaturePopUpWin::OnExtentionFeature(const Location& location,
                                                            const Row<TerritoryBuildExtensionTable>& step,
                                                            Callback chosen) {
    chosen_ = std::move(chosen);
    titleText->SetText(step->name);
    descText->SetText(step->desc);
    DestroyAllWidget<ExtensionProject>();
    AddOption(location, step, 1);
    // A step that leads on by chance gets a single project even if it counts two.
    if (step->ProjectCount() == 2 && step->NodeType() != ExtensionTableNodeType::RandomSelect)
        AddOption(location, step, 2);
    OfferProjects(System<BuildingSystem>().CanExtend(*location, *step));
}

void UIBuildConstructionFeaturePopUpWin::AddOption(const Location& location,
                                                   const Row<TerritoryBuildExtensionTable>& step,
                                                   int option) {
    auto& building = System<BuildingSystem>();
    // The maker holds its own location and step, and generates the plan only when the player
    // confirms. Looking at a step or closing the window makes none.
    auto& project = AddProject([location, step, option] {
        return System<BuildingSystem>().GenerateExtensionPlan(*location, *step, option);
    });
    const std::string features = option == 1 ? step->projectFeatures1 : step->projectFeatures2;
    bool isUnknown = step->NodeType() == ExtensionTableNodeType::RandomSelect ||
                     features.find("[unknown]") != std::string::npos;
    project.ShowFeature(building.GetExtensionFeatures(*step, option), isUnknown);
    project.ShowDemand(*location, option == 1 ? step->projectScaleNumbe1 : step->projectScaleNumbe2,
                       step->GetExtensionTimes(option), building.CostOfExtension(*location, *step, option));
}

void UIBuildConstructionFeaturePopUpWin::OnExtentionNormal(const Location& location, const Plan& plan,
                                                           Callback chosen) {
    chosen_ = std::move(chosen);
    titleText->SetText("随意扩建");
    descText->SetText("以扩大建筑规模为主要目的的修建方式，偶尔也会遇到些突发情况。");
    DestroyAllWidget<ExtensionProject>();
    // The plan exists already, so the maker just returns it.
    auto& project = AddProject([plan] { return plan; });
    project.ShowFeature("", true);
    project.ShowDemand(*location, std::to_string(plan->ScaleNumber.Get()), plan->BuildTimes,
                       plan->SpendMoney);
    // No check is made here; the caller has to ask CanExtend before it opens this.
    OfferProjects(Verdict::Yes());
}

}  // namespace Vellmoor

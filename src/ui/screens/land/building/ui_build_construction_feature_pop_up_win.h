// One or two ways to extend a building: how much larger it becomes, what that costs, and what it brings. Of
// two the player ticks one.
#pragma once

#include "base/verdict.h"
#include "persist/tables/row_type.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class BuildingPlanSP;
class TerritoryBuildExtensionTable;
class TerritoryLocationSP;

class ExtensionProject final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ExtensionProject);

    using PlanMaker = std::function<Shared<BuildingPlanSP>()>;

    void Bind(PlanMaker plan, const std::function<void()>& whenTicked);
    void ShowFeature(const std::string& feature, bool isUnknown);
    // What it brings, also by the feature.
    void ShowDemand(TerritoryLocationSP& house, const std::string& scale, int days, int cost);
    void Tick() { chooseToggle->SetOn(true); }
    void ShowTick(bool isShown) { tick->SetActive(isShown); }

    bool IsTicked() const { return chooseToggle->IsOn(); }
    bool CanBePaid() const;
    bool FindsTeam() const;  // with so many days to spare
    Shared<BuildingPlanSP> Plan() const { return plan_(); }

  private:
    FIELD(Handle<Label>, featureText);
    FIELD(Handle<Label>, featureDescText);
    FIELD(Handle<Label>, demandText);
    FIELD(Handle<Toggle>, chooseToggle);
    FIELD(Handle<Node>, tick);

    PlanMaker plan_;
    std::string feature_;
    int cost_ = 0, days_ = 0;
};

class UIBuildConstructionFeaturePopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBuildConstructionFeaturePopUpWin);
    using Plan = Shared<BuildingPlanSP>;
    using Callback = std::function<void(const Plan& plan)>;
    using Location = Shared<TerritoryLocationSP>;

    // Also a step that can't be taken yet: the player reads what it would bring, and what it waits for.
    void OnExtentionFeature(const Location& location, const Row<TerritoryBuildExtensionTable>& step,
                            Callback chosen);
    void OnExtentionNormal(const Location& location, const Plan& plan, Callback chosen);

  private:
    void OnOpen() override;
    ExtensionProject& AddProject(ExtensionProject::PlanMaker plan);
    void AddOption(const Location& location, const Row<TerritoryBuildExtensionTable>& step, int option);
    void OfferProjects(const Verdict& isOpen);
    Handle<ExtensionProject> Ticked() const;
    void RefreshConfirm();
    void Begin();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, whyNotText);
    FIELD(Handle<Node>, projectContent);
    FIELD(Handle<Node>, projectPrefab);
    FIELD(Handle<Button>, returnBtn);
    FIELD(Handle<Button>, confirmBtn);

    Callback chosen_;  // none while it can't be done
};

}  // namespace Vellmoor

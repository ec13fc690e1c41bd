// One or two ways to extend a building: how much larger it becomes, what that costs, and what it brings.
#pragma once

#include "persist/tables/row_type.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class BuildingPlanSP;
class TerritoryBuildExtensionTable;
class TerritoryLocationSP;

class ExtensionProject final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ExtensionProject);

    void WhenChosen(std::function<void()> call) { WhileInUse(confirmBtn->clicked, std::move(call)); }
    void ShowFeature(const std::string& feature, bool isUnknown);
    // What it brings, also by the feature. Only who can pay may begin.
    void ShowDemand(TerritoryLocationSP& house, const std::string& scale, int days, int cost);

  private:
    FIELD(Handle<Label>, featureText);
    FIELD(Handle<Label>, featureDescText);
    FIELD(Handle<Label>, demandText);
    FIELD(Handle<Button>, confirmBtn);

    std::string feature_;
};

class UIBuildConstructionFeaturePopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBuildConstructionFeaturePopUpWin);
    using Plan = Shared<BuildingPlanSP>;
    using Callback = std::function<void(const Plan& plan)>;
    using Location = Shared<TerritoryLocationSP>;

    void OnExtentionFeature(const Location& location, const Row<TerritoryBuildExtensionTable>& step,
                            Callback chosen);
    void OnExtentionNormal(const Location& location, const Plan& plan, Callback chosen);

  private:
    void OnOpen() override;
    ExtensionProject& AddProject(std::function<Plan()> plan);
    void AddOption(const Location& location, const Row<TerritoryBuildExtensionTable>& step, int option);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Node>, projectContent);
    FIELD(Handle<Node>, projectPrefab);
    FIELD(Handle<Button>, returnBtn);

    Callback chosen_;
};

}  // namespace Vellmoor

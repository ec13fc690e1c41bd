// What can be put up on a plot, or be done with a ruin: each plan is a sheet of paper.
#pragma once

#include "ui/screens/land/building/building_page.h"

namespace Vellmoor {

class ConstructionPlanItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ConstructionPlanItem);

    void Bind(const BuildingPlanSP& plan, std::function<void()> pressed);

  private:
    FIELD(Handle<Button>, planBtn);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Node>, destroyIcon);
    FIELD(Handle<Label>, name);
    FIELD(Handle<Label>, cost);
};

class UITerritoryBuildConstructionPanel final : public BuildingPage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildConstructionPanel);

  private:
    void ShowOffers() override;
    std::string WhatIsDone(const BuildingPlanSP& plan) const override;
    void SelectPlan(const Plan& plan);

    FIELD(Handle<Node>, planContent);
    FIELD(Handle<Node>, planPrefab);
    FIELD(Handle<Label>, nothing);  // can be put up here
};

}  // namespace Vellmoor

// A plan before it begins: what it takes, and what comes of it.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class BuildingPlanSP;
class TerritoryLocationSP;

// A feature in a line; its description shows while it is pressed.
class UIFeatureItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIFeatureItem);

    void Bind(const std::string& name, const std::string& desc);

  private:
    FIELD(Handle<Label>, text);
    FIELD(Handle<Label>, descText);
};

class UIBuildPlanConstructionPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBuildPlanConstructionPopUpWin);
    using Callback = std::function<void(bool isConfirmed)>;

    void OnSelectPlan(const BuildingPlanSP& plan, TerritoryLocationSP& location, Callback answered);

  private:
    void OnOpen() override;
    void Answer(bool isConfirmed);
    void ShowFeatures(const std::string& features);

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, demandText);
    FIELD(Handle<Node>, featureContent);
    FIELD(Handle<Node>, featurePrefab);
    FIELD(Handle<Label>, whyNotText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Label>, confirmText);
    FIELD(Handle<Button>, returnBtn);

    Callback answered_;
};

}  // namespace Vellmoor

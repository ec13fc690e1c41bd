// How a building has grown, and how it can grow: five marks of its scale, each above the steps that it opens.
#pragma once

#include "persist/tables/row_type.h"
#include "ui/screens/land/building/building_page.h"
#include "ui/screens/land/trees/node_tree.h"

namespace Vellmoor {

class TerritoryBuildExtensionTable;

class UITerritoryBuildConstructionTreePanel final : public BuildingPage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildConstructionTreePanel);

  private:
    using Step = Row<TerritoryBuildExtensionTable>;

    void OnOpen() override;
    void ShowOffers() override;
    std::string WhatIsDone(const BuildingPlanSP& plan) const override;
    void ShowScale();
    void ShowTree();
    void ShowFuture(const std::vector<TreeNodeLook>& steps);
    void AddChain(std::vector<TreeNodeLook>& looks, const Step& root) const;
    TreeNodeLook LookOf(const Step& step, const Step& before, bool isUnknown) const;
    std::string PriceOf(const TerritoryBuildExtensionTable& step) const;

    void Touch(const std::string& key);
    void TellFinished(const std::string& key) const;
    void ExtendNormally();
    void Extend(const Plan& plan);
    void Destroy();

    FIELD(Handle<Label>, scaleCountText);
    FIELD(Handle<Label>, scaleMeansText);
    FIELD(Handle<Slider>, scaleFill);
    FIELD(std::vector<Handle<Toggle>>, scaleTag);
    FIELD(Handle<Label>, extensionCountText);
    FIELD(Handle<NodeTree>, tree);
    FIELD(Handle<Node>, future);  // what it will be, where the tree leaves room for it
    FIELD(Handle<PlaceInPicture>, whenFinished);
    FIELD(Handle<Button>, extensionBtn);
    FIELD(Handle<Button>, destroyBtn);
};

}  // namespace Vellmoor

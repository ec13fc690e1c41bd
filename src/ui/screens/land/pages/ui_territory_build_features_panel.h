// What marks a place, feature by feature.
#pragma once

#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

// One feature as two labels. It keeps no record, so a changed name or description shows only after
// another Bind.
class FeatureItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(FeatureItem);

    void Bind(const std::string& name, const std::string& desc) {
        nameText->SetText(name);
        descText->SetText(desc);
    }

  private:
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, descText);
};

class UITerritoryBuildFeaturesPanel final : public PlacePage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildFeaturesPanel);

  private:
    void ShowPlace() override;

    // The parent node for the features, kept apart from featurePrefab, the original they are made
    // from.
    FIELD(Handle<Node>, featureContent);
    FIELD(Handle<Node>, featurePrefab);
};

}  // namespace Vellmoor

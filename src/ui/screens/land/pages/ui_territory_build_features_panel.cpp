/*
 * Lists the features of a place by name and description, clearing the old rows first so that a
 * repeated showing doesn't double them.
 */
#include "ui/screens/land/pages/ui_territory_build_features_panel.h"

#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_build_feature.h"
#include "ui/screens/land/building/promise_of_house.h"

namespace Vellmoor {

void UITerritoryBuildFeaturesPanel::ShowPlace() {
    DestroyAllWidget<FeatureItem>();
    for (const auto& feature : Place()->FeatureList) {
        // A feature whose key finds no table row is skipped, and the others still appear.
        if (auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey.Get()))
            AddWidget<FeatureItem>(featurePrefab, featureContent).Bind(row->name, WhatFeatureIs(*row));
    }
}

}  // namespace Vellmoor

// Lets the player pick one of several features of a building.
#pragma once

#include "territory/tables/territory_build_feature.h"
#include "ui/screens/land/travel/thing_picker_window.h"

namespace Vellmoor {

class UIConstructionTeamSelectPopUpWin final : public ThingPickerWindow {
  public:
    COMPONENT_FIELDS(UIConstructionTeamSelectPopUpWin);
    using Feature = Row<TerritoryBuildFeature>;

    // Both fields are set before Bind, so Things finds the new rows and callback whenever the base
    // window asks for them.
    void OnPopuPWinSelect(std::vector<Feature> rows, std::function<void(const Feature&)> chosen) {
        rows_ = std::move(rows);
        chosen_ = std::move(chosen);
        Bind({});
    }

  private:
    std::vector<PickedThing> Things() const override {
        std::vector<PickedThing> things;
        // Each entry holds its own copy of the row and the callback, so picking it doesn't depend
        // on rows_ staying as it is.
        for (const auto& row : rows_)
            things.push_back({row->name, "", row->desc, [row, chosen = chosen_] {
                                  if (chosen) chosen(row);
                              }});
        return things;
    }

    std::vector<Feature> rows_;
    std::function<void(const Feature&)> chosen_;
};

}  // namespace Vellmoor

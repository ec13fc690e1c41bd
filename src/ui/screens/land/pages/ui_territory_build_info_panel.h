// What a place is, what it yields, and who governs it.
#pragma once

#include "avatar/head_avata.h"
#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

class UITerritoryBuildInfoPanel final : public PlacePage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildInfoPanel);

  private:
    void OnOpen() override;
    void ShowPlace() override;
    // Only builds the text and touches no widget; the steward's lines are not yet in it.
    std::string Figures() const;
    // Takes the text by reference because a steward in office adds lines to it, so it has to run
    // before figureText is set.
    void ShowSteward(std::string& figures);
    engine::Routine SelectSteward();

    FIELD(Handle<ScrollArea>, scroll);
    FIELD(Handle<Label>, buildNameText);
    FIELD(Handle<Label>, buildDescText);
    FIELD(Handle<Label>, figureText);
    FIELD(Handle<Node>, managerGo);
    FIELD(Handle<Label>, managerTitleText);
    FIELD(Handle<Label>, managerInfoText);
    FIELD(Handle<HeadAvata>, managerHead);
    // Stands in for managerHead while the post is vacant.
    FIELD(Handle<Node>, emptyHead);
    FIELD(Handle<Button>, selectManagerBtn);
};

}  // namespace Vellmoor

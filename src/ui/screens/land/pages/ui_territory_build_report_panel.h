// What happened at a place, the latest first.
#pragma once

#include "ui/screens/land/pages/place_page.h"

namespace Vellmoor {

class UIReportMessageItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIReportMessageItem);

    // Takes text that is ready to show; ShowPlace has the report turned into a string first.
    void Bind(const std::string& message) { messageText->SetText(message); }

  private:
    FIELD(Handle<Label>, messageText);
};

class UITerritoryBuildReportPanel final : public PlacePage {
  public:
    COMPONENT_FIELDS(UITerritoryBuildReportPanel);

  private:
    void ShowPlace() override;

    FIELD(Handle<Node>, reportContent);
    // The original from which ShowPlace makes one item for each report, under reportContent.
    FIELD(Handle<Node>, reportPrefab);
};

}  // namespace Vellmoor

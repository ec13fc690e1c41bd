// What can be done where the player has touched the adventure map, when there is more than one thing.
#pragma once

#include "adventure/map/map_requests.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UISelectItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UISelectItem);

    void Bind(const XXMapInteractionSP& interaction);
    FIELD(Handle<Button>, selectBtn);

  private:
    FIELD(Handle<Label>, typeText);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, infoText);
};

class UIXXMapInteractionSelectionWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIXXMapInteractionSelectionWin);

    void Bind(const SelectXXMapInteraction& asked, const ReplyTo<SelectXXMapInteraction>& reply);

  private:
    FIELD(Handle<Node>, itemPrefab);
    FIELD(Handle<Node>, itemRect);
    FIELD(Handle<Button>, closeBtn);
};

}  // namespace Vellmoor

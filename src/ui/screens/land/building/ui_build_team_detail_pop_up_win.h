// One team of builders: who they are, and what keeps them busy.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class BuildTeamTable;

class UIBuildTeamDetailPopUpWin final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIBuildTeamDetailPopUpWin);
    using Callback = std::function<void(const std::string& teamKey)>;

    // Call it after opening: confirm passes on the key stored here. An empty callback is allowed,
    // and confirm then merely closes the window.
    void Bind(const Shared<const BuildTeamTable>& team, Callback chosen);

  private:
    void OnOpen() override;

    FIELD(Handle<Image>, iconImage);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, effectText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    std::string key_;
    // Emptied on confirm, so one Bind gives one answer at most.
    Callback chosen_;
};

}  // namespace Vellmoor

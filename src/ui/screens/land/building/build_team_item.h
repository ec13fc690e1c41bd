// A team of builders with the days that it has left.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class BuildTeamTable;

class BuildTeamToggleItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(BuildTeamToggleItem);

    void Bind(const BuildTeamTable& team, std::function<void()> pressed);
    void SetOn(bool isOn) { toggle->SetOn(isOn); }
    const std::string& Key() const { return key_; }

  private:
    FIELD(Handle<Toggle>, toggle);
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<Image>, icon);
    FIELD(Handle<Label>, label);
    FIELD(Handle<Label>, capacityText);

    std::string key_;
};

std::string PictureOfTeam(const BuildTeamTable& team);

}  // namespace Vellmoor

// What the player can aim at: how far he has come in each of the larger stories, and what his sect shall be
// remembered for.
#pragma once

#include "ui/framework/windows/window.h"

namespace Vellmoor {

class UIGuanLiTargetPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiTargetPanel);

  private:
    void OnOpen() override;
    void ShowPage(bool areStories);

    FIELD(Handle<Toggle>, storyToggle);
    FIELD(Handle<Toggle>, missionToggle);
    FIELD(Handle<Node>, storyGo);
    FIELD(Handle<Node>, storyContent);
    FIELD(Handle<Node>, missionGo);
    FIELD(Handle<Node>, missionContent);
    FIELD(Handle<Button>, returnBtn);
};

}  // namespace Vellmoor

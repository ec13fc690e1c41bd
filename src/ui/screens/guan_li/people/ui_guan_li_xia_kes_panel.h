// Everybody who belongs to the sect, as cards. Once posts count, those who hold one stand above them. The
// gods of the place stand apart.
#pragma once

#include "engine/loop/routine.h"
#include "ui/framework/windows/window.h"
#include "ui/screens/guan_li/people/ui_guan_li_team_panel.h"

namespace Vellmoor {

class UIGuanLiXiaKesPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiXiaKesPanel);

    void Refresh(const Values& args = {}) override;

  private:
    void OnCreate() override;
    void OnOpen() override;
    void OnShow() override;
    void OnClose() override;
    void ShowPosts();

    FIELD(Handle<Label>, countText);
    FIELD(Handle<Node>, teamRect);
    FIELD(Handle<Node>, carContent);
    FIELD(Handle<Label>, godsText);
    FIELD(Handle<Node>, godContent);

    Handle<UIGuanLiTeamPanel> team_;
    engine::RoutineHandle cards_, godCards_;
};

}  // namespace Vellmoor

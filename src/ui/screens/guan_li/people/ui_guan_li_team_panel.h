// The six posts of the sect, and who holds them. A touch on an empty seat gives it to somebody.
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"
#include "ui/screens/guan_li/people/ui_guan_li_team_pos_item.h"

namespace Vellmoor {

class UIGuanLiTeamPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiTeamPanel);

    void Refresh(const Values& args = {}) override;
    void LookPostRolesDetail(const Shared<RoleSP>& current);

  private:
    void OnCreate() override { InitTeamPostItem(); }
    void OnOpen() override { Refresh(); }
    void OnShow() override { Refresh(); }
    void InitTeamPostItem();
    void Fill(XiaKeHallvarPost post);

    FIELD(Handle<Node>, teamContent);

    std::vector<Handle<UIGuanLiTeamPosItem>> posts_;
};

}  // namespace Vellmoor

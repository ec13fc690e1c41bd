// Everybody but the leader, the best first: what he earns, which post he holds, and whether he stays.
#pragma once

#include "role/role_messages.h"
#include "ui/screens/guan_li/regulator/regulator_view.h"

namespace Vellmoor {

class UIGuanLiRegulatorRolePanel final : public RegulatorTable {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorRolePanel);
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    void OnPeopleChange(const HallvarXiaKeChange&) { Refresh(); }
    void RefreshSortType(int index);
    void OnChangeWageClick(const Shared<RoleSP>& role);
    void OnExpelClick(const Shared<RoleSP>& role);
    void OnChangePostClick(const Shared<RoleSP>& role);

    FIELD(Handle<DropDown>, dropdown);
    FIELD(Handle<Label>, sortedBy);

    size_t dropIndex_ = 0;
};

}  // namespace Vellmoor

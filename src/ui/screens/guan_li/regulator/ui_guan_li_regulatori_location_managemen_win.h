// Who shall govern a place: everybody who holds no post yet, with what matters there.
#pragma once

#include "ui/screens/guan_li/regulator/regulator_view.h"

namespace Vellmoor {

class TerritoryLocationSP;

class UIGuanLiRegulatoriLocationManagemenWin final : public RegulatorTable {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatoriLocationManagemenWin);
    void Bind(const Shared<TerritoryLocationSP>& location);
    void Refresh(const Values& args = {}) override;

  private:
    void OnClose() override;
    void OnSelectClick(RoleSP& role);
    void OnCancleClick();

    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, descText);
    FIELD(Handle<Label>, attributeText1);
    FIELD(Handle<Label>, attributeText2);

    Shared<TerritoryLocationSP> location_;
};

}  // namespace Vellmoor

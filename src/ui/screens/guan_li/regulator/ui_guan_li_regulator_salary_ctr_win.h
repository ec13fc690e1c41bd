// What somebody is paid, and what he will think of it if that changes. Nothing does before it is confirmed.
#pragma once

#include "ui/screens/guan_li/regulator/regulator_view.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_info_car.h"

namespace Vellmoor {

class UIGuanLiRegulatorSalaryCtrWin final : public RegulatorView {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorSalaryCtrWin);
    void Bind(const Shared<RoleSP>& role);
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    int32_t Steps() const { return static_cast<int32_t>(numberSlider->Value()); }
    void OnConfirm();

    FIELD(Handle<UIGuanLiRegulatorRoleInfoCar>, topInfo);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Label>, feedbackText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Slider>, numberSlider);
    FIELD(Handle<Button>, reduceBtn);
    FIELD(Handle<Button>, addBtn);

    Shared<RoleSP> role_;
};

}  // namespace Vellmoor

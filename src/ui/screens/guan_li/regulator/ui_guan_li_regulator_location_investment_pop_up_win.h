// How much of its money the sect puts into a place.
#pragma once

#include "ui/screens/guan_li/regulator/regulator_view.h"

namespace Vellmoor {

class TerritoryLocationSP;

// OpenUI comes first and Bind second: the opener needs the window before it can give it a place.
class UIGuanLiRegulatorLocationInvestmentPopUpWin final : public RegulatorView {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorLocationInvestmentPopUpWin);
    void Bind(const Shared<TerritoryLocationSP>& location);
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    // Drops the value it is given, since Refresh reads the slider itself and so also works when
    // called directly.
    void OnNumbetCtr(float /*money*/) { Refresh(); }
    // One click is one liang, the smallest step that Refresh can show after truncating.
    void OnAddNumberClick() { numbetCtr->SetValue(numbetCtr->Value() + 1); }
    void OnReduceNumberClick() { numbetCtr->SetValue(numbetCtr->Value() - 1); }
    std::string WhatComesBack(int liang, int exp) const;
    void OnConfirmClick();

    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, infoText);
    FIELD(Handle<Label>, numberText);
    FIELD(Handle<Label>, returnText);
    FIELD(Handle<Label>, maxNumberText);
    FIELD(Handle<Label>, minNumberText);
    FIELD(Handle<Slider>, numbetCtr);
    FIELD(Handle<Button>, addBtn);
    FIELD(Handle<Button>, reduceBtn);
    FIELD(Handle<Button>, confirmBtn);

    // Set by Bind and dropped by OnClose. Refresh, WhatComesBack and OnConfirmClick dereference it
    // without a check.
    Shared<TerritoryLocationSP> location_;
};

}  // namespace Vellmoor

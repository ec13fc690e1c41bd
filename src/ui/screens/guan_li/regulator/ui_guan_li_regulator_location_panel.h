// The places of the sect and around it: what they bring and cost, who governs them, and what is invested
// there.
#pragma once

#include "ui/screens/guan_li/regulator/regulator_view.h"

namespace Vellmoor {

class TerritoryLocationSP;

class UIGuanLiRegulatorLocationPanel final : public RegulatorTable {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorLocationPanel);
    using Location = Shared<TerritoryLocationSP>;
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    void RefreshPageOne();
    void RefreshPageTwo();
    void BindGovernor(Row& row, const Location& location);
    void OnInvestmentClick(const Location& location);
    void OnChangeRole(const Location& location);

    FIELD(std::vector<Handle<Toggle>>, switchToggles);
    FIELD(std::vector<Handle<Node>>, titleBarGos);
};

}  // namespace Vellmoor

// The other powers: how strong they are, how they stand to the sect, and who belongs to them.
#pragma once

#include "engine/loop/routine.h"
#include "ui/screens/guan_li/regulator/regulator_view.h"

namespace Vellmoor {

class FactionSP;

class UIGuanLiRegulatorFactionPanel final : public RegulatorTable {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorFactionPanel);
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    void OnClose() override;
    void OpenRoleListView(const FactionSP& faction);
    void OnCloseXiaKeViewClick();

    FIELD(Handle<Node>, bookRect);
    FIELD(Handle<Label>, bookTitle);
    FIELD(Handle<Node>, carContent);
    FIELD(Handle<Label>, nobody);  // in place of them
    FIELD(Handle<Label>, godsText);
    FIELD(Handle<Node>, godContent);
    FIELD(Handle<Button>, closeXiaKeViewBtn);

    engine::RoutineHandle cards_, godCards_;
};

}  // namespace Vellmoor

// The decisions that the leader can make about one of his people.
#pragma once

#include "story/tables/global_action_event.h"
#include "ui/screens/guan_li/regulator/regulator_view.h"
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_info_car.h"

namespace Vellmoor {

class UICtrActionItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UICtrActionItem);
    // The button is disabled when the member cannot carry out the event, but the item is still
    // shown.
    void Bind(const GlobalActionEvent& event, const Shared<RoleSP>& member, std::function<void()> callback);

  private:
    FIELD_AS("Title1", Handle<Label>, titleText1);
    FIELD_AS("Title2", Handle<Label>, titleText2);
    FIELD_AS("Desc", Handle<Label>, descText);
    FIELD_AS("Button", Handle<Button>, selectBtn);
};

class UIGuanLiRegulatorRoleCtrWin final : public RegulatorView {
  public:
    COMPONENT_FIELDS(UIGuanLiRegulatorRoleCtrWin);
    // Takes keys of events, shown in the order given; a key without an event is skipped.
    void Bind(const Shared<RoleSP>& role, const std::vector<std::string>& orders);

  private:
    // Closes the window through OnCloseClick, so whoever stepped aside for it comes back.
    void OnRunCtrAction(const Shared<RoleSP>& role, const std::string& order);

    FIELD(Handle<UIGuanLiRegulatorRoleInfoCar>, topInfo);
    FIELD(Handle<Node>, ctrItemContent);
    // The pattern that Bind copies into ctrItemContent for each order.
    FIELD(Handle<Node>, ctrItemPrefab);
};

}  // namespace Vellmoor

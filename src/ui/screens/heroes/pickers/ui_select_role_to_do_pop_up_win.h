// The player picks some of those whom somebody offers, for whatever is about to be done with them.
#pragma once

#include "role/pick_roles.h"
#include "ui/screens/heroes/pickers/role_picker_window.h"

namespace Vellmoor {

class UISelectRoleToDoPopUpWin final : public RolePickerWindow {
  public:
    COMPONENT_FIELDS(UISelectRoleToDoPopUpWin);

    void Bind(const PickRoles& asked, const ReplyTo<PickRoles>& reply);
    // It is called for a choice, and not for none.
    void Bind(const PickRoles& asked, std::function<void(const Roles& chosen)> confirmSelect);

  private:
    void OnOpen() override;
    void OnClose() override;
    void OnFilter() override;
    void OnSort();
    std::string SortedBy() const;
    void OnLook(const Role& role) override;
    void OnChoice() override;
    int MostChosen() const override { return asked_.maxSelectCount; }
    void BindCard(UIRoleFrameItem& card, const Role& role) override;
    void ConfirmSelectClick();

    FIELD(Handle<Label>, titleText);
    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Label>, busyText);
    FIELD(Handle<Label>, endsText);
    FIELD(Handle<Node>, filtrateGo);
    FIELD(Handle<Node>, sortGo);
    FIELD(std::vector<Handle<Toggle>>, sortToggles);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    PickRoles asked_;
    std::function<void(const Roles&)> confirmCallback_;
};

}  // namespace Vellmoor

// Who goes to see a play. The sect pays for each of them.
#pragma once

#include "persist/tables/base_bean.h"
#include "ui/screens/heroes/pickers/role_picker_window.h"

namespace Vellmoor {

class TheaterMovieTable;

class UISelectRoleToSeeMoviePopUpWin final : public RolePickerWindow {
  public:
    COMPONENT_FIELDS(UISelectRoleToSeeMoviePopUpWin);

    void Bind(const std::string& movieKey, std::function<void(const Roles& roles)> confirm);

  private:
    void OnOpen() override;
    void OnFilter() override;
    void OnLook(const Role& role) override;
    void OnChoice() override { Refresh(); }
    int MostChosen() const override;

    using ReusedView::Refresh;
    void Refresh();
    void ConfirmSelectClick();

    FIELD(Handle<Label>, playText);
    FIELD(Handle<Label>, titleText);  // what kind of play it is, and what it does to whom
    FIELD(std::vector<Handle<Label>>, infoTexts);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    Row<TheaterMovieTable> movie_;
    std::function<void(const Roles& roles)> confirm_;
};

}  // namespace Vellmoor

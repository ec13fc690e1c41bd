// Who of the sect shall wear this? Each is shown with what would change for him.
#pragma once

#include "sect/warehouse/article_use.h"
#include "ui/screens/heroes/pickers/role_picker_window.h"

namespace Vellmoor {

class UISelectRoleToEquipPopUpWin final : public RolePickerWindow {
  public:
    COMPONENT_FIELDS(UISelectRoleToEquipPopUpWin);

    void Bind(const SelectRoleToEquip& asked, const ReplyTo<SelectRoleToEquip>& reply);

  private:
    void OnOpen() override;
    void OnFilter() override;
    void OnLook(const Role& role) override;
    void BindCard(UIRoleFrameItem& card, const Role& role) override;

    FIELD(Handle<Label>, tipsText);
    FIELD(Handle<Button>, confirmBtn);
    FIELD(Handle<Button>, closeBtn);

    Shared<ArticleInstanceSP> tagetArticle_;
};

}  // namespace Vellmoor

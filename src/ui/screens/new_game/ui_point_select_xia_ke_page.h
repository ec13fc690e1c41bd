// Heroes who wait at the gate on the first day.
#pragma once

#include "ui/screens/cards/ui_role_frame_item.h"
#include "ui/screens/new_game/point_select_page.h"

namespace Vellmoor {

class UIPointSelectXiaKePage final : public PointSelectPage {
  public:
    COMPONENT_FIELDS(UIPointSelectXiaKePage);
    using Role = Shared<RoleSP>;

    void Bind(const Projects& projects) override;
    int32_t GetSpend() const override;
    void ConfirmSelect(NewGameConfig& newGame) const override;
    void Clear() override;

  private:
    void OnSelectLook(const Role& role);
    void OnSelect(UIRoleFrameItem& card, bool isOn);

    // The chosen cards, in the order in which they were taken. These are handles to widgets made
    // in Bind, so Clear must empty the list whenever it destroys the cards; GetSpend and
    // ConfirmSelect read through them.
    std::vector<Handle<UIRoleFrameItem>> selectingRolesItems_;
};

}  // namespace Vellmoor

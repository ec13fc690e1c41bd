/*
 * Offers a list of orders for one member and carries out the one that is picked. Bind makes one
 * item per order, and a click leads back to OnRunCtrAction, which ends by closing the window.
 */
#include "ui/screens/guan_li/regulator/ui_guan_li_regulator_role_ctr_win.h"

#include "role/records/role_sp.h"
#include "sect/member_orders.h"
#include "story/auto_save.h"

namespace Vellmoor {

void UICtrActionItem::Bind(const GlobalActionEvent& event, const Shared<RoleSP>& member,
                           std::function<void()> callback) {
    titleText1->SetText(event.title);
    titleText2->SetText(event.tag);
    descText->SetText(event.desc);
    selectBtn->SetInteractable(CanCarryOut(event, member));
    WhileInUse(selectBtn->clicked, std::move(callback));
}

void UIGuanLiRegulatorRoleCtrWin::Bind(const Shared<RoleSP>& role, const std::vector<std::string>& orders) {
    topInfo->BindRoleAttribute(*role);
    // Items of an earlier Bind would still act on the former member.
    DestroyAllWidget<UICtrActionItem>();
    for (const auto& order : orders) {
        auto event = GlobalActionEvent::GetEvent(order);
        if (!event) continue;
        AddWidget<UICtrActionItem>(ctrItemPrefab, ctrItemContent).Bind(*event, role, [this, role, order] {
            OnRunCtrAction(role, order);
        });
    }
}

void UIGuanLiRegulatorRoleCtrWin::OnRunCtrAction(const Shared<RoleSP>& role, const std::string& order) {
    // Saved first, so that the save holds the state before the order.
    AutoSave();
    // Both references point into the item's callback, so the order gets copies that outlive it.
    CarryOutOrder(Shared<RoleSP>(role), std::string(order));
    OnCloseClick();
}

}  // namespace Vellmoor

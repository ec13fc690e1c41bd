/*
 * Lists the sect's members so that one can be looked at and sent out as the worker of a story.
 * Which item is looked at is kept in the items themselves, while the chosen worker lives in
 * XingXiaSystem, where the items write and read it. Changes are announced by
 * StoryWorkerSelectRefresh. The filter hides items without removing them, so they keep their
 * state.
 */
#include "ui/screens/xing_xia/stories/ui_xing_xia_roles_select_panel.h"

#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/guan_li/people/look_at_first.h"

namespace Vellmoor {

namespace {

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

}  // namespace

// --- A hero ---

void UIXingXiaRoleSelectItem::Bind(const Shared<RoleSP>& role, std::function<void()> looked) {
    role_ = role;
    headAvata->Bind(role->LiHuiData.Get());
    WhileInUse(selectButton->clicked, std::move(looked));
    WhileInUse(paiQianButton->clicked, [role] { Send(role); });
    // Calling somebody back is the same step as sending, with nobody as the worker.
    WhileInUse(zhaoHuiButton->clicked, [] { Send(nullptr); });
    // Comes after role_ is set, because the refresh inside Look reads the role.
    Look(false);
}

void UIXingXiaRoleSelectItem::Send(const Shared<RoleSP>& worker) {
    // The worker is written before the message goes out, so whoever hears it finds the new choice.
    Story().currentWorker = worker;
    Tell(StoryWorkerSelectRefresh());
}

void UIXingXiaRoleSelectItem::Look(bool isLookedAt) {
    isLookedAt_ = isLookedAt;
    selectBg->SetActive(isLookedAt);
    RefreshTipsInfo();
}

void UIXingXiaRoleSelectItem::RefreshTipsInfo() {
    const auto& story = Story();
    // Neither button is shown unless this hero is looked at and the story wants a worker chosen by
    // hand, with none at work yet. Then it is one of the two: send him, or call him back if he is
    // the worker already.
    bool isAsked = isLookedAt_ && story.needSelectWorker && !story.hasWorkerDoing && !story.autoSelectWorker;
    bool isWorker = story.currentWorker == role_;
    paiQianButton->GetNode().SetActive(isAsked && !isWorker);
    zhaoHuiButton->GetNode().SetActive(isAsked && isWorker);
    selectButton->SetInteractable(!story.hasWorkerDoing);
    hpFill->SetValue(XiaKeExtension::GetHpPrecent(*role_));
    int32_t power = XiaKeExtension::GetXiaKeExecution(*role_),
            most = XiaKeExtension::GetXiaKeMaxExecution(*role_);
    // The marks are a fixed row. With a most of 3 and a power of 2, three are shown and the first
    // two of them lit.
    for (size_t i = 0; i < exectionNumberItems.size(); ++i) {
        exectionNumberItems[i]->GetNode().SetActive(static_cast<int32_t>(i) < most);
        exectionNumberItems[i]->SetOn(static_cast<int32_t>(i) < power);
    }
}

// --- All of them ---

void UIXingXiaRolesSelectPanel::OnOpen() {
    WhileInUse(&UIXingXiaRolesSelectPanel::OnMembersChange);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnWorkerRefresh);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnConfirm);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnCancel);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnDoingOver);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnStoryWorkerDialogue);
    // The new value of the toggle isn't used; ShowFiltered reads the states itself.
    for (const auto& toggle : filtrateToggles) WhileInUse(toggle->changed, [this](bool) { ShowFiltered(); });
    WhileInUse(&UIXingXiaRolesSelectPanel::OnRoleChange<RoleAttributeChange>);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnRoleChange<RoleHpChange>);
    WhileInUse(&UIXingXiaRolesSelectPanel::OnRoleChange<RoleExecutionChange>);
    WhileInUse(detailButton->clicked, &UIXingXiaRolesSelectPanel::LookAtDetails);
    dialogueGo->SetActive(false);
    ShowRoles();
}

void UIXingXiaRolesSelectPanel::ShowRoles() {
    DestroyAllWidget<UIXingXiaRoleSelectItem>();
    // The new items begin unlooked at, so the attributes of the former choice must go as well.
    attributeGo->SetActive(false);
    for (const auto& role : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto& item = AddWidget<UIXingXiaRoleSelectItem>(roleSelectItem, groupContent);
        item.Bind(role, [this, &item] { LookAt(item); });
    }
    // New items know nothing of the toggles, so the filter is laid over them again.
    ShowFiltered();
}

void UIXingXiaRolesSelectPanel::LookAt(UIXingXiaRoleSelectItem& item) {
    // Read before the loop, which changes it. A second touch on the same hero makes it false, and
    // then nobody is looked at and the attributes are hidden.
    bool isNew = !item.IsLookedAt();
    for (const auto& other : GetWidgetList<UIXingXiaRoleSelectItem>())
        other->Look(isNew && other.Get() == &item);
    attributeGo->SetActive(isNew);
    const auto& role = item.RoleData();
    nameText->SetText(role->Name());
    std::string told;
    for (const char* attribute : {"智慧", "管理", "外功", "内功", "轻功"})
        told += Format("{0}{1:0} ",
                       {attribute, XiaKeExtension::GetXiaKBaseAttributeFinalNumber(*role, attribute)});
    attributeText->SetText(told);
}

void UIXingXiaRolesSelectPanel::LookAtDetails() {
    std::vector<Shared<RoleSP>> roles;
    Shared<RoleSP> looked;
    for (const auto& item : GetWidgetList<UIXingXiaRoleSelectItem>()) {
        // Heroes hidden by the filter are handed over too; the one looked at is passed separately.
        // If nobody is looked at, nothing opens.
        roles.push_back(item->RoleData());
        if (item->IsLookedAt()) looked = item->RoleData();
    }
    if (looked) LookAtFirst(looked, roles);
}

void UIXingXiaRolesSelectPanel::RefreshAll() {
    for (const auto& item : GetWidgetList<UIXingXiaRoleSelectItem>()) item->RefreshTipsInfo();
}

void UIXingXiaRolesSelectPanel::ShowFiltered() {
    // Needs at least three toggles. The second asks for heroes with a post and wins over the
    // third, which asks for those without; if neither is on, everybody is shown.
    bool wantsPost = filtrateToggles[1]->IsOn(), wantsIdle = filtrateToggles[2]->IsOn();
    for (const auto& item : GetWidgetList<UIXingXiaRoleSelectItem>()) {
        bool hasPost = XiaKeExtension::GetXiaKeHallvarPost(*item->RoleData()) != XiaKeHallvarPost{};
        item->GetNode().SetActive(wantsPost ? hasPost : wantsIdle ? !hasPost : true);
    }
}

void UIXingXiaRolesSelectPanel::OnStoryWorkerDialogue(const StoryWorkerDialogue& said) {
    // An empty text closes the dialogue.
    dialogueGo->SetActive(!said.text.empty());
    dialogueText->SetText(said.text);
}

}  // namespace Vellmoor

/*
 * Runs the frame around the album's pages: the strip of faces, the hero's numbers, the tabs, and
 * the toggles for the views of a page. BindRoleList begins a showing by queueing the faces,
 * choosing the first hero and turning to a page. After that OnSelectLookRole changes the hero and
 * TurnTo changes the page, and each binds the open page to the current hero. Views are not called
 * directly; a toggle sends a message with its index, and the open page listens for it.
 */
#include "ui/screens/heroes/album/ui_role_detail_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "fighters/battle_atrribute.h"
#include "log/game_debug.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/condition/execution_points.h"
#include "role/condition/rest.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "story/scenes/spoken.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// OpenPage indexes this by Page, so the order has to match that enum and the tabs in Tabs().
constexpr const char* pageWindows[] = {"UIRoleAttributeDetailPanel", "UIRoleTalentDetailPanel",
                                       "UIRoleWuXuePanel",           "UIRoleEquipBackpackDetailPanel",
                                       "UIRoleSoldierPanel",         "UIRoleBehaviorDetailPanel"};
constexpr const char* baseAttributes[] = {"管理", "智慧", "外功", "内功", "轻功"};
constexpr int bagView = 1;
// The first number is how far one click scrolls and when the scroll button appears; the second is
// how many faces are built at once.
constexpr size_t facesInSight = 3, facesAtOnce = 2;
constexpr float faceWidth = 152;  // with the gap beside it

}  // namespace

void UIRoleSelectListHeadItem::Bind(const Shared<RoleSP>& role, UIRoleDetailPanel& ui) {
    role_ = role;
    headAvata->MakeFace(FaceOf(role));
    headAvata->Bind(role->LiHuiData.Get());
    // The role is held by value but the panel by reference, so the panel has to outlive this item.
    WhileInUse(selectButton->clicked, [&ui, role] { ui.OnSelectLookRole(role); });
}

// --- Opening ---

void UIRoleDetailPanel::OnOpen() {
    currentLookRole_ = nullptr;
    page_ = Attribute;
    WhileInUse(returnButton->clicked, &UIRoleDetailPanel::ReturnUI);
    WhileInUse(scrollTips->clicked, [this] {
        auto before = roleSelectList->Scrolled();
        roleSelectList->SetScrolled(before + engine::Vector2{facesInSight * faceWidth, 0});
        // One click asks for 3 * 152 = 456 more. If the position has not grown, the list was
        // already at its end.
        bool wasLast = roleSelectList->Scrolled().x <= before.x;
        if (wasLast) roleSelectList->SetScrolled({});  // and round again
    });
    auto tabs = Tabs();
    for (int page = 0; page < pageCount; ++page) {
        // Set before this tab has its listener, so that opening the window doesn't turn a page by
        // itself.
        tabs[static_cast<size_t>(page)]->SetOn(page == Attribute);
        WhileInUse(tabs[static_cast<size_t>(page)]->changed, [this, page](bool isOn) {
            // Toggles also report being switched off. The second test stops TurnTo, which sets the
            // tab itself, from being called again from here.
            if (isOn && page_ != page) TurnTo(static_cast<Page>(page));
        });
        const auto* views = ViewsOf(static_cast<Page>(page));
        // Pages without views of their own have a null list and are skipped.
        for (size_t view = 0; views != nullptr && view < views->size(); ++view) {
            WhileInUse((*views)[view]->changed, [view](bool isOn) {
                if (isOn) Tell(RoleDetailPanelSecondTypeToggleIndex{static_cast<int>(view)});
            });
        }
    }
    WhileInUse(&UIRoleDetailPanel::OnRoleChange<RoleAttributeChange>);
    WhileInUse(&UIRoleDetailPanel::OnRoleChange<RoleHpChange>);
    WhileInUse(&UIRoleDetailPanel::OnRoleChange<RoleExecutionChange>);
}

void UIRoleDetailPanel::OnClose() {
    DestroyAllWidget<UIRoleSelectListHeadItem>();
    waitingFaces_.clear();
    currentOpenDetailPanel_ = {};
    currentLookRole_ = nullptr;
}

void UIRoleDetailPanel::ReturnUI() {
    UIUtility::CloseLookRoleDetail();
}

void UIRoleDetailPanel::BindRoleList(const std::vector<Role>& roles, bool showBag) {
    DestroyAllWidget<UIRoleSelectListHeadItem>();
    currentLookRole_ = nullptr;
    waitingFaces_.clear();
    // Null entries are dropped here, so the code below can use each role without asking. If none
    // is left there is nobody to show, and the panel closes.
    std::ranges::copy_if(roles, std::back_inserter(waitingFaces_),
                         [](const Role& role) { return bool(role); });
    if (waitingFaces_.empty()) return ReturnUI();
    // Copied before AddSomeFaces takes it out of the queue.
    Role first = waitingFaces_.front();
    scrollTips->GetNode().SetActive(waitingFaces_.size() > facesInSight);
    // Wide enough for all the faces from the start, 760 for five, although most may still be
    // waiting to be built.
    roleSelectItemContent->SetWidth(static_cast<float>(waitingFaces_.size()) * faceWidth);
    roleSelectList->SetScrolled({});
    AddSomeFaces(facesAtOnce);
    // The hero is chosen before the page is turned, so that TurnTo has somebody to bind the new
    // page to.
    OnSelectLookRole(first);
    showBag ? TurnTo(Equipment, bagView) : TurnTo(Attribute);
}

void UIRoleDetailPanel::AddSomeFaces(size_t count) {
    for (; count > 0 && !waitingFaces_.empty(); --count) {
        auto& face = AddWidget<UIRoleSelectListHeadItem>(roleSelectItem, &roleSelectItemContent->GetNode());
        face.Bind(waitingFaces_.front(), *this);
        // OnSelectLookRole marks just the faces that exist at that moment; one built later has to
        // learn here who is being looked at.
        face.MarkLooked(currentLookRole_);
        waitingFaces_.pop_front();
    }
}

// --- Whom it shows ---

void UIRoleDetailPanel::OnSelectLookRole(const Role& role) {
    currentLookRole_ = role;
    for (const auto& item : GetWidgetList<UIRoleSelectListHeadItem>()) item->MarkLooked(role);
    RefreshBottomInfo(role);
    // Null until the first TurnTo, which then does the binding itself.
    if (currentOpenDetailPanel_) currentOpenDetailPanel_->Bind(role);
}

void UIRoleDetailPanel::RefreshBottomInfo(const Role& role) {
    haeadAvata->MakeFace(FaceOf(role));
    haeadAvata->Bind(role->LiHuiData.Get());
    nameText->SetText(role->Name());
    // How he rests is told of members only; for others the label is emptied, or it would keep the
    // last hero's text.
    restText->SetText(System<XiaKeSystem>().HasXiaKeMember(role->Key) ? TellRest(*role) : "");
    for (size_t i = 0; i < std::size(baseAttributes); ++i)
        AttributeNumberTexts.at(i)->SetText(
            Format("{0}", {GetXiaKBaseAttributeFinalNumber(*role, baseAttributes[i])}));
    auto& battle = BattleAttr(*role);
    const std::string texts[] = {
        Format("行动力：{0}/{1}", {GetXiaKeExecution(*role), GetXiaKeMaxExecution(*role)}),
        Format("武力：{0}", {GetXiaKeWuLi(*role)}),
        Format("气血：{0}/{1}", {role->Hp.Get(), battle.GetMaxHp()}),
        Format("护体：{0}", {battle.GetHuTi()}),
    };
    // The texts go to the labels by position, so their order must be that of the labels in the
    // window.
    for (size_t i = 0; i < std::size(texts); ++i) XingXiaAttributeTexts.at(i)->SetText(texts[i]);
}

// --- Pages ---

std::array<engine::Handle<engine::Toggle>, UIRoleDetailPanel::pageCount> UIRoleDetailPanel::Tabs() const {
    return {ToggleAttribute, ToggleTalent, ToggleWuXue, ToggleEquipment, ToggleTeam, ToggleBehavior};
}

const std::vector<engine::Handle<engine::Toggle>>* UIRoleDetailPanel::ViewsOf(Page page) const {
    switch (page) {
        case Attribute:
            return &AttributeViewToggles;
        case Talent:
            return &TraitViewToggles;
        case Equipment:
            return &BackpackViewToggles;
        case Behavior:
            return &BehaviorViewToggles;
        default:
            return nullptr;
    }
}

void UIRoleDetailPanel::TurnTo(Page page, int view) {
    if (currentOpenDetailPanel_) ZRUIManager::Instance().CloseUI(currentOpenDetailPanel_);
    // Has to be set before the tab is switched on below, since the tab's listener compares against
    // it and would otherwise turn the page a second time.
    page_ = page;
    currentOpenDetailPanel_ = &OpenPage(page);
    Tabs()[static_cast<size_t>(page)]->SetOn(true);  // also where the player came another way
    // Comes after OpenPage, because the new page must be listening when the message with the view
    // is sent.
    ShowViews(page, view);
    // The attribute page lists the same five numbers itself, so the frame hides its own there.
    baseNumbers->SetActive(page != Attribute);
    pointsMeaning->SetActive(page == Attribute);
    // Bound last, after the page's OnOpen, which in the behaviour page clears the role.
    if (currentLookRole_) currentOpenDetailPanel_->Bind(currentLookRole_);
}

HeroPage& UIRoleDetailPanel::OpenPage(Page page) {
    // The cast is to a reference, so a window that is not a HeroPage throws std::bad_cast.
    return dynamic_cast<HeroPage&>(ZRUIManager::Instance().OpenUI(pageWindows[page]));
}

void UIRoleDetailPanel::ShowViews(Page page, int view) {
    for (int other = 0; other < pageCount; ++other) {
        const auto* views = ViewsOf(static_cast<Page>(other));
        // The toggles of a page share a parent, and hiding that hides the whole row. front() needs
        // each such list to hold at least one toggle.
        if (views != nullptr) views->front()->GetNode().Parent()->SetActive(other == page);
    }
    const auto* views = ViewsOf(page);
    if (views == nullptr) return;
    // An index without a toggle is logged and replaced by the first view: 5 among three toggles
    // becomes 0.
    if (view < 0 || view >= static_cast<int>(views->size())) {
        GameDebug::LogError("传入了错误的ToggleInex：" + std::to_string(view));
        view = 0;
    }
    const auto& toggle = (*views)[static_cast<size_t>(view)];
    // A toggle that is already on would report no change, so the page is told directly. Otherwise
    // switching it on makes the listener from OnOpen send the same message.
    if (toggle->IsOn())
        Tell(RoleDetailPanelSecondTypeToggleIndex{view});
    else
        toggle->SetOn(true);
}

}  // namespace Vellmoor

/*
 * Keeps a list of faces in step with a filter, a choice and a look. A derived window filters its
 * people and hands them to ShowCards, which queues them in waiting_; OnFrame then turns the queue
 * into cards. The choice lives in chosen_ and not in the cards, so it outlasts a change of filter.
 * Ticks arrive through the callback set in BindCard and go to Choose, which renews the limit on
 * the cards and then calls OnChoice.
 */
#include "ui/screens/heroes/pickers/role_picker_window.h"

#include <algorithm>
#include <ranges>

#include "role/identity/identity.h"
#include "role/records/role_sp.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/framework/windows/shared_widgets.h"

namespace Vellmoor {

namespace {

constexpr size_t cardsInFrame = 2;

RoleSelectFiltrateType DutyOf(const RoleSP& role) {
    // A post counts before a garrison, and a garrison before work: somebody who has both a post
    // and a garrison is Post. Whoever works without either is Post too.
    if (XiaKeExtension::GetXiaKeHallvarPost(role) != XiaKeHallvarPost::None)
        return RoleSelectFiltrateType::Post;
    if (!role.GarrisonLocation.Get().empty()) return RoleSelectFiltrateType::GuanShi;
    bool isAtWork = role.BehaviorStateValue == XiaKeBehaviorState::Working;
    return isAtWork ? RoleSelectFiltrateType::Post : RoleSelectFiltrateType::Idle;
}

}  // namespace

void RolePickerWindow::OnOpen() {
    chosen_.clear();
    // Set before the handlers below are attached, so that these don't call OnFilter while the
    // window is still opening.
    for (size_t i = 0; i < filtrateToggles.size(); ++i) filtrateToggles[i]->SetOn(i == 0);
    for (const auto& toggle : filtrateToggles) {
        WhileInUse(toggle->changed, [this](bool isOn) {
            if (isOn) OnFilter();
        });
    }
    WhileInUse(detailButton->clicked, [this] {
        if (looked_) UIUtility::OpenLookRoleDetail(looked_);
    });
}

void RolePickerWindow::OnClose() {
    DestroyAllWidget<UIRoleFrameItem>();
    waiting_.clear();
    chosen_.clear();
    looked_ = nullptr;
}

// --- Cards ---

RolePickerWindow::Roles RolePickerWindow::Filtered(const Roles& roles) const {
    auto filter = static_cast<RoleSelectFiltrateType>(std::max(0, IndexOfOn(filtrateToggles)));
    Roles filtered;
    std::ranges::copy_if(roles, std::back_inserter(filtered), [filter](const Role& role) {
        return filter == RoleSelectFiltrateType::All || filter == DutyOf(*role);
    });
    return filtered;
}

// Faces take time to paint, so they come frame by frame.
void RolePickerWindow::ShowCards(const Roles& roles) {
    DestroyAllWidget<UIRoleFrameItem>();
    roleList->SetScrolled({});
    waiting_.assign(roles.begin(), roles.end());
    // One card comes at once, so a caller can use the first card right after ShowCards. Seven
    // people then take three more frames: 1, and 2, 2, 2.
    AddSomeCards(1);
}

void RolePickerWindow::OnFrame() {
    AddSomeCards(cardsInFrame);
}

void RolePickerWindow::AddSomeCards(size_t count) {
    for (; count > 0 && !waiting_.empty(); --count) {
        auto& card = AddWidget<UIRoleFrameItem>(OriginalOf<UIRoleFrameItem>(), roleContent);
        BindCard(card, waiting_.front());
        card.OnSelectLookCallback = [this, &card](const Role& looked) {
            Look(looked);
            if (MostChosen() == 1)
                ChooseInstead(card);
            else if (card.multiSelectToggle->IsInteractable())
                card.multiSelectToggle->SetOn(true);
        };
        card.selectToggle->SetGroup(lookGroup);
        ApplyLimitTo(card);
        // Goes last, since BindCard gets a reference to the front of the queue.
        waiting_.pop_front();
    }
}

void RolePickerWindow::BindCard(UIRoleFrameItem& card, const Role& role) {
    card.multiSelectToggle->SetOn(IsChosen(role));
    card.MutiSelectBind(role);
    // Attached after the tick is restored above, so that restoring it doesn't pass through here
    // and change the order of chosen_.
    card.OnMultiSelectCallback = [this, &card](const Role& ticked, bool isOn) {
        Choose(ticked, isOn);
        if (isOn) card.selectToggle->SetOn(true);  // whoever is chosen is worth a look
    };
}

void RolePickerWindow::Look(const Role& role) {
    looked_ = role;
    detailButton->GetNode().SetActive(static_cast<bool>(role));
    OnLook(role);
}

// --- Choice ---

void RolePickerWindow::Choose(const Role& role, bool isOn) {
    // Erased first in either case, so nobody stands in chosen_ twice; whoever is ticked again
    // moves to the end.
    std::erase(chosen_, role);
    if (isOn) chosen_.push_back(role);
    ApplyLimit();
    OnChoice();
}

// Where only one can go, a touch on another face lets the first one stay.
void RolePickerWindow::ChooseInstead(UIRoleFrameItem& card) {
    for (const auto& other : GetWidgetList<UIRoleFrameItem>()) {
        if (&*other != &card) other->multiSelectToggle->SetOn(false);
    }
    card.multiSelectToggle->SetOn(true);
}

bool RolePickerWindow::IsChosen(const Role& role) const {
    return std::ranges::find(chosen_, role) != chosen_.end();
}

void RolePickerWindow::ForgetChoice() {
    chosen_.clear();
}

void RolePickerWindow::Suggest(const Roles& suggestions, Roles& roles) {
    chosen_ = suggestions;
    // Backwards, because each one found is moved to the very front. With roles A B C D and
    // suggestions D, B, first B moves (B A C D), then D (D B A C), which leaves the suggestions in
    // their own order.
    for (const auto& role : suggestions | std::views::reverse) {
        auto there = std::ranges::find(roles, role);
        if (there != roles.end()) std::rotate(roles.begin(), there, there + 1);
    }
}

// Whoever is ticked can always be let go again.
void RolePickerWindow::ApplyLimit() {
    for (const auto& card : GetWidgetList<UIRoleFrameItem>()) ApplyLimitTo(*card);
}

void RolePickerWindow::ApplyLimitTo(UIRoleFrameItem& card) const {
    card.EnableMutiSelect();
    if (static_cast<int>(chosen_.size()) >= MostChosen()) card.DisableMutiSelectOn();
}

}  // namespace Vellmoor

/*
 * Shows the run of a simulation and passes the player's wishes on, without running any days
 * itself. Bind fills the list of roles, and UpdateReportText adds one widget for each report and
 * counts the characters on show. The next-day button calls runNext, which the owner has to set
 * before the first click.
 */
#include "ui/screens/system/ui_behavior_simulator.h"

#include "base/format.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

void UIBehaviorSimulatorRoleItem::Bind(const RoleSP& role, std::function<void()> chosen) {
    bool isGod = role.RoleGodValue.Get() != RoleGodType::None;
    // A god is told apart by his red name alone; his row works like a hero's.
    nameText->SetText(isGod ? "<color=red>" + role.Name() + "</color>" : role.Name());
    WhileInUse(roleBtn->clicked, std::move(chosen));
}

void UIBehaviorSimulator::OnOpen() {
    DestroyAllWidget<UIBehaviorSimulatorDay>();
    length_ = 0;
    SetProgress(0);
    // Both handlers are called once by hand, so that the controls and the label fit the toggle and
    // the slider as they stand, before either has changed.
    OnAutoChange(autoToggle->IsOn());
    OnWaitChange(waitSlider->Value());
    WhileInUse(nextDayBtn->clicked, [this] { runNext(); });
    WhileInUse(autoToggle->changed, [this](bool isAuto) { OnAutoChange(isAuto); });
    WhileInUse(waitSlider->changed, [this](float seconds) { OnWaitChange(seconds); });
    WhileInUse(allBtn->clicked, [this] { reports->SetScrolled({}); });
}

void UIBehaviorSimulator::Bind(const std::vector<Shared<RoleSP>>& heroes,
                               const std::vector<Shared<RoleSP>>& gods) {
    DestroyAllWidget<UIBehaviorSimulatorRoleItem>();
    for (const auto& hero : heroes) AddRole(hero, heroes);
    for (const auto& god : gods) AddRole(god, heroes);
}

// His page, and with it those of all other heroes.
void UIBehaviorSimulator::AddRole(const Shared<RoleSP>& role, const std::vector<Shared<RoleSP>>& heroes) {
    // The clicked role comes first and is left out of the loop below, so a hero isn't listed
    // twice. A god is followed by all the heroes, but never by another god.
    std::vector<Shared<RoleSP>> shown{role};
    for (const auto& hero : heroes) {
        if (!(hero == role)) shown.push_back(hero);
    }
    AddWidget<UIBehaviorSimulatorRoleItem>(roleItem, roleContent).Bind(*role, [this, shown] {
        // Looking at a role ends the automatic run, so the days don't go on behind the detail
        // page.
        autoToggle->SetOn(false);
        UIUtility::OpenLookRoleDetail(shown, false);
    });
}

void UIBehaviorSimulator::UpdateReportText(const std::string& txt) {
    constexpr size_t longest = 14999;
    size_t length = CharacterCount(txt);
    // Each report counts one character more than it has. With 14000 on show, a report of 998 still
    // fits (14000 + 1 + 998 = 14999), while one of 999 clears the list first. A report that is too
    // long by itself is still shown whole, on an empty list.
    if (length_ + 1 + length > longest) {
        DestroyAllWidget<UIBehaviorSimulatorDay>();
        length_ = 0;
    }
    length_ += 1 + length;
    AddWidget<UIBehaviorSimulatorDay>(dayItem, reportContent).Bind(txt);
}

void UIBehaviorSimulator::OnAutoChange(bool isAuto) {
    waitFill->GetNode().SetActive(isAuto);
    waitSlider->GetNode().SetActive(!isAuto);
    nextDayBtn->SetInteractable(!isAuto);
}

void UIBehaviorSimulator::OnWaitChange(float seconds) {
    waitText->SetText(Format("间隔：{0}s", {seconds}));
}

}  // namespace Vellmoor

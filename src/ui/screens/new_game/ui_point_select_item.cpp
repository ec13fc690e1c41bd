/*
 * Shows one project with its price and passes its two toggles on to the page as callbacks, one for
 * looking and one for taking. Spawning resets the toggles and despawning drops the callbacks and
 * the project, so nothing carries over to the next use.
 */
#include "ui/screens/new_game/ui_point_select_item.h"

#include "base/format.h"

namespace Vellmoor {

namespace {

constexpr const char* ICON_PATH = "Assets/BuildSource/GameUI/pointExchangeIcons/{0}.png";

}  // namespace

void UIPointSelectItem::OnSpawn() {
    for (const auto* toggle : {&selectLookToggle, &pointSelectToggle}) {
        (*toggle)->LeaveGroup();
        (*toggle)->SetOn(false);
        (*toggle)->SetInteractable(true);
    }
}

void UIPointSelectItem::OnDespawn() {
    selectLookCallback = nullptr;
    selectCallback = nullptr;
    projectTable_ = {};
}

void UIPointSelectItem::Bind(const Project& project) {
    projectTable_ = project;
    lableText->SetText(project->name);
    icon->GetNode().SetActive(!project->icon.empty());
    // A project whose icon is named sword loads pointExchangeIcons/sword.png; one without a name
    // has its icon hidden instead.
    if (!project->icon.empty()) icon->SetSprite(Format(ICON_PATH, {project->icon}));
    numberText->SetText(Format("点数：{0}", {project->point}));
    WhileInUse(selectLookToggle->changed, [this](bool isOn) {
        if (isOn && selectLookCallback) selectLookCallback(projectTable_);
    });
    WhileInUse(pointSelectToggle->changed, [this](bool isOn) {
        if (isOn) selectLookToggle->SetOn(true);  // whoever takes it reads what it is
        // The page sets its callbacks only after Bind, hence the check.
        if (selectCallback) selectCallback(projectTable_, isOn);
    });
}

}  // namespace Vellmoor

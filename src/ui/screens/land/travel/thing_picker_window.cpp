/*
 * Lists things to choose from, shows the one looked at, and takes it on confirmation. Things
 * supplies the list anew at each Bind, and the chosen thing's own take function does the work.
 */
#include "ui/screens/land/travel/thing_picker_window.h"

namespace Vellmoor {

void SelectItem::Bind(const PickedThing& thing, std::function<void()> chosen) {
    name->SetText(thing.name);
    icon->GetNode().SetActive(!thing.picture.empty());
    if (!thing.picture.empty()) icon->SetSprite(thing.picture);
    WhileInUse(toggle->changed, [chosen = std::move(chosen)](bool isOn) {
        if (isOn) chosen();
    });
}

void ThingPickerWindow::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(confirmBtn->clicked, &ThingPickerWindow::Confirm);
}

void ThingPickerWindow::OnClose() {
    looked_ = {};
    taken_ = nullptr;
}

void ThingPickerWindow::Bind(std::function<void()> taken) {
    taken_ = std::move(taken);
    DestroyAllWidget<SelectItem>();
    for (const auto& thing : Things())
        AddWidget<SelectItem>(selectItemPrefab, selectItemContent).Bind(thing, [this, thing] {
            LookAt(thing);
        });
    // Nothing is chosen at first: an empty thing has no take, which turns the confirm button off.
    LookAt({});
}

void ThingPickerWindow::LookAt(const PickedThing& thing) {
    looked_ = thing;
    titleNameText->SetText(thing.name);
    descText->SetText(thing.desc);
    confirmBtn->SetInteractable(thing.take != nullptr);
}

void ThingPickerWindow::Confirm() {
    if (!looked_.take) return;
    looked_.take();
    // Moved out before Close, since OnClose clears taken_. It is called after take, so the
    // caller's refresh finds the change made.
    auto taken = std::exchange(taken_, nullptr);
    Close();
    if (taken) taken();
}

}  // namespace Vellmoor

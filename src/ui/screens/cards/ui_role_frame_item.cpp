/*
 * Shows a hero on a card that comes from a pool and goes back to it. OnSpawn() brings the card to
 * a plain, hidden state; then one of the three binding modes goes through Begin(), which drops the
 * earlier handlers, stores the role and draws it. The extras, such as health or a price, read or
 * overwrite what binding has set, so they come after it. Begin() leaves the health bar, the pips
 * and the top label alone, so they last until the next OnSpawn().
 */
#include "ui/screens/cards/ui_role_frame_item.h"

#include "base/format.h"
#include "resource/paths/picture_paths.h"
#include "role/attributes/base_attributes.h"
#include "role/condition/execution_points.h"
#include "role/condition/health.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

// --- Its service ---

void UIRoleFrameItem::OnSpawn() {
    Forget();
    for (const auto* one : {&selectToggle, &multiSelectToggle}) {
        (*one)->LeaveGroup();
        (*one)->SetOn(false);
        (*one)->SetInteractable(true);
    }
    for (const auto* one : {&hpGo, &executionGo}) (*one)->SetActive(false);
    for (const auto* one : {&nameTextLT, &topLabelText}) (*one)->GetNode().SetActive(false);
    headAvata->GetNode().SetActive(false);
    clickBtn->GetNode().SetActive(false);
    multiSelectToggle->GetNode().SetActive(false);
    // MutiSelectBind() keeps the state it finds here, so it has to start as shown.
    bottomGo->SetActive(true);
    nameText->SetText("");
    Hide();
}

void UIRoleFrameItem::OnDespawn() {
    Forget();
}

// Also lets go of the role and of whatever the callbacks hold, so a card in the pool keeps nothing
// alive.
void UIRoleFrameItem::Forget() {
    OnSelectLookCallback = nullptr;
    OnMultiSelectCallback = nullptr;
    OnMultiSelectCallback2 = nullptr;
    role_ = nullptr;
    number_ = 0;
}

// --- Modes ---

void UIRoleFrameItem::Begin(const Role& bound) {
    EndUse();  // of whoever was bound before
    Show();
    role_ = bound;
    multiSelectToggle->GetNode().SetActive(false);
    clickBtn->GetNode().SetActive(false);
    selectToggle->SetInteractable(true);
    BindRoleInfo();
}

void UIRoleFrameItem::NormalBind(const Role& bound) {
    Begin(bound);
    bottomGo->SetActive(true);
    WhileInUse(selectToggle->changed, [this](bool isOn) {
        // The toggle also reports when it goes off; only going on counts as a look.
        if (isOn) Look();
    });
}

void UIRoleFrameItem::MutiSelectBind(const Role& bound) {
    // NormalBind() shows the bottom, so its state is read before and put back after.
    bool hasBottom = bottomGo->IsActiveSelf();
    NormalBind(bound);
    bottomGo->SetActive(hasBottom);
    multiSelectToggle->GetNode().SetActive(true);
    WhileInUse(multiSelectToggle->changed, &UIRoleFrameItem::OnSelectRole);
}

void UIRoleFrameItem::ReadOnlyBind(const Role& bound) {
    Begin(bound);
    bottomGo->SetActive(false);
    nameTextLT->GetNode().SetActive(true);
    // The toggle is locked in this mode, and presses come through clickBtn instead.
    selectToggle->SetInteractable(false);
    clickBtn->GetNode().SetActive(true);
    WhileInUse(clickBtn->clicked, &UIRoleFrameItem::Look);
}

// --- Look ---

void UIRoleFrameItem::BindRoleInfo() {
    using namespace VellmoorPathSetting;
    int32_t level = XiaKeExtension::GetXiaKeAptitudeLeve(*role_);
    frameImage->SetSprite(Format(HeadFrameFileFormat, {level}));
    frameLightImage->SetSprite(Format(HeadLightFrameFileFormat, {level}));
    nameText->SetText(role_->Name());
    nameTextLT->SetText(role_->Name());
    headAvata->GetNode().SetActive(true);
    headAvata->Bind(role_->LiHuiData.Get());
}

void UIRoleFrameItem::DisPlyPointSelectMode(int32_t price) {
    number_ = price;
    TellOnTop(role_->Name());
    // Overwrites the name from BindRoleInfo(), which TellOnTop() has just put above; a price of 30
    // reads 点数：30.
    nameText->SetText(Format("点数：{0}", {price}));
}

void UIRoleFrameItem::TellOnTop(const std::string& fact) {
    topLabelText->GetNode().SetActive(true);
    topLabelText->SetText(fact);
}

void UIRoleFrameItem::DisplyHp() {
    hpGo->SetActive(true);
    hpFill->SetValue(XiaKeExtension::GetHpPrecent(*role_));
}

void UIRoleFrameItem::DisPlyExcution() {
    auto most = static_cast<size_t>(XiaKeExtension::GetXiaKeMaxExecution(*role_));
    // Raised to zero before the cast: -1 as size_t would be a huge number and light up the whole
    // row.
    auto left = static_cast<size_t>(std::max(0, role_->Exection.Get()));
    executionGo->SetActive(true);
    for (size_t i = 0; i < executionToggles.size(); ++i) {
        executionToggles[i]->LeaveGroup();  // of the cards: several are on
        executionToggles[i]->GetNode().SetActive(i < most);
        // With most 3, left 2 and five pips, the first two are on, the third is off and the last
        // two are hidden.
        executionToggles[i]->SetOn(i < most && i < left);
    }
}

void UIRoleFrameItem::DisableMutiSelectOn() {
    // A ticked card stays usable, so its tick can still be taken away.
    if (!multiSelectToggle->IsOn()) multiSelectToggle->SetInteractable(false);
}

void UIRoleFrameItem::DisableMutiSelectOff() {
    if (multiSelectToggle->IsOn()) multiSelectToggle->SetInteractable(false);
}

// --- What the player does. Copies are called: a callback may give this card back. ---

void UIRoleFrameItem::Look() {
    // The role is copied as well: the callback gets a reference, and Forget() would empty role_
    // under it.
    if (auto call = OnSelectLookCallback) call(Role(role_));
}

void UIRoleFrameItem::OnSelectRole(bool isOn) {
    auto role = role_;
    auto second = OnMultiSelectCallback2;
    if (auto call = OnMultiSelectCallback) call(role, isOn);
    // Second gets the card itself, so it's called only if the first callback left the same role
    // bound. Forget() sets role_ to null, which ends it here.
    if (second && role_ == role) second(*this, isOn);
}

}  // namespace Vellmoor

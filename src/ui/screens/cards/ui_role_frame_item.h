// A hero as a card: the face in its frame, the name, and whatever matters where it is shown. Its window binds
// it in one of three modes after each AddWidget(), and then sets the callbacks that it needs.
#pragma once

#include <vector>

#include "avatar/head_avata.h"
#include "base/shared.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class UIRoleFrameItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIRoleFrameItem);
    using Role = Shared<RoleSP>;

    // One of them is looked at.
    void NormalBind(const Role& bound);
    // The same, and several can be ticked.
    void MutiSelectBind(const Role& bound);
    // Only the face, which can be pressed.
    void ReadOnlyBind(const Role& bound);

    // The name moves to the top, a price takes its place.
    void DisPlyPointSelectMode(int32_t price);
    void TellOnTop(const std::string& fact);  // what counts here, over the face
    void DisplyHp();
    void DisPlyExcution();

    void DisableMutiSelectOn();   // while it is off
    void DisableMutiSelectOff();  // while it is on
    void EnableMutiSelect() { multiSelectToggle->SetInteractable(true); }

    const Role& GetRole() const { return role_; }
    int32_t Number() const { return number_; }  // the price

    std::function<void(const Role& role)> OnSelectLookCallback;
    std::function<void(const Role& role, bool isOn)> OnMultiSelectCallback;
    std::function<void(UIRoleFrameItem& item, bool isOn)> OnMultiSelectCallback2;

    FIELD(Handle<Toggle>, selectToggle);
    FIELD(Handle<Toggle>, multiSelectToggle);

  private:
    void OnSpawn() override;
    void OnDespawn() override;
    void Begin(const Role& bound);
    void BindRoleInfo();
    void Forget();
    void Look();
    void OnSelectRole(bool isOn);

    FIELD(Handle<Image>, frameImage);
    FIELD(Handle<Image>, frameLightImage);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Button>, clickBtn);
    FIELD(Handle<Node>, hpGo);
    FIELD(Handle<Slider>, hpFill);
    FIELD(Handle<Node>, executionGo);
    FIELD_AS("pip", std::vector<Handle<Toggle>>, executionToggles);
    FIELD(Handle<Node>, bottomGo);
    FIELD(Handle<Label>, topLabelText);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, nameTextLT);

    Role role_;
    int32_t number_ = 0;
};

}  // namespace Vellmoor

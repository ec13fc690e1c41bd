// A hero's card in an album of many: the face, how good he is, his name, and a line for what matters there.
//     AddWidget<UIXiaKeCarItem>(OriginalOf<UIXiaKeCarItem>("GuanLi"), cards).Bind(hero, [this](auto hero) {
//     Look(hero); });
#pragma once

#include "avatar/head_avata.h"
#include "ui/framework/windows/window.h"

namespace Vellmoor {

class RoleSP;

class UIXiaKeCarItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UIXiaKeCarItem);
    using Callback = std::function<void(const Shared<RoleSP>& role)>;

    void Bind(const Shared<RoleSP>& role, Callback clickCallback);
    void Refresh(const Values& args = {}) override;
    void SetState(const std::string& text);
    void HideGrade() { levelIcon->GetNode().SetActive(false); }
    const Shared<RoleSP>& XiaKe() const { return xiake_; }

  private:
    void OnDespawn() override;
    void SetAptitudeUI(int32_t level);
    void OnLookDetail();

    FIELD(Handle<Button>, clickButton);
    FIELD(Handle<HeadAvata>, headAvata);
    FIELD(Handle<Image>, levelIcon);
    FIELD(Handle<Image>, levelKuang);
    FIELD(Handle<Label>, nameText);
    FIELD(Handle<Label>, stateText);

    Callback clickCallback_;
    Shared<RoleSP> xiake_;
};

}  // namespace Vellmoor

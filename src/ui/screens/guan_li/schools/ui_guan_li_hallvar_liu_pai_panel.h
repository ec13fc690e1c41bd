// The schools of the sect: what each is called, which arts its outer disciples learn, and how they look.
// Whatever is changed holds at once.
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"
#include "ui/screens/cards/slot_box.h"
#include "ui/screens/cards/ui_battle_model_image.h"

namespace Vellmoor {

class HallvarLiuPaiTemplateSP;
class WuXueSP;
enum class BattleWeaponType : int32_t;
enum class WuXueType : int32_t;

class UILiuPaiSelectToggle final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(UILiuPaiSelectToggle);

    void Bind(const HallvarLiuPaiTemplateSP& school, std::function<void()> chosen);
    void RefreshShow(const HallvarLiuPaiTemplateSP& school);
    int Index() const { return index_; }  // of the school
    void TurnOn() { toggle->SetOn(true); }

  private:
    FIELD(Handle<Toggle>, toggle);
    FIELD_AS("Label", std::vector<Handle<Label>>, nameTexts);
    FIELD(Handle<Image>, WeaponIcon);

    int index_ = 0;
};

class UIGuanLiHallvarLiuPaiPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIGuanLiHallvarLiuPaiPanel);

    void Refresh(const Values& args = {}) override;

  private:
    using School = Shared<HallvarLiuPaiTemplateSP>;

    void OnOpen() override;
    void OnClose() override;
    void SwitchLiuPaiDetail(int index);
    void ShowArts();
    void ShowModel();
    void OnInputName(const std::string& name);
    void ChangeWuXue(WuXueType type);
    void ConfirmChangeWuXueState(const Shared<WuXueSP>& wuxue);
    void ChangeImage();

    FIELD(Handle<TextInput>, inputName);
    FIELD(std::vector<Handle<Label>>, attributesText);
    FIELD(Handle<UIBattleModelImage>, battleModelImage);
    FIELD(Handle<Node>, talentPrefab);
    FIELD(Handle<Node>, talentRect);
    FIELD(Handle<Button>, changeImageBtn);
    FIELD(Handle<Node>, liupaiSelectTogglePrefab);
    FIELD(Handle<Node>, liupaiSelectToggleRect);
    FIELD(std::vector<Handle<SlotBox>>, wuxueBoxs);  // outer, inner and movement art
    FIELD(Handle<Button>, closeBtn);

    School liupaiTemplate_;  // on show
};

}  // namespace Vellmoor

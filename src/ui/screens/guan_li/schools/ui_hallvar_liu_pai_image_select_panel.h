// How the outer disciples of a school shall look.
#pragma once

#include <vector>

#include "ui/framework/windows/window.h"
#include "ui/screens/cards/ui_battle_model_image.h"

namespace Vellmoor {

// The fixed underlying type makes the enum complete here, so weaponType_ can be held by value
// without its full definition.
enum class BattleWeaponType : int32_t;

// One figure in its attack pose, with the button that selects it.
class ImageItem final : public ZRUIWidget {
  public:
    COMPONENT_FIELDS(ImageItem);
    void Bind(const std::string& modelName, BattleWeaponType type, std::function<void()> chosen);

  private:
    FIELD(Handle<Button>, selectBtn);
    FIELD(Handle<UIBattleModelImage>, uiBattleImage);
};

class UIHallvarLiuPaiImageSelectPanel final : public ZRUIBase {
  public:
    COMPONENT_FIELDS(UIHallvarLiuPaiImageSelectPanel);
    using Callback = std::function<void(const std::string& model)>;

    void Bind(BattleWeaponType weaponType, Callback confirmCallback);
    void Refresh(const Values& args = {}) override;

  private:
    void OnOpen() override;
    // Letting go of the callback also frees whatever it captured.
    void OnClose() override { callback_ = nullptr; }
    void ConfirmSelectModel(const std::string& model);

    // Refresh reads the state of the first one only.
    FIELD(std::vector<Handle<Toggle>>, toggles);  // men and women
    FIELD(Handle<Button>, cancelBtn);
    FIELD(Handle<Node>, imagePrefab);
    FIELD(Handle<Node>, imageRect);
    FIELD(std::vector<Text>, MaleList);
    FIELD(std::vector<Text>, FeMaleList);

    // Zero until Bind sets it; a Refresh before that would draw the figures with this value.
    BattleWeaponType weaponType_{};
    Callback callback_;
};

}  // namespace Vellmoor

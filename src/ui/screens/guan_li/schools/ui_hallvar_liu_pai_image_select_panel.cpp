/*
 * Shows the figures to choose from, each with the weapon type it was opened for, and hands the
 * chosen model name to the caller. Bind stores weapon and callback and fills the list; a change of
 * the first toggle fills it again. A press on an item ends in ConfirmSelectModel, which reports
 * the model and then closes.
 */
#include "ui/screens/guan_li/schools/ui_hallvar_liu_pai_image_select_panel.h"

namespace Vellmoor {

void ImageItem::Bind(const std::string& modelName, BattleWeaponType type, std::function<void()> chosen) {
    uiBattleImage->SetupSprite(modelName, type);
    uiBattleImage->SetupAnimation();
    uiBattleImage->ChangeAnimationType(AnimationTypeTwoD::Attack, DirTwoD::Right);
    uiBattleImage->PlyAnimation();
    WhileInUse(selectBtn->clicked, std::move(chosen));
}

void UIHallvarLiuPaiImageSelectPanel::OnOpen() {
    WhileInUse(toggles.at(0)->changed, [this](bool) { Refresh(); });
    WhileInUse(cancelBtn->clicked, [this] { Close(); });
}

void UIHallvarLiuPaiImageSelectPanel::Bind(BattleWeaponType weaponType, Callback confirmCallback) {
    weaponType_ = weaponType;
    callback_ = std::move(confirmCallback);
    Refresh();
}

void UIHallvarLiuPaiImageSelectPanel::Refresh(const Values& /*args*/) {
    DestroyAllWidget<ImageItem>();
    // The first toggle alone decides: on gives MaleList, off gives FeMaleList.
    for (const auto& model : toggles.at(0)->IsOn() ? MaleList : FeMaleList)
        AddWidget<ImageItem>(imagePrefab, imageRect).Bind(model, weaponType_, [this, model] {
            ConfirmSelectModel(model);
        });
}

void UIHallvarLiuPaiImageSelectPanel::ConfirmSelectModel(const std::string& model) {
    // Name and callback are copied, because the call may close this panel or rebuild its items,
    // and OnClose empties callback_.
    auto chosen = model;
    if (auto call = callback_) call(chosen);
    Close();
}

}  // namespace Vellmoor

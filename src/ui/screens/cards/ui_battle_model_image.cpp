#include "ui/screens/cards/ui_battle_model_image.h"

#include "base/format.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void UIBattleModelImage::SetupSprite(std::string_view modelName, BattleWeaponType wType) {
    picture_.clear();
    if (modelName.empty()) return;
    bool isWoman = modelName.find('m') == modelName.npos && modelName.find('f') != modelName.npos;
    picture_ = Format("Assets/BuildSource/GameUI/fighters/{0}-{1}.png",
                      {isWoman ? "Female" : "Man", std::string(NameOf(wType))});
}

void UIBattleModelImage::SetupAnimation() {
    if (!picture_.empty()) imageRender->SetSprite(picture_);
}

void UIBattleModelImage::ChangeAnimationType(AnimationTypeTwoD /*nType*/, DirTwoD dir) {
    imageRender->SetMirrored(dir == DirTwoD::Left || dir == DirTwoD::LeftUp || dir == DirTwoD::LeftDown);
}

void UIBattleModelImage::PlyAnimation() {
    imageRender->GetNode().SetActive(!picture_.empty());
}

std::string BattleModelOf(const RoleSP& role) {
    if (!role.BattleModel.Get().empty()) return role.BattleModel.Get();
    return XiaKeExtension::IsFemale(role) ? "f" : "m";
}

}  // namespace Vellmoor

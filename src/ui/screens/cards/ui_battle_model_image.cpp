#include "ui/screens/cards/ui_battle_model_image.h"

#include "base/format.h"
#include "role/identity/identity.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

// Each sex has four figures. Of any other model only the sex counts.
std::string FigureOf(std::string_view model) {
    constexpr std::array figures{"m1", "m2", "m3", "m4", "f1", "f2", "f3", "f4"};
    if (std::ranges::find(figures, model) != figures.end()) return std::string(model);
    bool isWoman = model.find('m') == model.npos && model.find('f') != model.npos;
    return isWoman ? "f1" : "m1";
}

}  // namespace

void UIBattleModelImage::SetupSprite(std::string_view modelName, BattleWeaponType wType) {
    picture_.clear();
    if (modelName.empty()) return;
    picture_ = Format("Assets/BuildSource/GameUI/fighters/{0}-{1}.png",
                      {FigureOf(modelName), std::string(NameOf(wType))});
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

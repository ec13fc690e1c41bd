// A fighter as he stands in battle, in ink: a man or a woman, with his weapon in hand.
//     image->SetupSprite(BattleModelOf(*role), BattleTools::WeaponOfArt(art->Key));
//     image->SetupAnimation();
//     image->ChangeAnimationType(AnimationTypeTwoD::AttackIdle, DirTwoD::Right);
//     image->PlyAnimation();
#pragma once

#include <string>

#include "battle/weapon_types.h"
#include "engine/scene/links.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(AnimationTypeTwoD, Idle, Run, Attack, Hit, Repulsed, Dead, AttackIdle);
NAMED_ENUM(DirTwoD, Up, Down, Right, Left, RightUp, RightDown, LeftUp, LeftDown);

class UIBattleModelImage final : public engine::Component {
  public:
    COMPONENT_FIELDS(UIBattleModelImage);

    // The model's name tells whether it is a man (m) or a woman (f). Without a name nothing is shown.
    void SetupSprite(std::string_view modelName, BattleWeaponType wType);
    void SetupAnimation();
    // Each pose is one drawing so far, which looks to the right or to the left.
    void ChangeAnimationType(AnimationTypeTwoD nType, DirTwoD dir);
    void PlyAnimation();

  private:
    FIELD(engine::Handle<engine::Image>, imageRender);

    std::string picture_;
};

// Of a role whose template names no model: that of his sex.
std::string BattleModelOf(const RoleSP& role);

}  // namespace Vellmoor

// A fighter on a window, as he stands on the field: somebody of a kind, with his weapon in hand.
//     image->SetupSprite(BattleModelOf(*role), BattleTools::WeaponOfArt(art->Key));
//     image->SetupAnimation();
//     image->ChangeAnimationType(AnimationTypeTwoD::AttackIdle, DirTwoD::Right);
//     image->PlyAnimation();
#pragma once

#include <string>

#include "battle/weapon_types.h"
#include "engine/pictures/sprite.h"
#include "engine/scene/links.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

class RoleSP;

NAMED_ENUM(AnimationTypeTwoD, Idle, Run, Attack, Hit, Repulsed, Dead, AttackIdle);
NAMED_ENUM(DirTwoD, Up, Down, Right, Left, RightUp, RightDown, LeftUp, LeftDown);

class UIBattleModelImage final : public engine::Component {
  public:
    COMPONENT_FIELDS(UIBattleModelImage);

    // Without a name nothing is shown.
    void SetupSprite(std::string_view modelName, BattleWeaponType wType);
    void SetupAnimation();
    void ChangeAnimationType(AnimationTypeTwoD nType, DirTwoD dir);
    void PlyAnimation();
    void StopAnimation() { isPlaying_ = false; }
    // He turns this way round.
    static DirTwoD GetDir(DirTwoD dir);

  protected:
    void OnFrame() override;

  private:
    void Show();

    FIELD(engine::Handle<engine::Image>, imageRender);

    std::string model_, portrait_, weapon_;
    AnimationTypeTwoD animationType_ = AnimationTypeTwoD::Idle;
    DirTwoD dirType_ = DirTwoD::Right;
    std::vector<engine::SpriteRef> frames_;
    size_t currentIndex_ = 0;
    float times_ = 0;
    bool isPlaying_ = false;
};

// What is seen of a role: whoever has no model wears his own portrait.
std::string BattleModelOf(const RoleSP& role);

}  // namespace Vellmoor

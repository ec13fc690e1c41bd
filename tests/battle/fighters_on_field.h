// Plain fighters on a plain ground: each has 攻击强度 and 攻击速度 100 and reaches 2 units far, and nothing
// that is left to chance.
#pragma once

#include "battle/field/battle_field.h"
#include "role/people.h"

namespace Vellmoor {

class FightersOnField : public People {
  protected:
    static FighterSheet Somebody(const std::string& name,
                                 XiaKeBattleIdentity identity = XiaKeBattleIdentity::Hero,
                                 BattleWeaponType weapon = BattleWeaponType::Sword) {
        FighterSheet sheet{.name = name, .identity = identity, .weapon = weapon};
        bool isThrown = weapon == BattleWeaponType::Bow;
        sheet.effects.AddTriggerLines(
            {"TRGT1roleBattleAttrAdd:攻击强度,100", "TRGT1roleBattleAttrAdd:攻击速度,100",
             isThrown ? "TRGT1roleBattleAttrAdd:攻击距离,8" : "TRGT1roleBattleAttrAdd:攻击距离,2"});
        return sheet;
    }
    static std::unique_ptr<BattleField> Field(uint64_t seed = 1) {
        return std::make_unique<BattleField>(BattleGround(TheBattleRules().GroundNamed("Temple")), seed);
    }
    static void Pass(BattleField& field, float seconds) {
        for (float passed = 0; passed < seconds; passed += BattleField::stepSeconds) field.Step();
    }
};

}  // namespace Vellmoor

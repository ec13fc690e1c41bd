// What somebody fights with, as the main feature of his outer art tells, and what that means on the field.
#pragma once

#include <string_view>

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(BattleWeaponType, Sword, Knif, Dagger, Spear, Cudgel, Scourge, Shield, QuangZhang, Leg, Bow, Hurl,
           Lute);
NAMED_ENUM(BattleProfession, Warrior, Shooter, Tank);
NAMED_ENUM(WeaponTypeTwoD, sword, lance, hand, dart, bow);  // how he is drawn

namespace BattleTools {

BattleWeaponType WuXueFeatureMatchWeaponType(std::string_view feature);  // bare hands for any other
const char* FeatureOf(BattleWeaponType weapon);  // 剑: the first of those that match it
BattleWeaponType WeaponOfArt(std::string_view wuxueKey);

BattleProfession WeaponTypeToBattleProfession(BattleWeaponType weapon);
WeaponTypeTwoD BattleWeaponTypeMatchWeaponTypeTwoD(BattleWeaponType weapon);
const char* BattleWeaponTypeToWeaponName(BattleWeaponType weapon);
const char* BattleWeaponTypeToAnimationAttackStateName(BattleWeaponType weapon);
int BattleWeaponTypeToAnimationWeaponType(BattleWeaponType weapon);
// Seconds of a blow and of the rest after it, at an attack speed of 100.
float WeaponBaseAttackTimes(BattleWeaponType weapon);
float WeaponBaseAttackIdleTimes(BattleWeaponType weapon);

}  // namespace BattleTools
}  // namespace Vellmoor

// What somebody fights with, as the main feature of his outer art tells.
#pragma once

#include <string_view>

#include "base/enum_names.h"

namespace Vellmoor {

NAMED_ENUM(BattleWeaponType, Sword, Knif, Dagger, Spear, Cudgel, Scourge, Shield, QuangZhang, Leg, Bow, Hurl,
           Lute);

namespace BattleTools {

BattleWeaponType WuXueFeatureMatchWeaponType(std::string_view feature);  // bare hands for any other
BattleWeaponType WeaponOfArt(std::string_view wuxueKey);

}  // namespace BattleTools
}  // namespace Vellmoor

// What somebody fights with, as everybody sees it: the weapon that he wears, else what lies about and suits
// his art. Some are known by what they use instead.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

struct WeaponInHand {
    std::string kind;  // of WuXueFeatureTable: 剑, 拳
    std::string name;  // 松纹剑; empty where he fights with his bare hands
    int edge = 0;      // what a good one adds to his 武力 once it is drawn
};

WeaponInHand WeaponOf(const RoleSP& role);

}  // namespace Vellmoor

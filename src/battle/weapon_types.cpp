#include "battle/weapon_types.h"

#include <map>

#include "arts/tables/wu_xue_table.h"
#include "base/utf8.h"

namespace Vellmoor {

BattleWeaponType BattleTools::WuXueFeatureMatchWeaponType(std::string_view feature) {
    using enum BattleWeaponType;
    static const std::map<std::string_view, BattleWeaponType> weapons = {
        {"剑", Sword},   {"刀", Knif},   {"匕", Dagger},     {"枪", Spear},      {"棍", Cudgel},
        {"鞭", Scourge}, {"盾", Shield}, {"指", QuangZhang}, {"拳", QuangZhang}, {"掌", QuangZhang},
        {"腿", Leg},     {"掷", Hurl},   {"弓", Bow},        {"音", Lute},       {"罡", Hurl},
    };
    auto found = weapons.find(feature);
    return found == weapons.end() ? QuangZhang : found->second;
}

BattleWeaponType BattleTools::WeaponOfArt(std::string_view wuxueKey) {
    auto row = wuxueKey.empty() ? Row<WuXueTable>() : WuXueTable::GetTable(wuxueKey);
    return WuXueFeatureMatchWeaponType(row ? Split(row->mainFeature, "#")[0] : "");
}

}  // namespace Vellmoor

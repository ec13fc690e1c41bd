/*
 * Translates the feature of an art into a weapon type, and the type into what the field needs:
 * profession, drawing, animation and timing. An art's key goes through WeaponOfArt to its feature
 * and then to the type. The plain lookups share one table, read through FactsOf.
 */
#include "battle/weapon_types.h"

#include <array>
#include <map>

#include "arts/tables/wu_xue_table.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace {

struct Weapon {
    WeaponTypeTwoD drawnAs;
    const char* name;
    int animation;
    const char* attackState;
    float blow, rest;
};

const Weapon& FactsOf(BattleWeaponType weapon) {
    using enum WeaponTypeTwoD;
    // The rows stand in the order of BattleWeaponType, whose number is the index: Spear is 3 and
    // gets the fourth row, a lance with 0.7 and 0.3 seconds. A new type needs its row at the same
    // place; a number past the end makes at() throw.
    static constexpr std::array<Weapon, 12> weapons{{
        {sword, "单剑", 14, "SinSword", 0.8f, 0.2f},
        {sword, "单刀", 13, "Sinknif", 0.8f, 0.2f},
        {sword, "匕首", 2, "Dagger", 0.9f, 0.1f},
        {lance, "长枪", 15, "Spear", 0.7f, 0.3f},
        {lance, "棍子", 4, "Cudgel", 0.7f, 0.3f},
        {lance, "鞭子", 11, "Scourge", 0.8f, 0.2f},
        {hand, "盾", 12, "Shield", 0.8f, 0.2f},
        {hand, "空手", 10, "Palm", 0.9f, 0.1f},
        {hand, "空手", 8, "Leg", 0.9f, 0.2f},
        {bow, "弓箭", 1, "Bow", 0.7f, 0.3f},
        {dart, "空手", 7, "HidWea", 0.8f, 0.2f},
        {dart, "琴", 9, "Lute", 0.7f, 0.3f},
    }};
    return weapons.at(static_cast<size_t>(weapon));
}

}  // namespace

BattleWeaponType BattleTools::WuXueFeatureMatchWeaponType(std::string_view feature) {
    using enum BattleWeaponType;
    // Several features may share a type, so the way back through FeatureOf can end elsewhere: 掌
    // gives QuangZhang, which gives 拳, and 罡 gives Hurl, which gives 掷.
    static const std::map<std::string_view, BattleWeaponType> weapons = {
        {"剑", Sword},   {"刀", Knif},   {"匕", Dagger},     {"枪", Spear},      {"棍", Cudgel},
        {"鞭", Scourge}, {"盾", Shield}, {"指", QuangZhang}, {"拳", QuangZhang}, {"掌", QuangZhang},
        {"腿", Leg},     {"掷", Hurl},   {"弓", Bow},        {"音", Lute},       {"罡", Hurl},
    };
    auto found = weapons.find(feature);
    return found == weapons.end() ? QuangZhang : found->second;
}

const char* BattleTools::FeatureOf(BattleWeaponType weapon) {
    // In the order of BattleWeaponType, too, and to be changed together with it.
    constexpr std::array features{"剑", "刀", "匕", "枪", "棍", "鞭", "盾", "拳", "腿", "弓", "掷", "音"};
    return features.at(static_cast<size_t>(weapon));
}

BattleWeaponType BattleTools::WeaponOfArt(std::string_view wuxueKey) {
    auto row = wuxueKey.empty() ? Row<WuXueTable>() : WuXueTable::GetTable(wuxueKey);
    // Only the part before the first # counts. Without a row the feature is empty, matches nothing
    // and so ends as QuangZhang.
    return WuXueFeatureMatchWeaponType(row ? Split(row->mainFeature, "#")[0] : "");
}

BattleProfession BattleTools::WeaponTypeToBattleProfession(BattleWeaponType weapon) {
    if (weapon == BattleWeaponType::Shield) return BattleProfession::Tank;
    // Goes by the type and not by how it is drawn: Lute is drawn as a dart like Hurl, yet makes a
    // Warrior.
    bool isThrown = weapon == BattleWeaponType::Bow || weapon == BattleWeaponType::Hurl;
    return isThrown ? BattleProfession::Shooter : BattleProfession::Warrior;
}

WeaponTypeTwoD BattleTools::BattleWeaponTypeMatchWeaponTypeTwoD(BattleWeaponType weapon) {
    return FactsOf(weapon).drawnAs;
}
const char* BattleTools::BattleWeaponTypeToWeaponName(BattleWeaponType weapon) {
    return FactsOf(weapon).name;
}
const char* BattleTools::BattleWeaponTypeToAnimationAttackStateName(BattleWeaponType weapon) {
    return FactsOf(weapon).attackState;
}
int BattleTools::BattleWeaponTypeToAnimationWeaponType(BattleWeaponType weapon) {
    return FactsOf(weapon).animation;
}
float BattleTools::WeaponBaseAttackTimes(BattleWeaponType weapon) {
    return FactsOf(weapon).blow;
}
float BattleTools::WeaponBaseAttackIdleTimes(BattleWeaponType weapon) {
    return FactsOf(weapon).rest;
}

}  // namespace Vellmoor

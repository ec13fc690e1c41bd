/*
 * Turns a role into the sheet a fighter is built from. SheetOf reads the attributes at the given
 * world level, copies effects, skills and names of arts, and then settles the weapon: by the outer
 * art in first position if there is one, else by what he holds. The sheet still points to its
 * role.
 */
#include "battle/setup/fighter_of_role.h"

#include "arts/martial_arts.h"
#include "arts/records/wu_xue_sp.h"
#include "battle/weapon_in_hand.h"
#include "fighters/battle_atrribute.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

// Conditions are judged anew: each copy belongs to somebody else.
GameScriptTriggerMachine CopyOfEffects(const Shared<RoleSP>& role, int gameLv) {
    // The role's own effects are brought up to date first, as the merge copies what it finds
    // there. Merging a single machine serves to get a separate one, so effects added later stay
    // with the sheet.
    RefreshTriggerMachine(*role, gameLv);
    auto effects = GameScriptTriggerMachine::MergeGameScriptTriggerMachine({&TriggerMachine(*role)});
    effects.RefreshTriggetActive(role);
    return effects;
}

// Whom nobody taught an outer art fights with what he has, as anybody can.
void FightWithoutArt(FighterSheet& sheet, const RoleSP& role) {
    auto kind = WeaponOf(role).kind;
    sheet.weapon = BattleTools::WuXueFeatureMatchWeaponType(kind);
    // Added on top of the copied effects, which must therefore be in the sheet already.
    sheet.effects.AddTriggerLines(WuXueFeature(kind, true).GetAllEffectTriggers());
}

// Empty if no art of that type is in first position.
std::string ArtOf(const RoleSP& role, WuXueType type) {
    auto art = GetWuXue(role, type, WuXueSPState::FirstPos);
    return art ? NameOfArt(art->Key) : "";
}

}  // namespace

FighterSheet SheetOf(const Shared<RoleSP>& role, int gameLv) {
    auto number = [&](std::string_view attribute) {
        return GetXiaKeBaseAttributeNumber(*role, attribute, true, gameLv);
    };
    // The names have to stand in the order in which FighterSheet declares them, or this doesn't
    // compile.
    FighterSheet sheet{.name = role->Name(),
                       .identity = role->XiaKeBattleIdentityValue,
                       .waigong = number("外功"),
                       .neigong = number("内功"),
                       .qinggong = number("轻功"),
                       .guanli = number("管理"),
                       .zhihui = number("智慧"),
                       .wuli = static_cast<float>(GetXiaKeWuLi(*role, gameLv)),
                       .fixMaxHp = GetFixMaxHp(*role),
                       .effects = CopyOfEffects(role, gameLv),
                       .hp = role->Hp,
                       .role = role,
                       .skills = GetCurrentUseAoYiKeys(*role),
                       .arts = {ArtOf(*role, WuXueType::WaiGong), ArtOf(*role, WuXueType::NeiGong),
                                ArtOf(*role, WuXueType::QingGong)},
                       .isMale = !IsFemale(*role)};
    auto art = GetWuXue(*role, WuXueType::WaiGong, WuXueSPState::FirstPos);
    if (art)
        sheet.weapon = BattleTools::WeaponOfArt(art->Key);
    else
        FightWithoutArt(sheet, *role);
    return sheet;
}

}  // namespace Vellmoor

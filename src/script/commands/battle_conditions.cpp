// What may depend on the fight that has just been decided, so that what is said of it is true.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/tables/wu_xue_feature_table.h"
#include "battle/battle_system.h"
#include "battle/weapon_in_hand.h"
#include "role/records/role_sp.h"
#include "script/commands/all_commands.h"

namespace Vellmoor {

// Answers script conditions about a fight from what the battle system and the weapon lookup
// report. Weapons and misses are asked of a role, while strength and the deciding attribute are
// read from the last report and need no role.
std::vector<Command> BattleConditions() {
    return {
        Command("CDTFightsWith",
                [](RoleSP& role, std::vector<RowKey<WuXueFeatureTable>> kinds) {
                    // One match among the kinds is enough, and an empty list gives false.
                    return std::ranges::count(kinds, WeaponOf(role).kind) > 0;
                }),
        Command("CDTEdgeOfWeapon", [](RoleSP& role, Comparison compare,
                                      int32_t edge) { return compare(WeaponOf(role).edge, edge); }),
        Command("CDTStrengthInFight",
                [](Comparison compare, int32_t percent) {
                    return compare(System<BattleSystem>().LastReport().strengthInPercent, percent);
                }),
        Command("CDTFightDecidedBy",
                [](Written<"外功|内功|轻功"> attribute) {
                    // The line has to write one of these three words, which is compared as it
                    // stands with the report.
                    return System<BattleSystem>().LastReport().decidedBy == attribute;
                }),
        Command("CDTWasMissedInFight", [](RoleSP& role) { return System<BattleSystem>().WasMissed(role); }),
    };
}

}  // namespace Vellmoor

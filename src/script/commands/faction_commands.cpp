// What changes other powers: how they stand to the sect, and how strong they are.
#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"
#include "script/commands/all_commands.h"
#include "sect/records/faction_sp.h"
#include "sect/tables/faction_table.h"
#include "territory/records/territory_location_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Faction = RowKey<FactionTable>;

// Applies script commands to other factions: their relation, favour, level, strength and state are
// changed in the world system, which this accessor returns. Most commands take a faction key, a
// sign and an amount, and pass them on unchanged. Those for relation and favour also tell a name,
// the sign and the number through the script call, while the others make their change without
// telling it.
GameWorldSystem& World() {
    return System<GameWorldSystem>();
}

void ChangeRelation(ScriptCall& call, Faction faction, Sign sign, Amount number) {
    World().ChangeFactionRelation(faction, sign, number);
    // What is told is the amount the line asked for, not the standing that results from it.
    call.Tell({FactionTable::GetTable(faction)->name, TextOf(sign), number.number});
}

// Serves a faction command and a territory command alike, so the key given for a territory is used
// as that of a faction.
void ChangeFavour(ScriptCall& call, Faction faction, Sign sign, Amount number) {
    World().ChangeFactionRenQing(faction, sign, number);
    call.Tell({FactionTable::GetTable(faction)->name, TextOf(sign), number.number});
}

}  // namespace

std::vector<Command> FactionCommands() {
    return {
        Command("ChangeFactionRelation", ChangeRelation),
        Command("ChangeFactionRenQing", ChangeFavour),
        Command("ChangeTerritoryRenQing", ChangeFavour),
        // The faction has the key of its main building, after which it is told.
        Command("ChangeTerritoryRelation",
                [](ScriptCall& call, Faction target, Sign sign, Amount number) {
                    auto location = System<GameTerritorySystem>().GetSctiptTargetLocation(target);
                    // The location is looked up before the change, so a line that fails here
                    // leaves the relation as it was.
                    if (!location) FailLine("不存在目标建筑：" + target);
                    World().ChangeFactionRelation(target, sign, number);
                    call.Tell({location->ShowName(), TextOf(sign), number.number});
                }),
        Command("ChangeFactionLevel",
                [](Faction faction, Sign sign, Amount number) {
                    World().ChangeFactionLevel(faction, sign, number);
                }),
        Command("ChangeFactionStrength",
                [](Faction faction, Sign sign, Amount number) {
                    World().ChangeFactionStrength(faction, sign, number);
                }),
        Command("ChangeFactionRelationShip",
                [](Faction faction, int32_t relation) {
                    // The line writes the enumerator's integer value, so renumbering
                    // FactionRelation would change what existing scripts mean.
                    World().ChangeFactionRelationShip(faction, static_cast<FactionRelation>(relation));
                }),
        Command("ChangeFactionState",
                [](Faction faction, int32_t state) {
                    World().ChangeFactionState(faction, static_cast<FactionState>(state));
                }),
    };
}

}  // namespace Vellmoor

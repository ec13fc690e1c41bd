/*
 * Gathers the commands of all matters into one table. Each function in the list builds its own
 * collection, which is handed straight to Add. A name that is already there raises an IndexError,
 * so names must differ across all collections and not just within one.
 */
#include "script/commands/all_commands.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands) {
    // The list holds the functions themselves, not their results. Its type is deduced from them,
    // so every entry must have the same signature, without parameters.
    for (auto collection : {
             FlowCommands,
             MemoryCommands,
             FlagCommands,
             GameCommands,
             // What may depend on ...
             WorldConditions,
             SectConditions,
             TerritoryConditions,
             TravelConditions,
             RoleConditions,
             RoleAttributeConditions,
             RoleTiesConditions,
             ArticleConditions,
             BattleConditions,
             // What changes ...
             SectCommands,
             FactionCommands,
             TerritoryCommands,
             PeopleCommands,
             RelationCommands,
             RoleStateCommands,
             HealthCommands,
             GrowthCommands,
             ArticleCommands,
             WorkCommands,
             BehaviorCommands,
             AdventureCommands,
             TravelCommands,
             // Stories
             StoryCardCommands,
             StoryMoneyCommands,
             ContestCommands,
             SceneCommands,
             SceneChoiceCommands,
             SceneBattleCommands,
             SceneTradeCommands,
         })
        commands.Add(collection());
}

}  // namespace Vellmoor

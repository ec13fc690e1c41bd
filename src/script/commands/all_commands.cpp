#include "script/commands/all_commands.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands) {
    for (auto collection : {FlowCommands,
                            MemoryCommands,
                            FlagCommands,
                            WorldConditions,
                            TerritoryConditions,
                            RoleConditions,
                            RoleAttributeConditions,
                            RoleTiesConditions,
                            FactionCommands,
                            TerritoryCommands,
                            PeopleCommands,
                            RelationCommands,
                            RoleStateCommands,
                            HealthCommands,
                            AdventureCommands,
                            TravelCommands,
                            GameCommands,
                            TravelConditions,
                            SectConditions,
                            ArticleConditions,
                            SectCommands,
                            ArticleCommands,
                            BehaviorCommands,
                            StoryCardCommands,
                            StoryMoneyCommands,
                            GrowthCommands,
                            WorkCommands})
        commands.Add(collection());
}

}  // namespace Vellmoor

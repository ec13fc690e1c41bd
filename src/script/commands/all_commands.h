// All that lines of script can do and ask. Each file of this folder has the commands on one matter; a new
// file is named here and in all_commands.cpp.
#pragma once

#include "script/command.h"

namespace Vellmoor {

void AddAllCommands(ScriptCommands& commands);
// Once, at start-up, so that lines can say "主角" or the key of an article.
void AnswerForNamesInLines();

// How lines run other lines, and what they remember for each other
std::vector<Command> FlowCommands();
std::vector<Command> MemoryCommands();
std::vector<Command> FlagCommands();

// What may depend on ...
std::vector<Command> WorldConditions();
std::vector<Command> SectConditions();
std::vector<Command> TerritoryConditions();
std::vector<Command> TravelConditions();
std::vector<Command> RoleConditions();
std::vector<Command> RoleAttributeConditions();
std::vector<Command> RoleTiesConditions();
std::vector<Command> ArticleConditions();
std::vector<Command> BattleConditions();

// What changes ...
std::vector<Command> SectCommands();
std::vector<Command> FactionCommands();
std::vector<Command> TerritoryCommands();
std::vector<Command> PeopleCommands();
std::vector<Command> RelationCommands();
std::vector<Command> RoleStateCommands();
std::vector<Command> HealthCommands();
std::vector<Command> GrowthCommands();
std::vector<Command> ArticleCommands();
std::vector<Command> WorkCommands();
std::vector<Command> BehaviorCommands();
std::vector<Command> AdventureCommands();
std::vector<Command> TravelCommands();
std::vector<Command> GameCommands();

// Stories on cards
std::vector<Command> StoryCardCommands();
std::vector<Command> StoryMoneyCommands();
std::vector<Command> ContestCommands();

// Scenes
std::vector<Command> SceneCommands();
std::vector<Command> SceneChoiceCommands();
std::vector<Command> SceneBattleCommands();
std::vector<Command> SceneTradeCommands();

}  // namespace Vellmoor

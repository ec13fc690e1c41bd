// What developers do to a running game: run script lines, change money and fame, finish buildings, end
// battles and rounds. The driver's command `gm` calls these by name; a player can't reach them.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor::GMTool {

// Give a line that tells how it went.
std::string RunGameScript(std::string_view line);
std::string RunGameScriptCollection(const std::vector<std::string>& lines);
// For the player's own role.
bool RunConditionScript(std::string_view text);

void GM_ChangeMoney(std::string_view number);
void GM_ChnageShengWang(int number, bool isSet);
void GM_ChangeBirthday(std::string_view date);  // the leader's, as month/day
void GM_FinishAllBuild();
void GM_BattleSuccess();
void GM_BattleFailure();
void GM_ForceGameOver();

// Stories can be tried out one by one, or in their groups.
void EnterStoryTest();
void EnterStoryGameTest();
// The days of an adventure that is told as stories alone.
void EnterStoryAdventure();
void OverStoryGameTestMode();
void RunOneTestStory(const std::string& key);
void RunAVGStory(const std::string& key);

// To the simulator of daily life, with the people that its settings name.
void EnterCustomBehaviorTest();

// Gives a role the state lines that the tables gained since it was made.
void ReMatchRoleState(const std::string& key);

}  // namespace Vellmoor::GMTool

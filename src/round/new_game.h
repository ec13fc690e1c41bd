// The first day of a new game.
#pragma once

namespace Vellmoor {

struct GameScreenPlayConfig;

// By the current scenario and the player's choices. The run must be empty. Once the new world stands, the
// save slots of the last one are emptied; without a leader it raises an error, and they stay.
void ConfigNewGameData();

// The run stands at the scenario's first day. Whoever is made from now on has his past before it.
void SetScenarioDate(const GameScreenPlayConfig& scenario);

// Its places on the map and its factions, as far as the game hasn't got them yet.
void AddWorldOf(const GameScreenPlayConfig& scenario);

}  // namespace Vellmoor

// Reminders of stories that the player has begun. Each closes by itself once one of its two ends is reached.
#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "base/shared.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class GameStoryNoteSP;
class GameStoryNoteTable;

struct GameStoryNoteChange {};

// With the time as it is shown. Empty when there is such a note already, closed or not.
Shared<GameStoryNoteSP> AddGameStoryNote(std::string_view key, std::string_view times);
void RemoveGameStoryNote(std::string_view key);
bool HasGameStoryNote(std::string_view key);  // also one that is closed

std::vector<Shared<GameStoryNoteSP>> GetGameStoryNotes();
bool HasNewGameStoryNote();
void SetNoteNewTagPass();  // the player has seen them all

// Closes those whose end is reached, with what that brings.
void CheackStoryNoteClose();
// Whether an open one goes on with that, out of all that can be done at a place.
bool IsInJournal(std::string_view interaction);
// By when it should be done, to sort by.
int GetCloseTimes(const GameStoryNoteSP& note);
// How long it can still be done. Nothing, where there is always time or none is lost.
std::optional<int> DaysLeft(const GameStoryNoteTable& row);
// The open ones whose time runs out while so many days pass.
std::vector<Row<GameStoryNoteTable>> NotesThatExpireWithin(int days);

}  // namespace Vellmoor

// Reminders of stories that the player has begun. Each closes by itself once one of its two ends is reached.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class GameStoryNoteSP;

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
// By when it should be done, to sort by.
int GetCloseTimes(const GameStoryNoteSP& note);
// The titles of those whose time runs out while so many days pass.
std::vector<std::string> NotesThatExpireWithin(int days);

}  // namespace Vellmoor

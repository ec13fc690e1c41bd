#include "story/story_notes.h"

#include "base/not_built.h"
#include "story/records/game_story_note_sp.h"

namespace Vellmoor {

Shared<GameStoryNoteSP> AddGameStoryNote(std::string_view key, std::string_view times) {
    NotBuilt("VellmoorGame.AddGameStoryNote", {key, times});
    return nullptr;
}

void RemoveGameStoryNote(std::string_view key) {
    NotBuilt("VellmoorGame.RemoveGameStoryNote", {key});
}

}  // namespace Vellmoor

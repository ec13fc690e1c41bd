// What is known of a save slot without loading it, and what is kept of the player whatever becomes of his
// saves. Both are stored as one line: "saveID:2#filePath:GameSave_2#saveTimes:2024/5/1 20：15：00".
#pragma once

#include "base/fields.h"
#include "game/records/game_status.h"

namespace Vellmoor {

struct GameSaveSummary {
    FIELD(int32_t, saveID, -1);  // -1: the slot is empty
    FIELD(Text, filePath, "");
    FIELD(Text, saveTimes, "");  // on the player's clock
    FIELD(Text, gameTimes, "");  // on the game's calendar
    FIELD(int32_t, gameState);   // a GameStatus
    FIELD(int32_t, xunCounter);
    FIELD(Text, IndependentScene, "");  // the one that the game was last saved in
    int32_t saveLimitCount = 0;         // how often it may be loaded; windows fill it in

    GameSaveSummary() = default;
    // Raises a FormatError for a number that is none.
    explicit GameSaveSummary(std::string_view line);
    std::string ToString() const;
    std::string Desc() const;
};

struct UserSaveData {
    FIELD(int32_t, loadGameSaveCount);
    FIELD(int32_t, storyLineageScore);

    UserSaveData() = default;
    explicit UserSaveData(std::string_view line) { Bind(line); }
    // Changes only what the line names. What can't be read stays as it is, and is told in the log.
    void Bind(std::string_view line);
    std::string ToString() const;
};

}  // namespace Vellmoor

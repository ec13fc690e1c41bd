// The named values that script lines leave for each other: "[$Target]" may hold a number, a text, a role or
// an article.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "script/script_modes.h"

namespace Vellmoor {

class IGameMemoryData;

class GameMemorySystem : public ZRGameSystem {
  public:
    void OnCreate() override;

    // False when there is one of that key already, which stays.
    bool AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type);
    bool HasData(std::string_view key, GameMemorySaveType type);
    // Empty, with an error in the log, when there is none.
    Shared<IGameMemoryData> GetData(std::string_view key, GameMemorySaveType type);
    void RemoveData(std::string_view key, GameMemorySaveType type);
    // What lives as long as the game stays.
    void ClearData(GameMemorySaveType type);

    // Between the memory and the save tree.
    void SaveData();
    void LoadData();
};

}  // namespace Vellmoor

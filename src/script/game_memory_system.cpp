/*
 * Ties the memory of script values to saving: once the system is created, the save manager calls
 * SaveData through its beforeWriting event.
 */
#include "script/game_memory_system.h"

#include "base/not_built.h"
#include "game/saves/vellmoor_game_save_mgr.h"
#include "script/records/game_memeory_data.h"

namespace Vellmoor {

void GameMemorySystem::OnCreate() {
    ZRGameSystem::OnCreate();
    // The event comes before the writing, since what is added to a save afterwards would not be in
    // it. The manager's instance is fetched here, so it has to be available by the time this
    // system is created.
    VellmoorGameSaveMgr::Instance().beforeWriting.Add(this, &GameMemorySystem::SaveData);
}

bool GameMemorySystem::AddData(const Shared<IGameMemoryData>& data, GameMemorySaveType type) {
    NotBuilt("GameMemorySystem.AddData", {data->Key, NameOf(type)});
    return false;
}

bool GameMemorySystem::HasData(std::string_view key, GameMemorySaveType type) {
    NotBuilt("GameMemorySystem.HasData", {key, NameOf(type)});
    return false;
}

Shared<IGameMemoryData> GameMemorySystem::GetData(std::string_view key, GameMemorySaveType type) {
    NotBuilt("GameMemorySystem.GetData", {key, NameOf(type)});
    return nullptr;
}

void GameMemorySystem::RemoveData(std::string_view key, GameMemorySaveType type) {
    NotBuilt("GameMemorySystem.RemoveData", {key, NameOf(type)});
}

void GameMemorySystem::ClearData(GameMemorySaveType type) {
    NotBuilt("GameMemorySystem.ClearData", {NameOf(type)});
}

void GameMemorySystem::SaveData() {
    NotBuilt("GameMemorySystem.SaveData");
}

void GameMemorySystem::LoadData() {
    NotBuilt("GameMemorySystem.LoadData");
}

}  // namespace Vellmoor

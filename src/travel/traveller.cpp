/*
 * Keeps the traveller as one entry in the game's memory, under a fixed key and marked to be saved.
 * Setting, finding and removing him must name the same key and save type, or one would miss what
 * another has stored.
 */
#include "travel/traveller.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"

namespace Vellmoor {

namespace {

constexpr auto key = GameMemeoryDataSystemKey::TravelRole;

GameMemorySystem& Memory() {
    return System<GameMemorySystem>();
}

}  // namespace

Shared<RoleSP> TravelRole() {
    return Memory().HasData(key, GameMemorySaveType::Save) ? Memory().GetRole(key) : nullptr;
}

void SetTravelRole(const Shared<RoleSP>& role) {
    Memory().SetData(GameMemeoryDataCreate::CreateRole(key, role), GameMemorySaveType::Save);
}

void ForgetTravelRole() {
    if (Memory().HasData(key, GameMemorySaveType::Save)) Memory().RemoveData(key, GameMemorySaveType::Save);
}

}  // namespace Vellmoor

#include "battle/battle_system.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void BattleSystem::Init() {
    NotBuilt("BattleSystem.Init");
}

void BattleSystem::ConfigBattle(const Config& config) {
    NotBuilt("BattleSystem.ConfigBattle", {config.battleKey, config.level, config.ours.size()});
}

void BattleSystem::AddBattleOverCallback(std::function<void(const std::string& result)> /*callback*/) {
    NotBuilt("BattleSystem.AddBattleOverCallback");
}

Shared<RoleSP> BattleSystem::GetBattleHeroMain(Side side) const {
    NotBuilt("BattleSystem.GetBattleHeroMain", {side});
    return nullptr;
}

}  // namespace Vellmoor

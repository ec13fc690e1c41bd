/*
 * Passes each question on to the GameConfigSystem of the running game and holds no state itself.
 * Config() and Fame() look the game up at every call, so a reference to an earlier game is never
 * kept. The three rewards without a level argument take theirs from Fame().
 */
#include "game/config/config_facade.h"

#include "game/config/game_config_system.h"
#include "game/vellmoor_game.h"
#include "sect/hallvar_system.h"

namespace Vellmoor {

namespace {

GameConfigSystem& Config() {
    // There is no check for null: a game with its config system must exist before the facade is
    // asked.
    return *VellmoorGame::Instance()->gameConfigSystem;
}
int Fame() {
    // Only the three reward methods come here, so only they need the hallvarSystem as well.
    return VellmoorGame::Instance()->hallvarSystem->GetShengWangLv();
}

}  // namespace

const VellmoorGameConfig& ConfigFacade::GetVellmoorGameConfig() const {
    return Config().GameConfig();
}
const GameStringKeyConfig& ConfigFacade::GetStringKeyConfig() const {
    return Config().StringKeyConfig();
}

const GameScreenPlayConfig* ConfigFacade::GetCurrentGameScreenPlayConfig() const {
    return Config().CurrentGameScreenPlayConfig();
}
const GameScreenPlayConfig* ConfigFacade::GetGameScreenPlayConfigForKey(std::string_view key) const {
    // Searches the scenarios that are loaded already and does not load them itself.
    return Config().GetGameScreenPlayConfigForKey(key);
}
const std::vector<std::shared_ptr<const GameScreenPlayConfig>>& ConfigFacade::GetAllGameScreenPlayConfig()
    const {
    // May load assets: the system fills its list when it finds it empty.
    return Config().GetAllGameScreenPlayConfig();
}
void ConfigFacade::SetCurrentGameScreenConfigKey(std::string_view key) {
    // The key is stored unchecked. If no scenario has it, GetCurrentGameScreenPlayConfig returns
    // null from then on.
    Config().SetCurrentGameScreenConfigKey(key);
}

float ConfigFacade::ComputeUpgradeShengWangLevelMonth(int lv) const {
    return Config().ComputeUpgradeShengWangLevelMonth(lv);
}
int ConfigFacade::ComputeUpgradeShengWangLevelCount(int lv) const {
    return Config().ComputeUpgradeShengWangLevelCount(lv);
}
int ConfigFacade::ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv) const {
    return Config().ComputeAptitudelevelUpgradeLevelExp(aptitudeLv, lv);
}
int ConfigFacade::ComputeCurrentShengWangLevelEveryExectionRewardExp() const {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardExp(Fame());
}
int ConfigFacade::ComputeCurrentShengWangLevelEveryExectionRewardMoney() const {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardMoney(Fame());
}
int ConfigFacade::ComputeCurrentShengWangLevelEveryExectionRewardShengWang() const {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardShengWang(Fame());
}

}  // namespace Vellmoor

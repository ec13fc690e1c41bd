/*
 * Passes calls on to the one GameConfigSystem, so that callers can ask for settings, scenarios and
 * formulas without holding it. Nothing is kept here: each answer follows the current scenario and
 * level at the time of the call. The lookups by pointer hand a null on, while CurrentScenario
 * turns it into an error. The reward functions without arguments add the sect's own fame level.
 */
#include "game/config/running_config.h"

#include "base/errors.h"
#include "game/config/game_config_system.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

namespace {

GameConfigSystem& Config() {
    return GameConfigSystem::Instance();
}
// Keeps the level within 1 to 10 for the reward formulas: 0 counts as 1 and 14 as 10. The runtime
// data must exist by then, as its instance is used unchecked.
int Fame() {
    return std::clamp(GameRuntimeData::Instance()->HallvarShengWangLevel(), 1, 10);
}

}  // namespace

const VellmoorGameConfig& GetVellmoorGameConfig() {
    return Config().GameConfig();
}
const GameStringKeyConfig& GetStringKeyConfig() {
    return Config().StringKeyConfig();
}

const GameScreenPlayConfig& CurrentScenario() {
    const auto* scenario = Config().CurrentGameScreenPlayConfig();
    // The message carries the key that was looked up, which tells a mistyped key from an empty
    // one.
    if (scenario == nullptr)
        throw Error("there is no scenario \"" + Config().CurrentGameScreenConfigKey() + '"');
    return *scenario;
}
const GameScreenPlayConfig* GetCurrentGameScreenPlayConfig() {
    return Config().CurrentGameScreenPlayConfig();
}
const GameScreenPlayConfig* GetGameScreenPlayConfigForKey(std::string_view key) {
    return Config().GetGameScreenPlayConfigForKey(key);
}
const std::vector<std::shared_ptr<const GameScreenPlayConfig>>& GetAllGameScreenPlayConfig() {
    return Config().GetAllGameScreenPlayConfig();
}
void SetCurrentGameScreenConfigKey(std::string_view key) {
    Config().SetCurrentGameScreenConfigKey(key);
}

float ComputeUpgradeShengWangLevelMonth(int lv) {
    // The level goes on as given, without the limits that Fame sets.
    return Config().ComputeUpgradeShengWangLevelMonth(lv);
}
int ComputeUpgradeShengWangLevelCount(int lv) {
    return Config().ComputeUpgradeShengWangLevelCount(lv);
}
int ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv) {
    return Config().ComputeAptitudelevelUpgradeLevelExp(aptitudeLv, lv);
}
int ComputeCurrentShengWangLevelEveryExectionRewardExp() {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardExp(Fame());
}
int ComputeCurrentShengWangLevelEveryExectionRewardMoney() {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardMoney(Fame());
}
int ComputeCurrentShengWangLevelEveryExectionRewardShengWang() {
    return Config().ComputeCurrentShengWangLevelEveryExectionRewardShengWang(Fame());
}

}  // namespace Vellmoor

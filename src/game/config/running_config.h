// The settings of the running game, and the formulas of GameConfigSystem at the sect's present level of fame.
#pragma once

#include <memory>
#include <string_view>
#include <vector>

namespace Vellmoor {

struct GameScreenPlayConfig;
struct GameStringKeyConfig;
struct VellmoorGameConfig;

const VellmoorGameConfig& GetVellmoorGameConfig();
const GameStringKeyConfig& GetStringKeyConfig();

// The scenario that is being played. Raises an error that names it when it isn't there.
const GameScreenPlayConfig& CurrentScenario();

// Scenarios: null where there is none of that key.
const GameScreenPlayConfig* GetCurrentGameScreenPlayConfig();
const GameScreenPlayConfig* GetGameScreenPlayConfigForKey(std::string_view key);
const std::vector<std::shared_ptr<const GameScreenPlayConfig>>& GetAllGameScreenPlayConfig();
void SetCurrentGameScreenConfigKey(std::string_view key);

float ComputeUpgradeShengWangLevelMonth(int lv);
int ComputeUpgradeShengWangLevelCount(int lv);
int ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv);
// At the sect's present level of fame.
int ComputeCurrentShengWangLevelEveryExectionRewardExp();
int ComputeCurrentShengWangLevelEveryExectionRewardMoney();
int ComputeCurrentShengWangLevelEveryExectionRewardShengWang();

}  // namespace Vellmoor

// What the whole game asks of the designers' settings. The formulas are those of GameConfigSystem, for the
// running game.
#pragma once

#include <memory>
#include <string_view>
#include <vector>

namespace Vellmoor {

struct GameScreenPlayConfig;
struct GameStringKeyConfig;
struct VellmoorGameConfig;

class ConfigFacade {
  public:
    const VellmoorGameConfig& GetVellmoorGameConfig() const;
    const GameStringKeyConfig& GetStringKeyConfig() const;

    // Scenarios: null where there is none of that key.
    const GameScreenPlayConfig* GetCurrentGameScreenPlayConfig() const;
    const GameScreenPlayConfig* GetGameScreenPlayConfigForKey(std::string_view key) const;
    const std::vector<std::shared_ptr<const GameScreenPlayConfig>>& GetAllGameScreenPlayConfig() const;
    void SetCurrentGameScreenConfigKey(std::string_view key);

    float ComputeUpgradeShengWangLevelMonth(int lv) const;
    int ComputeUpgradeShengWangLevelCount(int lv) const;
    int ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv) const;
    // At the sect's present level of fame.
    int ComputeCurrentShengWangLevelEveryExectionRewardExp() const;
    int ComputeCurrentShengWangLevelEveryExectionRewardMoney() const;
    int ComputeCurrentShengWangLevelEveryExectionRewardShengWang() const;
};

}  // namespace Vellmoor

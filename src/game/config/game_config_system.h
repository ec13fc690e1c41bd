// Owns what designers tune: the numbers of the whole game, its display texts and all scenarios, with the one
// that is being played. The formulas turn them into experience, fame, money, wages and prices; every domain
// asks here and keeps no balance of its own.
//
// Fame levels go from 1 to 10. A formula that is there twice takes the scenario and the numbers of the
// running game, or those that it is given.
#pragma once

#include "app/core/systems/zr_game_system.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/game_string_key_config.h"
#include "game/config/vellmoor_game_config.h"
#include "game/money.h"

namespace Vellmoor {

class GameConfigSystem : public ZRGameSystem {
  public:
    // The system of the running game.
    static GameConfigSystem& Instance();

    void OnInit() override;
    void Clear() override;

    // These raise an error until the system was set up.
    const VellmoorGameConfig& GameConfig() const;
    const GameStringKeyConfig& StringKeyConfig() const;

    // --- Scenarios: null for a key that none has ---

    using Scenario = std::shared_ptr<const GameScreenPlayConfig>;
    using Scenarios = std::vector<Scenario>;

    const Scenarios& GetAllGameScreenPlayConfig();
    const GameScreenPlayConfig* GetGameScreenPlayConfigForKey(std::string_view key) const;
    const GameScreenPlayConfig* CurrentGameScreenPlayConfig() const;
    const std::string& CurrentGameScreenConfigKey() const { return currentScreenKey_; }
    void SetCurrentGameScreenConfigKey(std::string_view key) { currentScreenKey_ = key; }

    // --- Growth: all 0 without a scenario ---

    float ComputeUpgradeShengWangLevelMonth(int lv) const;
    static float ComputeUpgradeShengWangLevelMonth(int lv, int gameTimes);
    int ComputeUpgradeShengWangLevelCount(int lv) const;
    static int ComputeUpgradeShengWangLevelCount(int lv, int gameTimes, int swBaseValue, float swValue,
                                                 int xiakeNumber);

    // Experience toward the next level of an attribute.
    int ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv) const;
    static int ComputeAptitudelevelUpgradeLevelExp(int aptitudeLv, int lv, float aptitudeValue, int gameTimes,
                                                   int expBaseValue, float expValue, float expAdjustValue);
    static int ComputeAttributeLevelUpgradeExp(int lv, int expBaseValue, float expValue, int gameTimes);

    // What an action point brings.
    int ComputeCurrentShengWangLevelEveryExectionRewardExp(int lv) const;
    static int ComputeCurrentShengWangLevelEveryExectionRewardExp(int lv, int expBaseValue, float expValue);
    int ComputeCurrentShengWangLevelEveryExectionRewardMoney(int lv) const;
    static int ComputeCurrentShengWangLevelEveryExectionRewardMoney(int lv, int moneyBaseValue,
                                                                    float moneyValue);
    int ComputeCurrentShengWangLevelEveryExectionRewardShengWang(int lv) const;
    static int ComputeCurrentShengWangLevelEveryExectionRewardShengWang(int lv, int shengwangBaseValue,
                                                                        float shengwangValue);
    // By the numbers of fame, though it is experience.
    int ComputeCurrentShengWangLevelTravelFinishExp(int travelPoint, int lv) const;
    static int ComputeCurrentShengWangLevelEveryTravelRewardExp(int travelPoint, int lv,
                                                                int shengwangBaseValue, float shengwangValue);

    // --- People: what they learn, win and cost ---

    static int ComputeLearnSkillRewarExp(int lv, float attr);  // of a skill at that level, up to 5
    static int ComputeLearnWuXueRewarExp(float attr, float requirementAttr);

    Money ComputeXiaKeWage(HallvarIdentityLevel identityLv, int sumAttribute) const;

    int ComputeBattleExp(int lv, float adjustValue, int memberLv) const;
    int ComputeBattleMoney(int lv, float adjustValue, int memberLv) const;
    int ComputeBattleShengWang(int shengwangLv) const;
    int ComputeBloodMoney(int swL, int count) const;  // for the families of the dead

    // --- Places: their rank from 1 to 5 by scale, and what goes by it ---

    int ComputeTerritoryScaleRangeLv(int currentScaleLv) const;
    int ComputeTerritorySkillTeachLv(int currentScaleLv) const;
    int ComputeTransactionGoodsCount(int currentScaleLv) const;
    int ComputeRanQingTransactionGoodsCount(int currentScaleLv) const;
    int ComputeTransactionRefreshCountEveryMonth(int currentScaleLv) const;
    int ComputeTheaterMovieCount(int currentScaleLv) const;

    static int ComputeTerritoryLocationScaleLvUpgradeEXP(int currentScaleLv);
    static int ComputeTerritoryLocationInitScaleLv(int shengwangLv);
    static int ComputeTerritoryLocationInvestmentSpendMoney(float scaleRewardValue, int currentScaleLv,
                                                            int money);
    static int ComputeTerritoryLocationInvestmentToExp(int spendMoney, float scaleRewardValue);
    static int ComputeTerritoryLocationRenQingReward(int investmentMoney);
    static int ComputeTerritoryLocationRenQingRewardEveryXun(float scaleRewardValue, int currentScaleLv);
    static int ComputeTerritoryLocationExtensionCost(int buildingCost, int extensionCount, float v);
    static int ComputeCollectResWorthUpLimit(int currentScaleLv, int exUp);
    static float ComputeCollectResWorthUpLimitAddition(int skillLv);
    static float ComputeCollectResExpReduce(int currentScaleLv);

    // --- Trade ---

    float GetCurrentFactionTransactionPriceValue(int relation) const;
    static int ComputeRanQingTransactionGoodsCount2Faction(int fLv);
    static int ComputeTransactionGoodsWorthLimitEvery(int currentScaleLv);
    static int ComputeFactionTransactionGoodsWorthLimitEvery(int fLv, int sLv);
    static int ComputePersonnelTransactionGoodsWorthLimitEvery(int shengwangLv);
    static int ComputeTransactionInitialMoney(int currentScaleLv);
    static int ComputeTransactionInitialMoneyFaction(int fLv, int sLv);

  private:
    void ChooseScenario();
    int OfRank(const std::vector<int32_t>& values, int currentScaleLv) const;

    std::shared_ptr<const VellmoorGameConfig> gameConfig_;
    std::shared_ptr<const GameStringKeyConfig> stringKeyConfig_;
    std::string currentScreenKey_;
    Scenarios scenarios_;
    std::map<std::string, Scenario, std::less<>> scenariosByKey_;  // they stay until others are loaded
};

}  // namespace Vellmoor

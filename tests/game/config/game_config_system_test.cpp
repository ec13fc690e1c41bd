/*
 * Starts the configuration from small packed games and checks which scenario it picks and what its
 * formulas yield. Start, from the base class, packs the settings, one VellmoorGameConfig and the
 * scenarios, and then runs OnInit. The static formulas get all their numbers as arguments; the
 * others read them from the loaded configuration, and some also need a current scenario.
 */
#include "game/config/game_config_system.h"

#include "game/config/small_game.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {
namespace {

using Config = GameConfigSystem;

class Configuration : public SmallGame {};

TEST_F(Configuration, KnowsItsScenariosAndPlaysTheOneOfTheRun) {
    // Start adds the scenario "first" by itself, so this makes two.
    auto& system =
        Start("defaultTestScreenPly='first'>", {{"b", "<GameScreenPlayConfig screenKey='second'/>"}});
    EXPECT_EQ(system.GetAllGameScreenPlayConfig().size(), 2);
    EXPECT_EQ(system.CurrentGameScreenPlayConfig()->screenKey, "first");
    EXPECT_EQ(system.GetGameScreenPlayConfigForKey("third"), nullptr);

    // The key of the run goes before the default "first". Clear drops the loaded configuration,
    // which can't be read again until OnInit has run.
    GameRuntimeData::Instance()->SetCurrentGameScreenPlayKey("second");  // as after a load
    system.Clear();
    EXPECT_THROW(system.GameConfig(), EmptyReferenceError);
    system.OnInit();
    EXPECT_EQ(system.CurrentGameScreenPlayConfig()->screenKey, "second");

    GameRuntimeData::Instance()->SetCurrentGameScreenPlayKey("");  // as for a new game
    system.OnInit();
    EXPECT_EQ(system.CurrentGameScreenPlayConfig()->screenKey, "first");
}

TEST_F(Configuration, RefusesToStartWithoutOneToPlay) {
    // The setting names no configuration file, so OnInit logs the error and throws.
    Add("configs", {{ConStr::VellmoorGameConfigSetting, "<VellmoorGameConfigSetting/>"}});
    EXPECT_THROW(Config::Instance().OnInit(), Error);
    EXPECT_THAT(Errors(), testing::ElementsAre("当前全局配置为空！！"));
}

TEST_F(Configuration, RefusesTwoScenariosOfOneName) {
    // The files have different names; it is the equal screenKey that is refused.
    EXPECT_THROW(Start(">", {{"b", "<GameScreenPlayConfig screenKey='first'/>"}}), IndexError);
}

// Worked out by hand.
TEST(Formulas, NeedNoConfiguration) {
    EXPECT_EQ(Config::ComputeTerritoryLocationScaleLvUpgradeEXP(1), 100);
    EXPECT_EQ(Config::ComputeTerritoryLocationScaleLvUpgradeEXP(20), 230);
    EXPECT_EQ(Config::ComputeCollectResExpReduce(1), 200);
    EXPECT_EQ(Config::ComputeLearnWuXueRewarExp(80, 100), 7);
    EXPECT_EQ(Config::ComputeLearnWuXueRewarExp(150, 100), 13);
    EXPECT_EQ(Config::ComputeTerritoryLocationInvestmentSpendMoney(1, 1, 499), 10);
    // 500 begins the next step of the price, while 499 still belongs to the one before.
    EXPECT_EQ(Config::ComputeTerritoryLocationInvestmentSpendMoney(1, 1, 500), 20);
    // A half goes to the even neighbour, here down to 62.
    EXPECT_EQ(Config::ComputeTerritoryLocationInvestmentToExp(25, 4), 62);  // 62.5
    EXPECT_EQ(Config::ComputeTerritoryLocationInvestmentToExp(0, 0), 0);
    EXPECT_EQ(Config::ComputeTerritoryLocationExtensionCost(1000, 2, 1), 625);
    EXPECT_EQ(Config::ComputeCollectResWorthUpLimit(14, 1), 28);
    EXPECT_EQ(Config::ComputeTransactionInitialMoney(10), 182);  // 10^1.72 = 52.48
    EXPECT_EQ(Config::ComputeTransactionInitialMoneyFaction(2, 3), 440);
    EXPECT_EQ(Config::ComputeUpgradeShengWangLevelMonth(1, 35), 1);
    EXPECT_FLOAT_EQ(Config::ComputeUpgradeShengWangLevelMonth(3, 36), 2.5335f);
    EXPECT_EQ(Config::ComputeUpgradeShengWangLevelCount(2, 36, 5, 1.2f, 2), 162);  // 120 x 1.2 x 1.1255
    EXPECT_EQ(Config::ComputeAttributeLevelUpgradeExp(1, 20, 1.12f, 36), 113);     // 240 / 2.12275
    EXPECT_EQ(Config::ComputeAptitudelevelUpgradeLevelExp(2, 1, 0.5f, 36, 20, 1.12f, 1.5f), 84);
    EXPECT_EQ(Config::ComputeCurrentShengWangLevelEveryTravelRewardExp(3, 3, 5, 1.2f), 42);
    // The counts fit 2 + 2 x level with the level held between 1 and 5: level 4 gives 10, 0 counts
    // as 1, and 7 counts as 5.
    for (auto [level, count] : std::map<int, int>{{0, 4}, {1, 4}, {2, 6}, {4, 10}, {5, 12}, {7, 12}})
        EXPECT_EQ(Config::ComputeRanQingTransactionGoodsCount2Faction(level), count);
}

TEST_F(Configuration, TurnsItsNumbersIntoWagesPricesAndRewards) {
    auto& system = Start(
        R"(defaultTestScreenPly='first' CONFIG_CONST_XiaKeBaseWage='20' CONFIG_CONST_XiaKeWageValue='0.35'
        CONFIG_CONST_ExpRewardGrowthValue='1.5' CONFIG_CONST_ExpRewardBase='20' CONFIG_CONST_MoneyRewardGrowthValue='1.5'
        CONFIG_CONST_ShengWangRewardGrowthValue='1.5' CONFIG_CONST_ShengWangRewardBase='5' teachSkillLv='1 2 3 4 5'>
        <CONFIG_CONST_XiaKeWagePostValues type='HeXin' value='9'/>
        <CONFIG_CONST_XiaKeWagePostValues type='HeXin' value='1.25'/>
        <TraitSkillLevelRequirement>60 4.9</TraitSkillLevelRequirement>
        <factionRelationTransactionPriceValue>-10 2</factionRelationTransactionPriceValue>
        <factionRelationTransactionPriceValue>50 0.5</factionRelationTransactionPriceValue>
        <factionRelationTransactionPriceValue>0 1</factionRelationTransactionPriceValue>
        <territoryScaleLvRange>5 99</territoryScaleLvRange> <territoryScaleLvRange>7 99</territoryScaleLvRange>
        <territoryScaleLvRange>7 99</territoryScaleLvRange> <territoryScaleLvRange>7 99</territoryScaleLvRange>
        <territoryScaleLvRange>7 99</territoryScaleLvRange> <territoryScaleLvRange>7 99</territoryScaleLvRange>)");
    // The wage is 20 + 187 x 0.35 = 85.45. For HeXin the later of the two entries counts: 85.45 x
    // 1.25 = 106.8125, cut to 106 and 81 hundredths. NeiMen has no entry and keeps the plain wage;
    // as a float it lies just below 85.45, so cutting leaves 44.
    EXPECT_EQ(system.ComputeXiaKeWage(HallvarIdentityLevel::HeXin, 187), (Money{106, 81}));
    EXPECT_EQ(system.ComputeXiaKeWage(HallvarIdentityLevel::NeiMen, 187), (Money{85, 44}));

    // Level 1 lies in none of the six ranges and still gets 1. Level 5 lies in the first alone,
    // and level 7 in all of them, which gives the last of the five teaching levels.
    EXPECT_EQ(system.ComputeTerritorySkillTeachLv(1), 1);
    EXPECT_EQ(system.ComputeTerritorySkillTeachLv(5), 1);
    EXPECT_EQ(system.ComputeTerritorySkillTeachLv(7), 5);

    // The entries are taken in their order of -10, 50, 0 and aren't sorted. A relation of 60
    // reaches all three and gets the price of the last, 1 and not 0.5; -50 reaches none and gets
    // 2.
    for (auto [relation, price] : std::map<int, float>{{-50, 2.f}, {-10, 2.f}, {20, 1.f}, {60, 1.f}})
        EXPECT_EQ(system.GetCurrentFactionTransactionPriceValue(relation), price) << relation;

    // 20 x 1.5 x 0.25 = 7.5 goes up to 8 and the 22.5 below goes down to 22, because halves are
    // rounded to the even number.
    EXPECT_EQ(system.ComputeBattleExp(2, 0.25f, 1), 8);  // 7.5
    EXPECT_EQ(system.ComputeBattleShengWang(2), 8);
    EXPECT_EQ(system.ComputeBloodMoney(3, 1), 22);  // 22.5
    EXPECT_EQ(Config::ComputeLearnSkillRewarExp(1, 4), 10);
    EXPECT_THROW(Config::ComputeLearnSkillRewarExp(2, 4), IndexError);

    EXPECT_EQ(system.ComputeCurrentShengWangLevelEveryExectionRewardExp(2), 30);
    EXPECT_EQ(system.ComputeCurrentShengWangLevelTravelFinishExp(3, 2), 42);
    // Without a current scenario these formulas answer 0 instead of throwing, so this must come
    // after the checks that need one.
    system.SetCurrentGameScreenConfigKey("none");
    EXPECT_EQ(system.ComputeCurrentShengWangLevelEveryExectionRewardExp(2), 0);
    EXPECT_EQ(system.ComputeUpgradeShengWangLevelMonth(2), 0);
    EXPECT_EQ(system.ComputeAptitudelevelUpgradeLevelExp(2, 2), 0);
}

}  // namespace
}  // namespace Vellmoor

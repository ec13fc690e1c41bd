/*
 * Writes a text with one row for each formula and one column for each level, separated by tabs.
 * SHOW makes two things of one expression: the label of the row and a function of lv that calls
 * the system. Table runs that function for each level and formats the result by its type through
 * the Shown overloads. FormulaTable sets the system up first, and the rows come out in the order
 * in which they are added.
 */
#include "game/config/formula_table.h"

#include "base/numbers.h"
#include "game/config/game_config_system.h"

namespace Vellmoor {

namespace {

// The same for every row, so rows by fame run on past its highest level, 10.
constexpr int levels = 20;

std::string Shown(int number) {
    return std::to_string(number);
}
std::string Shown(float number) {
    // A tie goes to the even digit: 0.125 becomes 0.12.
    return ToText(RoundHalfToEven(number, 2));
}
std::string Shown(Money wage) {
    // A hundred wen count as one liang: 3 liang and 25 wen become 3.25. Without the conversion to
    // float, the division would drop the wen.
    return Shown(static_cast<float>(wage.liang) + static_cast<float>(wage.wen) / 100);
}

class Table {
  public:
    // The heading is added like a formula, so its columns line up with those of the rows below.
    Table() {
        Add("lv", [](int lv) { return lv; });
    }

    template <class Formula>
    void Add(const char* name, Formula formula) {
        text_ += name;
        for (int lv = 1; lv <= levels; ++lv) text_ += "\t" + ValueOf(formula, lv);
        text_ += "\n";
    }
    // Moves the text out, so it has to be the last call on a table.
    std::string Take() { return std::move(text_); }

  private:
    template <class Formula>
    static std::string ValueOf(Formula& formula, int lv) {
        // A level that raises IndexError costs only its own cell. Any other error ends the whole
        // table.
        try {
            return Shown(formula(lv));
        } catch (const IndexError&) {
            return "-";
        }
    }

    std::string text_;
};

}  // namespace

// The formula itself, with the level as its argument or among others.
#define SHOW(formula) table.Add(#formula, [&](int lv) { return system.Compute##formula; })

std::string FormulaTable() {
    auto& system = GameConfigSystem::Instance();
    // Loads the settings again and also chooses the scenario anew, which replaces a key set
    // through SetCurrentGameScreenConfigKey.
    system.OnInit();
    Table table;

    SHOW(UpgradeShengWangLevelMonth(lv));
    SHOW(UpgradeShengWangLevelCount(lv));
    SHOW(CurrentShengWangLevelEveryExectionRewardExp(lv));
    SHOW(CurrentShengWangLevelEveryExectionRewardMoney(lv));
    SHOW(CurrentShengWangLevelEveryExectionRewardShengWang(lv));
    SHOW(CurrentShengWangLevelTravelFinishExp(3, lv));
    SHOW(AptitudelevelUpgradeLevelExp(1, lv));
    SHOW(AptitudelevelUpgradeLevelExp(5, lv));
    SHOW(AptitudelevelUpgradeLevelExp(10, lv));
    // Here the aptitude varies and the attribute level stays at 5, the reverse of the three rows
    // above.
    SHOW(AptitudelevelUpgradeLevelExp(lv, 5));

    SHOW(LearnSkillRewarExp(lv, 8));
    SHOW(LearnWuXueRewarExp(static_cast<float>(lv), 8));
    SHOW(XiaKeWage(HallvarIdentityLevel::NeiMen, lv * 5));
    SHOW(XiaKeWage(HallvarIdentityLevel::ZhangLao, lv * 5));
    SHOW(BattleExp(lv, 1, 3));
    SHOW(BattleMoney(lv, 1, 3));
    SHOW(BattleShengWang(lv));
    SHOW(BloodMoney(lv, 1));

    // Scale grows faster than the columns: times 3, they cover 3 to 60.
    SHOW(TerritoryScaleRangeLv(lv * 3));
    SHOW(TerritorySkillTeachLv(lv * 3));
    SHOW(TransactionGoodsCount(lv * 3));
    SHOW(RanQingTransactionGoodsCount(lv * 3));
    SHOW(TransactionRefreshCountEveryMonth(lv * 3));
    SHOW(TheaterMovieCount(lv * 3));
    SHOW(TerritoryLocationScaleLvUpgradeEXP(lv));
    SHOW(TerritoryLocationInitScaleLv(lv));
    SHOW(TerritoryLocationInvestmentSpendMoney(6, lv, 500));
    SHOW(TerritoryLocationInvestmentToExp(lv * 100, 6));
    SHOW(TerritoryLocationRenQingReward(lv * 100));
    SHOW(TerritoryLocationRenQingRewardEveryXun(6, lv));
    SHOW(TerritoryLocationExtensionCost(200, lv, 1));
    SHOW(CollectResWorthUpLimit(lv, 0));
    SHOW(CollectResWorthUpLimitAddition(lv));
    SHOW(CollectResExpReduce(lv));

    // Written out because SHOW puts Compute before the name, and this one starts with Get. The
    // relation runs from -100 in the first column to 90 in the last.
    table.Add("GetCurrentFactionTransactionPriceValue(lv * 10 - 110)",
              [&](int lv) { return system.GetCurrentFactionTransactionPriceValue(lv * 10 - 110); });
    SHOW(RanQingTransactionGoodsCount2Faction(lv));
    SHOW(TransactionGoodsWorthLimitEvery(lv));
    SHOW(FactionTransactionGoodsWorthLimitEvery(lv, 1));
    SHOW(PersonnelTransactionGoodsWorthLimitEvery(lv));
    SHOW(TransactionInitialMoney(lv));
    SHOW(TransactionInitialMoneyFaction(lv, 1));
    return table.Take();
}

}  // namespace Vellmoor

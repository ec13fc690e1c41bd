// What places grow by, give and cost, and what is traded there.
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"

namespace Vellmoor {

namespace {

// Rounding flattens the first steps: levels 1 and 2 both give 10, level 3 gives 11.
int ScaleStep(int scaleLv) {
    return Round(Power(1.045f, scaleLv - 1) * 10);
}

}  // namespace

int GameConfigSystem::ComputeTerritoryScaleRangeLv(int currentScaleLv) const {
    auto scale = static_cast<float>(currentScaleLv);
    auto holds = [scale](engine::Vector2 range) { return range.x <= scale && scale <= range.y; };
    // The rank is the number of ranges that hold the scale, both ends included, so the ranges have
    // to overlap for a rank above 1. With 1 to 100, 20 to 100 and 50 to 100, scale 30 is of rank
    // 2. A scale outside all of them still gets rank 1.
    auto count = std::ranges::count_if(GameConfig().territoryScaleLvRange, holds);
    return std::clamp(static_cast<int>(count), 1, 5);
}

int GameConfigSystem::OfRank(const std::vector<int32_t>& values, int currentScaleLv) const {
    // The rank is at least 1, so rank - 1 below can't wrap around. A list shorter than the rank
    // raises an error instead of falling back to its last entry.
    auto rank = static_cast<size_t>(ComputeTerritoryScaleRangeLv(currentScaleLv));
    if (rank > values.size())
        throw IndexError("a place of rank " + std::to_string(rank) + " has no value there");
    return values[rank - 1];
}

int GameConfigSystem::ComputeTerritorySkillTeachLv(int currentScaleLv) const {
    return OfRank(GameConfig().teachSkillLv, currentScaleLv);
}
int GameConfigSystem::ComputeTransactionGoodsCount(int currentScaleLv) const {
    return OfRank(GameConfig().transactionGoodsCount, currentScaleLv);
}
int GameConfigSystem::ComputeRanQingTransactionGoodsCount(int currentScaleLv) const {
    return OfRank(GameConfig().renQingGoodsCount, currentScaleLv);
}
int GameConfigSystem::ComputeTransactionRefreshCountEveryMonth(int currentScaleLv) const {
    return OfRank(GameConfig().transacionRefreshCtrCount, currentScaleLv);
}
int GameConfigSystem::ComputeTheaterMovieCount(int currentScaleLv) const {
    return OfRank(GameConfig().waSheMovieCount, currentScaleLv);
}

int GameConfigSystem::ComputeTerritoryLocationScaleLvUpgradeEXP(int currentScaleLv) {
    // The step is rounded before it is multiplied, so the result is a multiple of ten: 110 at
    // level 3, not 109.
    return ScaleStep(currentScaleLv) * 10;
}
int GameConfigSystem::ComputeTerritoryLocationInitScaleLv(int shengwangLv) {
    return shengwangLv * 5 + 10;
}

int GameConfigSystem::ComputeTerritoryLocationInvestmentSpendMoney(float scaleRewardValue, int currentScaleLv,
                                                                   int money) {
    // The price is rounded first and then taken once more for each full 500 of money: 499 pays it
    // once, 500 twice, 1200 three times.
    return Round(scaleRewardValue * 10 * Power(1.025f, currentScaleLv - 1)) * (money / 500 + 1);
}
int GameConfigSystem::ComputeTerritoryLocationInvestmentToExp(int spendMoney, float scaleRewardValue) {
    // Widened to 64 bits so that ten times a large sum doesn't overflow. The reward value divides
    // here and multiplies in the price, so it cancels out: one price paid at scale level 1 gives
    // about 100 experience whatever that value is.
    return Round(static_cast<float>(int64_t{spendMoney} * 10) / scaleRewardValue);
}
int GameConfigSystem::ComputeTerritoryLocationRenQingReward(int investmentMoney) {
    return investmentMoney / 5;
}
int GameConfigSystem::ComputeTerritoryLocationRenQingRewardEveryXun(float scaleRewardValue,
                                                                    int currentScaleLv) {
    return Round(static_cast<float>(currentScaleLv) * scaleRewardValue * 4 / 5);
}
int GameConfigSystem::ComputeTerritoryLocationExtensionCost(int buildingCost, int extensionCount, float v) {
    // The first extension has the factor 1 and each further one adds a quarter: the third, of a
    // building that costs 100, comes to 100 * 0.5 * 1.5 = 75 when v is 1.
    float further = static_cast<float>(extensionCount - 1) * 0.25f + 1;
    return Round(static_cast<float>(buildingCost) * 0.5f * further * v);
}

int GameConfigSystem::ComputeCollectResWorthUpLimit(int currentScaleLv, int exUp) {
    // The whole-number division lets the limit rise only at every fifth level: levels 1 to 4 give
    // 10 and level 10 gives 14. Each exUp adds that rounded amount once more.
    return Round(Power(1.2f, currentScaleLv / 5) * 10) * (exUp + 1);
}
float GameConfigSystem::ComputeCollectResWorthUpLimitAddition(int skillLv) {
    return static_cast<float>(skillLv) * 0.1f;
}
float GameConfigSystem::ComputeCollectResExpReduce(int currentScaleLv) {
    return static_cast<float>(ScaleStep(currentScaleLv) * 20);
}

float GameConfigSystem::GetCurrentFactionTransactionPriceValue(int relation) const {
    const auto& prices = GameConfig().factionRelationTransactionPriceValue;
    if (prices.empty()) throw IndexError("no relation has a price");
    // A relation below every threshold gets the price of the first entry.
    float price = prices.front().y;
    for (const auto& from : prices) {
        // The loop doesn't stop at a match, so the last fitting entry wins and the list must stand
        // in ascending order of x. With (0, 1.2), (50, 1.0) and (80, 0.8), relation 60 gives 1.0.
        if (from.x <= static_cast<float>(relation)) price = from.y;
    }
    return price;
}

int GameConfigSystem::ComputeRanQingTransactionGoodsCount2Faction(int fLv) {
    return std::clamp(fLv, 1, 5) * 2 + 2;
}
int GameConfigSystem::ComputeTransactionGoodsWorthLimitEvery(int currentScaleLv) {
    return currentScaleLv * 2 + 5;
}
int GameConfigSystem::ComputeFactionTransactionGoodsWorthLimitEvery(int fLv, int sLv) {
    return fLv * 30 + sLv * 10 + 10;
}
int GameConfigSystem::ComputePersonnelTransactionGoodsWorthLimitEvery(int shengwangLv) {
    return shengwangLv * 20 + 40;
}

int GameConfigSystem::ComputeTransactionInitialMoney(int currentScaleLv) {
    // The 130 is added before the fraction is cut: level 1 starts with 131, level 10 with 182.
    return TruncateToInt(Power(static_cast<float>(currentScaleLv), 1.72f) + 130);
}
int GameConfigSystem::ComputeTransactionInitialMoneyFaction(int fLv, int sLv) {
    return fLv * sLv * 40 + 200;
}

}  // namespace Vellmoor

/*
 * Reckons what a place yields and costs in ten days. A column of the building's table is
 * multiplied by the scale, then by a factor from the steward's attribute, rounded, and at last
 * changed by the trigger effects of the place. Money, upkeep and what the steward keeps for
 * himself come together in an account. Scale and effects travel as a pair, so the same formulas
 * serve a place as it is and one that is merely imagined.
 */
#include "territory/economy/location_income.h"

#include <optional>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"
#include "places/houses.h"
#include "places/location_effects.h"
#include "role/attributes/base_attributes.h"
#include "role/purse/wage.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/effects/trigger_sums.h"
#include "sect/hallvar_system.h"
#include "sect/standing/stability.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/territory_build_feature.h"

namespace Vellmoor {

namespace {

const GameStringKeyConfig& Words() {
    return GameStringKeyConfig::StringKey();
}

using Steward = Shared<RoleSP>;

Steward StewardOf(TerritoryLocationSP& location) {
    auto key = location.GarrisonRole();
    return key.empty() ? nullptr : System<XiaKeSystem>().GetGlobalXiaKeForKey(key, false);
}

// A steward's attribute, or what stands in for it where there is none.
float OfSteward(const Steward& steward, const Text& attribute, float withoutSteward) {
    return steward ? XiaKeExtension::GetXiaKBaseAttributeFinalNumber(*steward, attribute) : withoutSteward;
}

using Effects = GameScriptTriggerMachine;

// What they make of an amount.
float With(Effects& machine, float amount, const Text& key) {
    int percent = Get_TRGT1BuildEarningsAddPer_Number(machine, key) -
                  Get_TRGT1BuildEarningsDecrPer_Number(machine, key);
    int more =
        Get_TRGT1BuildEarningsAdd_Number(machine, key) - Get_TRGT1BuildEarningsDecr_Number(machine, key);
    // The flat part is added first, so the percentage works on it, too: 100 with 10 more and 20
    // percent gives 1.2 * 110 = 132.
    return (1 + static_cast<float>(percent) * 0.01f) * (amount + static_cast<float>(more));
}

int Earnings(Effects& effects, int amount, const Text& key) {
    // Effects that take away more than there is leave zero, so an income never turns into a cost,
    // nor upkeep into an income.
    return std::max(0, Round(With(effects, static_cast<float>(amount), key)));
}

// A place as it is, or as it would be.
struct Shape {
    int scale;
    // A reference: the machine has to outlive the shape.
    Effects& effects;
};
Shape ShapeOf(TerritoryLocationSP& location) {
    return {FinalScaleLv(location), TriggerMachineOf(location)};
}

// Adds to the machine that it is given, so whoever just wants to try a feature out must pass a
// separate one. An empty or unknown feature changes nothing.
void AddFeature(Effects& effects, std::string_view feature) {
    if (auto row = feature.empty() ? nullptr : TerritoryBuildFeature::GetTerritoryBuildFeature(feature))
        effects.AddTriggerLines(Lines(row->effectTriggers));
}
int ScaleFrom(Effects& effects) {
    return Get_TRGT1BuildAttrAdd_Number(effects, Words().BuildAttr_Scale);
}

float YieldAt(int scale, const Text& column) {
    return column.empty() ? 0 : FromText<float>(column) * static_cast<float>(scale);
}

// What the building gives at its scale. Nothing where the column is empty: then effects add nothing, either.
std::optional<float> Yield(TerritoryLocationSP& location, int scale, Text BuildingStructure::*column) {
    auto structure = location.GetBuildingStructure();
    // A column of "0" is still a yield, and flat effects can add to it.
    if (!structure || ((*structure).*column).empty()) return std::nullopt;
    return YieldAt(scale, (*structure).*column);
}
std::optional<float> Yield(TerritoryLocationSP& location, Text BuildingStructure::*column) {
    return Yield(location, FinalScaleLv(location), column);
}

float Profit(const TerritoryLocationSP& location) {
    auto structure = location.GetGeographicalStructure();
    return structure ? structure->ProfitValue() : 0;
}

// Rounds twice, before the effects and after them. With a yield of 50 and an attribute of 50 the
// factor is 2, so Circum gives 50 / 5 * 2 = 20 and Hallvar 50 * 2 = 100. Other types start from
// zero, but their effects still count.
int MoneyWith(TerritoryLocationSP& location, const Steward& steward, Shape shape) {
    auto yield = Yield(location, shape.scale, &BuildingStructure::moneyRewardValue);
    if (!yield) return 0;
    float money = 0;
    // A yield was found, so there is a structure to ask for its type.
    switch (location.GetBuildingStructure()->StructureType()) {
        case BuildingStructureType::Circum:
            money = *yield / 5 * (OfSteward(steward, Words().ZhiHui, 0) * 0.02f + 1);
            break;
        case BuildingStructureType::Hallvar:
            money = *yield * (OfSteward(steward, Words().ZhiHui, 1) * 0.02f + 1);
            break;
        default:
            break;
    }
    return Earnings(shape.effects, Round(money), Words().BuildEarnings_Money);
}

int UpkeepWith(TerritoryLocationSP& location, const Steward& steward, Shape shape) {
    auto yield = Yield(location, shape.scale, &BuildingStructure::maintenanceValue);
    if (!yield) return 0;
    // The steward's factor divides here: an attribute of 50 makes it 2 and halves the upkeep.
    // Without a steward it is 1, and the full amount stays.
    float thrift = OfSteward(steward, Words().GuanLi, 0) * 0.02f + 1;
    return Earnings(shape.effects, Round(*yield / thrift), Words().BuildEarnings_Cost);
}

constexpr int wenOfLiang = 100;

// The less stable the sect, the more of the money sticks to his fingers.
int WenKeptBy(RoleSP& steward, int liang) {
    // Squared, so unrest tells more the further stability falls: at 100 it is 10 and adds one
    // percent to his own rate, at 0 it is 20 and adds four. The clamp keeps his share between
    // nothing and the whole income.
    float unrest = static_cast<float>(200 - GetHallvarWenDing()) * 0.1f;
    float rate = std::clamp(unrest * unrest / 100 * 0.01f + XiaKeExtension::GetTanWuLv(steward), 0.0f, 1.0f);
    return TruncateToInt(rate * static_cast<float>(liang * wenOfLiang));
}

bool IsOfSect(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    return structure && structure->StructureType() == BuildingStructureType::Hallvar;
}

PlaceAccount AccountAt(TerritoryLocationSP& location, const Steward& steward, Shape shape) {
    PlaceAccount account{.income = MoneyWith(location, steward, shape)};
    if (!IsOfSect(location)) return account;  // its owner keeps it up, and his own people count the money
    account.upkeep = UpkeepWith(location, steward, shape);
    // Taken from the income after effects, so he has his share of what they add, too.
    if (steward) account.keptWen = WenKeptBy(*steward, account.income);
    return account;
}

}  // namespace

int PlaceAccount::Received() const {
    // Counted in wen and cut down to whole liang: of an income of 50 with 50 wen kept, (5000 - 50)
    // / 100 leaves 49. Even a single wen kept costs the sect a liang.
    return (income * wenOfLiang - keptWen) / wenOfLiang;
}

// Doesn't ask whether the place stands or has a steward. That is what makes it fit for ruins and
// for candidates; AccountOf asks first.
PlaceAccount AccountWith(TerritoryLocationSP& location, const Steward& steward) {
    return AccountAt(location, steward, ShapeOf(location));
}

int GainOfExtension(TerritoryLocationSP& house, int scale, std::string_view feature) {
    auto now = ShapeOf(house);
    // The feature goes into this machine, while the present shape keeps using the one of the
    // house.
    auto effects = ExportTriggerMachine(house);
    AddFeature(effects, feature);
    // Just the difference between the two machines is added, so scale effects that the house has
    // already cancel out. From scale 5, an extension by 2 and effects that rise from 1 to 3 lead
    // to 5 + 2 + 3 - 1 = 9.
    Shape later{now.scale + scale + ScaleFrom(effects) - ScaleFrom(now.effects), effects};
    auto steward = StewardOf(house);
    // The same steward on both sides, so the difference comes from the extension alone.
    return AccountAt(house, steward, later).Gain() - AccountAt(house, steward, now).Gain();
}

PlaceAccount AccountOf(TerritoryLocationSP& location) {
    bool pays = IsOfSect(location) ? IsStanding(location)
                                   : location.PropertyType == TerritoryPropertyType::ZhouBian &&
                                         !location.GarrisonRole().empty();
    // A place that doesn't pay gives an account of zeros, which callers can add up without asking.
    return pays ? AccountWith(location, StewardOf(location)) : PlaceAccount();
}

int ComputeLocationMoneyInComeEveryXun(TerritoryLocationSP& location) {
    return MoneyWith(location, StewardOf(location), ShapeOf(location));
}

int ComputeLocationShengWangInComeEveryXun(TerritoryLocationSP& location) {
    auto yield = Yield(location, &BuildingStructure::shengwangRewardValue);
    if (!yield) return 0;
    float factor = OfSteward(StewardOf(location), Words().ZhiHui, 0) * 0.02f + 1;
    return Earnings(TriggerMachineOf(location), Round(factor * *yield), Words().BuildEarnings_ShengWang);
}

int ComputeLocationRenCaiPointInComeEveryXun(TerritoryLocationSP& location) {
    auto yield = Yield(location, &BuildingStructure::rencaiPointRewardValue);
    if (!yield) return 0;
    // Starts from 2, where fame starts from 1: a yield of 10 gives 20 without a steward, and 30
    // with an attribute of 50.
    float factor = OfSteward(StewardOf(location), Words().ZhiHui, 0) * 0.02f + 2;
    return Earnings(TriggerMachineOf(location), Round(factor * *yield), Words().HallvarAttr_RenCaiPoint);
}

int ComputeLocationRenCaiPoint(TerritoryLocationSP& location) {
    auto yield = Yield(location, &BuildingStructure::rencaiPointRewardValue);
    // Goes through With directly, so neither the steward's factor nor the lower bound of Earnings
    // applies.
    return yield ? Round(With(TriggerMachineOf(location), *yield, Words().HallvarAttr_RenCaiPoint)) : 0;
}

int ComputeLocationMaintenanceCostEveryXun(TerritoryLocationSP& location) {
    return UpkeepWith(location, StewardOf(location), ShapeOf(location));
}

int ComputeLocationRewardExpEveryXun(TerritoryLocationSP& location) {
    auto scale = static_cast<float>(FinalScaleLv(location));
    // A quarter of the scale, and a tenth more for each level of fame above the first: scale 40
    // gives 10 at level 1, and 40 * 0.25 * 1.21, rounded to 12, at level 3.
    return Round(scale * 0.25f * Power(1.1f, System<HallvarSystem>().GetShengWangLv() - 1));
}

HouseIncome IncomeOfNewHouse(const BuildingStructure& structure, const std::vector<std::string>& features) {
    Effects effects;
    // All features have to be in the machine before the scale is read from it, because they may
    // raise the scale as well as the earnings.
    for (const auto& feature : features) AddFeature(effects, feature);
    int scale = structure.InitScale() + ScaleFrom(effects);
    auto earns = [&](const Text& column, const Text& key) {
        return column.empty() ? 0 : Earnings(effects, Round(YieldAt(scale, column)), key);
    };
    return {.money = earns(structure.moneyRewardValue, Words().BuildEarnings_Money),
            .fame = earns(structure.shengwangRewardValue, Words().BuildEarnings_ShengWang),
            .upkeep = earns(structure.maintenanceValue, Words().BuildEarnings_Cost)};
}

std::string WhatScaleRaises(const TerritoryLocationSP& location) {
    if (!IsStanding(location)) return "";
    auto structure = location.GetBuildingStructure();
    std::vector<std::string> raised;
    auto add = [&](const Text& column, const char* what) {
        // Scale 1 is enough to see whether the column gives anything; an empty one counts as zero.
        if (YieldAt(1, column) > 0) raised.emplace_back(what);
    };
    add(structure->moneyRewardValue, "收入");
    add(structure->shengwangRewardValue, "声望");
    add(structure->wendingRewardValue, "稳定");
    add(structure->rencaiPointRewardValue, "人才点数");
    return raised.empty() ? "" : Format("越大，{0}越高", {Join(raised, "、")});
}

int ComputeLocationInvestmentSpendMoneyEveryXun(TerritoryLocationSP& location) {
    return GameConfigSystem::ComputeTerritoryLocationInvestmentSpendMoney(
        Profit(location), FinalScaleLv(location), location.InvestmentCapital());
}

int ComputeLocationInvestmentToLocationExpEveryXun(TerritoryLocationSP& location) {
    // Built on the amount that is used up, so spending and growth can't drift apart.
    return ComputeExpOfInvestment(location, ComputeLocationInvestmentSpendMoneyEveryXun(location));
}

int ComputeExpOfInvestment(TerritoryLocationSP& location, int liang) {
    float profit = Profit(location);
    // Profit is zero where the place has no geographical structure, and then nothing is converted.
    return profit > 0 ? GameConfigSystem::ComputeTerritoryLocationInvestmentToExp(liang, profit) : 0;
}

int ComputeLocationRenQingEveryXun(TerritoryLocationSP& location) {
    return GameConfigSystem::ComputeTerritoryLocationRenQingRewardEveryXun(Profit(location),
                                                                           FinalScaleLv(location));
}

}  // namespace Vellmoor

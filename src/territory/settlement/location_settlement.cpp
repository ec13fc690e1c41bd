/*
 * Settles ten days for one place, or for each place of the territory in turn. A short-lived object
 * looks up the building's structure and the steward once, then runs the steps in a fixed order:
 * growth, pay, teaching, interactions, features and, on the first day of a month, theaters and
 * shops. Income and upkeep go to the sect's treasury and are entered in its books by the same
 * step, so the two must be changed together.
 */
#include "territory/settlement/location_settlement.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_string_key_config.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/location_interactions.h"
#include "role/attributes/base_attributes.h"
#include "role/purse/personal_money.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "sect/money/embezzlement.h"
#include "sect/money/hallvar_books.h"
#include "sect/records/transaction_table_sp.h"
#include "story/records/theater_sp.h"
#include "story/theater.h"
#include "territory/economy/location_income.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/settlement/restocking.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/geographical_structure.h"
#include "territory/tables/territory_build_feature.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

class TenDaysAt {
  public:
    // The steward is looked up once, before any step runs, so a script that changes the governor
    // during this settlement has no effect on who is paid or taught in it.
    explicit TenDaysAt(TerritoryLocationSP& place)
        : place_(place), structure_(place.GetBuildingStructure()), steward_(FindSteward()) {}

    void Settle() {
        if (!IsSectBuilding()) Grow();
        place_.SetCurrentXunCollectCount(0);
        // A sect building without a build team isn't paid as one; it can still fall through to the
        // garrison branch. That branch asks only for a governor's key, so it pays even if no role
        // is found for it.
        if (IsSectBuilding() && !place_.CurrentBuildTeamKey.Get().empty())
            PaySect();
        else if (place_.PropertyType == TerritoryPropertyType::ZhouBian && !place_.GarrisonRole().empty())
            PayForGarrison();
        TeachSteward();
        AgeInteractions();
        RunFeatures();
        if (GameDay() == 1) BeginMonth();
    }

  private:
    bool IsSectBuilding() const {
        // A place whose structure has no row counts as not the sect's, and therefore grows.
        return structure_ && structure_->StructureType() == BuildingStructureType::Hallvar;
    }
    Shared<RoleSP> FindSteward() const {
        auto key = place_.GarrisonRole();
        return key.empty() ? nullptr : System<XiaKeSystem>().GetGlobalXiaKeForKey(key, false);
    }

    void Grow();
    void PaySect();
    void PayForGarrison();
    void TeachSteward();
    void AgeInteractions();
    void RunFeatures();
    void BeginMonth();

    // Members are initialised in this order, and FindSteward reads place_, so place_ must stay
    // declared before steward_.
    TerritoryLocationSP& place_;
    Row<BuildingStructure> structure_;
    Shared<RoleSP> steward_;
};

// What others own grows by itself, and faster with the sect's money, until that is used up.
void TenDaysAt::Grow() {
    constexpr int everyXun = 100;
    auto& land = System<GameTerritorySystem>();
    land.AddLocationScaleExp(place_, everyXun);
    // Once investment is switched off, whatever capital is left is cleared, not paid back here.
    if (!place_.EnableInvestment()) return place_.SetInvestmentCapital(0);
    int capital = place_.InvestmentCapital();
    if (capital < 1) return;
    // Spends no more than is left: with 50 in hand and 80 asked for, 50 is spent and the capital
    // ends at 0. The experience is worked out from the sum really spent, before the capital is
    // lowered.
    int spend = std::min(capital, ComputeLocationInvestmentSpendMoneyEveryXun(place_));
    int exp = ComputeExpOfInvestment(place_, spend);
    place_.SetInvestmentCapital(capital - spend);
    land.AddLocationScaleExp(place_, exp);
    GameDebug::Log("地块规模投资经验成长：" + std::to_string(exp));
}

void TenDaysAt::PaySect() {
    int fame = ComputeLocationShengWangInComeEveryXun(place_);
    int talent = ComputeLocationRenCaiPointInComeEveryXun(place_);
    auto account = AccountOf(place_);
    // The steward's share is counted in wen and goes to his own purse, apart from the sums below.
    // Without a steward it is credited to nobody.
    if (steward_) ChangePersonalMoneyWenTanWu(*steward_, Sign::Plus, account.keptWen);

    auto& sect = System<HallvarSystem>();
    sect.AddAfterRewardShengWang(fame);
    sect.ChangeRenCaiPoint(Sign::Plus, talent);
    // Income and upkeep are booked as two movements, not as one net sum, so that the books show
    // both sides.
    sect.ChangeHallvarMoney(Sign::Plus, account.Received());
    sect.ChangeHallvarMoney(Sign::Minus, account.upkeep);
    AddHallvarInCome(HallvarBook::BUILD_IN_COME, account.Received());
    AddHallvarOutlay(HallvarBook::BUILD_OUTLAY, account.upkeep);
    GameDebug::Log(Format(
        "【门派地块结算】收获声望：{0},收获银两：{1},付出维护费：{2},角色贪污银两：{3}文，人才点数：{4}",
        {fame, account.Received(), account.upkeep, account.keptWen, talent}));
}

void TenDaysAt::PayForGarrison() {
    int income = AccountOf(place_).Received();
    int favour = ComputeLocationRenQingEveryXun(place_);
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Plus, income);
    AddHallvarInCome(HallvarBook::BUILD_IN_COME, income);
    auto land = place_.GetGeographicalStructure();
    // The favour belongs to the faction named by the land's row; without a row or a faction key
    // only the money is paid.
    auto faction = land ? land->FactionKey() : "";
    if (!faction.empty()) System<GameWorldSystem>().ChangeFactionRenQing(faction, Sign::Plus, favour);
    GameDebug::Log(Format("【驻守地块结算】收获银两：{0},收获人情：{1}", {income, favour}));
}

void TenDaysAt::TeachSteward() {
    // The demand must not be empty, since the number of its lines divides the experience below.
    if (!structure_ || structure_->managerAttributeDemand.empty() || !steward_) return;
    const auto& words = GameStringKeyConfig::StringKey();
    auto attributes = Split(structure_->managerAttributeDemand, "\n");
    float share =
        static_cast<float>(ComputeLocationRewardExpEveryXun(place_)) / static_cast<float>(attributes.size());
    for (const auto& attribute : attributes) {
        if (attribute != words.WuLi) {
            XiaKeExtension::ChangeXiaKeBaseAttributeExp(*steward_, attribute, share);
            continue;
        }
        // WuLi has no experience of its own here; its share is split over three attributes. With
        // 30 points and two lines, each line gets 15, and WuLi passes on 5 to each of its three.
        for (const auto* part : {&words.WaiGong, &words.NeiGong, &words.QingGong})
            XiaKeExtension::ChangeXiaKeBaseAttributeExp(*steward_, *part, share / 3);
    }
}

void TenDaysAt::AgeInteractions() {
    // Walks a copy, because the check at the end of each turn may take the interaction out of the
    // place's own list. It comes after the ageing, so it sees the new StayTimes.
    auto interactions = place_.InteractionTables.Get();  // those that are over leave the list
    for (const auto& interaction : interactions) {
        interaction->StayTimes += 1;
        interaction->CurrentTimeInteractionCount = 0;
        CheackRemoveInteraction(place_, interaction);
    }
}

void TenDaysAt::RunFeatures() {
    // The copy also means that a feature added by a script first runs at the next settlement.
    auto features = place_.FeatureList.Get();  // a script may add to them
    for (const auto& feature : features) {
        auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey);
        if (!row || row->xunFeedbacks.empty()) continue;
        GameDebug::Log("每旬建筑特性反馈：" + feature->FeatureKey);
        for (const auto& line : Lines(row->xunFeedbacks)) System<GameScriptSystem>().ExcuteGameScript(line);
    }
}

void TenDaysAt::BeginMonth() {
    for (const auto& theater : place_.TheaterList) RefreshTheaterMovie(place_, *theater);
    RestockShops(place_.TransactionTableList.Get());
}

}  // namespace

void DoComputeLocationRoundLogic(TerritoryLocationSP& location) {
    TenDaysAt(location).Settle();
}

void ComputeLocationRoundLogic() {
    GameDebug::Log("开始结算地块");
    for (const auto& location : System<GameTerritorySystem>().GetTerritoryMapList()) {
        GameDebug::Log("正在结算地块：" + location->BuildEntityKey);
        try {
            // The try stands inside the loop so that one failure costs only its own place. Steps
            // that were done before the exception stay done; nothing is rolled back.
            DoComputeLocationRoundLogic(*location);
        } catch (const std::exception& fault) {
            GameDebug::LogError("地块结算出错（跳过）：" + location->BuildEntityKey + "\n" + fault.what());
        }
    }
}

}  // namespace Vellmoor

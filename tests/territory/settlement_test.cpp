// What ten days bring to a place, and to whoever looks after it.
#include <set>

#include "base/format.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "places/location_interactions.h"
#include "role/attributes/base_attributes.h"
#include "role/purse/personal_money.h"
#include "role/relations/relations.h"
#include "script/conditions.h"
#include "script/flags/game_record_system.h"
#include "sect/money/hallvar_books.h"
#include "sect/standing/stability.h"
#include "story/story_notes.h"
#include "territory/economy/best_openings.h"
#include "territory/economy/day_together.h"
#include "territory/economy/hours_spoken_for.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/happenings/interaction_placement.h"
#include "territory/land.h"
#include "territory/settlement/location_settlement.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_location_interaction_table.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Settles rounds of ten days and checks what they do to money, fame, the size of places, the
// things offered there and the people who help. DoComputeLocationRoundLogic settles one place and
// ComputeLocationRoundLogic the land as a whole, after which ConfigLocationInteraction lays out
// new things to do. Other tests ask for accounts and advice, which have to agree with each other,
// or spend days collecting. Game state builds up within a test, so rounds, flags and dates have to
// come in the order written.
class TenDays : public Land {
  protected:
    // Content is tuned all the time: the sums are worked out for a building of these numbers.
    static void GiveYields(TerritoryLocationSP& place, const BuildingStructure& yields) {
        // The cast writes into the structure the place hands out, so the numbers also hold for
        // whatever else shares it.
        auto structure = std::const_pointer_cast<BuildingStructure>(place.GetBuildingStructure().Pointer());
        structure->moneyRewardValue = yields.moneyRewardValue;
        structure->maintenanceValue = yields.maintenanceValue;
        structure->shengwangRewardValue = yields.shengwangRewardValue;
        structure->rencaiPointRewardValue = yields.rencaiPointRewardValue;
    }
};

TEST_F(TenDays, PayTheSectAndItsSteward) {
    auto shed = Add("茶寮");
    BuildingStructure yields;
    yields.moneyRewardValue = "6";
    yields.maintenanceValue = "3";
    yields.shengwangRewardValue = "0.5";
    yields.rencaiPointRewardValue = "0.2";
    GiveYields(*shed, yields);
    shed->CurrentScaleLv = 5;
    auto steward = AddMember("管事");
    XiaKeExtension::ForceSetXiaKeBaseAttribute(*steward, "智慧", 10);
    XiaKeExtension::ForceSetXiaKeBaseAttribute(*steward, "管理", 10);
    SetLocationRegulator(*shed, *steward);
    ChangeHallvarWenDing(Sign::Becomes, -30);
    Sect().ChangeHallvarMoney(Sign::Becomes, 50);
    // Fame and talent are read before the round because they are checked as differences, while the
    // money starts from a fixed 50.
    int fame = Sect().GetAfterRewardShengWang(), talent = Sect().GetRenCaiPoint();

    DoComputeLocationRoundLogic(*shed);
    // 50 + 34 income - 12 outlay = 72. The 1 in the third book below is not taken off this sum
    // once more.
    EXPECT_EQ(Sect().GetHallvarMoney(), (Money{72, 0}));
    EXPECT_EQ(XiaKeExtension::GetPersonalMoney(*steward), (Money{1, 90}));
    EXPECT_EQ(Sect().GetAfterRewardShengWang() - fame, 3);
    EXPECT_EQ(Sect().GetRenCaiPoint() - talent, 2);
    EXPECT_EQ(GetHallvarInCome(HallvarBook::BUILD_IN_COME, true), 34);
    EXPECT_EQ(GetHallvarOutlay(HallvarBook::BUILD_OUTLAY, true), 12);
    EXPECT_EQ(GetHallvarOutlay(HallvarBook::XIAKE_TANWU_OUTLAY, true), 1);
}

// The books, the lists of places and the settlement all ask for this account.
TEST_F(TenDays, BringNothingAtARuinNorInTownWithoutASteward) {
    auto inn = Add("客舍");
    EXPECT_GT(AccountOf(*inn).income, 0);
    inn->CurrentBuildTeamKey = "";
    EXPECT_EQ(AccountOf(*inn).income, 0);
    EXPECT_EQ(AccountOf(*inn).upkeep, 0);
    // With no steward given, AccountWith still counts what the ruin would bring, while AccountOf
    // reports 0 for it as it stands.
    EXPECT_GT(AccountWith(*inn, nullptr).Gain(), 0) << "worth repairing";

    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto teaHouse = At("柳溪茶馆");
    EXPECT_EQ(AccountOf(*teaHouse).Received(), 0);
    SetLocationRegulator(*teaHouse, *AddMember("管事"));
    EXPECT_GT(AccountOf(*teaHouse).Received(), 0);
    EXPECT_EQ(AccountOf(*teaHouse).upkeep, 0);
}

TEST_F(TenDays, PromiseNoSilverOfAStewardWhereThePlaceIsSmall) {
    auto inn = Add("客舍");
    auto steward = AddMember("管事");
    XiaKeExtension::ForceSetXiaKeBaseAttribute(*steward, "智慧", 6);
    for (int scale : {1, 60}) {
        inn->CurrentScaleLv = scale;
        // What the steward adds is the difference between the account with him and the one with
        // nobody. Scale 1 has to give nothing and scale 60 something, so both wordings are tried.
        int brings = AccountWith(*inn, steward).Gain() - AccountWith(*inn, nullptr).Gain();
        auto promised = brings > 0 ? "每旬多收" + std::to_string(brings) + "两" : "不添银子";
        EXPECT_THAT(TellBestSteward(inn), testing::HasSubstr(promised));
        EXPECT_EQ(brings > 0, scale == 60);
    }
}

TEST_F(TenDays, AreBestLookedAfterByTheWiserOfTwoWhoBringTheSame) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto teaHouse = At("柳溪茶馆");
    auto wise = AddMember("阿慧"), simple = AddMember("阿木");
    // The second round swaps the two, so that neither the name nor the order of joining can decide
    // who is chosen.
    for (int round = 0; round < 2; ++round, std::swap(wise, simple)) {
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*wise, "智慧", 3);
        XiaKeExtension::ForceSetXiaKeBaseAttribute(*simple, "智慧", 1);
        // The comparison means something only while both bring the same; otherwise the money would
        // decide and not the wisdom.
        ASSERT_EQ(AccountWith(*teaHouse, wise).Gain(), AccountWith(*teaHouse, simple).Gain());
        EXPECT_THAT(TellBestSteward(teaHouse), testing::HasSubstr(wise->Name()));
    }
}

TEST_F(TenDays, LetATownGrowByWhatItWinsAlone) {
    GenerateTerritoryWithSctipt("HallvarScene", "柳溪镇", "BuildEntityID:周边,柳溪茶馆,平地");
    auto town = At("柳溪茶馆");
    town->CurrentScaleLv = 10;
    town->ScaleUpgradeExp = 0;
    auto feature = MakeShared<TerritoryBuildFeatureSP>();
    for (const char* key : {"炉火", "木匠手艺"}) {  // they add 2 and 1
        feature = MakeShared<TerritoryBuildFeatureSP>();
        feature->FeatureKey = key;
        town->FeatureList.push_back(feature);
    }
    // The features were pushed in by hand and have to be taken up before the scale is read: 10 + 2
    // + 1 = 13.
    RefreshTriggerMachine(*town);
    ASSERT_EQ(FinalScaleLv(*town), 13);
    for (int i = 0; i < 4; ++i) DoComputeLocationRoundLogic(*town);
    // The 3 from the features stay out of the place's own level. Levels 10 and 11 take 310
    // together, so 12 with 50 over means that the four rounds brought 360.
    EXPECT_EQ(town->CurrentScaleLv, 12);
    EXPECT_EQ(town->ScaleUpgradeExp, 50);
}

TEST_F(TenDays, UseUpWhatWasInvested) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto teaHouse = At("柳溪茶馆");
    Sect().ChangeHallvarMoney(Sign::Becomes, 40);
    EXPECT_FALSE(DoInvestment(*teaHouse, 41));
    EXPECT_TRUE(DoInvestment(*teaHouse, 40));
    EXPECT_EQ(Sect().GetHallvarMoney().liang, 0);
    EXPECT_EQ(teaHouse->InvestmentCapital(), 40);
    // A round would spend more than the 40 invested, so the settlement has to make do with the
    // rest and stop at 0.
    int spend = ComputeLocationInvestmentSpendMoneyEveryXun(*teaHouse);
    ASSERT_GT(spend, 40) << "it takes more than there is";
    // Level and experience in one number, as in 5030 for level 5 with 30. Experience starts low
    // again after a level is gained, so it could not be compared alone.
    int before = teaHouse->CurrentScaleLv * 1000 + teaHouse->ScaleUpgradeExp;
    DoComputeLocationRoundLogic(*teaHouse);
    EXPECT_EQ(teaHouse->InvestmentCapital(), 0);
    EXPECT_GT(teaHouse->CurrentScaleLv * 1000 + teaHouse->ScaleUpgradeExp, before + 100);
}

TEST_F(TenDays, OfferNothingTwice) {
    for (const char* group : {"望鹤岭前山", "柳溪镇", "断雁峡", "澜江渡口", "沧陵府"})
        GenerateTerritoryGroup("HallvarScene", group,
                               std::string(group) == "望鹤岭前山" ? "HallvarGroup" : group);
    std::set<std::string> everSeen;
    for (int xun = 0; xun < 100; ++xun) {
        ComputeLocationRoundLogic();
        ConfigLocationInteraction();
        std::set<std::string> offered;
        for (const auto& place : Map().GetTerritoryMapList()) {
            for (const auto& interaction : place->InteractionTables) {
                const auto& key = interaction->InteractionTableKey.Get();
                // The insertion comes first, so the key is noted even where a place with this
                // feature is excused for repeating it.
                EXPECT_TRUE(offered.insert(key).second || place->HasFeature("活泉"))
                    << key << " in xun " << xun;
            }
        }
        everSeen.merge(offered);
    }
    // Without this the loop would also pass if nothing had ever been offered.
    EXPECT_GT(everSeen.size(), 20u);
    Errors();
}

TEST_F(TenDays, BringNothingBackThatHappensOnce) {
    GenerateTerritoryGroup("HallvarScene", "望鹤岭前山", "HallvarGroup");
    auto hall = At("鹤鸣殿");
    AddTerritoryLocationInteraction(*hall, "供桌上的糕");
    MarkHappenDoStory("供桌上的糕");
    for (int xun = 0; xun < 60; ++xun) {
        ComputeLocationRoundLogic();
        // The first three rounds may still show it. The look comes after the settlement and before
        // new things are laid out, so whatever an earlier round brought back and kept is found
        // here.
        if (xun > 2) EXPECT_FALSE(GetInteractionMatchTableKey("供桌上的糕")) << xun;
        ConfigLocationInteraction();
    }
    Errors();
}

TEST_F(TenDays, BringNothingBackThatIsSettled) {
    const struct {
        const char *thing, *settled;
    } things[] = {{"挡路的石头", "搬开过石头"}, {"林中棋盘", "常来·林中棋盘"}};
    for (const auto& [thing, settled] : things) {
        const auto& conditions = TerritoryLocationInteractionTable::GetTable(thing)->happenConditions;
        EXPECT_TRUE(ConditionsHold(conditions)) << thing;
        // The conditions must hold before the flag and fail after it, which shows that the flag
        // makes the difference.
        System<GameRecordSystem>().GameFlags().AddGameFlagNormal(settled, 3);
        EXPECT_FALSE(ConditionsHold(conditions)) << thing;
    }
}

TEST_F(TenDays, ShowSomethingElseWhenTheStoryGoesOnOrTimePasses) {
    auto keeper = TerritoryLocationInteractionTable::GetTable("和守观人说话");
    std::set<std::string> seen{DescNow(*keeper)};
    EXPECT_THAT(seen, testing::ElementsAre(std::string(keeper->desc)));
    for (const char* happened : {"碗筷·脚印", "碗筷·梁七", "碗筷·开饭", "天亮·开饭"}) {
        System<GameRecordSystem>().GameFlags().AddGameFlagNormal(happened, 1);
        for (int day : {1, 10, 11}) {
            // Each event starts again on day 1, so a new text there comes from the story and not
            // from the date. Day 10 belongs to the same ten days as day 1 and repeats its text;
            // day 11 begins the next and must differ.
            System<GameWorldSystem>().SetCurrentGameTime(2, 8, day);
            bool isNew = seen.insert(DescNow(*keeper)).second;
            EXPECT_EQ(isNew, day != 10) << happened << ", day " << day;
        }
    }
}

// Whatever stays after its end begins again as if nothing had happened.
TEST_F(TenDays, LeaveNoStoryOpenThatIsToldOnce) {
    for (const auto& row : ConfigTable::GetAll<TerritoryLocationInteractionTable>()) {
        if (row->HappenMode() != "DoOne") continue;
        // A story with HappenMode DoOne has to go after one telling, either by Once or by a Count
        // of 1.
        bool leaves = row->RetainMode() == InteractionRetainModeType::Once ||
                      (row->RetainMode() == InteractionRetainModeType::Count && row->RetainModeValue() == 1);
        EXPECT_TRUE(leaves) << row->key;
    }
}

TEST_F(TenDays, BringAHelperCloser) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto leader = AddMember("[User]掌门"), helper = AddMember("帮手");
    EXPECT_GT(CollectResources(*At("柳溪茶馆"), helper).size(), 1u);
    // The helper's bond is with the leader, so a leader has to be among the members for it to
    // grow.
    EXPECT_EQ(XiaKeExtension::GetRelationNumberWithSb(*helper, leader->Key), 1);
}

// Each time brings as much, and leaves the place smaller.
TEST_F(TenDays, WearOutWhereOneHelpsTooOften) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto teaHouse = At("柳溪茶馆");
    teaHouse->CurrentScaleLv = 20;
    EXPECT_THAT(CollectResources(*teaHouse),
                testing::Not(testing::Contains(testing::HasSubstr("规模经验减少"))));
    // The first help in a round is free of loss and the second is not. The settlement sets the
    // count back to 0, so the next round starts afresh.
    EXPECT_THAT(CollectResources(*teaHouse), testing::Contains(testing::HasSubstr("规模经验减少")));
    DoComputeLocationRoundLogic(*teaHouse);
    EXPECT_EQ(teaHouse->CurrentXunCollectCount(), 0);
}

// A point for each place, and a night market has points of its own.
TEST_F(TenDays, LetOneDayLeadToAsManyPlacesAsThereArePoints) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", GameTerritorySystem::HALLVAR_GROUP_KEY);
    GenerateTerritoryGroup("柳溪镇夜市", "柳溪镇夜市", "柳溪镇夜市");
    Sect().ChangeLocationInteracionCount(HallvarSystem::mainScene, Sign::Becomes, 2);
    auto teaHouse = At("柳溪茶馆");
    EXPECT_TRUE(OthersOnTheWay(At("灯谜摊")).empty());
    // Of the two points, one is for the tea house itself, which leaves room for one more place.
    // Visiting both brings the points to 0, and a further trip returns nothing.
    auto others = OthersOnTheWay(teaHouse);
    ASSERT_EQ(others.size(), 1u);
    auto store = others.front();
    EXPECT_NE(store, teaHouse);

    EXPECT_FALSE(GoCollecting({teaHouse, store}).empty());
    EXPECT_EQ(Sect().GetLocationInteracionCount(), 0);
    EXPECT_EQ(store->CurrentXunCollectCount(), 1);
    EXPECT_TRUE(GoCollecting({teaHouse}).empty()) << "the day is over";
}

TEST_F(TenDays, KnowWhatWontWaitForTheNext) {
    System<GameRecordSystem>().GameFlags().AddGameFlagAfterDay("药单·限期", 15);
    AddGameStoryNote("秋庄主的药单", "");
    EXPECT_TRUE(WhatWillNotWait().empty());
    // 15 days off is not yet pressing; after six days 9 are left, which is less than the ten days
    // of a round.
    for (int day = 0; day < 6; ++day) System<GameWorldSystem>().DayPass(1);
    EXPECT_THAT(WhatWillNotWait(), testing::ElementsAre("秋庄主的药单"));
}

TEST_F(TenDays, LeaveOneThingInMindOfWhoeverHelped) {
    std::vector<Shared<RoleSP>> helpers;
    for (const char* name : {"甲", "乙", "丙"}) helpers.push_back(AddMember(name));
    std::set<std::string> told;
    constexpr int halfAYear = 18;
    for (int period = 0; period < halfAYear; ++period) {
        System<GameWorldSystem>().DayPass(10);
        const auto& helper = helpers[static_cast<size_t>(period) % helpers.size()];
        const auto& other = helpers[static_cast<size_t>(period + 1) % helpers.size()];
        // Three helpers take turns while town and elsewhere alternate, so each pairing comes round
        // every six periods, three times in the 18.
        bool isInTown = period % 2 == 0;
        auto moment = SpendDayTogether(helper, isInTown);
        ASSERT_NE(moment, "");
        // The name is cut out before comparing, so the same moment told of two helpers counts as a
        // repeat.
        EXPECT_TRUE(told.insert(Join(Split(moment, helper->Name()), "")).second) << moment;
        // A day with somebody else in between must not open the helper's own period again, in town
        // or out of it.
        SpendDayTogether(other, isInTown);
        for (bool isNextInTown : {true, false})
            EXPECT_EQ(SpendDayTogether(helper, isNextInTown), "") << "the next place on their way";
    }
}

TEST_F(TenDays, CostAPlaceWhatIsCollectedTooOften) {
    GenerateTerritoryGroup("HallvarScene", "柳溪镇", "柳溪镇");
    auto teaHouse = At("柳溪茶馆");
    teaHouse->CurrentScaleLv = 12;
    teaHouse->ScaleUpgradeExp = 40;
    // One visit already counted makes the next one the second, which costs the place experience.
    teaHouse->SetCurrentXunCollectCount(1);
    auto report = CollectResources(*teaHouse);
    EXPECT_THAT(report, testing::Contains(testing::HasSubstr("规模经验减少320")));
    for (const auto& line : report)
        EXPECT_THAT(line, testing::ContainsRegex("得了(7|14)两银子|(粗布衣|蓑衣)X[12]$|规模经验减少"));
    // 40 - 320 is 280 short. Falling through levels 11 and 10 gives back 308, which leaves 28 on
    // level 10.
    EXPECT_EQ(teaHouse->CurrentScaleLv, 10);
    EXPECT_EQ(teaHouse->ScaleUpgradeExp, 28);
}

}  // namespace
}  // namespace Vellmoor

// Whole journeys, step by step, without a window.
#include "travel/journeys.h"

#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "articles/stable.h"
#include "fighters/battle_atrribute.h"
#include "places/game_territory_system.h"
#include "places/location_effects.h"
#include "script/effects/global_triggers.h"
#include "sect/hallvar_system.h"
#include "territory/records/territory_location_sp.h"
#include "travel/run/costs.h"
#include "travel/run/saved_journey.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/tables/travel_task_table.h"
#include "travel/travel_customer.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

TEST_F(Journeys, CostAStepAndBringPointsAndMoneyHome) {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 200);
    // A length of eight gives the cells 1 to 8, and one more step ends the journey, so the whole
    // way takes nine steps and all nine supplies.
    auto road = Meadow(8);
    Travel().ConfirmTravelWorker(hero);
    Travel().ConfigTravail(road);
    Travel().ChangeSupply(Sign::Becomes, 9);
    Travel().ChangeCarryMoney(Sign::Becomes, 50);
    std::vector<TakenArticle> nothing;
    EXPECT_TRUE(Travel().PayForJourney(nothing));
    // Two hundred less the fifty he carries and nine supplies at one each leaves 141.
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 141);
    Travel().StartTravel();
    for (int cell = 1; cell < 9; ++cell) {
        GoOn();
        ASSERT_EQ(Travel().CurrentTerrainTID(), cell);
        EXPECT_EQ(Travel().SupplyCount(), 9 - cell);
    }
    // What he gains on the way reaches the sect only when he is home: 141 and 50 + 15 make 206
    // after the last step. Supplies that were eaten aren't paid back.
    Travel().ChangeCarryMoney(Sign::Plus, 15);
    EXPECT_THAT(summaries, IsEmpty());
    GoOn();
    ASSERT_THAT(summaries, SizeIs(1));
    EXPECT_EQ(summaries[0].gainedPoints, 9);
    EXPECT_EQ(summaries[0].horsePower, 9);
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 206);
    EXPECT_FALSE(Travel().Configed());
    EXPECT_FALSE(Travel().TravelRole());
}

TEST_F(Journeys, EndOnceForWhoeverStarves) {
    int32_t most = XiaKeExtension::BattleAttr(*hero).GetMaxHp();
    // Shifting by the difference gives 45 whatever maximum the hero was made with. The steps below
    // count on exactly this number, so it is asserted first.
    XiaKeExtension::ChangeFixMaxHp(*hero, Sign::Plus, 45 - most);
    ASSERT_EQ(XiaKeExtension::BattleAttr(*hero).GetMaxHp(), 45);
    hero->Hp = 45;
    // Thirty cells are more than he can walk hungry, so it is hunger and not the end of the road
    // that closes the journey.
    SetOut(Meadow(30), 0, 7);
    // Read after setting out, so that the difference at the end is just the seven he brings home.
    auto before = System<HallvarSystem>().GetHallvarMoney().liang;
    // Without supplies ten steps take forty, from 45 down to 5. The eleventh leaves him at 1:
    // starving ends the journey but not his life, and the trait that hunger gave him is gone
    // afterwards.
    for (int i = 0; i < 10; ++i) GoOn();
    EXPECT_EQ(hero->Hp, 5);
    EXPECT_TRUE(XiaKeExtension::HasTrait(*hero, "Travel体虚"));
    EXPECT_THAT(endings, IsEmpty());
    GoOn();
    EXPECT_EQ(hero->Hp, 1);
    EXPECT_THAT(endings, ElementsAre(HasSubstr("饥寒交迫")));
    EXPECT_THAT(summaries, SizeIs(1));
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, before + 7);
    EXPECT_FALSE(XiaKeExtension::HasTrait(*hero, "Travel体虚"));
}

TEST_F(Journeys, AreTakenUpWhereTheyWereSaved) {
    auto road = Meadow(8);
    SetOut(road, 20, 30);
    GoOn();
    GoOn();
    Travel().ChangeCarryMoney(Sign::Plus, 100);  // what happens between two menus isn't saved
    // Goes back to the state at cell 2: 20 - 2 = 18 supplies and the 30 he set out with, without
    // the hundred added since.
    Travel().TakeUpSavedJourney();
    EXPECT_EQ(Travel().CurrentTerrainTID(), 2);
    EXPECT_EQ(Travel().CarryMoney(), 30);
    EXPECT_EQ(Travel().SupplyCount(), 18);
    GoOn();
    EXPECT_EQ(Travel().CurrentTerrainTID(), 3);
    EXPECT_EQ(Travel().SupplyCount(), 17);

    // Empties the table's entry in the config values, so that the saved journey no longer finds
    // its road. It has to end with a summary and leave no save behind.
    ConfigTable::Instance().Values().Find("Vellmoor.TravelConfig")[0] = {};
    Travel().TakeUpSavedJourney();
    EXPECT_THAT(summaries, SizeIs(1)) << "the road is gone, and he comes home with all he has";
    EXPECT_FALSE(HasSavedJourney());
}

TEST_F(Journeys, LeadBackFromADetour) {
    SetOut(Meadow(8), 20);
    GoOn();
    GoOn();
    auto detour = Meadow(1, "小路");
    // The second round shows that he can turn off again from the same cell after he has come back.
    for (int i = 0; i < 2; ++i) {
        Travel().ChangeToExtraRoad(detour);
        EXPECT_EQ(Travel().CurrentTerrainTID(), 0);
        GoOn();
        EXPECT_EQ(Travel().CurrentTerrainTID(), 1);
        // The detour has a single cell, so this step leaves it. It puts him back on cell 2 and not
        // on 3, since the way back isn't a step along the main road.
        GoOn();
        EXPECT_EQ(Travel().CurrentTerrainTID(), 2) << "where he left the main road";
        EXPECT_FALSE(Travel().Now().extraRoad);
    }
    GoOn();
    EXPECT_EQ(Travel().CurrentTerrainTID(), 3);
}

TEST_F(Journeys, FindWhatLiesAtAPercentageOnce) {
    auto run = GameRuntimeData::Instance();
    Travel().ConfirmTravelWorker(hero);
    Travel().ConfigGlobalTravel(TravelGlobalConfig::GetTravailConfig("夜探芦花荡"));
    // A quarter is known beforehand. The first call goes from 25 to 75, and the second would make
    // 125 but stops at 100.
    run->AddTravelExploreRate("芦花荡", 25);
    int fame = System<HallvarSystem>().GetShengWang();
    Travel().AddExploreRate("芦花荡", 50);
    EXPECT_EQ(Travel().ExploreRate(), 75);
    EXPECT_EQ(Travel().Now().travelPoint, 2);
    Travel().AddExploreRate("芦花荡", 50);
    EXPECT_EQ(Travel().ExploreRate(), 100);
    EXPECT_EQ(System<HallvarSystem>().GetShengWang(), fame + 10);
    // The rate is full already, so the same call must not bring the ten fame again.
    Travel().AddExploreRate("芦花荡", 50);
    EXPECT_EQ(System<HallvarSystem>().GetShengWang(), fame + 10);
}

// Its reward gives another task, and that looks at all of them again.
TEST_F(Journeys, RewardATaskOnce) {
    auto task = MakeShared<TravelTaskTable>(), another = MakeShared<TravelTaskTable>();
    task->key = task->showName = "带话";
    another->key = another->showName = "带回话";
    // He will carry 15, far from 1000, so this task stays open and gives nothing itself.
    another->successConditions = "CDTTravelCarryMoney:>=,1000";
    // The money comes before the new task. If the first task still counted as open when the second
    // is added, it would pay again and he would have 20 or more instead of 10 + 5.
    task->bonusEvent = "ChangeCarryMoney:+,5\nAddTravelTask:带回话";
    AddRow(task);
    AddRow(another);
    SetOut(Meadow(3), 9, 10);
    Travel().AddTravelTask(TravelTaskTable::GetTravelTask("带话"));
    EXPECT_EQ(Travel().CarryMoney(), 15);
}

TEST_F(Journeys, TireTheHorsesUntilTheyHaveRested) {
    auto yard = System<GameTerritorySystem>().GetTerritoryLocationMatchBuildEntityKey("鹤鸣殿");
    auto trough = MakeShared<TerritoryBuildFeatureSP>();
    trough->FeatureKey = "马槽";
    yard->FeatureList.push_back(trough);
    // The trough was put into the list by hand, so the triggers are refreshed before the horses'
    // power is read.
    RefreshTriggerMachine(*yard);
    AllTriggers().RefreshAllLocationBuildTriggersMachine();
    System<ArticleSystem>().AddArticleWareHouse("矮脚驴");
    EquipHorse(*GetHorseList().at(0));
    // A reference, so the later checks see what the journey and the rest have made of it.
    auto& power = GameRuntimeData::Instance()->CurrentHorsePower;
    EXPECT_EQ(power, 20);
    EXPECT_EQ(GetEquipedHorseMaxPower(), 60);
    SetOut(Meadow(10), 20);
    // Ten cells and the step that ends the journey cost eleven: 20 - 11 = 9. The rest then gives
    // back eight, well below the maximum of 60.
    for (int i = 0; i < 11; ++i) GoOn();
    ASSERT_THAT(summaries, SizeIs(1));
    EXPECT_EQ(power, 9);
    RestHorses();
    EXPECT_EQ(power, 17);
}

TEST_F(Journeys, GiveEverythingBackWhereNoRoadCanBeLaid) {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 200);
    auto road = Meadow(8);
    // With a count of zero this terrain can't fill a cell, so the journey is paid for before it
    // turns out that there is no road.
    road->terrainWeightPart1 = "Ground*0^1";
    Travel().ConfirmTravelWorker(hero);
    Travel().ConfigTravail(road);
    Travel().ChangeSupply(Sign::Becomes, 9);
    Travel().ChangeCarryMoney(Sign::Becomes, 50);
    std::vector<TakenArticle> nothing;
    ASSERT_TRUE(Travel().PayForJourney(nothing));
    ASSERT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 141);
    Travel().StartTravel();
    // Both the fifty he carried and the nine for supplies return, 141 + 59 = 200, and neither hero
    // nor road stays chosen.
    EXPECT_EQ(System<HallvarSystem>().GetHallvarMoney().liang, 200);
    EXPECT_FALSE(Travel().Configed());
    EXPECT_FALSE(Travel().TravelRole());
}

TEST_F(Journeys, CostMoreForAWellKnownSect) {
    EXPECT_FLOAT_EQ(ComputeSupplyPrice(6, 6, 1), 1);
    // 1.8 has no exact binary form, hence the comparison that allows for rounding.
    EXPECT_FLOAT_EQ(ComputeSupplyPrice(12, 6, 2), 1.8f);
}

}  // namespace
}  // namespace Vellmoor

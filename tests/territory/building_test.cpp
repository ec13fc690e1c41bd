// A house is planned, built, lived in, extended and cleared.
#include "articles/article_system.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/records/role_state_machine_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "territory/economy/location_income.h"
#include "territory/economy/location_services.h"
#include "territory/land.h"
#include "territory/map/location_features.h"
#include "territory/records/report_message_sp.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

// Takes a plot through drawing, plan, building, extension, repair and clearing. The constructor
// gives each test a date, 5000 in silver, one active team and two bare plots. Carry hands a plan
// to the current team and confirms it, and Finish lets the work run out, so a change to a plot
// needs Carry first and Finish after. BuildForge does both for a first house, from which several
// tests go on to workers, accounts or a second building.
class House : public Land {
  protected:
    House() {
        System<GameWorldSystem>().SetGameStartTime(1, 3, 1);
        Sect().ChangeHallvarMoney(Sign::Becomes, 5000);
        Building().SetTeamBuildActive("岭下木匠", true);
        plot_ = Add("通用空地", "");
        other_ = Add("通用空地", "");
    }

    static bool Carry(const Place& place, const Shared<BuildingPlanSP>& plan) {
        return Building().ComfirmBuildingPlan(
            place, Building().ConnectBuilTeamToBuildingPlan(plan, Building().GetCurrentBuildTeam()));
    }
    static void Finish() {
        // The time has to be counted down before the check, which then finds the work done.
        Building().RefreshBuildingAndExtensioningPlanTimes(100);
        Building().CheackBuildingAndExtensioningFinish();
    }
    void BuildForge() {
        System<ArticleSystem>().AddArticleWareHouse("图纸·铁匠棚");
        auto plans = Building().GetBuildingEnablePlanList(*plot_);
        ASSERT_EQ(plans.size(), 1u);
        ASSERT_TRUE(Carry(plot_, plans[0]));
        Finish();
    }

    Place plot_, other_;
};

TEST_F(House, IsBuiltLivedInAndCleared) {
    BuildForge();
    EXPECT_EQ(plot_->ShowName(), "铁匠棚");
    EXPECT_EQ(other_->BuildEntityKey, "通用空地") << "the plot beside it stays as it is";
    EXPECT_EQ(plot_->ReportList[0]->Desc, "岭下木匠动土，开始营造铁匠棚。");
    EXPECT_TRUE(System<ArticleSystem>().GetBuildPlanArticle().empty()) << "the plan is used up";

    auto smith = AddMember("铁匠"), steward = AddMember("管事");
    XiaKeExtension::ChangeXiaKeExecution(*smith, 5, true);
    Work().AddWorkerToWorkProject(Work().GetWorkeProject("看炉子", *plot_), *smith);
    EXPECT_EQ(XiaKeExtension::GetXiaKeOccupyExection(*smith, "看炉子"), 1);
    SetLocationRegulator(*plot_, *steward);
    // He is put inside the house before it is cleared. LocationID is read again afterwards, so he
    // must stand at whatever id the place has by then.
    smith->GlobalPos = Text(plot_->LocationID());

    auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable("【铁匠棚】砌二炉");
    ASSERT_TRUE(Building().CanExtend(*plot_, *node));
    ASSERT_TRUE(Carry(plot_, Building().GenerateExtensionPlan(*plot_, *node, 1)));
    Finish();
    EXPECT_EQ(plot_->CurrentExtensionCount, 1);
    EXPECT_TRUE(plot_->HasFeature("双炉"));

    ASSERT_TRUE(Carry(plot_, Building().GenerateDestroyPlan(*plot_)));
    Finish();
    EXPECT_EQ(plot_->ShowName(), "空地");
    // Clearing has to undo what hung on the house: the smith is idle and has his point back,
    // steward and place no longer name each other, and no job is left.
    EXPECT_EQ(smith->BehaviorStateValue, XiaKeBehaviorState::None);
    EXPECT_EQ(XiaKeExtension::GetXiaKeOccupyExection(*smith, "看炉子"), 0);
    EXPECT_EQ(smith->GlobalPos.Get(), plot_->LocationID());
    EXPECT_EQ(steward->GarrisonLocation, "");
    EXPECT_EQ(plot_->GarrisonRole(), "");
    EXPECT_TRUE(GameRuntimeData::Instance()->WorkProjects.empty());

    // The first drawing is used up, so BuildForge has to store another. The old extension must not
    // count for the new house.
    BuildForge();
    EXPECT_EQ(plot_->CurrentExtensionCount, 0);
    EXPECT_FALSE(plot_->HasExtensionFinishRecord(node->key));
    EXPECT_EQ(Work().GetWorkeProjectMatchLocation(*plot_).size(), 1u);
    EXPECT_EQ(Building().GetBuildTeamSpendChanNeng("岭下木匠"), 0);
    Errors();
}

TEST_F(House, EarnsWhatWasPromised) {
    BuildForge();
    auto promised = IncomeOfNewHouse(*plot_->GetBuildingStructure(), {"炉火"});
    auto forge = AccountOf(*plot_);
    EXPECT_EQ(std::pair(promised.money, promised.upkeep), std::pair(forge.income, forge.upkeep));

    auto sign = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable("【铁匠棚】挂招牌");
    auto plan = Building().GenerateExtensionPlan(*plot_, *sign, 1);
    // The gain is asked for while the extension is still a plan, so that it can be compared with
    // what the finished one adds.
    int gain = GainOfExtension(*plot_, plan->ScaleNumber, plan->FinishBuildFeatures.Get());
    ASSERT_TRUE(Carry(plot_, plan));
    Finish();
    EXPECT_EQ(AccountOf(*plot_).Gain(), forge.Gain() + gain);
}

TEST_F(House, IsBuiltByWhoeverHasTime) {
    auto carpenters = Building().GetCurrentBuildTeam();
    BuildingPlanSP plan;
    // One more than the team can still take on. Without a second team it is chosen all the same;
    // once another is active, that one gets the work, and a plan of 1 goes back to the carpenters.
    plan.BuildTimes = Building().GetBuildTeamCurrentChanNeng(carpenters->key) + 1;
    EXPECT_EQ(Building().WhoHasTimeFor(plan, carpenters), carpenters) << "there is nobody else";
    Building().SetTeamBuildActive("柳溪石匠", true);
    EXPECT_EQ(Building().WhoHasTimeFor(plan, carpenters)->key, "柳溪石匠");
    plan.BuildTimes = 1;
    EXPECT_EQ(Building().WhoHasTimeFor(plan, carpenters), carpenters);
}

// Looking twice changes nothing, and a new house has nothing left of the old one's plans.
TEST_F(House, OffersTheSameExtensionUntilItIsBuilt) {
    BuildForge();
    auto larger = Building().GenerateNormalExtensionPlan(*plot_);
    ASSERT_NE(larger, nullptr);
    EXPECT_EQ(Building().GenerateNormalExtensionPlan(*plot_), larger);
    ASSERT_TRUE(Carry(plot_, larger));
    Finish();
    ASSERT_TRUE(Carry(plot_, Building().GenerateDestroyPlan(*plot_)));
    Finish();
    BuildForge();
    auto fresh = Building().GenerateNormalExtensionPlan(*plot_);
    ASSERT_NE(fresh, nullptr);
    // A plan kept over from the old house would show up here as finished or with no time left to
    // build.
    EXPECT_FALSE(fresh->FinishTag);
    EXPECT_GT(fresh->BuildTimes, 0);
}

TEST_F(House, NeedsADrawingOfItsOwn) {
    System<ArticleSystem>().AddArticleWareHouse("图纸·铁匠棚");
    auto plan = Building().GetBuildingEnablePlanList(*plot_)[0];
    // Both plans are drawn up while the one drawing is in store. Carrying the first uses it up, so
    // the second is refused, and so is the first when tried on another plot.
    auto samePlan = Building().GetBuildingEnablePlanList(*other_)[0];
    ASSERT_TRUE(Carry(plot_, plan));
    EXPECT_FALSE(Carry(other_, samePlan));
    EXPECT_FALSE(Carry(other_, plan));
    EXPECT_EQ(other_->BuildEntityKey, "通用空地");
}

TEST_F(House, IsRefusedWithTheReason) {
    System<ArticleSystem>().AddArticleWareHouse("图纸·铁匠棚");
    auto plan = Building().GetBuildingEnablePlanList(*plot_)[0];
    EXPECT_EQ(Building().CanBuild(*plot_, *plan).Why(), "没有可用工匠队！");
    plan->BuildTeamKey = "岭下木匠";
    // The team has room for 20: 21 is refused, and 20 gets as far as the next check, the money.
    // There 5001 is one too many, while exactly 5000 passes.
    plan->BuildTimes = 21;
    EXPECT_EQ(Building().CanBuild(*plot_, *plan).Why(), "岭下木匠人手不够，接不下这个活。");
    plan->BuildTimes = 20;
    plan->SpendMoney = 5001;
    EXPECT_EQ(Building().CanBuild(*plot_, *plan).Why(), "银两不够。");
    EXPECT_FALSE(Building().ComfirmBuildingPlan(plot_, plan));
    EXPECT_EQ(plot_->BuildEntityKey, "通用空地");
    plan->SpendMoney = 5000;
    EXPECT_TRUE(Building().CanBuild(*plot_, *plan));
    EXPECT_EQ(Building().GenerateNormalExtensionPlan(*plot_), nullptr) << "a bare plot has no tree";
}

TEST_F(House, IsRepairedForHalfThePrice) {
    auto ruin = Add("讲武堂", "");
    auto plans = Building().GetBuildingEnablePlanList(*ruin);
    ASSERT_EQ(plans.size(), 1u);
    // Doubling the price of the repair avoids the rounding of a halved cost, so the full cost has
    // to be an even number.
    EXPECT_EQ(plans[0]->SpendMoney * 2, ruin->GetBuildingStructure()->BuildingCost());
    ASSERT_TRUE(Carry(ruin, plans[0]));
    EXPECT_EQ(ruin->ShowName(), "讲武堂");
    EXPECT_TRUE(Building().HasBuildingOrExtensioningLocation(*ruin));
    Finish();
    EXPECT_FALSE(Building().HasBuildingOrExtensioningLocation(*ruin));
    EXPECT_TRUE(Building().GetBuildingEnablePlanList(*ruin).empty());
}

// Whoever takes all steps of the first columns must be able to reach the last one.
TEST_F(House, CanGrowToTheTopOfItsTree) {
    for (const auto& row : ConfigTable::GetAll<BuildingStructure>()) {
        if (row->extensionConfig.empty()) continue;
        int scale = row->InitScale(), most = row->MaxExtensionCount();
        for (size_t column = 1; column <= GameTerritorySystem::EXTENSION_LV_NUMBER.size(); ++column) {
            std::vector<int> gains;
            for (const auto& node : GetExtensionTableMatchKey(row->extensionConfig)) {
                // posID ends in a comma and the column, so "3,1" belongs to column 1 and "3,11"
                // does not. Steps with conditions are left out. The gain is the number before '#',
                // or the whole text where there is none.
                if (node->posID.ends_with("," + std::to_string(column)) && node->conditions.empty())
                    gains.push_back(FromText<int32_t>(
                        node->projectScaleNumbe1.substr(0, node->projectScaleNumbe1.find('#'))));
            }
            if (gains.empty()) break;
            // The column's own gains are added after the comparison: starting at 10 with gains of
            // 3 and 4 in column 1, column 2 is measured against 17.
            EXPECT_GE(scale, GameTerritorySystem::EXTENSION_LV_NUMBER.at(column - 1))
                << row->key << ", column " << column;
            most -= static_cast<int>(gains.size());
            for (int gain : gains) scale += gain;
        }
        // Each step counted has used up one of the allowed extensions, so a negative rest means
        // more free steps than the building may take.
        EXPECT_GE(most, 0) << row->key << " allows too few extensions";
    }
}

}  // namespace
}  // namespace Vellmoor

// Whoever builds, clears, hires and dismisses in whatever order finds everybody where the books say.
#include "articles/article_system.h"
#include "base/random.h"
#include "online/accounts/local_save_data.h"
#include "role/condition/execution_points.h"
#include "role/identity/identity.h"
#include "role/members.h"
#include "round/new_game.h"
#include "round/passing_time.h"
#include "round/settlement/settlement.h"
#include "round/system_refresh.h"
#include "territory/economy/location_services.h"
#include "territory/land.h"
#include "territory/tables/building_structure.h"

namespace Vellmoor {
namespace {

class OddOrders : public Land {
  protected:
    OddOrders() {
        // The seed comes before anything is drawn, so that the new game and all later deeds follow
        // from a fixed start. Money and five of each plan are then given so that building is
        // seldom refused for want of them.
        SharedRandom().Seed(11);
        LocalSaveData::NewGame().NewGameLineageUserRoleTemplate = "游侠出身";
        ConfigNewGameData();
        Settle();
        Sect().ChangeHallvarMoney(Sign::Becomes, 100000);
        for (auto plan : {"图纸·铁匠棚", "图纸·药庐", "图纸·织房", "图纸·灶房"}) {
            for (int i = 0; i < 5; ++i) System<ArticleSystem>().AddArticleWareHouse(plan);
        }
    }

    // Brings the game into the state in which the player may give orders. It is needed at the
    // start and again after every ten days.
    static void Settle() {
        ConfigGuanLi();
        SystemRefresh();
    }
    // Draws by the shared random source, like everything here. The list should have an element,
    // which BuildSomewhere checks before it draws a plan.
    template <class Item>
    static Item AnyOf(const std::vector<Item>& items) {
        return SharedRandom().Element(items);
    }
    static Place AnyPlace() {
        auto own = Map().GetTerritoryLocationGroup(GameTerritorySystem::HALLVAR_GROUP_KEY);
        return AnyOf(own->TerritoryMapList.Get());
    }
    static Shared<RoleSP> AnyMember() { return AnyOf(System<XiaKeSystem>().GetXiaKeMembers()); }

    // The plan gets the current team before it is confirmed for the place; building, enlarging and
    // tearing down all go this way.
    static void Carry(const Place& place, const Shared<BuildingPlanSP>& plan) {
        auto team = Building().GetCurrentBuildTeam();
        Building().ComfirmBuildingPlan(place, Building().ConnectBuilTeamToBuildingPlan(plan, team));
    }
    static void BuildSomewhere() {
        auto place = AnyPlace();
        auto plans = Building().GetBuildingEnablePlanList(*place);
        if (!plans.empty()) Carry(place, AnyOf(plans));
    }
    static void ChangeAHouse() {
        auto place = AnyPlace();
        auto structure = place->GetBuildingStructure();
        // A house that may be torn down is so in about half the cases; the chance is drawn only
        // for such a house. Otherwise it is enlarged, and if there is no larger form nothing
        // happens.
        if (structure->enableDestroy == "1" && SharedRandom().Chance(0.5))
            Carry(place, Building().GenerateDestroyPlan(*place));
        else if (auto larger = Building().GenerateNormalExtensionPlan(*place))
            Carry(place, larger);
    }
    static void GiveWork() {
        auto jobs = GameRuntimeData::Instance()->WorkProjects.Get();
        auto job = AnyOf(jobs);
        auto hero = AnyMember();
        // Job and hero are drawn first and asked afterwards, so many calls change nothing. That is
        // part of the disorder wanted here.
        if (Work().CanWork(*job, *hero)) Work().AddWorkerToWorkProject(job, *hero);
    }
    static void PostSteward() {
        auto place = AnyPlace();
        if (CanHaveRegulator(*place)) SetLocationRegulator(*place, *AnyMember());
    }
    // One full round: the start of the journey, ten days, the end of the xun, and then back to
    // where orders can be given.
    static void LetTenDaysPass() {
        ConfigXingXiaRoundLogic();
        for (int day = 0; day < 10; ++day) RunDayPassLogic(1);
        EndXun();
        Settle();
    }
    static void LoseSomebody() {
        auto hero = AnyMember();
        // The player's own role is never dismissed, so at least one member remains for AnyMember
        // to draw.
        if (hero->RoleCtrlValue != RoleControlType::UserRole) RemoveXiaKeMember(hero);
    }

    static void ExpectHeroesToBeWhereTheyBelong() {
        for (const auto& hero : System<XiaKeSystem>().GetXiaKeMembers()) {
            auto job = Work().GetWorkProjectSPMatchWorker(hero->Key);
            // Holds in both directions: whoever is marked as working has a job, and whoever has a
            // job is marked.
            EXPECT_EQ(hero->BehaviorStateValue == XiaKeBehaviorState::Working, job != nullptr)
                << hero->Name();
            // The points a hero has spent must be exactly those booked for this one job, and 0
            // without a job. Points left over from a job that was given up show here.
            int booked = job ? XiaKeExtension::GetXiaKeOccupyExection(*hero, job->Key) : 0;
            EXPECT_EQ(hero->OccupyExectionSum(), booked) << hero->Name();
            auto governed = Map().GarrisonLocationOf(*hero);
            // The place found for a steward has to name him in turn, so both sides of the post are
            // compared.
            EXPECT_TRUE(!governed || governed->GarrisonRole() == hero->Key.Get()) << hero->Name();
        }
    }
    static void ExpectPlacesToKnowTheirPeople() {
        for (const auto& place : Map().GetTerritoryMapList()) {
            auto steward = System<XiaKeSystem>().GetGlobalXiaKeForKey(place->GarrisonRole(), false);
            // A place either has no steward's key or one that still leads to a role; a key left
            // behind by somebody dismissed fails here.
            EXPECT_EQ(steward != nullptr, !place->GarrisonRole().empty()) << place->ShowName();
            EXPECT_TRUE(!steward || CanHaveRegulator(*place)) << place->ShowName();
        }
        int days = 0;
        for (const auto& job : GameRuntimeData::Instance()->WorkProjects) EXPECT_TRUE(Map().LocationOf(*job));
        for (const auto& plan : GameRuntimeData::Instance()->CurrentBuildPlanList) days += plan->BuildTimes;
        // The team's load is the sum of the days left over all plans: two plans with 3 and 5 days
        // would make 8. A plan that is dropped must take its days along.
        EXPECT_EQ(Building().GetBuildTeamSpendChanNeng("岭下木匠"), days);
    }
};

TEST_F(OddOrders, LeaveNobodyBehind) {
    // GiveWork and BuildSomewhere stand here twice, so each has two of the seven entries and is
    // drawn more often than the others.
    const std::vector<void (*)()> deeds = {BuildSomewhere, ChangeAHouse,   GiveWork,      GiveWork,
                                           PostSteward,    LetTenDaysPass, BuildSomewhere};
    // Stops at the first failure, since the books are checked after every deed and the last deed
    // is then the one to look at.
    for (int step = 0; step < 400 && !HasFailure(); ++step) {
        // Somebody is lost at the steps 99, 199, 299 and 399, late enough for jobs and posts to
        // have been given out.
        step % 100 == 99 ? LoseSomebody() : AnyOf(deeds)();
        ExpectHeroesToBeWhereTheyBelong();
        ExpectPlacesToKnowTheirPeople();
    }
    EXPECT_THAT(Errors(), testing::IsEmpty());
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks the calendar from both ends: the sums that turn a day into its xun, and what the world
 * and the game do when time passes. The world changes its date and sends GameWorldTimeChange,
 * which the fixture collects; the game runs the logic of a period and hands work to other domains.
 * Those are seen through Calls(), which gives the calls made since it was last asked, in their
 * order, so reading it also clears the way for the next check.
 */
#include "game/time/time_facade.h"

#include "game/config/game_screen_play_config.h"
#include "game/running_game.h"
#include "game/world/game_world_system.h"
#include "game/world/world_messages.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

TEST(Xun, AreTenDaysOfAMonth) {
    struct Case {
        int day, xun, lastDay;
    };
    // A day below 1 counts as part of the first xun. A day above 30 gives xun 1 as well, but is
    // its own last day, as 35 gives 35.
    for (auto [day, xun, lastDay] : {Case{-3, 1, 10},
                                     {0, 1, 10},
                                     {1, 1, 10},
                                     {10, 1, 10},
                                     {11, 2, 20},
                                     {20, 2, 20},
                                     {21, 3, 30},
                                     {30, 3, 30},
                                     {31, 1, 31},
                                     {35, 1, 35}}) {
        EXPECT_EQ(TimeFacade::GetDayToXun(day), xun) << day;
        EXPECT_EQ(TimeFacade::GetEndDayMatchStartDay(day), lastDay) << day;
    }
}

class Calendar : public RunningGame, public Listener {
  protected:
    Calendar() { Listen(this, &Calendar::OnTimeChange); }
    void OnTimeChange(const GameWorldTimeChange& change) { changes.emplace_back(change.unit, change.count); }
    // A faction asks for as many people as it lacks.
    std::vector<std::string> CallsWithCrowds() {
        auto calls = Calls();
        for (auto& call : calls) {
            if (call.starts_with("VellmoorGame.CreateNPNXml")) call = "people for the faction";
        }
        // Only neighbours are merged, so a second crowd after some other call would still show up,
        // and the order stays checked.
        calls.erase(std::unique(calls.begin(), calls.end()), calls.end());
        return calls;
    }

    std::vector<std::pair<WorldTime, int>> changes;
};

TEST_F(Calendar, GoesFromYearToYear) {
    auto& world = *game().gameWordlSystem;
    world.SetGameStartTime(1, 12, 30);
    world.MonthPass(1);
    EXPECT_EQ(world.CurrentTime(), "1/13/1");  // until the year is over, too
    world.YearPass(1);
    EXPECT_THAT(changes, ElementsAre(std::pair(WorldTime::Month, 1), std::pair(WorldTime::Year, 1)));
    EXPECT_EQ(world.CurrentTime(), "2/1/1");
    // Months count 30 days on the way back: from 2/1/1, 30 days lead to 1/12/1 and 15 more to
    // 1/11/16, and 360 are a whole year.
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(12), "1/12/19");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(45), "1/11/16");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(360), "1/1/1");

    // 2/1/1 becomes 2/1/5, so four days back is still this year and five days back is the last day
    // of the year before.
    world.DayPass(4);
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(4), "2/1/1");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(5), "1/12/30");
    EXPECT_EQ(game().GameDay(), 5);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.ReadRecordBookToCheackAllFlagFinish(AnyOne, DayPass:)"));
}

TEST_F(Calendar, LetsEachDomainHaveItsPartOfAPeriod) {
    game().RunHourPassLogic(2);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.RunGameScriptDelayMachine(Hour, 2)"));
    game().RunDayPassLogic(2);
    EXPECT_THAT(
        Calls(),
        ElementsAre("VellmoorGame.RunHallvarStateLogic(Day, 2)",
                    "VellmoorGame.CheackHallvarStateAutoHappen()", "VellmoorGame.RunRoleTrait(DayTime)",
                    "VellmoorGame.RunXiaKeRestoreExecutionLogic()", "VellmoorGame.RunXiaKeRestoreHpLogic()",
                    "GameTerritorySystem.RefreshBuildingAndExtensioningPlanTimes(2)",
                    "GameTerritorySystem.CheackBuildingAndExtensioningFinish()",
                    "WorkerProjectSystem.UpdateWorkTimes(2)"));

    game().gameWordlSystem->GenFaction(game().GetCurrentGameScreenPlayConfig()->screenFactionConfig[0]);
    // Drops whatever GenFaction has called, so that only the calls of the xun are compared below.
    Calls();
    game().RunXunPassLogic(3);
    // Three xun pass at once: the state logic is told all 3, but the delay machine counts a single
    // AfterXun. The month below does the same.
    EXPECT_THAT(CallsWithCrowds(),
                ElementsAre("VellmoorGame.RefreshXiaKeAutoGainTraitXun()",
                            "VellmoorGame.RunHallvarStateLogic(Xun, 3)",
                            "VellmoorGame.RunGameScriptDelayMachine(AfterXun, 1)",
                            "WorkerProjectSystem.RefreshWorkProjectDuration()",
                            "VellmoorGame.RefreshAllNPCStateResetTimes()", "people for the faction",
                            "VellmoorGame.TravelXunPassLogic()"));
    game().RunMonthPassLogic(3);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.RunGameScriptDelayMachine(AfterMonth, 1)"));
}

}  // namespace
}  // namespace Vellmoor

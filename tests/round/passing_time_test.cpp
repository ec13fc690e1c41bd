#include "round/passing_time.h"

#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/running_game.h"
#include "script/scripts.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

TEST(Xun, AreTenDaysOfAMonth) {
    struct Case {
        int day, xun, lastDay;
    };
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
        EXPECT_EQ(GetDayToXun(day), xun) << day;
        EXPECT_EQ(GetEndDayMatchStartDay(day), lastDay) << day;
    }
}

class Calendar : public RunningGame, public Listener {
  protected:
    Calendar() {
        ZRGlobalEvent::AddEvent(GameGlobalMsg::OnGameWorldTimeChange, {this, &Calendar::OnTimeChange});
    }
    void OnTimeChange(const Values& args) {
        changes.push_back(args[0].As<std::string>() + " " + std::to_string(args[1].As<int>()));
    }
    // A faction asks for as many people as it lacks.
    std::vector<std::string> CallsWithCrowds() {
        auto calls = Calls();
        for (auto& call : calls) {
            if (call.starts_with("VellmoorGame.CreateNPNXml")) call = "people for the faction";
        }
        calls.erase(std::unique(calls.begin(), calls.end()), calls.end());
        return calls;
    }

    std::vector<std::string> changes;
};

TEST_F(Calendar, GoesFromYearToYear) {
    auto& world = System<GameWorldSystem>();
    world.SetGameStartTime(1, 12, 30);
    world.MonthPass(1);
    EXPECT_EQ(world.CurrentTime(), "1/13/1");  // until the year is over, too
    world.YearPass(1);
    EXPECT_THAT(changes, ElementsAre("month 1", "year 1"));
    EXPECT_EQ(world.CurrentTime(), "2/1/1");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(12), "1/12/19");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(45), "1/11/16");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(360), "1/1/1");

    world.DayPass(4);
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(4), "2/1/1");
    EXPECT_EQ(world.GetPreTimeBeForeNowDay(5), "1/12/30");
    EXPECT_EQ(GameDay(), 5);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.ReadRecordBookToCheackAllFlagFinish(AnyOne, DayPass:)"));
}

TEST_F(Calendar, LetsEachDomainHaveItsPartOfAPeriod) {
    RunHourPassLogic(2);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.RunGameScriptDelayMachine(Hour, 2)"));
    RunDayPassLogic(2);
    EXPECT_THAT(
        Calls(),
        ElementsAre("VellmoorGame.RunHallvarStateLogic(Day, 2)",
                    "VellmoorGame.CheackHallvarStateAutoHappen()", "VellmoorGame.RunRoleTrait(DayTime)",
                    "VellmoorGame.RunXiaKeRestoreExecutionLogic()", "VellmoorGame.RunXiaKeRestoreHpLogic()",
                    "GameTerritorySystem.RefreshBuildingAndExtensioningPlanTimes(2)",
                    "GameTerritorySystem.CheackBuildingAndExtensioningFinish()",
                    "WorkerProjectSystem.UpdateWorkTimes(2)"));

    System<GameWorldSystem>().GenFaction(GetCurrentGameScreenPlayConfig()->screenFactionConfig[0]);
    Calls();
    RunXunPassLogic(3);
    EXPECT_THAT(CallsWithCrowds(),
                ElementsAre("VellmoorGame.RefreshXiaKeAutoGainTraitXun()",
                            "VellmoorGame.RunHallvarStateLogic(Xun, 3)",
                            "VellmoorGame.RunGameScriptDelayMachine(AfterXun, 1)",
                            "WorkerProjectSystem.RefreshWorkProjectDuration()",
                            "VellmoorGame.RefreshAllNPCStateResetTimes()", "people for the faction",
                            "VellmoorGame.TravelXunPassLogic()"));
    RunMonthPassLogic(3);
    EXPECT_THAT(Calls(), ElementsAre("VellmoorGame.RunGameScriptDelayMachine(AfterMonth, 1)"));
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks the daily run of a whole sect, played frame by frame until it ends. RunBehaviorLogin
 * starts the day and takes a callback for its end, and the tests move the date on with DayPass
 * before they live the next one. What the members do ends up as reports in their
 * BehaviorReportList, which the tests read to see who acted, what was told twice and which old
 * pages were dropped.
 */
#include <map>
#include <set>

#include "life/living_sect.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/behavior_filtrate_table.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

class DailyRun : public LivingSect {
  protected:
    // Two parts of the game may wait for the same day.
    int LiveThroughDay() {
        int callbacks = 0;
        // The second call comes while the day may already be running; its callback must still be
        // kept, which makes 2 in the end.
        for (int i = 0; i < 2; ++i) RunBehaviorLogin([&] { ++callbacks; });
        EXPECT_TRUE(BehaviorLoginRunning());
        // 2000 frames of 0.02 seconds are 40 seconds of game time. The limit turns a day that
        // never ends into a failed test instead of a hang.
        for (int frame = 0; frame < 2000 && BehaviorLoginRunning(); ++frame) Pass(0.02f);
        EXPECT_FALSE(BehaviorLoginRunning());
        EXPECT_FALSE(ZRUIManager::Instance().uiOcclusionManager->IsOpen());
        return callbacks;
    }
    static size_t HowManyActed() {
        // Whoever has no behavior at today's date counts as idle, so this has to be asked before
        // the date moves on.
        auto idle = People().GetXiaKesMemberNoMatchBehaviorTime(GameYear(), GameMonth(), GameDay());
        return People().GetXiaKeMembers().size() - idle.size();
    }
};

TEST_F(DailyRun, GivesEverybodyADayAndEveryCallerItsEnd) {
    EXPECT_EQ(LiveThroughDay(), 2);
    EXPECT_EQ(HowManyActed(), People().GetXiaKeMembers().size());
    for (const auto& god : People().GetRoleGods()) EXPECT_TRUE(god->BehaviorReportList.empty()) << "not yet";

    System<GameWorldSystem>().DayPass(10);
    EXPECT_EQ(LiveThroughDay(), 2);
    for (const auto& god : People().GetRoleGods()) EXPECT_EQ(god->BehaviorReportList.size(), 1u);

    auto hero = People().GetXiaKeMembers().back();
    auto report = hero->BehaviorReportList[0];
    report->StartTime = report->EndTime = "0/1/1";  // longer ago than a year
    auto told = hero->BehaviorReportList.size();
    System<GameWorldSystem>().DayPass(1);
    EXPECT_EQ(LiveThroughDay(), 2);
    // The new day adds a report and the aged one is dropped, n + 1 - 1 = n. An important one is
    // kept however old it is, which gives n + 1.
    EXPECT_EQ(hero->BehaviorReportList.size(), report->IsImportant ? told + 1 : told);
    EXPECT_TRUE(Errors().empty());
}

// The player reads everybody's day.
TEST_F(DailyRun, TellsHardlyAnythingTwiceInTenDays) {
    for (int day = 0; day < 10; ++day) {
        LiveThroughDay();
        System<GameWorldSystem>().DayPass(1);
    }
    size_t told = 0, repeated = 0;
    for (const auto& member : People().GetXiaKeMembers()) {
        std::set<std::string> own;
        for (const auto& report : member->BehaviorReportList) {
            if (report->Event.Get().empty()) continue;
            ++told;
            // insert gives false for an event that he already has. The set is new for each member,
            // so the same event with two people is no repetition here.
            repeated += own.insert(report->Event.Get()).second ? 0 : 1;
        }
    }
    EXPECT_GT(told, 20u);
    EXPECT_LE(repeated, told / 10) << "only where nothing else fits";
}

// What the player has read of one, he doesn't read again of another before the season is over.
TEST_F(DailyRun, LeavesOldPagesAloneForSomeWeeks) {
    std::map<std::string, int> last;
    int told = 0, repeated = 0;
    for (int day = 1; day <= 70; ++day) {
        LiveThroughDay();
        std::set<std::string> today;
        for (const auto& member : People().GetXiaKeMembers())
            today.insert(XiaKeExtension::GetCurrentBehaviorReport(*member)->Event.Get());
        for (const auto& event : today) {
            ++told;
            // Days begin at 1, so 0 means never told. An event of day 5 counts as repeated up to
            // day 44 and is free again on day 45.
            repeated += last[event] > 0 && day - last[event] < 40 ? 1 : 0;
            last[event] = day;
        }
        System<GameWorldSystem>().DayPass(1);
    }
    EXPECT_LE(repeated, told / 10) << "of " << told;
}

TEST_F(DailyRun, EndsAlsoWhereADayGoesWrong) {
    // A copy, since Moods() gives the list itself and the next line empties it.
    auto moods = Moods();
    Moods().clear();
    AddMood(XiaKeBehavior::Rest, "坏事", 1);
    auto broken = MakeShared<BehaviorFiltrateTable>();
    broken->key = "坏事";
    broken->relationSets = "晒太阳^1\n晒太阳^0";
    AddRow(broken);
    // The failure costs everybody his day, but both callbacks come and the run ends. If it stayed
    // open, the good day at the end of this test couldn't be lived.
    EXPECT_EQ(LiveThroughDay(), 2);
    EXPECT_EQ(HowManyActed(), 0u);
    EXPECT_FALSE(Errors().empty());

    Moods() = moods;
    System<GameWorldSystem>().DayPass(1);
    EXPECT_EQ(LiveThroughDay(), 2);
    EXPECT_EQ(HowManyActed(), People().GetXiaKeMembers().size());
}

}  // namespace
}  // namespace Vellmoor

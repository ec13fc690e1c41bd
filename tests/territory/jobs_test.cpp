// What a job takes of those who do it.
#include "role/condition/execution_points.h"
#include "territory/happenings/seen_doing.h"
#include "territory/land.h"
#include "world/game_world_system.h"

namespace Vellmoor {
namespace {

using Job = Land;

// Puts workers on a job at a forge, lets days pass and checks what the work costs them and what
// they are seen doing. Each test adds the project first, then fetches it, because workers are
// attached to the fetched job. The points are read after the worker has been taken off again,
// which also leaves the job free for the next case.
TEST_F(Job, CostsNothingBeforeADayHasPassed) {
    auto smithy = Add("铁匠棚");
    Work().AddWorkProject("看炉子", *smithy, 1, -1, 2);
    auto job = Work().GetWorkeProject("看炉子", *smithy);
    auto smith = AddMember("铁匠");
    int most = XiaKeExtension::GetXiaKeMaxExecution(*smith);
    struct Case {
        int points, days, left;
    };
    // A day costs one point but does not take the last: most becomes most - 1, while 1 stays 1.
    // With 0 days both come back whole.
    for (auto [points, days, left] : {Case{most, 0, most}, {1, 0, 1}, {most, 1, most - 1}, {1, 1, 1}}) {
        XiaKeExtension::ChangeXiaKeExecution(*smith, points, true);
        Work().AddWorkerToWorkProject(job, *smith);
        Work().UpdateWorkTimes(days);
        Work().RemoveWorkerToWorkProject("铁匠");
        EXPECT_EQ(XiaKeExtension::GetXiaKeExecution(*smith), left) << points << " after " << days;
    }
}

// Nor does one do ten days later what the other did.
TEST_F(Job, ShowsEachWorkerDoingSomethingElse) {
    auto smithy = Add("铁匠棚");
    Work().AddWorkProject("看炉子", *smithy, 1, -1, 2);
    auto job = Work().GetWorkeProject("看炉子", *smithy);
    for (auto name : {"铁匠", "学徒"}) Work().AddWorkerToWorkProject(job, *AddMember(name));
    std::set<std::string> seen;
    for (int period = 0; period < 12; ++period) {
        for (int day = 0; day < 10; ++day) System<GameWorldSystem>().DayPass(1);
        for (auto name : {"铁匠", "学徒"}) {
            auto doing = SeenDoing(name);
            // One set serves both workers, so 12 periods must give 24 different texts, with no
            // repeat between the two either.
            EXPECT_TRUE(seen.insert(doing).second) << name << " again: " << doing;
            EXPECT_EQ(SeenDoing(name), doing) << "he stays at it";
        }
    }
    Work().RemoveWorkerToWorkProject("铁匠");
    EXPECT_EQ(SeenDoing("铁匠"), "");
}

}  // namespace
}  // namespace Vellmoor

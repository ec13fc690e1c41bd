// How long the days of a large sect take, and whether the player's screen stands still meanwhile.
#include <benchmark/benchmark.h>

#include <chrono>
#include <iostream>

#include "life/living_sect.h"
#include "round/passing_time.h"

namespace Vellmoor {
namespace {

using Clock = std::chrono::steady_clock;

double MillisecondsSince(Clock::time_point start) {
    return std::chrono::duration<double, std::milli>(Clock::now() - start).count();
}

class CrowdedDays : public LivingSect {};

TEST_F(CrowdedDays, PassWithoutAHitch) {
    constexpr size_t members = 40;
    // The three kinds take turns, as 3 % 3 + 1 is 1 again, until there are 40 members, counting
    // those the sect began with.
    for (int grade = 1; People().GetXiaKeMembers().size() < members; grade = grade % 3 + 1) {
        auto role = People().CreateRoleInstanceRandomCustom(grade == 1   ? "挑夫"
                                                            : grade == 2 ? "绣娘"
                                                                         : "采药人");
        // Done before he joins, so that he isn't among those he gets to know.
        for (const auto& other : People().GetXiaKeMembers())
            XiaKeExtension::ChangeRelationShip(*role, other->Key, "相识");
        AddXiaKeMember(role);
    }
    double longest = 0, all = 0;
    int frames = 0;
    constexpr int days = 30;
    for (int day = 1; day <= days; ++day) {
        // endsXun is a parameter because parameters are copied into the coroutine; the lambda is
        // gone after this statement, and a capture would go with it. Days 10, 20 and 30 end a xun.
        auto running = engine::StartRoutine([](bool endsXun) -> engine::Routine {
            co_await LiveToday();
            endsXun ? EndXun() : BeginNextDay();
        }(day % 10 == 0));
        while (running.IsRunning()) {
            // Only Pass is timed, one frame at a time, since a single slow frame can be felt even
            // where the average is low.
            auto start = Clock::now();
            Pass(1.0f / 60);
            double taken = MillisecondsSince(start);
            longest = std::max(longest, taken);
            all += taken;
            ++frames;
        }
    }
    std::cout << members << " members: a day takes " << all / days << " ms in " << frames / days
              << " frames, the longest frame " << longest << " ms\n";
    Errors();
}

}  // namespace
}  // namespace Vellmoor

// The times are printed and not judged, so a slow day doesn't fail the run.
int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    return RUN_ALL_TESTS();
}

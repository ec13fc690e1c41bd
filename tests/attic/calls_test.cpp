/*
 * Checks timers and a counter of calls by name. Callbacks write into the diary, and what they
 * throw ends up in errors without stopping their timer.
 */
#include <gmock/gmock.h>

#include "app/core/diary.h"
#include "attic/calls/kt_call_tracer.h"
#include "attic/calls/timer.h"
#include "engine/loop/clock.h"
#include "engine/play.h"
#include "log/kt_log_manager.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;

std::function<void()> Noting(std::string line) {
    return [line] { Note(line); };
}

class CallsTest : public engine::Play {
  protected:
    Diary& diary = TheDiary();
};

TEST_F(CallsTest, OfTimersAreCounted) {
    engine::TheClock().SetTimeScale(0.5f);
    Timer::DelayCallBack(0.12f, Noting("once"));
    Timer::CallBackOfIntervalTimer(0.1f, Noting("thrice"), true, 3);
    auto endless = Timer::CallBackOfIntervalTimer(0.4f, [] { throw Error("broken bell"); });
    Frames(100);
    // At half speed, 0.12 takes 0.24 real seconds. The repeating timer keeps to real time and
    // rings at 0.1, 0.2 and 0.3, so "once" falls before its last ring.
    EXPECT_THAT(diary, ElementsAre("thrice", "thrice", "once", "thrice"));
    EXPECT_THAT(errors, ElementsAre("broken bell", "broken bell"));
    endless.Stop();
    Frames(100);
    EXPECT_EQ(errors.size(), 2u);
}

TEST_F(CallsTest, AreCountedByName) {
    for (const char* name : {"A", "B", "B", "A", "B"}) KTCallTracer::AddCount(name);
    KTCallTracer::Info(*KTLogManager::GetLogger("Perf"));
    // The highest count comes first, not the first name.
    EXPECT_EQ(engine::LastLogLines(1).back().message, "[B]:[3]\n[A]:[2]");
}

}  // namespace
}  // namespace Vellmoor

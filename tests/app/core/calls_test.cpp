/*
 * Checks when postponed calls and engine callbacks arrive, by letting them write into the diary
 * and stepping the game by frames. The time scale is changed within the tests, since some calls
 * follow scaled time and others react to its standing still. Calls with an owner and update
 * objects must also fall silent once the owner is gone or the updates are closed.
 */
#include <gmock/gmock.h>

#include "app/core/application/zr_application_update_object.h"
#include "app/core/calls/zr_application_tool.h"
#include "diary.h"
#include "engine/loop/clock.h"
#include "play_game.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

std::function<void()> Noting(std::string line) {
    return [line] { Note(line); };
}

class CallsTest : public PlayGame {
  protected:
    CallsTest() { Launch(); }
    Diary& diary = TheDiary();
};

TEST_F(CallsTest, ComeAfterTheirTime) {
    ZRApplicationTool::CallWithDelay(Noting("at once"), 0);
    ZRApplicationTool::CallInNextframe(Noting("after the step"));
    engine::TheClock().SetTimeScale(2);
    // 1.5 seconds at twice the speed are 0.75 real ones. The frames add up to 0.7, then 0.74,
    // which is too early, then 0.76.
    ZRApplicationTool::CallWithDelay(Noting("after a while"), 1.5f);
    EXPECT_THAT(diary, ElementsAre("at once"));
    Frame(0.7f);
    EXPECT_THAT(diary, ElementsAre("at once", "after the step"));
    Frame(0.04f);
    EXPECT_EQ(diary.size(), 2u);
    Frame(0.02f);
    EXPECT_EQ(diary.back(), "after a while") << "in three quarters of a second, at twice the speed";
}

TEST_F(CallsTest, ForTheNextStepComeAtOnceWhileTimeStandsStill) {
    engine::TheClock().SetTimeScale(0);
    ZRApplicationTool::CallInNextframe(Noting("at once"));
    // Unlike the call above, this one waits through three frames at scale 0 and comes after time
    // goes on.
    ZRApplicationTool::CallInNextframeWithoutTimeScale(Noting("when time goes on"));
    Frames(3);
    EXPECT_THAT(diary, ElementsAre("at once"));
    engine::TheClock().SetTimeScale(1);
    Frame();
    EXPECT_THAT(diary, ElementsAre("at once", "when time goes on"));
}

TEST_F(CallsTest, GoWithTheirOwner) {
    struct Owner : Listener {};
    auto owner = std::make_unique<Owner>();
    ZRApplicationTool::CallWithDelay(owner.get(), Noting("delayed"), 0.1f);
    ZRApplicationTool::CallInNextframe(owner.get(), Noting("next step"));
    Frame();
    // The owner goes after one frame, before the 0.1 seconds are over, so the delayed call is
    // dropped.
    owner.reset();
    Frames(10);
    EXPECT_THAT(diary, ElementsAre("next step"));
}

struct Weather : ZRApplicationUpdateObject {
    void FixedUpdateGame() override { Note("F"); }
    void UpdateGame() override { Note("U"); }
    void OnApplicationGamePause(bool paused) override { Note(paused ? "pause" : "go on"); }
};

TEST_F(CallsTest, OfTheEngineReachAnObjectAtItsOwnInterval) {
    Weather weather;
    // Ten frames give two rounds, in the fourth and the eighth. The pause is passed on at once,
    // outside this interval.
    weather.SetUpdateDeltaTime(0.08f);
    weather.StartAppUpdate();
    Frames(10);
    game->SetPaused(true);
    EXPECT_THAT(diary, ElementsAre("F", "U", "F", "U", "pause")) << "in every fourth step";
    weather.CloseAppUpdate();
    Frames(10);
    EXPECT_EQ(diary.size(), 5u);
    // Closing must also take the object off the application's events.
    EXPECT_TRUE(ZRApplicationManager::s_OnApplicationLateUpdate().IsEmpty());
}

}  // namespace
}  // namespace Vellmoor

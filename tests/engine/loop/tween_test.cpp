/*
 * Checks how tweens move a node, when they tell that they are done, and what happens when they are
 * paused, killed, chained, awaited or lose their target. Time moves by frames of known length, so
 * each position can be worked out beforehand. `X` reads where the node is, and `count` adds to
 * `completed`, which shows both missing and surplus completions.
 */
#include "engine/loop/tween.h"

#include <gmock/gmock.h>

#include "engine/loop/routine.h"
#include "engine/play.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;

class TweenTest : public Play {
  protected:
    float X() const { return node->LocalPosition().x; }

    Handle<Node> node = Node::Create("kite");
    int completed = 0;
    std::function<void()> count = [this] { ++completed; };
};

TEST_F(TweenTest, FollowsItsEaseToTheExactEndAlsoWhileHidden) {
    struct {
        // The value of each ease after a quarter of its time. InOutQuad gives 2 * 0.25 * 0.25 =
        // 0.125, OutCirc the root of 1 - 0.75 * 0.75, about 0.661.
        Ease ease;
        float atQuarter;
    } cases[] = {{Ease::Linear, 0.25f},
                 {Ease::InOutQuad, 0.125f},
                 {Ease::OutCirc, 0.661438f},
                 {Ease::InSine, 0.076120f}};
    for (const auto& [ease, atQuarter] : cases) {
        node->SetLocalPosition({});
        node->SetActive(false);
        completed = 0;
        MoveTo(*node, {0.3f, 0}, 0.4f).With(ease).OnComplete(count);
        Frame(0.1f);
        EXPECT_NEAR(X(), 0.3f * atQuarter, 1e-5f) << NameOf(ease);
        Frames(2, 0.1f);
        EXPECT_EQ(completed, 0);
        Frame(0.1f);
        // Compared exactly: the last step has to set the target itself, not a sum of small moves
        // that only comes near it.
        EXPECT_EQ(X(), 0.3f);
        EXPECT_EQ(completed, 1);
    }
}

TEST_F(TweenTest, StopsWhereItStandsWhenPausedKilledOrWithoutTarget) {
    auto tween = MoveTo(*node, {1, 0}, 1).With(Ease::Linear).OnComplete(count);
    Frames(2, 0.1f);
    tween.Pause();
    Frames(3, 0.1f);
    EXPECT_NEAR(X(), 0.2f, 1e-5f);
    tween.Resume();
    Frame(0.1f);
    // Kill leaves the node where it is and does not count as completion, so `completed` is still 0
    // at the end of the test.
    tween.Kill();
    Frames(20, 0.1f);
    EXPECT_NEAR(X(), 0.3f, 1e-5f);

    auto orphan = MoveTo(*node, {1, 0}, 0.1f).OnComplete(count);
    node->Destroy();
    EXPECT_FALSE(orphan.IsRunning());
    Frames(3, 0.1f);
    EXPECT_EQ(completed, 0);
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(TweenTest, PartsOfASequenceFollowWithoutLosingTime) {
    std::vector<float> corners;
    auto corner = [&] { corners.push_back(X()); };
    // The parts last 0.15, 0.1 and 0.25 seconds, together five frames of 0.1. If each part began
    // only with a new frame, they would need 2 + 1 + 3 = 6.
    auto sequence =
        Sequence({MoveTo(*node, {1, 0}, 0.15f).OnComplete(corner), Tween(*node, 0.1f, {}).OnComplete(corner),
                  MoveTo(*node, {3, 0}, 0.25f).OnComplete(corner)});
    sequence.OnComplete(count);
    Frames(4, 0.1f);
    EXPECT_EQ(completed, 0);
    Frame(0.1f);
    EXPECT_EQ(completed, 1);
    EXPECT_THAT(corners, ElementsAre(1, 1, 3));
    EXPECT_FALSE(sequence.IsRunning());

    auto killed = Sequence({MoveTo(*node, {1, 0}, 0.1f).OnComplete(count), MoveTo(*node, {2, 0}, 0.1f)});
    // Killed before its first frame, so the node stays at 3. The parts belong to the sequence and
    // do not run without it.
    killed.Kill();
    Frames(5, 0.1f);
    EXPECT_EQ(X(), 3);
    EXPECT_EQ(completed, 1);

    auto away = [&] { node->Destroy(); };
    // The node is destroyed by the end of the last part. The sequence has done all its work by
    // then and still completes, while the one below is cut off on its way.
    Sequence({MoveTo(*node, {1, 0}, 0.1f).OnComplete(away)}).OnComplete(count);
    Sequence({MoveTo(*node, {1, 0}, 0.3f)}).OnComplete([] { FAIL() << "its target has gone on the way"; });
    Frames(5, 0.1f);
    EXPECT_EQ(completed, 2);
}

TEST_F(TweenTest, OneThatWasNeverBegunIsAnErrorToWhoeverUsesIt) {
    Tween none;
    // Kill and IsRunning are allowed on an empty Tween. Calls that need a real one throw.
    none.Kill();
    EXPECT_FALSE(none.IsRunning());
    EXPECT_THROW(none.OnComplete(count), EmptyReferenceError);
    EXPECT_THROW(Sequence({none}), EmptyReferenceError);
}

TEST_F(TweenTest, AWayThroughPointsHasAnEvenSpeedAndCallsAtEachPoint) {
    std::vector<size_t> reached;
    // The way is 3 + 1 = 4 long, so each 0.1 seconds cover 1. With equal time for each stretch,
    // the node would be at 3 after two frames. The starting point is reported as well, with index
    // 0.
    MoveAlong(*node, {{0, 0}, {3, 0}, {3, 1}}, 0.4f, [&](size_t index) { reached.push_back(index); });
    Frames(2, 0.1f);
    EXPECT_NEAR(X(), 2, 1e-5f);
    Frames(2, 0.1f);
    EXPECT_EQ(node->LocalPosition(), Vector3(3, 1));
    EXPECT_THAT(reached, ElementsAre(0, 1, 2));
}

TEST_F(TweenTest, AShakeEndsWhereItBeganAlsoWhenItIsKilled) {
    float farthest = 0;
    auto shake =
        Shake(*node, 0.4f, 3).OnStep([&] { farthest = std::max(farthest, node->LocalPosition().Length()); });
    Frames(4);
    EXPECT_GT(farthest, 1);
    EXPECT_LE(farthest, 3);
    // Unlike a killed MoveTo, a killed shake brings its node back to where it began.
    shake.Kill();
    EXPECT_LT(node->LocalPosition().Length(), 1e-5f);
    Shake(*node, 0.4f, 3);
    // 22 frames of 0.02 seconds are 0.44, a little more than the shake lasts.
    Frames(22);
    EXPECT_LT(node->LocalPosition().Length(), 1e-5f);
}

Routine Wave(Node& node, std::vector<std::string>& steps) {
    co_await ScaleTo(node, {2, 2, 2}, 0.1f);
    steps.push_back(node.LocalScale().ToText());
}

TEST_F(TweenTest, IsAwaitedByRoutinesAndMayBringForthOthersOrFail) {
    std::vector<std::string> steps;
    StartRoutine(Wave(*node, steps));
    // A tween without length completes and begins another while the running tweens are being
    // worked through, so their list must bear growing at that moment.
    MoveTo(*node, {1, 0}, 0).OnComplete([&] { MoveTo(*node, {2, 0}, 0).OnComplete(count); });
    // An error in a step ends its tween. It would otherwise come again with each frame, but it is
    // logged once.
    auto failing = MoveTo(*node, {0, 5}, 1).OnStep([] { throw Error("the string broke"); });
    Frames(6);
    EXPECT_THAT(steps, ElementsAre("2 2 2"));
    EXPECT_EQ(completed, 1);
    EXPECT_FALSE(failing.IsRunning());
    EXPECT_THAT(errors, ElementsAre("the string broke"));
}

}  // namespace
}  // namespace Vellmoor::engine

/*
 * Sends walkers over a small meadow and watches frame by frame where they go. Nodes with a
 * WalkArea give the ground and those with a RoundObstacle take from it; WalkTo seeks a way over
 * what is left, and each frame moves the walkers a step further. Follow drives the frames until
 * one walker stands and lets a test look after each of them. The last test does without nodes and
 * drives a WalkMap and a Steering by hand.
 */
#include "engine/play.h"
#include "engine/scene/scene.h"
#include "engine/walking/walker.h"

namespace Vellmoor::engine {
namespace {

class WalkingTest : public Play {
  protected:
    // A meadow of 20 x 10, with a wall across that leaves two units open at its far end.
    WalkingTest() {
        auto meadow = Node::Create("meadow");
        meadow->Add<WalkArea>().SetCorners({{0, 0, 0}, {20, 0, 0}, {20, 0, 10}, {0, 0, 10}});
        // Sixteen trees, 0.5 apart and 0.8 wide, overlap and leave no gap. The last stands at z
        // 7.5 and reaches to 7.9; from there to 10 the way is open.
        for (float z = 0; z < 8; z += 0.5f) Stand({10, 0, z}, 0.4f);
    }
    static Handle<Node> Stand(Vector3 place, float radius) {
        auto tree = Node::Create("tree");
        tree->SetLocalPosition(place);
        tree->Add<RoundObstacle>().SetRadius(radius);
        return tree;
    }
    static Walker& Put(Vector3 place) {
        auto node = Node::Create("walker");
        node->SetLocalPosition(place);
        return node->Add<Walker>();
    }
    // Until he stands; gives the seconds.
    float Follow(
        const Walker& walker, const std::function<void()>& look = [] {}) {
        float seconds = 0;
        // Someone who never arrives ends the loop after 60 seconds of game time, instead of
        // holding up the tests for good.
        for (; walker.IsWalking() && seconds < 60; seconds += 0.033f) {
            Frame(0.033f);
            look();
        }
        return seconds;
    }
};

TEST_F(WalkingTest, GoesAroundWhatStandsInTheWay) {
    auto& walker = Put({8, 0, 2});
    walker.WalkTo({12, 0, 2});
    ASSERT_GE(walker.Way().size(), 2u);
    float farthest = 0, nearestTree = 100;
    float seconds = Follow(walker, [&] {
        auto place = walker.GetNode().Position();
        farthest = std::max(farthest, place.z);
        // Measured to the middles of the trees, whose radius is 0.4: anything less than that would
        // be inside one.
        for (float z = 0; z < 8; z += 0.5f)
            nearestTree = std::min(nearestTree, (place - Vector3{10, 0, z}).Length());
    });
    EXPECT_LT((walker.GetNode().Position() - Vector3{12, 0, 2}).Length(), 0.11f);
    EXPECT_GT(farthest, 7.5f);
    EXPECT_GT(nearestTree, 0.45f) << "through a tree";
    EXPECT_LT(seconds, 9) << "about 13 units at 2 a second";
}

TEST_F(WalkingTest, GoesAsNearAsItCanWhereThereIsNoWay) {
    // Covers z 7.5 to 10.5 and so closes the gap that the wall leaves.
    auto closed = Stand({10, 0, 9}, 1.5f);
    auto& walker = Put({8, 0, 5});
    walker.WalkTo({15, 0, 5});
    Follow(walker);
    EXPECT_NEAR(walker.GetNode().Position().x, 9.2f, 0.4f);
    // A random place is to be one that can be reached from (3, 3), and so on the near side of the
    // closed wall.
    EXPECT_LT(TheGround().Map().RandomPlace({3, 3}).x, 10);

    // The next WalkTo has to find the gap open again, so the ground worked out with the tree in it
    // must not be kept.
    closed->Destroy();
    walker.WalkTo({15, 0, 5});
    Follow(walker);
    EXPECT_NEAR(walker.GetNode().Position().x, 15, 0.11f);
    walker.WalkTo({50, 0, 5});
    Follow(walker);
    EXPECT_NEAR(walker.GetNode().Position().x, 20, 0.5f) << "the meadow ends there";
}

TEST_F(WalkingTest, TwoWhoMeetPassEachOther) {
    auto &left = Put({1, 0, 5}), &right = Put({8, 0, 5});
    left.WalkTo({8, 0, 5});
    right.WalkTo({1, 0, 5});
    float nearest = 100;
    // Frames move both walkers, so the right one goes along while the left one is followed; the
    // second Follow only waits for the rest of his way.
    Follow(left, [&] {
        nearest = std::min(nearest, (left.GetNode().Position() - right.GetNode().Position()).Length());
    });
    Follow(right);
    EXPECT_GT(nearest, 0.5f);
    EXPECT_NEAR(left.GetNode().Position().x, 8, 0.2f);
    EXPECT_NEAR(right.GetNode().Position().x, 1, 0.2f);
}

TEST_F(WalkingTest, TurnsNoFasterThanItCan) {
    auto& walker = Put({5, 0, 5});
    walker.SetTurning(90);
    walker.WalkTo({5, 0, 1});  // it looks the other way
    Frame(0.5f);
    // Half a second at 90 degrees a second makes 45, whose sine is 0.707. The goal lies straight
    // behind, so he may turn to either side, hence the absolute value.
    EXPECT_NEAR(std::abs(walker.Heading().x), 0.707f, 0.01f);
    Follow(walker);
    EXPECT_NEAR(walker.GetNode().Position().z, 1, 0.11f);
    EXPECT_EQ(walker.Velocity(), Vector3());
}

TEST_F(WalkingTest, WhereThereIsNoGroundNobodyWalks) {
    // Switches off the meadow, the only ground there is; the trees stay.
    for (const auto& node : RootNodes()) {
        if (node->Get<WalkArea>()) node->SetActive(false);
    }
    auto& walker = Put({5, 0, 5});
    walker.WalkTo({8, 0, 5});
    EXPECT_FALSE(walker.IsWalking());
}

// He stands where something else does, and others press from the other side.
TEST(InACrowd, NobodyIsPushedOffTheGround) {
    WalkMap map({{{0, 0}, {10, 0}, {10, 10}, {0, 10}}});
    // Reaches from x 8.9 to 10.5, beyond the edge at 10, and he starts in the middle of it.
    map.Block({{9.7f, 5}, 0.8f});
    Steering steering;
    Vector2 place{9.7f, 5};
    steering.WalkTo(map, place, {9.7f, 1});
    for (int i = 0; i < 100 && steering.IsWalking(); ++i) {
        // The other body is set 0.2 to his left anew at each step, so it presses him towards the
        // edge without letting up, for as long as 100 * 0.02 = 2 seconds.
        place =
            steering.Step(map, place, std::vector<Steering::Body>{{place - Vector2{0.2f, 0}, 0.3f}}, 0.02f);
        ASSERT_TRUE(map.IsGround(place)) << place.x << " " << place.y;
    }
}

}  // namespace
}  // namespace Vellmoor::engine

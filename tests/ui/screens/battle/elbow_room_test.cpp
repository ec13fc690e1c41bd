/*
 * Lets fighters who stand close together push each other aside on the screen and checks where they
 * are then seen. Each test sets up a group, runs the jostling until it has come to rest, and
 * compares the sideways shift or the resulting positions. The place itself stays the reference:
 * what is seen is its x plus the shift.
 */
#include "ui/screens/battle/elbow_room.h"

#include <gtest/gtest.h>

#include <cmath>

namespace Vellmoor {

class ElbowRoom : public testing::Test {
  protected:
    static void Settle(std::vector<Jostled>& people) {
        // 300 frames of a sixtieth make five seconds.
        for (int frame = 0; frame < 300; ++frame) MakeElbowRoom(people, 1 / 60.f);
    }
    static float Seen(const Jostled& one) { return one.place.x + one.aside; }
};

TEST_F(ElbowRoom, NobodyHidesWhomHeFights) {
    std::vector<Jostled> people{{{0, 0}}, {{0, 0.8f}}, {{0.1f, 0.4f}}};
    Settle(people);
    std::vector<float> seen;
    for (const auto& one : people) seen.push_back(Seen(one));
    // Who ends up left of whom doesn't matter, so the positions are sorted and just the gaps
    // between neighbours are checked.
    std::ranges::sort(seen);
    EXPECT_GT(seen[1] - seen[0], 0.4f);
    EXPECT_GT(seen[2] - seen[1], 0.4f);
}

TEST_F(ElbowRoom, WhoeverHasRoomIsSeenWhereHeStands) {
    std::vector<Jostled> people{{{0, 0}, 0.9f}, {{3, 0}}, {{0, 4}}};
    Settle(people);
    for (const auto& one : people) EXPECT_NEAR(one.aside, 0, 0.05f);
}

TEST_F(ElbowRoom, EvenInAThrongNobodyIsSeenFarFromHisPlace) {
    // Forty people who all begin at one and the same place, the tightest crowd there can be.
    std::vector<Jostled> people(40);
    Settle(people);
    for (const auto& one : people) EXPECT_LE(std::abs(one.aside), 1.1f);
}

}  // namespace Vellmoor

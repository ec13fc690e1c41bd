/*
 * Tries how labels find room on a land of 10 by 10. Keep marks an area as taken; Find returns how
 * far a label must move aside in the ways allowed, or nothing if that is too far or leads off the
 * land.
 */
#include "ui/screens/xing_xia/map/label_room.h"

#include <gmock/gmock.h>

namespace Vellmoor {
namespace {

using engine::Area;
using engine::Vector2;
using Way = LabelRoom::Way;

constexpr float far = 2;

// Areas that only touch share no width or height, so they do not count as overlapping.
bool Overlap(const Area& a, const Area& b) {
    auto both = a.Intersection(b);
    return both.width > 0 && both.height > 0;
}

Area Moved(Area label, Vector2 aside) {
    return {label.x + aside.x, label.y + aside.y, label.width, label.height};
}

TEST(LabelRoom, NobodyLiesOverWhoCameBefore) {
    LabelRoom room({0, 0, 10, 10});
    std::vector<Area> lying{{4, 3, 1, 2}};
    room.Keep(lying.front());
    for (Area wanted : {Area{4.5f, 4, 2, 0.5f}, Area{4, 4.2f, 2, 0.5f}, Area{3, 4.4f, 2, 0.5f}}) {
        auto aside = room.Find(wanted, {Way::Up}, far);
        ASSERT_TRUE(aside);
        for (const auto& other : lying) EXPECT_FALSE(Overlap(other, Moved(wanted, *aside)));
        lying.push_back(Moved(wanted, *aside));
    }
    EXPECT_EQ(room.Find({8, 4, 1, 1}, {Way::Up}, far), Vector2()) << "it is free there";
}

TEST(LabelRoom, NothingLiesOverTheEdge) {
    LabelRoom room({0, 0, 10, 10});
    EXPECT_EQ(room.Find({-1, 4, 3, 1}, {Way::Up}, far), Vector2(1, 0));
    // Its right end at 11 and its top at 10.5 are pushed back to 10. The place found is then
    // taken, which blocks the next label.
    EXPECT_EQ(room.Insist({8, 9.5f, 3, 1}), Vector2(-1, -0.5f));
    EXPECT_FALSE(room.Find({8, 9, 1, 1}, {Way::Up}, far)) << "above that one it would leave the land";
    EXPECT_TRUE(room.Find({8, 9, 1, 1}, {Way::Down}, far));
}

TEST(LabelRoom, NobodyMovesSoFarThatHeSeemsToBelongElsewhere) {
    LabelRoom room({0, 0, 10, 10});
    room.Keep({2, 0, 1, 5});
    // Clearing the top at 5 takes 4 upwards, more than 2; from 4 it takes 1.
    EXPECT_FALSE(room.Find({2, 1, 1, 1}, {Way::Up}, far));
    EXPECT_TRUE(room.Find({2, 4, 1, 1}, {Way::Up}, far));
    // Right needs 0.5, left 1.5, up 3.
    EXPECT_LT(room.Find({2.5f, 2, 1, 1}, {Way::Up, Way::Left, Way::Right}, far)->Length(), 0.6f)
        << "to the right it is nearest";
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks that vectors, rotations and colours survive the way from text and back, and that
 * rotations turn points with the expected sign, order and path. Turned points are compared within
 * a small tolerance, text exactly.
 */
#include "engine/geometry.h"

#include <gtest/gtest.h>

namespace Vellmoor::engine {
namespace {

template <class T>
std::string ReadAndWrite(std::string_view text) {
    T place;
    return T::Read(text, place) ? place.ToText() : "refused";
}

TEST(Geometry, TextFormsGoBothWays) {
    EXPECT_EQ(ReadAndWrite<Vector2>("1.5  -2"), "1.5 -2");
    EXPECT_EQ(ReadAndWrite<Vector2>("1.5"), "refused");
    EXPECT_EQ(ReadAndWrite<Vector2>("1 2 3"), "refused");
    EXPECT_EQ(ReadAndWrite<Vector3>("1 2"), "1 2 0");
    EXPECT_EQ(ReadAndWrite<Vector3>("1 two 3"), "refused");
    EXPECT_EQ(ReadAndWrite<Rotation>("45"), "0 0 45");
    EXPECT_EQ(ReadAndWrite<Rotation>("30 -120 45"), "30 -120 45");
    // With 90 degrees about x, the turns about y and z share an axis, so many pairs of angles mean
    // this same rotation. The text has to come back with the pair whose z is 0.
    EXPECT_EQ(ReadAndWrite<Rotation>("90 30 0"), "90 30 0");
    EXPECT_EQ(ReadAndWrite<Color>("#C23B22"), "#C23B22");
    EXPECT_EQ(ReadAndWrite<Color>("#c23b2280"), "#C23B2280");
    EXPECT_EQ(ReadAndWrite<Color>("#C23B2"), "refused");
    EXPECT_EQ(ReadAndWrite<Color>("#C23BG2"), "refused");
}

TEST(Geometry, RotationsTurnTheWayTheySay) {
    auto near = [](Vector3 a, Vector3 b) { return (a - b).Length() < 1e-5f; };
    EXPECT_TRUE(near(Rotation::FromAngles({0, 0, 90}) * Vector3(1, 0), {0, 1}));
    EXPECT_TRUE(near(Rotation::FromAngles({0, 90, 0}) * Vector3(0, 0, 1), {1, 0}));
    // About z first, then x, then y.
    EXPECT_TRUE(near(Rotation::FromAngles({90, 90, 90}) * Vector3(1, 0), {1, 0, 0}));
    // One of these is longer than 1, which must not change the rotation, and one points straight
    // up, where forward and the usual up direction give no sideways axis.
    for (Vector3 forward : {Vector3(1, 0, 0), Vector3(0, 0, -2), Vector3(1, 2, 3), Vector3(0, 1, 0)}) {
        auto looking = Rotation::Looking(forward);
        EXPECT_TRUE(near(looking * Vector3(0, 0, forward.Length()), forward)) << forward.ToText();
        EXPECT_GE((looking * Vector3(0, 1, 0)).y, -1e-5f) << "the head stays up";
    }
    auto leaning = Rotation::Looking({0, 0, 1}, {1, 0, 0});
    EXPECT_TRUE(near(leaning * Vector3(0, 1, 0), {1, 0, 0}));
    // 170 and -170 are 20 degrees apart by way of 180, so halfway is 180. The mean of the two
    // numbers would be 0 and leave the point where it was.
    auto half = Between(Rotation::FromAngles({0, 0, 170}), Rotation::FromAngles({0, 0, -170}), 0.5f);
    EXPECT_TRUE(near(half * Vector3(1, 0), {-1, 0})) << "the shorter way round";
}

}  // namespace
}  // namespace Vellmoor::engine

/*
 * Checks how colors are read from text and written back, and how directions, areas and distances
 * are reckoned on the plane. The strict readers throw at text they cannot read, while the helper
 * with names logs it and goes on in white.
 */
#include "util/common/colors.h"

#include <gtest/gtest.h>

#include "base/errors.h"
#include "engine/platform/log.h"
#include "util/common/plane.h"

namespace Vellmoor {

namespace engine {
// Stands in the namespace of Color because GoogleTest finds it there by the type of its argument.
void PrintTo(const Color& color, std::ostream* output) {
    *output << color.ToText();
}
}  // namespace engine

namespace {

using engine::Color;
using engine::Vector2;

TEST(Colors, AreReadByTheRuleOfTheirSource) {
    EXPECT_EQ(Colors::GetColor("FF0000"), Color(1, 0, 0));
    EXPECT_EQ(Colors::GetColor("00FF0080"), Color(0, 1, 0, 128 / 255.f));
    EXPECT_EQ(Colors::HexToColor("00FF0080"), Color(0, 1, 0, 128 / 255.f));
    // Half of 255 is rounded up to 128, or 80 in hex, and an alpha of 2 is cut to FF.
    EXPECT_EQ(Colors::ColorToHex({1, 0.5f, 0, 2}), "FF8000FF");
    for (const char* text : {"", "#FF0000", "red", "123456789"})
        EXPECT_THROW(Colors::GetColor(text), FormatError) << text;
    EXPECT_THROW(Colors::HexToColor("FF0000"), FormatError);
}

TEST(KTColorHelper, TakesNamesAndShowsWhatItCannotReadInWhite) {
    std::vector<std::string> errors;
    engine::LogListener listener([&](const engine::LogLine& line) { errors.push_back(line.message); });
    EXPECT_EQ(KTColorHelper::fromString("Orange"), KTColorHelper::fromString("FFA400FF"));
    EXPECT_EQ(KTColorHelper::fromString("gray"), Color(.5f, .5f, .5f));
    EXPECT_TRUE(errors.empty());
    // Six digits lack the alpha that this reader needs. The log shows the text in small letters.
    EXPECT_EQ(KTColorHelper::fromString("FF0000"), Color(1, 1, 1));
    EXPECT_EQ(errors, std::vector<std::string>{"error color string:ff0000"});
}

TEST(KTColorHelper, GoesRoundTheRainbow) {
    EXPECT_EQ(KTColorHelper::Rainbow(-1), Color(1, 0, 0));
    EXPECT_EQ(KTColorHelper::Rainbow(2), Color(1, 0, 0));
    EXPECT_EQ(KTColorHelper::Rainbow(0.5f), Color(0, 1, 1));
    // A quarter of the way round lies between yellow and green.
    EXPECT_EQ(KTColorHelper::Rainbow(0.25f), Color(0.5f, 1, 0));
}

TEST(Plane, KnowsDirections) {
    // Angles run clockwise from straight up, and no direction at all gives 0.
    const std::pair<Vector2, float> directions[] = {
        {{0, 1}, 0}, {{1, 0}, 90}, {{0, -1}, 180}, {{-1, 0}, 270}, {{0, 0}, 0}};
    for (auto [direction, angle] : directions) EXPECT_FLOAT_EQ(Plane::Angle(direction), angle);

    auto at = [](float degrees) {
        return Vector2{std::cos(degrees / 57.29578f), std::sin(degrees / 57.29578f)};
    };
    // The 40 degrees lie half on each side of 350, from 330 across zero to 10.
    for (float angle : {345.f, 5.f}) EXPECT_TRUE(Plane::InRange(at(angle), 350, 0, 40)) << angle;
    for (float angle : {20.f, 170.f}) EXPECT_FALSE(Plane::InRange(at(angle), 350, 0, 40)) << angle;
    EXPECT_TRUE(Plane::InRange(at(170), -180, 0, 40));
    EXPECT_TRUE(Plane::InRange(at(77), 0, 30, 360));
}

TEST(Plane, KnowsAreasAndDistances) {
    engine::Vector3 middle(1, 1), tilt(60, 0);
    EXPECT_TRUE(Plane::InEclipse({11, 1}, middle, {}, 10));
    EXPECT_TRUE(Plane::InEclipse({1, 7}, middle, {}, 10));
    // Tilted by 60 degrees, the height shrinks to 10 * cos 60 = 5, so a point 6 away falls
    // outside.
    EXPECT_FALSE(Plane::InEclipse({1, 7}, middle, tilt, 10));
    EXPECT_EQ(Plane::GetDistance(0, 0, 0, 0), 0);
    EXPECT_EQ(Plane::GetDistance(0, 0, 4, 0), 2);
    EXPECT_EQ(Plane::GetDistance(0, 0, 1, 1), 3);
}

}  // namespace
}  // namespace Vellmoor

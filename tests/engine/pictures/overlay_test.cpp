/*
 * Renders layered pictures into bitmaps and checks single pixels for position, stacking, size,
 * rotation and opacity. Overlay() takes layers, each with a picture, a centre and optionally
 * degrees and a scale, and a later layer covers an earlier one. The result is a vector picture in
 * units, so the fixture draws it to pixels for each sample, at whatever resolution a test asks
 * for.
 */
#include "engine/play.h"

#include <cmath>
#include <numbers>

#include "engine/painters/bitmap.h"

namespace Vellmoor::engine {
namespace {

PictureRef Square(const std::string& color) {
    return ReadPicture(
        "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"20\" height=\"20\"><rect width=\"20\" "
        "height=\"20\" fill=\"" +
        color + "\"/></svg>");
}

class OverlayTest : public Play {
  protected:
    // Draws the whole 100-unit picture and reads one pixel of it: with 3 pixels per unit, unit
    // (22, 30) is pixel (66, 90) of 300.
    static uint32_t At(const Picture& picture, int x, int y, int pixelsPerUnit = 1) {
        int size = 100 * pixelsPerUnit;
        return *Bitmap(picture, size, size, {0, 0, size, size}).At(x * pixelsPerUnit, y * pixelsPerUnit);
    }
    static constexpr uint32_t red = 0xffff0000, blue = 0xff0000ff;
    PictureRef redSquare = Square("#f00"), blueSquare = Square("#00f");
};

TEST_F(OverlayTest, LaysPicturesUponOneAnother) {
    auto whole = Overlay({{redSquare, {30, 30}},
                          {blueSquare, {40, 30}},
                          {redSquare, {30, 80}, 0, 2},
                          {redSquare, {70, 70}, 45}},
                         {100, 100});
    // The first square covers 20 to 40 across and the blue one 30 to 50, so x = 35 shows which
    // lies on top. At scale 2 the third reaches from 10 to 50.
    for (int pixelsPerUnit : {1, 3}) {
        EXPECT_EQ(At(*whole, 22, 30, pixelsPerUnit), red);
        EXPECT_EQ(At(*whole, 35, 30, pixelsPerUnit), blue);
        EXPECT_EQ(At(*whole, 55, 30, pixelsPerUnit) >> 24, 0u);
        EXPECT_EQ(At(*whole, 12, 64, pixelsPerUnit), red) << "twice as large";
        EXPECT_EQ(At(*whole, 70, 58, pixelsPerUnit), red) << "turned, its corner points up";
        // Turned by 45 degrees, the square's sides stay 10 units from its middle, but (61, 61) is
        // about 12.7 away along the diagonal.
        EXPECT_EQ(At(*whole, 61, 61, pixelsPerUnit) >> 24, 0u);
    }
}

// A brow is flat and lets a little of the forehead through.
TEST_F(OverlayTest, TurnsWhatIsFlatAndTranslucent) {
    // The view box starts at (300, 200), so the brow lands in the right place only if that origin
    // is taken off.
    auto brow = ReadPicture(
        R"(<svg xmlns="http://www.w3.org/2000/svg" width="60" height="6" viewBox="300 200 60 6"><path
        d="M300 200h60v6h-60z" fill="#f00" opacity="0.8"/></svg>)");
    for (float degrees = -30; degrees <= 30; degrees += 10) {
        auto whole = Overlay({{brow, {50, 50}, degrees}}, {100, 100});
        for (float along : {-20.f, 0.f, 20.f}) {
            auto angle = degrees * std::numbers::pi_v<float> / 180;
            auto color = At(*whole, static_cast<int>(50 + along * std::cos(angle)),
                            static_cast<int>(50 + along * std::sin(angle)));
            // An opacity of 0.8 gives an alpha of 0.8 * 255 = 204, and the tolerance leaves room
            // for rounding.
            EXPECT_NEAR(color >> 24, 204, 3) << degrees << " degrees, " << along << " from the middle";
        }
    }
}

TEST_F(OverlayTest, DrawsWhatIsFarTooLargeOnlyWhereItIsSeen) {
    // Scale 1e6 makes the square 20 million units wide. The blue layer comes later, so red in the
    // middle also shows that a negative scale draws nothing.
    auto whole = Overlay({{redSquare, {50, 50}, 0, 1e6f}, {blueSquare, {50, 50}, 0, -1}}, {100, 100});
    EXPECT_EQ(At(*whole, 50, 50), red);
}

}  // namespace
}  // namespace Vellmoor::engine

/*
 * Checks the pixels that painters produce from shapes and pictures under clips, styles and
 * scaling, and how painted pictures are kept from frame to frame. Many tests run through OnBoth,
 * once with the painter in memory and once with a CardPainter, and read single pixels back with
 * ColorAt. Those about time depend on the order of calls: PaintOnlyUntil sets the limit,
 * DrawPicture asks for the picture, and EndFrame or Show closes the frame. After that,
 * WantsAnotherFrame tells whether drawing again would show something better.
 */
#include "engine/draw/painter.h"

#include <cairo.h>

#include "base/errors.h"
#include "base/random.h"
#include "engine/painters/card_painter.h"
#include "engine/painters/raster.h"
#include "engine/screen/test_screen.h"

namespace Vellmoor::engine {
namespace {

constexpr Color white{1, 1, 1, 1}, red{1, 0, 0, 1};

// Half of it white, half of it empty.
const std::string leftHalf =
    R"(<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><path fill="#fff" d="M0 0h10v20H0z"/></svg>)";

// Draws as a graphics card does, on a machine that has none.
class ImitatedCard {
  public:
    ImitatedCard(int width, int height)
        : surface_(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888)),
          renderer_(SDL_CreateSoftwareRenderer(surface_.get())),
          painter_(renderer_.get()) {
        // Pixels that a test doesn't touch read as #000000 on both kinds of painter.
        painter_.Clear({0, 0, 0, 1});
    }
    CardPainter& painter() { return painter_; }

  private:
    // The order of these three matters: each is made from the one before it, and they are
    // destroyed in reverse, the painter before its renderer and the renderer before its surface.
    Owned<SDL_Surface, SDL_FreeSurface> surface_;
    Owned<SDL_Renderer, SDL_DestroyRenderer> renderer_;
    CardPainter painter_;
};

// Whatever is drawn looks alike in memory and on a card.
void OnBoth(int width, int height, const std::function<void(PixelPainter& painter)>& test) {
    {
        SCOPED_TRACE("in memory");
        // The temporary screen lives until the whole statement ends, so the painter is valid
        // throughout the test. Whatever the test captures is carried over from this run into the
        // second.
        test(TestScreen(width, height).painter());
    }
    SCOPED_TRACE("on a card");
    test(ImitatedCard(width, height).painter());
}

TEST(Painter, DrawsNothingOutsideTheInnermostClip) {
    OnBoth(40, 40, [](PixelPainter& painter) {
        auto picture = ReadPicture(leftHalf);
        auto drawEverything = [&] {
            painter.FillArea({0, 0, 40, 40}, red);
            painter.DrawPicture(picture, {0, 0, 10, 20}, {0, 0, 40, 40}, {});
            painter.FillTriangle({0, 0}, {80, 0}, {0, 80}, red);
            painter.DrawPolyline({{0, 20}, {40, 20}}, 40, red);
        };
        painter.PushClip({0, 0, 20, 40});
        // Clips narrow each other: 0 to 20 and 30 to 40 have nothing in common, so even x = 35,
        // inside the inner one, stays black.
        painter.PushClip({30, 0, 10, 40});  // they do not meet
        drawEverything();
        EXPECT_EQ(ColorAt(painter, 5, 5), "#000000");
        EXPECT_EQ(ColorAt(painter, 35, 5), "#000000");
        painter.PopClip();
        drawEverything();
        // The outer clip holds again and ends before x = 20. The line is drawn last and is 40 wide
        // around y = 20, so it covers the white of the picture with red.
        EXPECT_EQ(ColorAt(painter, 19, 20), "#FF0000");
        EXPECT_EQ(ColorAt(painter, 20, 20), "#000000");
        painter.PopClip();
        // Both clips are gone by now; one PopClip too many is an error and isn't ignored.
        EXPECT_THROW(painter.PopClip(), Error);
    });
}

TEST(Painter, TintsMirrorsTurnsScalesAndFades) {
    auto picture = ReadPicture(leftHalf);
    struct Case {
        const char* name;
        DrawStyle style;
        const char* left;
        const char* right;
    };
    for (const auto& [name, style, left, right] : {
             // Faded white on black gives 0.2 * 255 = 51, which is #33. In the lit case the light
             // has full strength and replaces the red of the tint, but the empty half stays empty.
             Case{"plain", {}, "#FFFFFF", "#000000"},
             Case{"tinted", {.tint = red}, "#FF0000", "#000000"},
             Case{"faded", {.tint = {1, 1, 1, 0.2f}}, "#333333", "#000000"},
             Case{"mirrored", {.mirrored = true}, "#000000", "#FFFFFF"},
             Case{"turned", {.degrees = 180}, "#000000", "#FFFFFF"},
             Case{"lit", {.tint = red, .light = {0, 0, 1, 1}}, "#0000FF", "#000000"},
         }) {
        SCOPED_TRACE(name);
        OnBoth(40, 40, [&](PixelPainter& painter) {
            painter.DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 20, 20}, style);
            EXPECT_EQ(ColorAt(painter, 4, 10), left);
            EXPECT_EQ(ColorAt(painter, 15, 10), right);
            painter.EndFrame();
            // The first drawing ends at y = 20 and the pixels below are read at y = 30, so it
            // can't show through. They also lie far from the middle, where a stretched picture may
            // be blurred.
            painter.DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 40, 40}, style);  // as it was, for now
            EXPECT_EQ(ColorAt(painter, 8, 30), left);
            EXPECT_EQ(ColorAt(painter, 31, 30), right);
        });
    }
}

TEST(Painter, WhatLiesUnderAPictureShowsOnlyThroughItsGaps) {
    // The middle is solid and copied without blending, the rim is not.
    auto picture = ReadPicture(R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40">
        <rect width="40" height="40" fill="#00f" fill-opacity=".5"/><rect x="8" y="12" width="20" height="16" fill="#00f"/>
        </svg>)");
    // Drawn at (10, 10), the solid middle covers x from 18 to 38 and y from 22 to 38. The checks
    // take its first and last pixel and the one just beyond it.
    TestScreen screen(60, 60);
    screen.painter().Clear(red);
    screen.painter().DrawPicture(picture, {0, 0, 40, 40}, {10, 10, 40, 40}, {});
    EXPECT_EQ(screen.At(9, 30), "#FF0000");
    EXPECT_EQ(screen.At(15, 30), screen.At(45, 30));
    EXPECT_NE(screen.At(15, 30), "#0000FF");
    EXPECT_EQ(screen.At(18, 22), "#0000FF");
    EXPECT_EQ(screen.At(37, 37), "#0000FF");
    EXPECT_NE(screen.At(38, 37), "#0000FF");
}

// What is hidden altogether isn't drawn, and nobody can tell.
TEST(Painter, DrawsManyStrokesAtOnceAsOneAfterTheOther) {
    Random random;
    // A fixed start makes each run draw the same frames, so the number of a failing frame can be
    // looked up again.
    random.Seed(7);
    auto solid = ReadPicture(
        R"(<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><path fill="#08f" d="M0 0h20v20H0z"/></svg>)");
    auto draw = [&](PixelPainter& painter) {
        auto part = [&] { return static_cast<float>(random.Integer(0, 3)) / 3; };
        auto side = [&] { return static_cast<float>(random.Integer(0, 5) * 30); };
        // Values in braces are evaluated from left to right, so both passes use the random numbers
        // in the same order. The coarse grid makes strokes often cover each other exactly, and
        // some begin beyond the left or upper edge.
        PixelArea to{side() - 30, side() - 30, side() + 10, side() + 10};
        // At least half of the colors are opaque, as only such strokes can hide others altogether.
        Color color{part(), part(), part(), random.Chance(0.5) ? 1 : part()};
        if (random.Chance(0.3)) return painter.FillArea(to, color);
        DrawStyle style{.tint = color, .mirrored = random.Chance(0.3)};
        painter.DrawPicture(random.Chance(0.7) ? solid : ReadPicture(leftHalf), {0, 0, 20, 20}, to, style);
    };
    for (int frame = 0; frame < 60; ++frame) {
        SCOPED_TRACE(frame);
        int width = 0, height = 0;
        std::vector<uint8_t> pixels[2];
        auto seed = static_cast<uint64_t>(random.Integer(0, 1'000'000));
        for (bool isAtOnce : {true, false}) {
            // Both passes start from the same seed and so draw the same twelve strokes.
            random.Seed(seed);
            TestScreen screen(150, 150);
            for (int stroke = 0; stroke < 12; ++stroke) {
                draw(screen.painter());
                // Asking for the pixels forces out the strokes that still wait, so each is painted
                // before the next one arrives.
                if (!isAtOnce) screen.painter().Pixels();
            }
            // Index 1 holds the strokes painted at once, index 0 those painted one by one.
            pixels[isAtOnce] = screen.painter().ReadPixels(width, height);
        }
        EXPECT_TRUE(pixels[0] == pixels[1]);
    }
}

void ExpectSmoothLine(PixelPainter& painter) {
    painter.DrawPolyline({{10, 10}, {50, 50}, {50, 10}}, 6, white);
    EXPECT_EQ(ColorAt(painter, 30, 30), "#FFFFFF");
    EXPECT_EQ(ColorAt(painter, 50, 25), "#FFFFFF");
    EXPECT_EQ(ColorAt(painter, 30, 38), "#000000");
    // The line reaches 3 pixels to each side. (30, 34) lies 4 / √2 = 2.83 from its middle, so the
    // edge runs through that pixel; (30, 38) is 5.66 away. The colors can be compared as text
    // since they are grey and equally long.
    auto edge = ColorAt(painter, 30, 34);
    EXPECT_TRUE(edge > "#000000" && edge < "#FFFFFF") << edge;
}

TEST(Painter, ALineIsAsWideAsItShouldBeAndSmooth) {
    OnBoth(60, 60, ExpectSmoothLine);
}

// A picture lies on the ground, leaning to the right, and flashes.
void ExpectLeaningFlash(PixelPainter& painter) {
    auto picture = ReadPicture(leftHalf);
    // A corner, the way along the upper side and the way down the left one. (42, 36) is 0.8 of the
    // way down, where the row starts at 10 + 16 = 26, and 16 of 40 to the right: still in the red
    // half. (54, 30) is at 34 of 40, in the empty one.
    Slant place{{10, 20}, {40, 0}, {20, 20}};
    painter.DrawSlanted(picture, {0, 0, 20, 20}, place, {.tint = red});
    EXPECT_EQ(ColorAt(painter, 16, 24), "#FF0000");
    EXPECT_EQ(ColorAt(painter, 12, 36), "#000000");
    EXPECT_EQ(ColorAt(painter, 42, 36), "#FF0000");
    EXPECT_EQ(ColorAt(painter, 54, 30), "#000000") << "its right half is empty";

    // Full light hides the tint but doesn't fill the gaps of the picture.
    painter.DrawSlanted(picture, {0, 0, 20, 20}, place, {.tint = red, .light = white});
    EXPECT_EQ(ColorAt(painter, 42, 36), "#FFFFFF");
    EXPECT_EQ(ColorAt(painter, 54, 30), "#000000");
}

TEST(Painter, APictureCanLieAskewAndFlash) {
    OnBoth(70, 50, ExpectLeaningFlash);
}

TEST(Painter, WhatIsMuchLargerThanTheScreenIsPaintedInPieces) {
    TestScreen screen(100, 100);
    // Black but for a line of one unit at 50.
    auto picture = ReadPicture(
        R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="100"><path fill="#fff" d="M50 0h1v100h-1z"/></svg>)");
    for (int frame = 0; frame < 3; ++frame) {
        screen.painter().Clear({0, 0, 0, 1});
        // A million pixels wide, it would ask for more memory than there is.
        screen.painter().DrawPicture(picture, {0, 0, 100, 100}, {-499'980, -500'000, 1e6f, 1e6f}, {});
        screen.Show();
    }
    // One unit is 10,000 pixels wide here, so the white line starts at 50 * 10,000 - 499,980 = 20
    // and reaches far beyond the right edge.
    EXPECT_EQ(screen.At(18, 50), "#000000");
    EXPECT_EQ(screen.At(21, 50), "#FFFFFF");
    EXPECT_FALSE(screen.WantsAnotherFrame());
    // Painted whole, the picture would take 4 bytes for each of 10^12 pixels. Only what is near
    // the screen may be kept.
    EXPECT_LT(screen.painter().GetRenditions().Bytes(), 20'000'000u);
}

// Where a step isn't a whole part of a pixel, many of them end a little beyond the picture.
TEST(Painter, ANarrowPictureCanBeMirroredAndStretchedToAnyWidth) {
    Bitmap picture(*ReadPicture(leftHalf), 1, 1, {0, 0, 1, 1});
    for (int width = 1; width <= 400; ++width) {
        SDL_Rect line{0, 0, width, 1};
        std::vector<uint32_t> pixels(width);
        // The source has a single pixel, so every pixel of the line must get its color. Mirrored,
        // the steps run backwards, and a rounding error would show at one end as a different
        // value.
        ScaleBitmap({pixels.data(), width}, line, picture, {0, 0, 1, 1}, line, {.mirrored = true});
        EXPECT_EQ(pixels[0], pixels[width - 1]) << width;
    }
}

TEST(Painter, UntilItsPiecesArePaintedALargePictureIsSeenOnce) {
    OnBoth(100, 100, [](PixelPainter& painter) {
        // Where two pieces meet.
        painter.DrawPicture(ReadPicture(leftHalf), {5, 10.2f, 1, 1}, {0, 0, 100, 100},
                            {.tint = {1, 1, 1, 0.5f}});
        // Half of white on black is #808080. Where two pieces overlapped, the picture would be
        // blended twice and come out near #BFBFBF.
        for (int place : {5, 30, 95}) EXPECT_EQ(ColorAt(painter, place, place), "#808080");
    });
}

TEST(Painter, AGrowingPictureIsSharpOnceItRests) {
    TestScreen screen(200, 200);
    auto picture = ReadPicture(leftHalf);
    auto frame = [&](float size) {
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, size, size}, {});
        screen.Show();
        return screen.WantsAnotherFrame();
    };
    auto painted = [&] { return screen.painter().GetRenditions().Bytes(); };
    // Nothing of the picture exists yet that could be stretched, so it is painted at once and is
    // already sharp.
    EXPECT_FALSE(frame(100));
    size_t once = painted();
    // Each size differs from that of the frame before, so the first painting is stretched or
    // shrunk and another frame is asked for.
    for (float size : {104, 130, 20}) EXPECT_TRUE(frame(size));
    EXPECT_EQ(painted(), once) << "it was painted anew while it moved";
    // The same size for a second time counts as rest: now it is painted at 20, which adds to the
    // bytes.
    EXPECT_FALSE(frame(20)) << "it rests";
    EXPECT_GT(painted(), once);
}

TEST(Painter, AFrameWithoutTimeShowsWhatThereIsUntilThePictureIsPainted) {
    OnBoth(1000, 1000, [](PixelPainter& painter) {
        auto picture = ReadPicture(leftHalf);
        auto colorIn = [&](float size) {
            // Without this, white from an earlier call would pass for the picture.
            painter.Clear({0, 0, 0, 1});
            painter.DrawPicture(picture, {0, 0, 20, 20}, {0, 0, size, size}, {});
            auto color = ColorAt(painter, 2, 2);
            painter.EndFrame();
            return color;
        };
        // This moment is long past, so the frame has no time to paint and the picture is made
        // outside of it. WantsAnotherFrame turns true when the result is ready.
        painter.PaintOnlyUntil(Moment::min());
        EXPECT_EQ(colorIn(200), "#000000") << "nothing of it is painted yet";
        while (!painter.WantsAnotherFrame()) std::this_thread::yield();
        EXPECT_EQ(colorIn(200), "#FFFFFF");
        EXPECT_FALSE(painter.WantsAnotherFrame());
        EXPECT_EQ(colorIn(100), "#FFFFFF") << "the large one stands in";

        // With no limit the frame itself paints what it needs, so nothing is left for a later one.
        painter.PaintOnlyUntil(Moment::max());
        colorIn(100);
        EXPECT_FALSE(painter.WantsAnotherFrame()) << "with time, each frame is complete";
    });
}

TEST(Painter, TheLastFrameStaysWhileThePictureOfANewWindowIsPainted) {
    TestScreen screen(200, 200);
    screen.painter().FillArea({0, 0, 200, 200}, red);
    screen.Show();
    auto picture = ReadPicture(leftHalf);
    auto opened = [&] {
        screen.painter().Clear({0, 0, 0, 1});
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 200, 200}, {});
        screen.Show();
        return screen.At(2, 2);
    };
    screen.painter().PaintOnlyUntil(Moment::min());
    // Show keeps the red frame although Clear and DrawPicture were already called: a cleared
    // screen without its large picture would flash black.
    EXPECT_EQ(opened(), "#FF0000");
    EXPECT_TRUE(screen.WantsAnotherFrame());
    while (opened() != "#FFFFFF") std::this_thread::yield();
    // The right half of the picture is empty, so this is the black of Clear: the new frame
    // replaced the old one as a whole.
    EXPECT_EQ(screen.At(198, 2), "#000000");
}

// Only the test says when it is painted.
struct SlowPicture : Picture {
    using Picture::Picture;
    void Paint(cairo_t* canvas) const override {
        // Blocks whoever paints until the flag is set, and returns at once if it already is.
        mayGoOn.wait(false);
        cairo_set_source_rgb(canvas, 1, 1, 1);
        cairo_paint(canvas);
    }
    // Were the picture painted on the thread of the test, the wait in Paint would never end, since
    // that same thread sets mayGoOn.
    bool CanBePaintedBeside() const override { return true; }
    std::atomic<bool> mayGoOn = false;
};

// Each frame would take the time from whoever paints.
TEST(Painter, NoFrameIsWantedWhileNothingNewCanBeSeen) {
    TestScreen screen(200, 200);
    auto picture = std::make_shared<SlowPicture>(Vector2{200, 200});
    auto frame = [&] {
        screen.painter().PaintOnlyUntil(Moment::min());
        screen.painter().DrawPicture(picture, {0, 0, 200, 200}, {0, 0, 200, 200}, {});
        screen.Show();
        return screen.WantsAnotherFrame();
    };
    // The first frames may still ask for another. The limit makes the test fail instead of running
    // on forever if they never stop.
    auto patience = Moment::clock::now() + std::chrono::seconds(10);
    while (frame() && Moment::clock::now() < patience) std::this_thread::yield();
    EXPECT_FALSE(screen.WantsAnotherFrame());

    // The value has to change before the call that wakes the painting thread, as wait checks it
    // again and would go on sleeping.
    picture->mayGoOn = true;
    picture->mayGoOn.notify_all();
    while (!screen.WantsAnotherFrame()) std::this_thread::yield();
    EXPECT_FALSE(frame());
    EXPECT_EQ(screen.At(100, 100), "#FFFFFF");
}

// The window is resized or closed, and nobody else needs the pictures any more.
TEST(Painter, PicturesMayGoWhileTheyArePainted) {
    // Weak pointers, so that the list itself keeps no picture alive.
    std::vector<std::weak_ptr<const Picture>> all;
    for (int round = 0; round < 10; ++round) {
        OnBoth(400, 400, [&](PixelPainter& painter) {
            painter.PaintOnlyUntil(Moment::min());
            auto shared = ReadPicture(leftHalf);
            for (int i = 0; i < 6; ++i) {
                // Even rounds of the loop share one source and odd ones have their own, so
                // pictures painted at the same time may read the same source.
                Layer layer{.picture = i % 2 == 0 ? shared : ReadPicture(leftHalf), .middle = {10, 10}};
                auto picture =
                    i < 3 ? CutOut(layer.picture, {0, 0, 10, 20}, {20, 20}) : Overlay({layer}, {20, 20});
                all.insert(all.end(), {picture, layer.picture});
                // The only owners in the test end with this pass of the loop, while the painting
                // may still be waiting or running.
                painter.DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 300, 300 - 1.f * i}, {});
            }
            painter.EndFrame();
            // Half of the rounds close a second frame in which no picture is drawn, so the painter
            // goes away in different states.
            if (round % 2 == 0) painter.EndFrame();
        });
    }
    // The painters are gone by now. None of their work, finished or not, may still hold a picture
    // or its source.
    EXPECT_TRUE(std::ranges::all_of(all, [](const auto& picture) { return picture.expired(); }));
}

TEST(Painter, ForgetsPicturesThatWereNotSeenForLong) {
    TestScreen screen(600, 600);
    size_t most = 0;
    // Each picture is new and seen in one frame only. At 4 bytes a pixel it takes about 1.44 MB,
    // so 150 of them would come to some 216 MB if none were dropped.
    for (int i = 0; i < 150; ++i) {
        auto picture = ReadPicture(leftHalf);
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 600, 600}, {});
        screen.Show();
        most = std::max(most, screen.painter().GetRenditions().Bytes());
    }
    EXPECT_GT(most, Renditions::budget / 2);
    // The budget may be exceeded by about one such picture, the one just painted.
    EXPECT_LE(most, Renditions::budget + 602 * 602 * 4);
}

}  // namespace
}  // namespace Vellmoor::engine

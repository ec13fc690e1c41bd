#include "engine/draw/painter.h"

#include "base/errors.h"

#include "engine/draw/test_screen.h"

namespace Vellmoor::engine {
namespace {

constexpr Color white{1, 1, 1, 1}, red{1, 0, 0, 1};

// Half of it white, half of it empty.
constexpr std::string_view leftHalf =
    R"(<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><path fill="#fff" d="M0 0h10v20H0z"/></svg>)";

TEST(Painter, DrawsNothingOutsideTheInnermostClip) {
    TestScreen screen(40, 40);
    auto& painter = screen.painter();
    auto picture = ReadPicture(leftHalf);
    auto drawEverything = [&] {
        painter.FillArea({0, 0, 40, 40}, red);
        painter.DrawPicture(picture, {0, 0, 10, 20}, {0, 0, 40, 40}, {});
        painter.FillTriangle({0, 0}, {80, 0}, {0, 80}, red);
        painter.DrawPolyline({{0, 20}, {40, 20}}, 40, red);
    };
    painter.PushClip({0, 0, 20, 40});
    painter.PushClip({30, 0, 10, 40});  // they do not meet
    drawEverything();
    EXPECT_EQ(screen.At(5, 5), "#000000");
    EXPECT_EQ(screen.At(35, 5), "#000000");
    painter.PopClip();
    drawEverything();
    EXPECT_EQ(screen.At(19, 20), "#FF0000");
    EXPECT_EQ(screen.At(20, 20), "#000000");
    painter.PopClip();
    EXPECT_THROW(painter.PopClip(), Error);
}

TEST(Painter, TintsMirrorsTurnsAndFades) {
    auto picture = ReadPicture(leftHalf);
    struct Case {
        const char* name;
        DrawStyle style;
        const char* left;
        const char* right;
    };
    for (const auto& [name, style, left, right] : {
             Case{"plain", {}, "#FFFFFF", "#000000"},
             Case{"tinted", {.tint = red}, "#FF0000", "#000000"},
             Case{"faded", {.tint = {1, 1, 1, 0.2f}}, "#333333", "#000000"},
             Case{"mirrored", {.mirrored = true}, "#000000", "#FFFFFF"},
             Case{"turned", {.degrees = 180}, "#000000", "#FFFFFF"},
         }) {
        TestScreen screen(20, 20);
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 20, 20}, style);
        EXPECT_EQ(screen.At(4, 10), left) << name;
        EXPECT_EQ(screen.At(15, 10), right) << name;
    }
}

TEST(Painter, WhatLiesUnderAPictureShowsOnlyThroughItsGaps) {
    // The middle is solid and copied without blending, the rim is not.
    auto picture = ReadPicture(R"(<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40">
        <rect width="40" height="40" fill="#00f" fill-opacity=".5"/><rect x="8" y="12" width="20" height="16" fill="#00f"/>
        </svg>)");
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

void ExpectSmoothLine(TestScreen& screen, Painter& painter) {
    painter.DrawPolyline({{10, 10}, {50, 50}, {50, 10}}, 6, white);
    EXPECT_EQ(screen.At(30, 30), "#FFFFFF");
    EXPECT_EQ(screen.At(50, 25), "#FFFFFF");
    EXPECT_EQ(screen.At(30, 38), "#000000");
    auto edge = screen.At(30, 34);
    EXPECT_TRUE(edge > "#000000" && edge < "#FFFFFF") << edge;
}

TEST(Painter, ALineIsAsWideAsItShouldBeAndSmooth) {
    TestScreen inMemory(60, 60);
    ExpectSmoothLine(inMemory, inMemory.painter());

    // As on a graphics card, which gets the line as triangles.
    TestScreen screen(60, 60);
    SdlPainter painter(screen.painter().Renderer());
    ExpectSmoothLine(screen, painter);
}

TEST(Painter, AGrowingPictureIsSharpOnceItRests) {
    TestScreen screen(200, 200);
    auto picture = ReadPicture(leftHalf);
    auto frame = [&](float size) {
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, size, size}, {});
        screen.Show();
        return screen.WantsAnotherFrame();
    };
    EXPECT_FALSE(frame(100));
    EXPECT_TRUE(frame(104));
    EXPECT_TRUE(frame(108));
    EXPECT_FALSE(frame(108));
    EXPECT_FALSE(frame(20)) << "too far from 108 for a stand-in";
}

TEST(Painter, ForgetsPicturesThatWereNotSeenForLong) {
    TestScreen screen(10, 10);
    size_t most = 0;
    for (int i = 0; i < 150; ++i) {
        auto picture = ReadPicture(leftHalf);
        screen.painter().DrawPicture(picture, {0, 0, 20, 20}, {0, 0, 600, 600}, {});
        screen.Show();
        most = std::max(most, screen.painter().GetRenditions().Bytes());
    }
    EXPECT_GT(most, Renditions::budget / 2);
    EXPECT_LE(most, Renditions::budget + 600 * 600 * 4);
}

}  // namespace
}  // namespace Vellmoor::engine

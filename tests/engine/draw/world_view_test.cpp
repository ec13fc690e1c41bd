/*
 * Checks where DrawWorld puts sprites and lines on the screen, what covers what, and how a camera
 * converts between world and pixels. The fixture replaces the source of assets with a flag in two
 * colors, whose halves show which way it is turned. See clears the screen and draws the world anew
 * before reading a pixel, so each check shows the nodes as they are at that moment.
 */
#include "engine/draw/world_view.h"

#include "engine/draw/line_view.h"
#include "engine/draw/sprite_view.h"
#include "engine/draw/test_screen.h"
#include "engine/play.h"

namespace Vellmoor::engine {
namespace {

// A flag of 100 x 200 units: its left half red, its right half blue, held at the lower left corner.
class FlagSource : public AssetSource {
  public:
    // Answers every key, so a missing asset can't occur: sheets get the one frame, and anything
    // else gets the picture.
    bool Read(std::string_view key, std::string& bytes) override {
        bytes = key.ends_with(".sheet") ? R"(<sheet><frame name="flag" file="flag.svg" pivot="0 0"/></sheet>)"
                                        : R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="200">
                         <path fill="#f00" d="M0 0h50v200H0z"/><path fill="#00f" d="M50 0h50v200H50z"/></svg>)";
        return true;
    }
};

class WorldViewTest : public Play {
  protected:
    WorldViewTest() {
        // Has to come before SetSprite, which names a sheet that only this source provides.
        SetAssetSource(std::make_unique<FlagSource>());
        camera.SetSize(5);  // ten units high: ten pixels for each
        flag.SetSprite("Assets/all.sheet#flag");
    }
    std::string See(int x, int y) {
        screen.painter().Clear({0, 0, 0, 1});
        DrawWorld(screen.painter(), {0, 0, 100, 100});
        return screen.At(x, y);
    }

    TestScreen screen{100, 100};
    Camera& camera = Node::Create("camera")->Add<Camera>();
    SpriteView& flag = Node::Create("flag")->Add<SpriteView>();
};

TEST_F(WorldViewTest, StandsAtItsPivotAndTurnsWithItsNode) {
    // The origin is at pixel (50, 50) and a hundred units of the picture make one of the world, so
    // the flag covers x from 50 to 60 and y from 30 to 50.
    EXPECT_EQ(See(52, 35), "#FF0000");  // up and right from the middle of the screen
    EXPECT_EQ(See(58, 35), "#0000FF");
    EXPECT_EQ(See(58, 29), "#000000");
    EXPECT_EQ(See(48, 35), "#000000");

    // Mirrored about its pivot, not its middle: the flag moves to x from 40 to 50, with red still
    // next to the pivot.
    flag.SetMirrored(true);
    EXPECT_EQ(See(48, 35), "#FF0000");
    EXPECT_EQ(See(42, 35), "#0000FF");
    flag.SetMirrored(false);

    flag.GetNode().SetLocalScale({-1, 1, 1});
    EXPECT_EQ(See(48, 35), "#FF0000");
    flag.GetNode().SetLocalScale({2, 1, 1});
    EXPECT_EQ(See(68, 35), "#0000FF");
    flag.GetNode().SetLocalScale({1, 1, 1});

    flag.GetNode().SetLocalRotation(Rotation::About({0, 0, 1}, 90));  // falls over to the left
    // Lying down, it covers x from 30 to 50 and y from 40 to 50; the red half is the lower one.
    EXPECT_EQ(See(35, 48), "#FF0000");
    EXPECT_EQ(See(35, 42), "#0000FF");

    flag.GetNode().SetActive(false);
    EXPECT_EQ(See(35, 42), "#000000");
}

TEST_F(WorldViewTest, WhatHasAHigherOrderOrIsNearerLiesInFront) {
    auto& line = Node::Create("line")->Add<LineView>();
    line.SetPoints({{0, 1}, {3, 1}});
    line.SetWidth(0.5f);
    EXPECT_EQ(See(52, 40), "#FFFFFF");
    // A greater z is farther away, so the line goes behind the flag. The higher order below
    // outweighs that distance.
    line.GetNode().SetLocalPosition({0, 0, 1});
    EXPECT_EQ(See(52, 40), "#FF0000");
    line.SetOrder(1);
    EXPECT_EQ(See(52, 40), "#FFFFFF");
}

TEST_F(WorldViewTest, TheCameraLeadsFromTheWorldToTheScreenAndBack) {
    camera.GetNode().SetLocalPosition({3, -2, -10});
    camera.SetView({20, 10, 540, 960});
    auto pixel = camera.ToScreen({4, 1, 7});
    // 960 pixels for ten units make 96 for each. The point is 1 to the right of the camera and 3
    // above it, counted from the middle of the view; y is subtracted because pixels count
    // downwards.
    EXPECT_EQ(pixel, (Vector2{20 + 270 + 96, 10 + 480 - 3 * 96}));
    // A pixel has no depth, so the z of 7 is lost and that of the camera comes back.
    EXPECT_EQ(camera.ToWorld(pixel), Vector3(4, 1, -10));
    EXPECT_EQ(Camera::Current().Get(), &camera);
    camera.GetNode().Destroy();
    EXPECT_FALSE(Camera::Current());
}

}  // namespace
}  // namespace Vellmoor::engine

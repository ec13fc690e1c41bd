/*
 * Draws a few sprites and lines into a picture of 100 x 100 pixels and compares single pixels with
 * what the geometry demands. Each look clears the picture and draws anew, so a change to a node, a
 * sprite or the camera shows without a frame in between; flashes, glows and clips need frames to
 * pass. The camera's way from the world to the screen and back is checked by numbers alone. The
 * animation tests use the same flag and tell pictures apart by their keys, not by their pixels.
 */
#include "engine/stage/world_view.h"

#include "engine/loop/routine.h"
#include "engine/play.h"
#include "engine/screen/test_screen.h"
#include "engine/stage/animation.h"
#include "engine/stage/figure.h"
#include "engine/stage/line_view.h"
#include "engine/stage/sprite_view.h"

namespace Vellmoor::engine {
namespace {

// A flag of 100 x 200 units: its left half red, its right half blue, held at the lower left corner.
class FlagSource : public AssetSource {
  public:
    // Any key finds something: one that ends in .sheet gets the sheet, every other the drawing. So
    // a.sheet and b.sheet yield sprites that look alike and differ in their keys.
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
        // The source has to be in place before the first sprite is asked for.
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
    // The flag is 1 x 2 units and so 10 x 20 pixels: x 50 to 60, y 30 to 50, with the red ending
    // at x 55.
    EXPECT_EQ(See(52, 35), "#FF0000");  // up and right from the middle of the screen
    EXPECT_EQ(See(58, 35), "#0000FF");
    EXPECT_EQ(See(58, 29), "#000000");
    EXPECT_EQ(See(48, 35), "#000000");

    flag.SetMirrored(true);
    EXPECT_EQ(See(48, 35), "#FF0000");
    EXPECT_EQ(See(42, 35), "#0000FF");
    flag.SetMirrored(false);

    flag.GetNode().SetLocalScale({-1, 1, 1});
    EXPECT_EQ(See(48, 35), "#FF0000");
    flag.GetNode().SetLocalScale({2, 1, 1});
    EXPECT_EQ(See(68, 35), "#0000FF");
    flag.GetNode().SetLocalScale({1, 1, 1});

    // What was up now points left and what was right points up: the flag covers x 30 to 50 and y
    // 40 to 50, its red half below.
    flag.GetNode().SetLocalRotation(Rotation::About({0, 0, 1}, 90));  // falls over to the left
    EXPECT_EQ(See(35, 48), "#FF0000");
    EXPECT_EQ(See(35, 42), "#0000FF");

    flag.GetNode().SetActive(false);
    EXPECT_EQ(See(35, 42), "#000000");
}

TEST_F(WorldViewTest, WhatHasAHigherOrderOrIsNearerLiesInFront) {
    auto& line = Node::Create("line")->Add<LineView>();
    line.SetPoints({{0, 1}, {3, 1}});
    line.SetWidth(0.5f);
    // The line covers y 37.5 to 42.5 and lies over the flag while both have the same order and
    // depth. One unit further away it goes behind; a higher order then brings it back to the
    // front, although it is still further away.
    EXPECT_EQ(See(52, 40), "#FFFFFF");
    line.GetNode().SetLocalPosition({0, 0, 1});
    EXPECT_EQ(See(52, 40), "#FF0000");
    line.SetOrder(1);
    EXPECT_EQ(See(52, 40), "#FFFFFF");
}

TEST_F(WorldViewTest, TheCameraLeadsFromTheWorldToTheScreenAndBack) {
    camera.GetNode().SetLocalPosition({3, -2, -10});
    camera.SetView({20, 10, 540, 960});
    auto pixel = camera.ToScreen({4, 1, 7});
    // 960 pixels for ten units make 96 for each. Counted from the middle of the view, the point is
    // 1 to the right of the camera and 3 above it.
    EXPECT_EQ(pixel, (Vector2{20 + 270 + 96, 10 + 480 - 3 * 96}));
    // A pixel tells nothing of the depth, so the answer lies in the camera's own plane, at z -10.
    EXPECT_EQ(camera.ToWorld(pixel), Vector3(4, 1, -10));
    EXPECT_EQ(Camera::Current().Get(), &camera);
    camera.GetNode().Destroy();
    EXPECT_FALSE(Camera::Current());
}

// Seen from above, the ground goes up the screen as it goes away.
TEST_F(WorldViewTest, ALeaningCameraLooksDownOnTheGround) {
    camera.SetView({0, 0, 100, 100});
    camera.GetNode().SetLocalPosition({2, 10, 0});
    camera.GetNode().SetLocalRotation(Rotation::FromAngles({30, 0, 0}));
    // From a height of 10 and leaning by 30 degrees, the middle of the view meets the ground after
    // 20 units, at z 17.3, close to the first place. The height is handed over as well, since one
    // pixel fits a different place at each height.
    for (Vector3 place : {Vector3{2, 0, 17}, Vector3{-1, 0, 15}, Vector3{4, 3, 12}}) {
        auto found = camera.ToGround(camera.ToScreen(place), place.y);
        ASSERT_TRUE(found);
        EXPECT_LT((*found - place).Length(), 0.001f) << place.ToText();
    }
    float near = camera.ToScreen({2, 0, 16}).y, far = camera.ToScreen({2, 0, 18}).y;
    EXPECT_NEAR(near - far, 2 * 10 * 0.5f, 0.01f) << "foreshortened by the sine of the angle";
    // Along the line of sight the second place would be 5 * 0.5 = 2.5 units nearer; DepthOf leaves
    // the height out.
    EXPECT_EQ(camera.DepthOf({0, 0, 16}), camera.DepthOf({3, 5, 16})) << "a leap takes nobody to the front";

    camera.GetNode().SetLocalRotation({});
    EXPECT_FALSE(camera.ToGround({50, 50})) << "along the ground, none of it is seen";
}

TEST_F(WorldViewTest, WhatLiesOnTheGroundIsSeenAskewAndWhoFacesTheCameraUpright) {
    camera.GetNode().SetLocalRotation(Rotation::FromAngles({30, 0, 0}));
    // Tipped by 90 degrees, the flag stretches 2 units along the ground, which from 30 degrees
    // above looks like 2 * 0.5 = 1 unit: y 40 to 50. Once it faces the camera it has its full 20
    // pixels again, though its node still lies.
    flag.GetNode().SetLocalRotation(Rotation::FromAngles({90, 0, 0}));
    EXPECT_EQ(See(52, 45), "#FF0000");
    EXPECT_EQ(See(52, 38), "#000000") << "it lies, and is half as high";
    flag.SetFacesCamera(true);
    EXPECT_EQ(See(52, 33), "#FF0000");
}

TEST_F(WorldViewTest, AFigureIsDrawnAndLitAsOne) {
    auto build = [](const char* name, float depth) {
        auto body = Node::Create(name);
        body->SetLocalPosition({0, 0, depth});
        body->Add<Figure>();
        return body;
    };
    auto back = build("back", 1), front = build("front", 0.5f);
    flag.GetNode().SetParent(back);
    flag.GetNode().SetLocalPosition({0, 0, -1});  // an arm that reaches further than the one in front stands
    auto& line = front->Add<LineView>();
    line.SetPoints({{0, 1}, {3, 1}});
    line.SetWidth(0.5f);
    // The flag is at 1 - 1 = 0 and so nearer than the line at 0.5. The line still covers it,
    // because a figure takes its place in the order as a whole, by its own depth.
    EXPECT_EQ(See(52, 40), "#FFFFFF");

    front->Destroy();
    back->Get<Figure>()->SetTint({0, 0, 0, 1});
    EXPECT_EQ(See(52, 40), "#000000");
    back->Get<Figure>()->Flash({1, 1, 1, 1}, 0.2f);
    EXPECT_EQ(See(52, 40), "#FFFFFF");
    Frames(15);
    EXPECT_EQ(See(52, 40), "#000000");

    back->Get<Figure>()->Glow({1, 1, 1, 1}, 0.4f);
    for (int round = 0; round < 2; ++round) {  // on and off again, without an end
        Frames(10);
        // Compares texts, which works because the digits for red come first and '0' to '9' sort
        // before 'A' to 'F'.
        EXPECT_GT(See(52, 40), "#E00000");
        Frames(10);
        EXPECT_LT(See(52, 40), "#400000");
    }
}

class AnimationTest : public WorldViewTest {
  protected:
    static SpriteRef Picture(const char* name) {
        return LoadSprite(std::string("Assets/") + name + ".sheet#flag");
    }
    // The one letter that follows the folder's name and its slash, 7 characters together.
    std::string Shown() const { return flag.GetSprite()->Key().substr(7, 1); }

    Animation& animation = flag.GetNode().Add<Animation>();
};

TEST_F(AnimationTest, PlaysItsClipsAndTellsWhenOneIsOver) {
    // The time is that of the whole clip: two pictures in 0.2 seconds get 0.1 each. So 0.12 shows
    // b, and 0.24 is in the second round, at a.
    animation.AddClip("run", {Picture("a"), Picture("b")}, 0.2f);
    animation.AddClip("strike", {Picture("x"), Picture("y"), Picture("y"), Picture("z")}, 0.4f, false);
    auto run = animation.Play("run");
    Frames(2, 0.06f);
    EXPECT_EQ(Shown(), "b");
    animation.Play("run");  // goes on
    EXPECT_EQ(Shown(), "b");
    Frames(2, 0.06f);
    EXPECT_EQ(Shown(), "a");
    EXPECT_TRUE(run.IsRunning());

    bool isOver = false;
    // What it needs comes as arguments, which a coroutine keeps in its own frame, while captures
    // would stay in the lambda object. Both are references, so their targets have to outlive the
    // routine.
    auto strike = [](Animation& animation, bool& isOver) -> Routine {
        co_await animation.Play("strike");
        isOver = true;
    };
    // At double speed each of the four pictures lasts 0.05 seconds: 0.06 reaches the second, 0.12
    // the third and 0.18 the fourth. By 0.3 the clip is over and keeps its last picture.
    animation.SetSpeed(2);
    StartRoutine(strike(animation, isOver));
    // The routine has already run up to its co_await, and playing another clip ended this one.
    EXPECT_FALSE(run.IsRunning());
    Frame(0.06f);
    EXPECT_EQ(Shown(), "y");
    Frame(0.06f);
    EXPECT_EQ(Shown(), "y") << "a held frame";
    Frame(0.06f);
    EXPECT_EQ(Shown(), "z");
    EXPECT_FALSE(isOver);
    Frames(2, 0.06f);
    EXPECT_EQ(Shown(), "z");
    EXPECT_TRUE(isOver);
    EXPECT_THROW(animation.Play("sleep"), Error);
}

TEST_F(AnimationTest, ACopyPlaysTheSameClips) {
    animation.AddClip("run", {Picture("a"), Picture("b")}, 0.2f);
    auto copy = flag.GetNode().Copy();
    copy->Get<Animation>()->Play("run");
    // The copied animation has to drive the sprite beside it, not the one it was copied from. The
    // first picture shows at once, without a frame.
    EXPECT_EQ(copy->Get<SpriteView>()->GetSprite(), Picture("a"));
}

}  // namespace
}  // namespace Vellmoor::engine

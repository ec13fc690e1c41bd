// What a finger does to the world behind the windows.
#include "engine/stage/touch_area.h"

#include <gmock/gmock.h>

#include "engine/on_screen.h"
#include "engine/stage/figure.h"
#include "engine/stage/map_hand.h"
#include "engine/stage/overhead.h"
#include "engine/widgets/image.h"
#include "engine/widgets/input.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;

// Two areas of 2 by 2 units overlap in front of the camera, and each notes its name in touched
// when it is clicked. At 100 pixels a unit the inn covers x 440 to 640 and the gate 490 to 690, so
// 540 hits both, 460 the inn alone and 300 neither.
class TouchAreaTest : public OnScreen, public Listener {
  protected:
    TouchAreaTest() {
        camera.SetSize(9.6f);  // a hundred pixels for each unit
        Add("inn", {0, 0, 2});
        Add("gate", {0.5f, 0, 1});
    }
    void Add(const std::string& name, Vector3 place) {
        auto node = Node::Create(name);
        node->SetLocalPosition(place);
        node->SetLayer("Place");
        auto& area = node->Add<TouchArea>();
        area.SetSize({2, 2});
        area.clicked.Add(this, [this, name](PointerEvent&) { touched.push_back(name); });
    }
    static std::vector<std::string> At(Vector2 pixel, std::string_view layer = {}) {
        std::vector<std::string> names;
        for (const auto& area : TouchArea::At(pixel, layer)) names.push_back(area->GetNode().Name());
        return names;
    }
    void Touch(Vector2 pixel) {
        player.Press(pixel);
        player.Release(pixel);
    }
    // Empties the list as it is read, so that each check sees just the touches since the last one.
    std::vector<std::string> Touched() { return std::exchange(touched, {}); }

    Camera& camera = Node::Create("camera")->Add<Camera>();
    std::vector<std::string> touched;
    static constexpr Vector2 middle{540, 960};
};

TEST_F(TouchAreaTest, TheForemostIsTouchedOnceNoWindowIsInTheWay) {
    EXPECT_THAT(At(middle), ElementsAre("gate", "inn"));
    EXPECT_THAT(At({460, 960}), ElementsAre("inn"));
    EXPECT_THAT(At({300, 960}), ElementsAre());
    Touch(middle);
    Touch({460, 960});
    EXPECT_THAT(Touched(), ElementsAre("gate", "inn"));

    // The window covers x 490 to 590 in the middle: it keeps the touch at 540 from the gate behind
    // it, while 460 passes beside it.
    Show(R"(<Image name="window" width="100" height="100"/>)");
    Touch(middle);
    Touch({460, 960});
    EXPECT_THAT(Touched(), ElementsAre("inn"));

    player.Drag({460, 960}, {480, 1100});
    EXPECT_THAT(Touched(), ElementsAre()) << "a drag is no click";
}

TEST_F(TouchAreaTest, LayersAndShapesDecideWhatIsFound) {
    // The list runs from front to back, so the first is the gate, whose z of 1 is less than the
    // inn's 2.
    TouchArea::At(middle)[0]->GetNode().SetLayer("Gate");
    EXPECT_THAT(At(middle, "Place"), ElementsAre("inn"));
    EXPECT_THAT(At(middle, "Gate"), ElementsAre("gate"));
    EXPECT_THAT(At(middle, "Role"), ElementsAre());

    // 90 pixels to the left of the inn's middle and 90 above it: inside the square, whose half
    // side is 100, but 127 from the middle and so outside a circle of radius 100.
    Vector2 corner{450, 870};
    EXPECT_THAT(At(corner), ElementsAre("inn"));
    TouchArea::At(corner)[0]->SetRound(true);
    EXPECT_THAT(At(corner), ElementsAre());
}

TEST_F(TouchAreaTest, TwoFingersAndTheWheelZoom) {
    float factor = 1;
    Vector2 at;
    TheInput().world.zoomed.Add(this, [&](const ZoomEvent& zoom) {
        // The factors of successive events multiply: spreading by 2 and then by 0.5 ends at 1
        // again.
        factor *= zoom.factor;
        at = zoom.place;
    });
    int drags = 0;
    TheInput().world.dragged.Add(this, [&](PointerEvent&) { ++drags; });
    player.Spread(middle, 2);
    EXPECT_NEAR(factor, 2, 0.01f);
    EXPECT_EQ(at, middle);
    player.Spread(middle, 0.5f);
    EXPECT_NEAR(factor, 1, 0.01f);
    EXPECT_THAT(Touched(), ElementsAre());
    EXPECT_EQ(drags, 0);
    player.Wheel(middle, 2);
    EXPECT_GT(factor, 1.1f);

    factor = 1;
    Show(R"(<Image at="fill"/>)");
    player.Spread(middle, 2);
    player.Wheel(middle, 2);
    EXPECT_EQ(factor, 1) << "a window lies in front";
    root->Destroy();
    Touch(middle);
    EXPECT_THAT(Touched(), ElementsAre("gate")) << "one finger works as before";
}

TEST_F(TouchAreaTest, TheLandStaysUnderTheFingersAndFillsTheScreen) {
    auto& hand = camera.GetNode().Add<MapHand>();
    hand.SetSizes(2.4f, 9.6f);
    hand.SetLand({-20, -20, 40, 40});
    for (float lean : {0.f, 40.f}) {  // over a map, and over the ground
        camera.GetNode().SetLocalRotation(Rotation::FromAngles({lean, 0, 0}));
        camera.GetNode().SetLocalPosition({0, 5, -5});
        // ToGround has no answer when the camera looks level, as at lean 0; then the point in the
        // camera's own plane serves instead.
        auto under = [&](Vector2 pixel) { return camera.ToGround(pixel).value_or(camera.ToWorld(pixel)); };
        Vector2 finger{300, 700};
        auto held = under(finger);
        player.Drag(finger, finger + Vector2{90, -60});
        EXPECT_LT((under(finger + Vector2{90, -60}) - held).Length(), 0.01f);
        held = under(middle);
        // Eight times nearer would make 9.6 / 8 = 1.2, but the size stops at its lower limit of
        // 2.4. The place between the fingers must hold still even so.
        player.Spread(middle, 8);
        EXPECT_FLOAT_EQ(camera.Size(), 2.4f);
        EXPECT_LT((under(middle) - held).Length(), 0.01f);

        player.Wheel(middle, -30);
        // At size 9.6 each drag of 539 pixels pulls the land 5.39 units to the right, 43 in all.
        // The view has only about 14 to go before its left border meets the land's at -20.
        for (int i = 0; i < 8; ++i) player.Drag(middle, {1079, 960});
        EXPECT_NEAR(under({0, 960}).x, -20, 0.01f) << "the edge";
    }
}

TEST_F(TouchAreaTest, ANameFollowsItsFigure) {
    Show(R"(<Node at="fill"><Image name="name" has="Overhead" width="100" height="20"/></Node>)");
    Handle<Node> figure = &TouchArea::At(middle)[0]->GetNode();
    The<Overhead>("name").Follow(figure, {0, 1});
    auto place = [&] { return The<Rect>("name").ToScreen({0, 0}); };
    Pass(0.1f);
    // One unit above the gate, which stands at (0.5, 0): 540 + 50 across and 960 - 100 down, for y
    // on the screen grows downwards.
    EXPECT_EQ(place(), (Vector2{590, 860}));
    // Camera and figure both move before one pass. Seen from x 1 the figure is one unit to the
    // left and its name two units up, hence 540 - 100 and 960 - 200.
    camera.GetNode().SetLocalPosition({1, 0});
    figure->SetLocalPosition({0, 1, 1});
    Pass(0);
    EXPECT_EQ(place(), (Vector2{440, 760})) << "in the same frame";
    // The name of a hidden figure is put far off the screen but kept; it goes for good only with
    // the figure itself.
    figure->SetActive(false);
    Pass(0);
    EXPECT_LT(place().x, -1000);
    figure->Destroy();
    Pass(0);
    EXPECT_FALSE(root->Find("name"));
    EXPECT_THAT(errors, ElementsAre());
}

}  // namespace
}  // namespace Vellmoor::engine

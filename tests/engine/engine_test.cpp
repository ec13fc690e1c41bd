// What the engine draws, and when.
#include "engine/engine.h"

#include <gmock/gmock.h>

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/text_input.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct Sketch : Widget {
    COMPONENT_FIELDS(Sketch);
    void Draw(const Brush&) override {
        // Counted before it may throw, so a failed attempt counts too.
        ++drawn;
        if (fails) throw Error("no ink left");
    }
    int drawn = 0;
    bool fails = false;
};

class EngineTest : public OnScreen {
  protected:
    // Makes the name Sketch known to layouts; the tests below use it in theirs.
    EngineTest() { AddToLayouts<Sketch>(); }
};

TEST_F(EngineTest, DrawsOnlyWhenSomethingHasChanged) {
    Show(
        R"(<Node at="fill"><Sketch name="sketch"/><Label name="text" text="一"/><TextInput name="field"/></Node>)");
    auto& sketch = The<Sketch>("sketch");
    Pass(1);
    // Reads the count and sets it back to 0, so the next check sees only its own frames.
    EXPECT_LE(std::exchange(sketch.drawn, 0), 2);
    Pass(10);
    EXPECT_EQ(sketch.drawn, 0);

    // The text is what it was, so setting it again must not cause a frame.
    The<Label>("text").SetText("一");
    Pass(0.1f);
    EXPECT_EQ(sketch.drawn, 0);
    The<Label>("text").SetText("二");
    Pass(0.1f);
    EXPECT_GE(std::exchange(sketch.drawn, 0), 1);
    sketch.GetNode().SetLocalPosition({1, 2, 0});
    Pass(0.1f);
    EXPECT_GE(std::exchange(sketch.drawn, 0), 1);

    player.Click(The<TextInput>("field"));  // its caret blinks
    sketch.drawn = 0;
    Pass(3);
    // The blinking caret needs a few frames in three seconds, but far fewer than one for each step
    // of time.
    EXPECT_THAT(sketch.drawn, testing::AllOf(testing::Ge(4), testing::Le(12)));
}

TEST_F(EngineTest, WhatIsPaintedInPartsLooksLikeTheWhole) {
    Show(R"(<Node at="fill" has="Image" sprite="$theme#paper">
                <Image name="sword" sprite="$icons/sword.svg" x="0.4" y="500" rotation="30"/>
                <Image name="fan" sprite="$icons/gong.svg" y="500" color="#C23B2280"/>
                <Column width="800">
                    <Button name="ok" text="出招"/>
                    <TextInput name="field"/>
                    <Toggle name="wine" text="酒"/>
                    <List name="list" rows="rows" height="300"><Label text="一&lt;size=60>二&lt;/size>"/><Image height="900" color="#3C6088"/></List>
                </Column>
            </Node>)");
    auto pixels = [&] {
        int width = 0, height = 0;
        return GetEngine().GetScreen().GetPainter().ReadPixels(width, height);
    };
    // Compares a frame painted only where something changed with the same frame painted in full.
    // The first check makes sure that the step changed the picture at all, as the second would
    // otherwise prove nothing.
    auto after = [&](const char* what, const std::function<void()>& act) {
        auto before = pixels();
        act();
        Pass(0.1f);
        auto inParts = pixels();
        EXPECT_TRUE(inParts != before) << what;
        GetEngine().Send({.kind = InputEvent::Kind::Resized});  // all of it is painted
        // No time passes, so nothing that moves or blinks can differ between the two pictures.
        Pass(0);
        EXPECT_TRUE(inParts == pixels()) << what;
    };
    after("opened", [] {});
    // The fraction puts the edges of the picture between pixels, where an area rounded too tightly
    // would leave traces.
    after("moved", [&] { The<Rect>("fan").SetPosition({-33.3f, 480}); });
    after("turned", [&] { The<Rect>("sword").GetNode().SetLocalRotation(Rotation::About({0, 0, 1}, 75)); });
    after("grown", [&] { The<Rect>("fan").GetNode().SetLocalScale({1.1f, 1.1f, 1}); });
    // The button stays pressed into the next step, so these two have to keep their order.
    after("pressed", [&] { player.Press(Player::MiddleOf(The<Button>("ok"))); });
    after("released", [&] { player.Release({5, 5}); });
    after("chosen", [&] { player.Click(The<Toggle>("wine")); });
    after("typed", [&] { player.Click(The<TextInput>("field")), player.Type("江湖"); });
    // The content is at least 900 high in a list of 300, so there is something to scroll.
    after("scrolled", [&] { player.Drag(The<Rect>("list"), {0, 120}); });
    after("hidden", [&] { The<Rect>("ok").GetNode().SetActive(false); });
}

TEST_F(EngineTest, AWidgetThatCannotBeDrawnLeavesTheOthersAlone) {
    Show(R"(<Node at="fill"><Sketch name="broken"/><Sketch name="whole"/></Node>)");
    // It comes before the other one in the layout, so an error that ended the frame would leave
    // the second undrawn.
    The<Sketch>("broken").fails = true;
    Pass(0);
    EXPECT_EQ(The<Sketch>("whole").drawn, 1);
    EXPECT_THAT(errors, testing::Contains(HasSubstr("no ink left")));
}

TEST_F(EngineTest, CanvasesLieInTheirOrder) {
    auto back = Show(R"(<Node at="fill"><Button name="ok"/></Node>)");
    auto& ok = The<Button>("ok");
    auto veil = Show(R"(<Canvas name="veil" order="5"><Image name="fog"/></Canvas>)");
    EXPECT_EQ(Player::WhatCovers(ok), "fog");
    // Below the order of the first canvas, the fog no longer covers the button, and the empty name
    // says that nothing does.
    veil->Get<Canvas>()->SetOrder(-1);
    EXPECT_EQ(Player::WhatCovers(ok), "");
}

}  // namespace
}  // namespace Vellmoor::engine

// What the engine draws, and when.
#include "engine/engine.h"

#include <gmock/gmock.h>

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"
#include "engine/widgets/text_input.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct Sketch : Widget {
    COMPONENT_FIELDS(Sketch);
    void Draw(const Brush&) override {
        ++drawn;
        if (fails) throw Error("no ink left");
    }
    int drawn = 0;
    bool fails = false;
};

class EngineTest : public OnScreen {
  protected:
    EngineTest() { AddToLayouts<Sketch>(); }
};

TEST_F(EngineTest, DrawsOnlyWhenSomethingHasChanged) {
    Show(
        R"(<Node at="fill"><Sketch name="sketch"/><Label name="text" text="一"/><TextInput name="field"/></Node>)");
    auto& sketch = The<Sketch>("sketch");
    Pass(1);
    EXPECT_LE(std::exchange(sketch.drawn, 0), 2);
    Pass(10);
    EXPECT_EQ(sketch.drawn, 0);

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
    EXPECT_THAT(sketch.drawn, testing::AllOf(testing::Ge(4), testing::Le(12)));
}

TEST_F(EngineTest, AWidgetThatCannotBeDrawnLeavesTheOthersAlone) {
    Show(R"(<Node at="fill"><Sketch name="broken"/><Sketch name="whole"/></Node>)");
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
    veil->Get<Canvas>()->SetOrder(-1);
    EXPECT_EQ(Player::WhatCovers(ok), "");
}

}  // namespace
}  // namespace Vellmoor::engine

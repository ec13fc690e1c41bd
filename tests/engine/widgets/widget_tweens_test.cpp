/*
 * Runs six tweens of one second side by side on a group, a picture and a label, and checks them
 * halfway and after their end. Those that change a number start from the layout's values and are
 * linear, so halfway is the plain mean: a width from 100 to 300 is at 200.
 */
#include "engine/widgets/widget_tweens.h"

#include "engine/on_screen.h"
#include "engine/widgets/group.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {
namespace {

TEST_F(OnScreen, WidgetsMoveGrowFadeFillAndWriteThemselves) {
    Show(R"(<Group name="all">
                <Image name="bar" at="left" width="100" height="20" fill="0"/>
                <Label name="text" color="#FF000080"/>
            </Group>)");
    auto& bar = The<Rect>("bar");
    auto& text = The<Label>("text");
    MoveTo(bar, {200, 0}, 1).With(Ease::Linear);
    ResizeTo(bar, {300, 20}, 1).With(Ease::Linear);
    FillTo(The<Image>("bar"), 0.5f, 1).With(Ease::Linear);
    FadeTo(The<Group>("all"), 0, 1).With(Ease::Linear);
    FadeTo(text, 1, 1).With(Ease::Linear);
    // Only what is seen counts, not the marks: eight characters, so four are shown after half the
    // time.
    TypeOut(text, "<color=#C23B22>风</color>萧萧<size=60>兮</size>易水寒！", 1);
    EXPECT_EQ(text.ShownCharacters(), 0u);

    Pass(0.5f);
    EXPECT_NEAR(bar.Position().x, 100, 1);
    EXPECT_NEAR(bar.Width(), 200, 1);
    EXPECT_NEAR(The<Image>("bar").Fill(), 0.25f, 0.01f);
    EXPECT_NEAR(The<Group>("all").Alpha(), 0.5f, 0.01f);
    // 80 in hexadecimal is 128 of 255, about 0.5, and halfway from there to 1 is 0.75.
    EXPECT_NEAR(text.GetColor().a, 0.75f, 0.01f);
    EXPECT_EQ(text.ShownCharacters(), 4u);

    Pass(0.6f);
    EXPECT_EQ(bar.Position(), (Vector2{200, 0}));
    EXPECT_EQ(text.ShownCharacters(), 8u);
}

}  // namespace
}  // namespace Vellmoor::engine

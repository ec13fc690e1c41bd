/*
 * These tests check two guide masks that darken the screen and leave a hole around a target.
 * ShowLesson lays a page with two buttons under a mask. IsDark then reads a painted pixel back,
 * while WhatCovers tells what would catch a touch, so what the player sees is held against what
 * the player can reach.
 */
#include "ui/framework/guide/zr_ui_guide_ctrl.h"

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"

namespace Vellmoor {
namespace {

class GuideTest : public engine::OnScreen {
  protected:
    // The mask text starts with a tag name and may go on with attributes, because it is pasted
    // between the "<" and the attributes that both kinds share. It is the last child of the page,
    // after both buttons.
    void ShowLesson(const std::string& mask) {
        engine::AddToLayouts<ZRUICircleGuideCtrl, ZRUIRectGuideCtrl>();
        Show(R"(<Page title="演武场">
                    <Node name="fight" has="Button" width="360" height="104" free="true" at="0.3 0.4"><Label at="fill" align="Center" text="比武"/></Node>
                    <Button name="leave" text="离开" free="true" at="0.7 0.8"/>
                    <)" +
             mask + R"( name="mask" free="true" at="fill" color="#1E1A17CC" ShrinkTime="0.2"/>
                </Page>)");
    }
    // Whether the screen is dark there.
    bool IsDark(engine::Vector2 pixel) {
        Pass(0);
        int width = 0, height = 0;
        auto pixels = GetEngine().GetScreen().GetPainter().ReadPixels(width, height);
        // Rows follow one another with four bytes to a pixel, and only the first byte is compared.
        // With a width of 1080, pixel {1070, 10} starts at (10 * 1080 + 1070) * 4 = 47480.
        return pixels[(static_cast<size_t>(pixel.y) * static_cast<size_t>(width) +
                       static_cast<size_t>(pixel.x)) *
                      4] < 100;
    }
};

TEST_F(GuideTest, OnlyTheTargetCanBeTouched) {
    for (std::string mask : {"ZRUICircleGuideCtrl", "ZRUIRectGuideCtrl"}) {
        ShowLesson(mask + R"( Target="fight")");
        auto& fight = The<engine::Button>("fight");
        auto& leave = The<engine::Button>("leave");
        EXPECT_EQ(player.WhatCovers(fight), "");
        EXPECT_EQ(player.WhatCovers(leave), "Column/mask");
        // The target is 360 wide, so its edge is 180 from the middle: 165 must lie in the hole and
        // 195 outside it, for the circle as for the rectangle.
        EXPECT_FALSE(IsDark(player.MiddleOf(fight) + engine::Vector2{-165, 0}));
        EXPECT_TRUE(IsDark(player.MiddleOf(fight) + engine::Vector2{-195, 0}));
        EXPECT_TRUE(IsDark(player.MiddleOf(leave) + engine::Vector2{0, 50}));
        // The next round builds the same names again, so this page has to go first.
        root->Destroy();
    }
}

TEST_F(GuideTest, WithoutATargetNothingCanBeTouched) {
    ShowLesson("ZRUICircleGuideCtrl");
    EXPECT_EQ(player.WhatCovers(The<engine::Button>("fight")), "Column/mask");
    EXPECT_TRUE(IsDark({540, 1000}));
}

TEST_F(GuideTest, TheHoleShrinksFromTheWholeScreenToTheTarget) {
    ShowLesson(R"(ZRUICircleGuideCtrl Target="fight" ShowAnim="true")");
    engine::Vector2 corner{1070, 10};
    EXPECT_FALSE(IsDark(corner));
    // This is twice the ShrinkTime of 0.2: by now the hole must have left the corner, but its
    // final size is only expected after two more seconds.
    Pass(0.4f);
    EXPECT_TRUE(IsDark(corner));
    Pass(2);
    auto nearby = player.MiddleOf(The<engine::Button>("fight")) + engine::Vector2{0, 195};
    EXPECT_TRUE(IsDark(nearby));
    // A key press widens the hole again, and it then shrinks a second time.
    player.PressKey("A");
    EXPECT_FALSE(IsDark(nearby));
    Pass(2);
    EXPECT_TRUE(IsDark(nearby));
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks that UIImageAnimation sizes an image to its sprite and places it so that the pivot, not
 * the middle, lies on the offset given in the layout.
 */
#include "avatar/ui_image_animation.h"

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/image.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {
namespace {

using engine::Vector2;

class ImageAnimationTest : public engine::OnScreen {
  protected:
    ImageAnimationTest() { engine::AddToLayouts<UIImageAnimation>(); }
};

TEST_F(ImageAnimationTest, ASpriteLiesWithItsPivotOnOnePoint) {
    // Both frames use one drawing without shapes, since only its size of 100 by 60 and the pivots
    // matter.
    files["Assets/part.sheet"] = R"(<sheet><frame name="middle" file="part.svg" pivot="50 30"/>
        <frame name="corner" file="part.svg" pivot="0 0"/></sheet>)";
    files["Assets/part.svg"] = R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="60"/>)";
    Show(
        R"(<Node width="300" height="300"><Image name="icon" has="UIImageAnimation" xoffset="5" yoffset="-30"/></Node>)");
    auto& icon = The<UIImageAnimation>("icon");
    auto& rect = The<engine::Image>("icon").GetRect();
    icon.SetSprite(engine::LoadSprite("Assets/part.sheet#middle"));
    // The pivot is the middle of the drawing, so the position is the plain offset.
    EXPECT_EQ(rect.Position(), (Vector2{5, -30}));
    icon.SetSprite(engine::LoadSprite("Assets/part.sheet#corner"));
    // Half the size less the pivot is added to the offset: 5 + 50 - 0 = 55 and -30 + 30 - 0 = 0.
    EXPECT_EQ(rect.Position(), (Vector2{55, 0}));
    EXPECT_EQ(rect.Size(), (Vector2{100, 60}));
    icon.SetSprite(nullptr);
    // Without a sprite the image is switched off.
    EXPECT_FALSE(The<engine::Image>("icon").IsEnabled());
}

}  // namespace
}  // namespace Vellmoor

/*
 * Binds texts to HeadAvata views and checks which pieces appear, where they lie and what colour
 * reaches the screen. The fixture sets up two templates, a sheet whose frames all share one red
 * drawing, one picture and two views side by side. As the pieces look alike, tests tell them apart
 * by frame name, or bind a single piece before they read a colour. In a bound text, # separates
 * the template, the adjustment values, the numbers of the parts and, in one test, other back hair.
 */
#include "avatar/head_avata.h"

#include <gmock/gmock.h>

#include "avatar/head_avata_templates.h"
#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/rect.h"
#include "log/game_debug.h"

namespace Vellmoor {
namespace {

using engine::Vector2;
using testing::ElementsAre;
using testing::IsEmpty;

// The factors that turn adjustment values into places. All but those of the mouth are 0 here.
constexpr const char* templates = R"(
    <HeadAvataTemplates layers="bhair head mouth leye reye body fhair fitem">
        <avata_template name="C" adjusts="0 0 0 0 0 0 0 0 0 0 0 0 0 8 12 0.4 0 0" winkIndex="shut" banWink="2"
                        held="5"/>
        <avata_template name="A" adjusts="0"/>
    </HeadAvataTemplates>)";
constexpr const char* square =
    R"(<svg xmlns="http://www.w3.org/2000/svg" width="100" height="60"><rect width="100"
    height="60" fill="#f00"/></svg>)";

class HeadAvataTest : public engine::OnScreen {
  protected:
    // The files are in place before Show builds the views. The pivot 40 20 lies off the centre of
    // the 100 by 60 drawing, so a piece held at its pivot ends up at (10, 10) and not at zero.
    HeadAvataTest() {
        engine::AddToLayouts<HeadAvata>();
        std::string sheet = "<sheet>";
        for (const char* name :
             {"C1-bhair", "C3-bhair", "C1-fhair", "C1-head", "C1-mouth", "C1-leye", "C1-reye", "C2-leye",
              "C2-reye", "Cshut-leye", "Cshut-reye", "C1-body", "C2-fitem", "C5-fitem", "A1-head"})
            sheet += "<frame name=\"Avata-" + std::string(name) + "\" file=\"part.svg\" pivot=\"40 20\"/>";
        files["Assets/avatas.xml"] = templates;
        files["Assets/BuildSource/headavata/details/heads.sheet"] = sheet + "</sheet>";
        files["Assets/BuildSource/headavata/details/part.svg"] = square;
        files["Assets/BuildSource/GameUI/headpic/hero_01.png"] = square;
        Show(R"(<Row><HeadAvata name="head" width="188"/><HeadAvata name="other" width="188"/></Row>)");
    }

    HeadAvata& Head() { return The<HeadAvata>("head"); }
    // "C1-head"
    std::string Drawing(std::string_view piece) {
        // A key ends in something like "#Avata-C1-head", and the 7 skips "#Avata-". A piece that
        // isn't there gives an empty text, which Pieces leaves out.
        const auto* found = Head().FindPiece(piece);
        return found == nullptr ? "" : found->sprite->Key().substr(found->sprite->Key().find("#Avata-") + 7);
    }
    // The names come in the order of this list, which repeats the layers of the templates, so
    // ElementsAre can compare them one by one.
    std::vector<std::string> Pieces() {
        std::vector<std::string> names;
        for (const char* piece : {"bhair", "head", "mouth", "leye", "reye", "body", "fhair", "fitem"})
            if (auto name = Drawing(piece); !name.empty()) names.push_back(name);
        return names;
    }
    // Time must pass first, so that the last change is drawn before the pixels are read. A pixel
    // takes four bytes: at x 3, y 2 of a screen 800 wide it begins at (2 * 800 + 3) * 4 = 6412.
    // The fourth byte is left out, and the result reads 0xRRGGBB.
    uint32_t ColorInTheMiddleOf(HeadAvata& head) {
        Pass(0.1f);
        int width = 0, height = 0;
        auto pixels = GetEngine().GetScreen().GetPainter().ReadPixels(width, height);
        auto place = head.GetRect().ToScreen({0, -20});
        auto at =
            (static_cast<size_t>(place.y) * static_cast<size_t>(width) + static_cast<size_t>(place.x)) * 4;
        return pixels[at] << 16 | pixels[at + 1] << 8 | pixels[at + 2];
    }

    // Fills the first six places, so that what a test appends becomes the seventh value and those
    // after it.
    const std::string values = "0.5,0.5,0.5,0.5,0.5,0.5,";
};

TEST_F(HeadAvataTest, MovesTheMouthByItsAdjustmentValues) {
    Head().Bind("C#" + values + "0.75,0.25,1#1,1,1,1,1,1,1,0,0,0");
    const auto* mouth = Head().FindPiece("mouth");
    ASSERT_NE(mouth, nullptr);
    // A value of 0.5 means no change. With the factors 8, 12 and 0.4 the place is 10 - 0.25 * 8 =
    // 8 and 10 + 0.25 * 12 = 13, and the scale is 1 + 0.5 * 0.4 = 1.2.
    EXPECT_EQ(mouth->position, (Vector2{8, 13}));
    EXPECT_FLOAT_EQ(mouth->scale, 1.2f);
    EXPECT_EQ(Head().FindPiece("head")->position, (Vector2{10, 10})) << "held at its pivot alone";
}

// A 0 leaves a part out: the third number is the body, the fourth the mouth, the sixth both eyes.
// No frame of the sheet has the number 9, and still no error may be logged. "C*3" replaces the
// back hair alone, while the front hair stays C1.
TEST_F(HeadAvataTest, TakesOtherBackHairAndLeavesOutWhatIsNotDrawn) {
    Head().Bind("C#0.5#1,1,0,1,1,1,1,9,0,0");
    EXPECT_THAT(Pieces(), ElementsAre("C1-bhair", "C1-head", "C1-mouth", "C1-leye", "C1-reye", "C1-fhair"));
    Head().Bind("C#0.5#1,1,0,0,1,0,1,0,0,0#C*3");
    EXPECT_THAT(Pieces(), ElementsAre("C3-bhair", "C1-head", "C1-fhair"));
    EXPECT_THAT(errors, IsEmpty());
}

TEST_F(HeadAvataTest, ShowsAPictureByItsName) {
    Head().Bind("hero_01");
    EXPECT_TRUE(Head().IsBound());
    EXPECT_FALSE(Head().Data());
    EXPECT_EQ(ColorInTheMiddleOf(Head()), 0xff0000u);
    Head().Refresh();
    Head().Bind("");
    EXPECT_EQ(ColorInTheMiddleOf(Head()), 0xff0000u) << "an empty text changes nothing";
}

TEST_F(HeadAvataTest, ShowsAPlainHeadWhereTheTextIsBroken) {
    GameDebug::SetDebugActive(true);
    for (const char* broken : {"C#0.5", "C#x#1", "*", "Q#0.5#1,1,1"}) {
        // Each round starts from the picture, so that the head of the round before isn't what the
        // check finds.
        Head().Bind("hero_01");
        Head().Bind(broken);
        EXPECT_THAT(Pieces(), testing::Contains("C1-head")) << broken;
    }
    EXPECT_EQ(errors.size(), 4u);
}

// Only the body is bound, so the red in the middle can come from nothing else. Both views show the
// same clothes, and clearing one must not take them from the other. Refresh then brings back what
// was bound before Clear.
TEST_F(HeadAvataTest, ClearingOneViewLeavesTheClothesToTheOthers) {
    const std::string onlyBody = "C#0.5#0,0,1,0,0,0,0,0,0,0";
    The<HeadAvata>("other").Bind(onlyBody);
    Head().Bind(onlyBody);
    EXPECT_EQ(ColorInTheMiddleOf(Head()), 0xff0000u);
    Head().Clear();
    EXPECT_NE(ColorInTheMiddleOf(Head()), 0xff0000u);
    EXPECT_EQ(ColorInTheMiddleOf(The<HeadAvata>("other")), 0xff0000u);
    Head().Refresh();
    EXPECT_EQ(ColorInTheMiddleOf(Head()), 0xff0000u);
}

// Binding C twice must give the same place as binding it once, so the shift may not add up. A then
// has to undo both the shift and the smaller scale.
TEST_F(HeadAvataTest, SitsLowerForNewerTemplatesOnlyOnce) {
    Head().Bind("C#0.5#1,1");
    Head().Bind("C#0.5#1,1");
    EXPECT_EQ(Head().HeadPosition(), (Vector2{0, -45}));
    EXPECT_FLOAT_EQ(Head().HeadScale(), 0.8f);
    Head().Bind("A#0.5#1,1");
    EXPECT_EQ(Head().HeadPosition(), (Vector2{0, 45}));
    EXPECT_FLOAT_EQ(Head().HeadScale(), 1);
}

TEST_F(HeadAvataTest, OnlyTheHeadStaysOfASmallFigure) {
    Head().BindHeadOnly("C#0.5#1,1,1,1,1,1,1,0,1,1");
    EXPECT_THAT(Pieces(), ElementsAre("C1-bhair", "C1-head", "C1-mouth", "C1-leye", "C1-reye", "C1-fhair"));
    Head().BindHeadOnly("hero_01");  // of whom there is only a picture
    EXPECT_EQ(ColorInTheMiddleOf(Head()), 0xff0000u);
}

// The body is left out both times. The sheet does have C5-fitem, so it is missing here because the
// template names 5 as held, not for want of a drawing.
TEST_F(HeadAvataTest, AboveADrawnBodyOneKeepsThePatchOverHisEyeAndPutsDownTheRest) {
    Head().BindAboveBody("C#0.5#0,1,1,0,0,0,0,0,2,1");
    EXPECT_THAT(Pieces(), ElementsAre("C1-head", "C2-fitem"));
    Head().BindAboveBody("C#0.5#0,1,1,0,0,0,0,0,5,1");
    EXPECT_THAT(Pieces(), ElementsAre("C1-head"));
}

// 2.9 seconds is just before the blink, and 0.15 more lands inside it. Hiding the view opens the
// eyes and ends the blinking for good: showing it again isn't enough, StartWink has to be called
// anew.
TEST_F(HeadAvataTest, BlinksEveryThreeSeconds) {
    Head().Bind("C#0.5#1,1,1,1,1,1,1,0,0,0");
    Head().StartWink();
    Pass(2.9f);
    EXPECT_EQ(Drawing("leye"), "C1-leye");
    Pass(0.15f);
    EXPECT_EQ(Drawing("leye"), "Cshut-leye");
    Head().GetNode().SetActive(false);
    EXPECT_EQ(Drawing("leye"), "C1-leye") << "nobody is left with closed eyes";
    Head().GetNode().SetActive(true);
    Pass(3.1f);
    EXPECT_EQ(Drawing("leye"), "C1-leye") << "hidden, it has stopped";

    Head().StartWink();
    Pass(3.05f);
    ASSERT_EQ(Drawing("leye"), "Cshut-leye");
    Head().StartWink();
    EXPECT_EQ(Drawing("leye"), "C1-leye") << "it begins with open eyes";

    // The sixth number picks eyes 2, which the template excludes with banWink.
    Head().Bind("C#0.5#1,1,1,1,1,2,1,0,0,0");
    Head().StartWink();
    Pass(3.1f);
    EXPECT_EQ(Drawing("leye"), "C2-leye") << "these eyes never blink";
}

}  // namespace
}  // namespace Vellmoor

// Layout files: what they build, how components find their controls, and how they tell what is wrong.
#include "engine/layout/layouts.h"

#include <gmock/gmock.h>

#include "engine/layout/component_names.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// Fields that a layout fills, from attributes or from controls that it finds by name. A Handle
// without its control is a fault, a Maybe may stay empty, and a vector gathers the controls that
// match.
struct NameWindow : Component {
    COMPONENT_FIELDS(NameWindow);

    FIELD(Handle<Label>, title);
    FIELD(Handle<Button>, confirm);
    FIELD(Maybe<Button>, cancel);
    FIELD(std::vector<Handle<Toggle>>, schools);
    FIELD(float, seconds, 1);
    FIELD(std::vector<Text>, hints);
    FIELD(Vector2, hiddenAt);
};

class LayoutTest : public OnScreen {
  protected:
    // Each test starts with NameWindow known to the layouts and with a small theme. Its styles
    // `Label`, `big` and `loud` all set a size, so that a test can see which source wins.
    LayoutTest() {
        AddToLayouts<NameWindow>();
        files["Assets/theme/theme.xml"] = R"(<theme>
            <values ink="#102030" wide="500" theme="Assets/art/theme/theme.sheet"/>
            <style name="Label" size="30" color="$ink"/>
            <style name="big" size="60"/>
            <style name="caption"/>
            <style name="loud" size="80" color="#FF0000"/>
        </theme>)";
    }

    // A LayoutError becomes its text, which holds all the faults that were found in the layout.
    // Any other exception passes through and fails the test.
    std::string FaultsOf(std::string layout) {
        try {
            Show(std::move(layout));
        } catch (const LayoutError& error) {
            return error.what();
        }
        return "";
    }
};

// The search goes down through plain nodes such as `deep`, but not into a node that has a
// NameWindow of its own. A name is not enough either: the control must have the type of the field,
// so the Label called confirm is passed over.
TEST_F(LayoutTest, AComponentFindsItsControlsByTheirNames) {
    Show(R"(<NameWindow seconds="0.5" hints="三个字|莫用生僻字" hiddenAt="-400 0">
                <Node name="deep"><Label name="confirm"/><Image name="confirm" has="Button"/></Node>
                <Label name="title" text="起名"/>
                <Toggle name="schools"/><Label name="schools"/><Toggle name="schools"/>
                <Node name="inner" has="NameWindow">
                    <Button name="cancel"/><Label name="title"/><Button name="confirm"/><Toggle name="schools"/>
                </Node>
            </NameWindow>)");
    // The element has no name attribute, and its node then goes by the name of the element.
    auto& window = The<NameWindow>("NameWindow");
    EXPECT_EQ(window.title->GetText(), "起名");
    EXPECT_TRUE(window.confirm->GetNode().Get<Image>());  // the one that is a button
    EXPECT_FALSE(window.cancel);  // the one that is there belongs to the window inside
    // These are the two Toggles of the outer window. The Label of the same name and the Toggle of
    // the inner window do not count.
    EXPECT_EQ(window.schools.size(), 2u);
    EXPECT_EQ(window.seconds, 0.5f);
    EXPECT_THAT(window.hints, ElementsAre("三个字", "莫用生僻字"));
    EXPECT_EQ(window.hiddenAt, (Vector2{-400, 0}));

    // Each window that is shown has controls of its own.
    auto other = LoadLayout<NameWindow>("Assets/test.xml");
    // Show has left its text under this path, so this builds a second tree from the same layout.
    other->title->SetText("改名");
    EXPECT_EQ(window.title->GetText(), "起名");
}

// An attribute called like a control field gives another name to look for, and the search then
// also reaches nodes around the window, as with `headline`. A dot means the window's own node,
// which is a Button here through `has`, and `|` separates the names of a list.
TEST_F(LayoutTest, AnAttributeMayNameAnotherNodeAlsoOneAround) {
    Show(R"(<Node><Label name="headline"/><Node name="inner" width="9">
                <NameWindow name="window" title="headline" confirm="." has="Button" schools="a|b">
                    <Toggle name="a"/><Toggle name="b"/>
                </NameWindow>
            </Node></Node>)");
    auto& window = The<NameWindow>("window");
    EXPECT_EQ(window.title.Get(), &The<Label>("headline"));
    EXPECT_EQ(&window.confirm->GetNode(), &window.GetNode());
    EXPECT_EQ(window.schools.size(), 2u);

    files["Assets/other.xml"] = "<NameWindow title='headline' confirm='.' has='Button' schools='a'/>";
    EXPECT_THROW(LoadLayout("Assets/other.xml"), LayoutError);  // that headline is in another file
}

TEST_F(LayoutTest, StylesAndPartsGiveAttributesAndTheElementHasTheLastWord) {
    // The attributes of `part` are what a Sign may be given, with the values that hold when it is
    // not. `$wide` is none of them and comes from the theme. Children of a Sign land where
    // `content` stands, and `if` decides whether its element is built at all.
    files["Assets/layouts/parts/Sign.xml"] = R"(<part text="无字" icon="">
            <Image width="$wide" height="100">
                <Label name="words" style="big" text="【$text】"/>
                <Image if="$icon" name="icon" sprite="$icon"/>
                <Node name="inside"><content/></Node>
            </Image>
        </part>)";
    Show(R"(<Node>
                <Sign name="plain"/>
                <Sign name="own" width="70" text="酒"><Label name="child" style="big loud" size="20">
                    两行
                    文字
                </Label></Sign>
            </Node>)");
    // The name and the width of a Sign go to the outermost element of the part, here the Image.
    // This one brings no width, so the 500 of the theme stays.
    EXPECT_EQ(The<Rect>("plain").Width(), 500);
    EXPECT_EQ(The<Rect>("plain").GetNode().Find("words")->Get<Label>()->GetText(), "【无字】");
    // The size comes from `big`, which goes before the 30 that the theme gives to Labels.
    EXPECT_EQ(The<Rect>("plain").GetNode().Find("words")->Get<Label>()->FontSize(), 60);
    EXPECT_FALSE(The<Rect>("own").GetNode().Find("icon"));

    auto own = The<Rect>("own").GetNode().FindPath("inside/child")->Get<Label>();
    EXPECT_EQ(The<Rect>("own").Width(), 70);
    // Four sizes compete: 30 from the Label style, 60 from `big`, 80 from `loud`, and 20 on the
    // element itself, which wins. The element says nothing about its colour, so the red of `loud`
    // replaces the ink of the Label style.
    EXPECT_EQ(own->FontSize(), 20);
    EXPECT_EQ(own->GetColor(), (Color{1, 0, 0, 1}));
    // The indentation and the breaks at both ends are dropped, while the break between the two
    // lines stays.
    EXPECT_EQ(own->GetText(), "两行\n文字");
}

TEST_F(LayoutTest, EveryFaultIsToldWithItsPlace) {
    EXPECT_EQ(
        FaultsOf(R"(<NameWindow>
                              <Label name="title" colour="red" size="huge"/>
                              <Laabel/>
                              <Image name="confirm" style="shiny" color="$gold"/>
                              <Toggle name="schools"/>
                          </NameWindow>)"),
        "Assets/test.xml:2: nothing here has an attribute colour. Label has text, size, color, rim, align, "
        "place, "
        "lineSpacing, wraps, shrinks, tags, bold, wholeClauses, catchesPointer. Every widget has at, x, y, "
        "width, height, "
        "margin, "
        "pivot, "
        "grow, free.\n"
        "Assets/test.xml:2: size=\"huge\" is no float\n"
        "Assets/test.xml:3: there is no widget, component or part called Laabel\n"
        "Assets/test.xml:4: nothing is called $gold\n"
        "Assets/test.xml:1: NameWindow needs a Button named confirm, and there is none");
    EXPECT_THAT(FaultsOf("<Node>\n<Label></Node>"), HasSubstr("Assets/test.xml:2: "));
    // 78 is the length of this first line with its break. More follows, since the window has no
    // Button named confirm either.
    EXPECT_EQ(FaultsOf("<Node>\n<NameWindow title='headline'/></Node>").substr(0, 78),
              "Assets/test.xml:2: NameWindow needs a Label named headline, and there is none\n");
    // A part that contains itself would be unfolded without end, so it has to be noticed and told.
    files["Assets/layouts/parts/Mirror.xml"] = "<part><Mirror/></part>";
    EXPECT_THAT(FaultsOf("<Mirror/>"), HasSubstr("holds itself"));
    EXPECT_THROW(LoadLayout("Assets/missing.xml"), LayoutError);
    // Faults are collected while reading. If they were kept after the error, this faultless layout
    // would fail too.
    EXPECT_TRUE(Show("<Label/>"));  // after all that, the next one is read as if nothing had been
}

TEST_F(LayoutTest, ObjectsOfTheWorldHaveNoRectangles) {
    Show(
        R"(<Node name="road" position="1 2 3" rotation="90" scale="2" tag="Road"><SpriteView name="tile"/></Node>)");
    EXPECT_FALSE(root->Get<Rect>());
    EXPECT_FALSE(root->Parent());
    EXPECT_EQ(root->LocalPosition(), (Vector3{1, 2, 3}));
    // A single number for the scale counts for all three axes.
    EXPECT_EQ(root->LocalScale(), (Vector3{2, 2, 2}));
    EXPECT_EQ(root->Tag(), "Road");
}

// These stand in for classes of the floors above.
struct Gallery : Component {
    COMPONENT_FIELDS(Gallery);
};
struct WindowSamples : Component {
    COMPONENT_FIELDS(WindowSamples);
};
struct Hillside : Component {
    COMPONENT_FIELDS(Hillside);
};
struct BattleTest : Component {
    COMPONENT_FIELDS(BattleTest);
    FIELD(Text, ground);
};
// An attribute that no field takes is a fault, and so is a value that its type cannot read. The
// fields here therefore need the names and types that a sample may use.
struct BattleTestItem : Component {
    COMPONENT_FIELDS(BattleTestItem);
    FIELD(bool, isMainRole);
    FIELD(Text, xml);
    FIELD(int32_t, teamId);
    FIELD(int32_t, count);
    FIELD(int32_t, wuli);
    FIELD(std::vector<Text>, skills);
};
struct UIMapEditor : Component {
    COMPONENT_FIELDS(UIMapEditor);
};
struct EditorSheet : Component {
    COMPONENT_FIELDS(EditorSheet);
};
struct TurningRoad : Component {
    COMPONENT_FIELDS(TurningRoad);
};
struct HeadAvata : Component {
    COMPONENT_FIELDS(HeadAvata);
};
struct UIConnectingLine : Component {
    COMPONENT_FIELDS(UIConnectingLine);
};
struct UILine : Component {
    COMPONENT_FIELDS(UILine);
};
struct UISaveItem : Component {
    COMPONENT_FIELDS(UISaveItem);
};
struct Drifting : Component {
    COMPONENT_FIELDS(Drifting);
    FIELD(float, speed);
    FIELD(float, way);
};

// And with them the parts that everybody uses. Others belong to a window, and are tested with it.
TEST_F(OnScreen, SamplesAreWithoutFault) {
    AddToLayouts<Gallery, WindowSamples, Hillside, BattleTest, BattleTestItem, UIMapEditor, EditorSheet,
                 TurningRoad, HeadAvata, UIConnectingLine, UILine, UISaveItem, Drifting>();
    // The folder is listed when the test runs, so a new sample is checked without any change here.
    for (const auto& file : ListFiles(PackageFolder() + "/layouts/samples")) {
        EXPECT_NO_THROW(LoadLayout("Assets/layouts/samples/" + file)) << file;
    }
    // Loading alone does not show what goes wrong once the components run, so a frame passes
    // before the errors are looked at.
    Pass(0.1f);
    EXPECT_THAT(errors, ElementsAre());
}

TEST_F(LayoutTest, SaysWhatIsDifferentInAWideWindow) {
    // `light` has one width for a wide window and another for the rest. `bars` has no width of its
    // own and stretches across its parent.
    constexpr char layout[] = R"(<Node at="fill">
        <Node name="light" wide-width="900" width="200" height="10"/>
        <Node name="bars" has="ScreenWide" at="top wide" height="10"/>
    </Node>)";
    // Builds the layout anew on each call, so the widths are those for the canvas as it is at that
    // moment.
    auto widths = [&] {
        Show(layout);
        return std::pair(The<Rect>("light").Width(), The<Rect>("bars").Width());
    };
    EXPECT_EQ(widths(), std::pair(200.f, 1080.f));
    Canvas::FitAllTo(2000, 1000);
    EXPECT_EQ(widths(), std::pair(900.f, 3000.f));
    Canvas::FitAllTo(1080, 1920);
    // Nothing is built anew this time. ScreenWide has to notice the change by itself, which it
    // does when a frame passes.
    EXPECT_EQ(The<Rect>("bars").Width(), 3000) << "until the next frame";
    Pass(0.1f);
    EXPECT_EQ(The<Rect>("bars").Width(), 1080);
}

}  // namespace
}  // namespace Vellmoor::engine

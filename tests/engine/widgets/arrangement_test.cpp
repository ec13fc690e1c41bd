// Where widgets end up: tied to their parent, in rows, columns and grids, and as large as their content.
#include "engine/widgets/arrangement.h"

#include "base/random.h"
#include "engine/on_screen.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {
namespace {

// Places are asked for right after a change, without a frame in between, so the question itself
// has to bring the layout up to date.
class ArrangementTest : public OnScreen {
  protected:
    // In the coordinates of the layout's root, from its lower left corner.
    Area Place(std::string_view name) {
        auto& rect = The<Rect>(name);
        Area local = rect.Local(), all = Rect::Of(*root)->Local();
        // The origin of a node is its pivot, and local.x and local.y lead from there to the lower
        // left corner. The way through the world takes in all nodes between this one and the root;
        // all.x and all.y then move the zero from the root's pivot to its corner. Rounding drops
        // the small errors of the sums.
        Vector2 corner = root->ToLocal(rect.GetNode().ToWorld(Vector2{local.x, local.y})).Flat();
        return {std::round(corner.x - all.x), std::round(corner.y - all.y), std::round(local.width),
                std::round(local.height)};
    }
};

struct Tied {
    const char* attributes;
    Area place;  // within a parent of 1000 by 500
};

TEST_F(ArrangementTest, WidgetsAreTiedToTheirParent) {
    // A size alone puts a widget in the middle, and no attributes at all make it fill its parent.
    // Two numbers of margin are for the sides and for top and bottom; four are left, bottom, right
    // and top, so '10 20 30 40' leaves 1000 - 10 - 30 = 960 by 500 - 20 - 40 = 440. With its pivot
    // in the centre, a widget tied to the top left corner has its middle there and begins at x
    // -50.
    const Tied cases[] = {
        {"width='100' height='50'", {450, 225, 100, 50}},
        {"at='top left' width='100' height='50'", {0, 450, 100, 50}},
        {"at='bottom right' width='100' height='50' margin='10 20'", {890, 20, 100, 50}},
        {"at='top wide' height='50' margin='10'", {10, 440, 980, 50}},
        {"at='left tall' width='100' margin='0 5 0 15'", {0, 5, 100, 480}},
        {"at='fill' margin='10 20 30 40'", {10, 20, 960, 440}},
        {"at='0 0 0.5 1'", {0, 0, 500, 500}},
        {"at='top left' pivot='center' width='100' height='50'", {-50, 475, 100, 50}},
        {"at='top' width='100' height='50' x='5' y='-7'", {455, 443, 100, 50}},
        {"", {0, 0, 1000, 500}},
    };
    for (const auto& [attributes, place] : cases) {
        Show("<Node width='1000' height='500'><Node name='it' " + std::string(attributes) + "/></Node>");
        EXPECT_EQ(Place("it"), place) << attributes;
    }
}

TEST_F(ArrangementTest, AColumnStacksItsChildrenAndSharesTheRest) {
    Show(R"(<Column width="400" height="1000" gap="10" padding="20">
                <Node name="first" height="100"/>
                <Node name="hidden" height="100" active="false"/>
                <Node name="rest" grow="1"/>
                <Node name="small" height="50" width="100"/>
                <Node name="left" at="left" height="50" width="100"/>
                <Node name="apart" free="true" at="top right" width="30" height="30"/>
            </Column>)");
    EXPECT_EQ(Place("first"), (Area{20, 880, 360, 100}));
    // Of the 1000, padding takes 40, the fixed heights 100 + 50 + 50 and three gaps 30, which
    // leaves 730. Neither the hidden child nor the free one counts, not even for a gap.
    EXPECT_EQ(Place("rest"), (Area{20, 140, 360, 730}));
    // A narrower child without a tie stands in the middle, at 20 + (360 - 100) / 2 = 150, while
    // one without a width gets all 360.
    EXPECT_EQ(Place("small"), (Area{150, 80, 100, 50}));
    EXPECT_EQ(Place("left"), (Area{20, 20, 100, 50}));
    EXPECT_EQ(Place("apart"), (Area{370, 970, 30, 30}));

    // Once shown, it takes its 100 and one more gap from the growing child: 730 - 110 = 620.
    The<Rect>("hidden").GetNode().SetActive(true);
    EXPECT_EQ(Place("rest"), (Area{20, 140, 360, 620}));
    // The front is the last place among the siblings, and in a column the last lies lowest.
    The<Rect>("first").GetNode().MoveToFront();
    EXPECT_EQ(Place("first"), (Area{20, 20, 360, 100}));
    The<Rect>("first").GetNode().Destroy();
    EXPECT_EQ(Place("left"), (Area{20, 20, 100, 50}));
}

// As pools of rows do: made anywhere, put below a list, hidden, used again.
TEST_F(ArrangementTest, ARowThatComesFromElsewhereTakesItsPlace) {
    Show(R"(<Node width="400" height="1000">
                <Node name="row" at="top" height="100" width="400" active="false"/>
                <Column name="list" at="top wide" gap="10"/>
            </Node>)");
    std::vector<Handle<Node>> rows;
    for (int i = 0; i < 3; ++i) {
        rows.push_back(The<Rect>("row").GetNode().Copy());
        // Place finds widgets by name, so each copy needs its own.
        rows[i]->SetName("row" + std::to_string(i));
        rows[i]->SetActive(true);
        rows[i]->SetParent(&The<Rect>("list").GetNode());
        // This must not stick: within a column, the column decides where a row lies.
        rows[i]->SetLocalPosition({});
    }
    // Three rows and two gaps hang from the top: 1000 - 320 = 680. With one row hidden it is 1000
    // - 210 = 790.
    EXPECT_EQ(Place("row2"), (Area{0, 680, 400, 100}));
    rows[0]->SetActive(false);
    EXPECT_EQ(Place("row2"), (Area{0, 790, 400, 100}));
    rows[0]->SetActive(true);
    rows[0]->MoveToFront();
    EXPECT_EQ(Place("row0"), (Area{0, 680, 400, 100}));
    // The list was given no height and takes that of its rows and gaps.
    EXPECT_EQ(The<Rect>("list").Height(), 320);
}

TEST_F(ArrangementTest, ARowAndAGridPlaceTheirCells) {
    Show(R"(<Column width="1000" height="500">
                <Row height="100" gap="10" gather="End"><Node name="a" width="100"/><Node name="b" width="200"/></Row>
                <Grid cell="150 50" gap="50 15">
                    <Node name="c"/><Node/><Node/><Node/><Node/><Node name="d"/>
                </Grid>
            </Column>)");
    // Gathered at the end, the row is flush with the right border: b takes 800 to 1000, and a ends
    // one gap before it, at 790.
    EXPECT_EQ(Place("a"), (Area{690, 400, 100, 100}));
    EXPECT_EQ(Place("b"), (Area{800, 400, 200, 100}));
    // Five cells and four gaps need 5 * 150 + 4 * 50 = 950; a sixth would make it 1150. The 50
    // left over are shared by both sides, and the sixth cell begins a second row, 50 + 15 lower.
    EXPECT_EQ(Place("c"), (Area{25, 350, 150, 50}));  // five in a row, in the middle
    EXPECT_EQ(Place("d"), (Area{25, 285, 150, 50}));
}

TEST_F(ArrangementTest, SizesAreTrueAtOnceWhenATextChanges) {
    Show(
        R"(<Column name="sheet" width="400" padding="10"><Label name="text" lineSpacing="1" text="一"/></Column>)");
    auto& sheet = The<Rect>("sheet");
    float oneLine = sheet.Height();
    The<Label>("text").SetText("一二三四五六七八九十一二三四五六七八九十");
    // With a line of height h the sheet had h + 20; with two it has 2 * h + 20, which is twice the
    // first height less 20. The long text needs the second line because only 400 - 2 * 10 = 380
    // are left for it.
    EXPECT_NEAR(sheet.Height(), 2 * oneLine - 20, 2);
    EXPECT_EQ(The<Label>("text").PreferredHeight(), sheet.Height() - 20);
    EXPECT_EQ(The<Rect>("text").Width(), 380);
}

TEST_F(ArrangementTest, LinesOfAQuestionEndWithItsClauses) {
    Show(R"(<Column width="380"><Label name="text" wholeClauses="true"/></Column>)");
    auto linesOf = [&](const char* text) {
        The<Label>("text").SetText(text);
        auto block = The<Label>("text").Block({380, 200});
        std::vector<size_t> firstOfLine;
        // A caret less than one pixel from the left edge belongs to the character that begins a
        // line.
        for (size_t i = 0; i < block.CharacterCount(); ++i)
            if (block.CaretAt(i).x < 1) firstOfLine.push_back(i);
        return firstOfLine;
    };
    EXPECT_EQ(linesOf("他把碗舔干净，放回原处。走了。"), (std::vector<size_t>{0, 8}));
    EXPECT_EQ(linesOf("石头上有字。他念了好半天，谁没听懂。走了。"), (std::vector<size_t>{0, 7, 15}))
        << "with two characters alone on a line";
}

TEST_F(ArrangementTest, ANodeStaysWhereItWasMovedByHand) {
    Show(R"(<Node width="1000" height="500"><Node name="it" at="top" width="100" height="50"/></Node>)");
    auto& it = The<Rect>("it");
    // Position counts from the tie, here the middle of the parent's top edge: 500 - 100 - 50 =
    // 350. The local position counts from the parent's pivot, its middle; zero there puts the
    // widget's top at 250, which reads back as a Position of -250.
    it.SetPosition({0, -100});
    EXPECT_EQ(Place("it"), (Area{450, 350, 100, 50}));
    it.GetNode().SetLocalPosition({});  // its pivot, on that of its parent
    EXPECT_EQ(Place("it"), (Area{450, 200, 100, 50}));
    EXPECT_EQ(it.Position(), (Vector2{0, -250}));
    // The top edge rises to 700 and takes the widget along: 700 - 250 - 50 = 400.
    Rect::Of(*root)->SetSize({1000, 700});  // from now on it keeps its distance from the top again
    EXPECT_EQ(Place("it"), (Area{450, 400, 100, 50}));

    // A copy that is moved by hand before its first pass has to keep that place through it.
    auto copy = it.GetNode().Copy(root);
    copy->SetLocalPosition({7, 8, 0});
    Pass(0);
    EXPECT_EQ(copy->LocalPosition(), (Vector3{7, 8, 0}));
}

// Changes a tree of widgets at random, 400 times, and checks after each step that the places are
// those a layout from scratch would give.
TEST_F(ArrangementTest, LayingOutWhatChangedIsAsGoodAsLayingOutEverything) {
    Show(R"(<Column name="a" width="600" padding="5" gap="3">
                <Row name="b" gap="2"><Column name="c"/><Label name="d" text="一"/></Row>
                <Node name="e" at="fill" height="300"><Column name="f" at="bottom wide"/></Node>
                <Grid name="g" cell="0 40" columns="3"/>
            </Column>)");
    std::vector<Handle<Node>> nodes{root};
    for (const char* name : {"b", "c", "d", "e", "f", "g"}) nodes.push_back(root->Find(name));

    auto places = [&] {
        std::vector<Area> all;
        for (const auto& node : nodes) {
            if (!node->IsActive()) continue;
            Area local = Rect::Of(*node)->Local();
            Vector3 place = node->LocalPosition();
            all.push_back({place.x + local.x, place.y + local.y, local.width, local.height});
        }
        return all;
    };
    files["Assets/label.xml"] = "<Label text='一'/>";
    Random random;
    // With a fixed seed the same steps come each time, so a failure can be met again at the step
    // that its message names.
    random.Seed(7);
    for (int step = 0; step < 400; ++step) {
        auto node = random.Element(nodes), other = random.Element(nodes);
        int what = random.Integer(0, 8);
        bool isBelow = false;
        // Climbs from other up to the root and looks for node on the way. If it is there,
        // SetParent would hang node below itself. The root is above all the others and so never
        // gets a new parent.
        for (auto above = other; above; above = above->Parent()) isBelow = isBelow || above == node;
        if (what == 0 && nodes.size() < 60) nodes.push_back(LoadLayout("Assets/label.xml", other));
        if (what == 1 && !isBelow) node->SetParent(other);
        if (what == 2 && node != root) node->SetActive(!node->IsActiveSelf());
        if (what == 3) node->MoveToFront();
        if (what == 4 && node != root) Rect::Of(*node)->SetWidth(static_cast<float>(random.Integer(20, 500)));
        if (what == 5) Rect::Of(*node)->FitToContent();
        if (what == 6 && node->Get<Label>()) node->Get<Label>()->SetText(std::string(step % 50, 'x'));
        // Changes nothing: merely asking for a size must not disturb the layout either.
        if (what == 7) Rect::Of(*node)->Size();
        if (what == 8 && node != root) Rect::Of(*node)->SetPosition({static_cast<float>(step), 5});
        auto little = places();
        // Going off and on makes the whole tree lay itself out anew, while each node below keeps
        // its own switch, so both lists hold the same nodes in the same order.
        root->SetActive(false);
        root->SetActive(true);
        ASSERT_EQ(little, places()) << "step " << step << ": " << what << " on " << node->Name();
    }
}

TEST(ScreenFit, KeepsTheGameUprightOnEveryScreen) {
    auto phone = ScreenFit::For(1080, 2400), desktop = ScreenFit::For(1920, 1080),
         tower = ScreenFit::For(500, 2000);
    EXPECT_EQ(phone.view.height, 2400);  // all of a tall phone
    // The full height of 1080 is used and the width held at 0.72 of it. The 1920 - 777.6 = 1142.4
    // left over are halved, which gives the 571.2 on the left.
    EXPECT_FLOAT_EQ(desktop.view.width, 777.6f);
    EXPECT_FLOAT_EQ(desktop.view.x, 571.2f);
    // Here the width of 500 rules, and the height ends at 2400 / 1080 of it, about 1111 of the
    // 2000 pixels.
    EXPECT_FLOAT_EQ(tower.view.height, 500 * 2400 / 1080.f);
    EXPECT_FLOAT_EQ(tower.scale, 500 / 1080.f);
}

TEST_F(ArrangementTest, ScreenPointsAndBack) {
    Show(R"(<Node width="1000" height="500" rotation="30" scale="0.5"><Node name="it" at="top"/></Node>)");
    auto& it = The<Rect>("it");
    // There and back through a parent that is turned and shrunk. The turn brings in sines and
    // cosines, so the result is compared with a tolerance.
    Vector2 back = it.FromScreen(it.ToScreen({12, 34}));
    EXPECT_NEAR(back.x, 12, 0.01);
    EXPECT_NEAR(back.y, 34, 0.01);
    // The zero of the root is its pivot, in the middle of a screen of 1080 x 1920.
    EXPECT_EQ(Rect::Of(*root)->ToScreen({}), (Vector2{540, 960}));
}

TEST_F(ArrangementTest, WhatLiesBesideTheGameIsSeenOnlyThere) {
    Show(R"(<Canvas beside="true" order="9"><Image at="fill" color="#FF0000"/></Canvas>)");
    Canvas::FitAllTo(1080, 500);  // as if the upper part of the picture were the screen
    Pass(0);
    int width = 0, height = 0;
    auto pixels = GetEngine().GetScreen().GetPainter().ReadPixels(width, height);
    // Four bytes for each pixel, red first, from row 250, half way down the 500. At this height
    // the game is 0.72 * 500 = 360 wide, from x 360 to 720: 540 lies within it, 10 and 1070 beside
    // it.
    auto redAt = [&](int x) { return pixels[(size_t{250} * width + x) * 4]; };
    EXPECT_EQ(redAt(10), 255);
    EXPECT_EQ(redAt(540), 0);
    EXPECT_EQ(redAt(1070), 255);
    Canvas::FitAllTo(1080, 1920);
    // On 1080 x 1920 the game reaches from edge to edge, so nothing is left beside it to cover.
    EXPECT_TRUE(root->Get<Canvas>()->Areas().empty());
}

}  // namespace
}  // namespace Vellmoor::engine

// What reaches which widget when a player touches, drags and turns the wheel.
#include "engine/widgets/input.h"

#include <gmock/gmock.h>

#include "engine/loop/call_after.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/group.h"
#include "engine/widgets/pointer_listener.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class InputTest : public OnScreen, public Listener {
  protected:
    // Writes each event of the widget into heard. All widgets share that one list, so it also
    // shows the order between them. Each callback owns its line as a string, since name is only a
    // view and may not outlive this call.
    void Note(std::string_view name) {
        auto& listener = PointerListener::On(The<Rect>(name).GetNode());
        auto note = [&](const char* what) {
            return [this, line = std::string(name) + " " + what](PointerEvent&) { heard.push_back(line); };
        };
        listener.pressed.Add(this, note("pressed"));
        listener.released.Add(this, note("released"));
        listener.clicked.Add(this, note("clicked"));
        listener.entered.Add(this, note("entered"));
        listener.exited.Add(this, note("exited"));
        listener.dragBegun.Add(this, note("dragBegun"));
        listener.dragEnded.Add(this, note("dragEnded"));
    }
    std::vector<std::string> Heard() { return std::exchange(heard, {}); }

    std::vector<std::string> heard;
};

TEST_F(InputTest, EventsComeToTheForemostWidgetInOrder) {
    Show(R"(<Node at="fill">
                <Image name="back" at="left" width="400" height="400"/>
                <Image name="front" at="left" width="200" height="200"/>
            </Node>)");
    Note("back");
    Note("front");
    player.Click(The<Rect>("front"));
    EXPECT_THAT(Heard(), ElementsAre("front entered", "front pressed", "front released", "front clicked"));

    Vector2 beside = The<Rect>("back").ToScreen({150, 150});
    player.PointTo(beside);
    EXPECT_THAT(Heard(), ElementsAre("front exited", "back entered"));
    // Released elsewhere, it is no click.
    player.Press(beside);
    player.Release(Player::MiddleOf(The<Rect>("front")));
    EXPECT_THAT(Heard(), ElementsAre("back pressed", "back released"));

    // The release above moved the pointer to front without an event for it, so back is left and
    // front entered only as this drag begins. Front was pressed, so it gets the release and the
    // end of the drag, though the pointer is over back by then.
    player.Drag(The<Rect>("front"), {100, 0});
    EXPECT_THAT(Heard(), ElementsAre("back exited", "front entered", "front pressed", "front dragBegun",
                                     "front exited", "back entered", "front released", "front dragEnded"));
}

TEST_F(InputTest, AWidgetPassesOnWhatItHasNoUseFor) {
    Show(
        R"(<Image name="card" width="400" height="400"><Image name="picture" width="100" height="100"/></Image>)");
    Note("card");
    player.Click(The<Rect>("picture"));
    EXPECT_THAT(Heard(), ElementsAre("card entered", "card pressed", "card released", "card clicked"));
    EXPECT_TRUE(TheInput().IsPointerOverWidget());
    player.PointTo({5, 5});
    EXPECT_FALSE(TheInput().IsPointerOverWidget());
}

// A touch counts only when a glance has passed since the widget came in, and one that is too early
// starts the glance anew. The first touch in the loop comes 1.4 glances after the page was all
// there, but only 0.7 after the touch before it, so it is ignored. After 1.1 without a touch, one
// is let through.
TEST_F(InputTest, WhatComesUnderAFingerWaitsUntilItWasSeen) {
    Show(R"(<Image name="page" width="400" height="400"/>)");
    Note("page");
    Vector2 middle = Player::MiddleOf(The<Rect>("page"));
    auto touch = [&] {
        player.Press(middle);
        player.Release(middle);
        return Heard().size() > 1;  // it hears the finger come, too
    };
    constexpr float comesIn = 0.5f;
    TheInput().LetBeSeen(comesIn);
    Pass(comesIn + Input::atAGlance * 0.7f);
    EXPECT_FALSE(touch()) << "it is hardly all there";
    for (int count = 0; count < 3; ++count) {
        Pass(Input::atAGlance * 0.7f);
        EXPECT_FALSE(touch()) << "he goes on touching what lay here before";
    }
    Pass(Input::atAGlance * 1.1f);
    EXPECT_TRUE(touch());

    TheInput().LetBeSeen();
    Pass(0.3f);
    // Touch number n comes 0.3 * n seconds after LetBeSeen, so one has to be let through by the
    // eleventh, within 3.3 seconds, although each comes soon after the last.
    int touches = 1;
    for (; !touch() && touches < 20; ++touches) Pass(0.3f);
    EXPECT_LT(touches, 12) << "whoever touches on and on isn't kept out for ever";

    TheInput().LetBeSeen();
    player.Click(The<Rect>("page"));
    EXPECT_THAT(Heard(), testing::Contains("page clicked")) << "whoever knows its name needs no glance";
}

TEST_F(InputTest, WhoeverReadsOnInTheSamePlaceDoesNotAnswer) {
    Show(R"(<Image name="answers" width="400" height="1000"/>)");
    Note("answers");
    struct Touch {
        float at;     // seconds after the answers began to come
        float above;  // where the finger has read on
        bool chooses;
    };
    // Where the finger already was, a touch waits longer than elsewhere: at 0.6 seconds one 200
    // above is let through, while one at 0 is still held back at 1.2. Being held back prolongs the
    // wait, so 2.4 after 1.2 fails where 2 alone succeeds; but whoever touches at 1 and 2 gets
    // through at 3.1. Once a touch was let through, the old place is open, too.
    const struct {
        const char* who;
        std::vector<Touch> touches;
    } players[] = {
        {"reads on as fast as he can",
         {{0.3f, 0, false}, {0.6f, 5, false}, {0.9f, 0, false}, {2, -5, false}}},
        {"reads on without haste", {{1.2f, 0, false}, {2.4f, 0, false}}},
        {"knows what he wants, and reads on", {{0.6f, 200, true}, {1, 0, true}}},
        {"has looked, and wants what lies under his finger", {{2, 0, true}}},
        {"thinks that he has chosen, and reads on", {{1.5f, 60, false}, {2.7f, 0, false}, {5, 60, true}}},
        {"was too early, and touches it again", {{0.2f, 200, false}, {0.8f, 0, false}, {1.4f, 200, true}}},
        {"touches on and on", {{1, 0, false}, {2, 0, false}, {3.1f, 0, true}}},
    };
    Vector2 readOn = Player::MiddleOf(The<Rect>("answers"));
    for (const auto& [who, touches] : players) {
        SCOPED_TRACE(who);
        player.PointTo(readOn);
        TheInput().LetBeRead(0.4f);
        float now = 0;
        for (const auto& [at, above, chooses] : touches) {
            // Passes only the time since the touch before: from 0.6 to 0.9 that is 0.3.
            Pass(at - std::exchange(now, at));
            Heard();
            Vector2 place = readOn - Vector2{0, above * ScreenFit::Now().scale};
            player.Press(place);
            player.Release(place);
            auto heard = Heard();
            EXPECT_EQ(std::ranges::find(heard, "answers clicked") != heard.end(), chooses)
                << "after " << at << " seconds";
        }
    }
}

// Veil comes after ok and its fog fills the window, so Click throws and names both by their paths.
// Once the group no longer blocks input, the fog is still there, but touches go through it.
TEST_F(InputTest, APlayerCannotTouchWhatIsCovered) {
    Show(R"(<Node name="menu" at="fill">
                <Button name="ok"/>
                <Group name="veil"><Image name="fog" at="fill"/></Group>
            </Node>)");
    try {
        player.Click(The<Button>("ok"));
        FAIL();
    } catch (const Error& error) {
        EXPECT_STREQ(error.what(), "menu/ok is covered by menu/veil/fog");
    }
    The<Group>("veil").SetBlocksInput(false);
    int clicks = 0;
    The<Button>("ok").clicked.Add(this, [&] { ++clicks; });
    player.Click(The<Button>("ok"));
    EXPECT_EQ(clicks, 1);
}

// Unlike a covered button, one whose group isn't interactable can be clicked without an error; the
// click just has no effect.
TEST_F(InputTest, ButtonsObeyTheGroupsAroundThem) {
    Show(R"(<Group name="all"><Button name="ok"/></Group>)");
    int clicks = 0;
    The<Button>("ok").clicked.Add(this, [&] { ++clicks; });
    The<Group>("all").SetInteractable(false);
    player.Click(The<Button>("ok"));
    EXPECT_EQ(clicks, 0);
    The<Group>("all").SetInteractable(true);
    player.Click(The<Button>("ok"));
    EXPECT_EQ(clicks, 1);
}

TEST_F(InputTest, AClickMayDestroyItsButtonAndAnErrorInItIsLogged) {
    Show(R"(<Node at="fill"><Button name="ok"/></Node>)");
    The<Button>("ok").clicked.Add(this, [&] {
        // Takes the button away while its own click is being delivered, so whatever delivers it
        // may not use the button afterwards, nor let the error out of Click.
        root->Destroy();
        throw Error("gone");
    });
    player.Click(The<Button>("ok"));
    EXPECT_FALSE(root);
    EXPECT_THAT(errors, ElementsAre(HasSubstr("gone")));
}

TEST_F(InputTest, TurnedAndScaledWidgetsAreTouchedWhereTheyAreSeen) {
    Show(R"(<Node at="fill"><Image name="bar" width="400" height="40" rotation="90" scale="0.5"/></Node>)");
    auto& bar = The<Rect>("bar");
    // Turned and halved, the bar is 20 wide and 200 high around {540, 960}. So 90 along y is still
    // on it and 90 along x is not; if the turn were ignored, both would come out the other way.
    EXPECT_EQ(TheInput().WidgetAt({540, 960 - 90}).Get(), bar.GetNode().Get<Widget>().Get());
    EXPECT_FALSE(TheInput().WidgetAt({540 + 90, 960}));
}

// --- Scrolling ---

class ScrollTest : public InputTest {
  protected:
    // All rows bear one name, so a test reaches a later one through its parent's children.
    // Together they are 5000 high in an area of 800, which leaves 4200 to scroll.
    static std::string Rows() {
        std::string rows;
        for (int i = 0; i < 50; ++i) rows += "<Button name='row' height='100'/>";
        return rows;
    }

    Handle<Node> shown =
        Show("<List name='list' at='center' width='500' height='800' gap='0'>" + Rows() + "</List>");
    ScrollArea& list = The<ScrollArea>("list");
};

TEST_F(ScrollTest, ADragMayBeginOnAButtonAndIsNoClick) {
    int clicks = 0;
    The<Button>("row").clicked.Add(this, [&] { ++clicks; });
    player.Drag(The<Button>("row"), {0, 300});
    EXPECT_NEAR(list.Scrolled().y, 300, 20);
    EXPECT_EQ(clicks, 0);

    float let = list.Scrolled().y;
    Pass(0.3f);
    EXPECT_GT(list.Scrolled().y, let + 50);  // it was thrown
    Pass(5);
    let = list.Scrolled().y;
    Pass(1);
    EXPECT_EQ(list.Scrolled().y, let);
}

// As it does when a game is loaded.
TEST_F(ScrollTest, TheWindowMayCloseWhileAPlayerScrollsToARow) {
    auto& last = *The<Button>("row").GetNode().Parent()->Children().back()->Get<Button>();
    // The last row is out of sight, so Click first has to scroll to it, and the window goes
    // meanwhile. Afterwards last and list refer to what is destroyed and may not be used.
    CallAfter(NextFrame(), [this] { shown->Destroy(); });
    EXPECT_THROW(player.Click(last), Error);
}

// Pulled beyond its beginning, the list gives way, then comes back to exactly 0. Turned to its end
// by the wheel, it rests at 4200 and not beyond.
TEST_F(ScrollTest, ItSpringsBackFromItsEnds) {
    player.Drag(list, {0, -300});
    EXPECT_LT(list.Scrolled().y, -50);
    Pass(2);
    EXPECT_EQ(list.Scrolled().y, 0);
    player.Wheel(list, -100);
    Pass(3);
    EXPECT_EQ(list.Scrolled().y, 4200);
    EXPECT_EQ(list.Longest().y, 4200);
}

TEST_F(ScrollTest, ARowMayBeWiderThanItsArea) {
    Show(R"(<ScrollArea name="strip" at="center" width="500" height="100" horizontal="true" vertical="false">
                <Row gap="0"><Node width="400"/><Node width="400"/><Node width="400"/></Row>
            </ScrollArea>)");
    auto& strip = The<ScrollArea>("strip");
    EXPECT_EQ(strip.Longest().x, 700);
    player.Drag(strip, {-300, 0});
    EXPECT_NEAR(strip.Scrolled().x, 300, 20);
}

// Across, 200 in an area of 500 stands at (200 - 500) / 2 = -150, whatever SetScrolled or a drag
// asks for. Down, 400 in 300 leaves 100 to scroll, and there a drag of 300 ends.
TEST_F(InputTest, NobodyDragsAwayWhatStandsInTheMiddle) {
    Show(R"(<ScrollArea name="area" at="center" width="500" height="300" horizontal="true" centred="true">
                <Node name="small" at="top left" width="200" height="400"/>
            </ScrollArea>)");
    auto& area = The<ScrollArea>("area");
    area.SetScrolled({});
    EXPECT_EQ(area.Scrolled(), Vector2(-150, 0));  // narrower than its area, but higher
    player.Drag(area, {-300, 0});
    Pass(2);
    EXPECT_EQ(area.Scrolled(), Vector2(-150, 0));
    player.Drag(area, {0, 300});
    Pass(2);
    EXPECT_EQ(area.Scrolled(), Vector2(-150, 100));
}

// ScrollTo moves no further than it must. Row 20 ends at 2100, so it comes to the lower edge at
// 2100 - 800 = 1300; row 3 then lies above the view and comes to the upper edge at 300. Row 30
// begins at 3000, past the view's end at 1100, and being clipped counts as covered.
TEST_F(ScrollTest, ItShowsARowThatIsAskedFor) {
    const auto& rows = The<Rect>("rows").GetNode().Children();
    list.ScrollTo(*Rect::Of(*rows[20]));
    EXPECT_FLOAT_EQ(list.Scrolled().y, 21 * 100 - 800);
    list.ScrollTo(*Rect::Of(*rows[3]));
    EXPECT_FLOAT_EQ(list.Scrolled().y, 300);
    EXPECT_THAT(Player::WhatCovers(*rows[3]->Get<Button>()), "");
    EXPECT_NE(Player::WhatCovers(*rows[30]->Get<Button>()), "");  // clipped away
}

}  // namespace
}  // namespace Vellmoor::engine

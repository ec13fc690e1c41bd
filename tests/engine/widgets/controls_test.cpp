// Toggles, sliders, text fields and drop-downs, used as a player uses them.
#include <gmock/gmock.h>

#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/drop_down.h"
#include "engine/widgets/input.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/slider.h"
#include "engine/widgets/text_input.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor::engine {
namespace {

using testing::ElementsAre;

class ControlsTest : public OnScreen, public Listener {};

// The listeners are added after Show, so fist being on from the layout isn't heard. Within a
// group, the toggle that gives way reports first: clicking sword gives fist-, then sword+. Outside
// a group a second click turns a toggle off again.
TEST_F(ControlsTest, TogglesOfOneGroupAreExclusive) {
    Show(R"(<Column width="900">
                <Row has="ToggleGroup"><Tab name="fist" text="拳" on="true"/><Tab name="sword" text="剑"/></Row>
                <Toggle name="alone" text="酒"/>
            </Column>)");
    std::vector<std::string> heard;
    for (const char* name : {"fist", "sword", "alone"}) {
        The<Toggle>(name).changed.Add(
            this, [&heard, name](bool on) { heard.push_back(name + std::string(on ? "+" : "-")); });
    }
    player.Click(The<Toggle>("sword"));
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("fist-", "sword+"));
    player.Click(The<Toggle>("sword"));  // one of them stays on
    The<Toggle>("sword").SetOn(true);
    EXPECT_THAT(heard, ElementsAre());

    player.Click(The<Toggle>("alone"));
    player.Click(The<Toggle>("alone"));
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("alone+", "alone-"));

    // By now alone is off again, so it can join while sword stays on; only turning it on turns
    // sword off. Fist leaves the group before it goes on, so alone may stay on as well.
    The<Toggle>("alone").SetGroup(The<Toggle>("sword").GetGroup());
    The<Toggle>("alone").SetOn(true);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre("sword-", "alone+"));
    The<Toggle>("fist").LeaveGroup();
    The<Toggle>("fist").SetOn(true);
    EXPECT_TRUE(The<Toggle>("alone").IsOn());
}

TEST_F(ControlsTest, ACaptionThatIsTooLongIsWrittenSmaller) {
    Show(
        R"(<Row><Button name="short" text="再议"/><Button name="long" text="按兵不动，等待掌门出关"/></Row>)");
    // Pairs the width that the text takes, laid out within the caption's own width, with that
    // width. The long caption must nearly fill its room; the short one comes to 38 for each of its
    // two characters.
    auto widthOn = [&](const char* button) {
        auto caption = The<Button>(button).GetNode().GetBelow<Label>();
        float room = caption->GetRect().Width();
        return std::pair(caption->Block({room, 0}).PreferredSize().x, room);
    };
    auto [width, room] = widthOn("long");
    EXPECT_NEAR(width, room, 3);
    EXPECT_EQ(widthOn("short").first, 2 * 38);
}

// A value is rounded and kept within its range before it counts as a change: 7.2 becomes 7 and is
// heard, 7 changes nothing, 99 becomes 10. By finger, a width of 400 stands for 10 steps, so the
// middle is 5, and a drag of 80 from there adds 2.
TEST_F(ControlsTest, ASliderFollowsTheFingerAndTheCode) {
    Show(R"(<Slider name="volume" width="400" high="10" whole="true" value="3"/>)");
    auto& volume = The<Slider>("volume");
    std::vector<float> heard;
    volume.changed.Add(this, [&](float value) { heard.push_back(value); });
    volume.SetValue(7.2f);
    volume.SetValue(7);
    volume.SetValue(99);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre(7, 10));
    player.Click(volume);
    EXPECT_THAT(std::exchange(heard, {}), ElementsAre(5));
    player.Drag(volume, {80, 0});
    EXPECT_EQ(volume.Value(), 7);
    volume.SetInteractable(false);
    player.Click(volume);
    EXPECT_EQ(volume.Value(), 7);
    // The slider is still closed to fingers here, but code may go on setting it.
    for (float value : {5.f, 0.f}) {
        volume.SetValue(value);
        EXPECT_EQ(volume.GetNode().Find("bar")->IsActive(), value > 0) << "nothing is shown for nothing";
    }
}

class TextInputTest : public ControlsTest {
  protected:
    TextInputTest() {
        name.changed.Add(this, [this](const std::string& text) { heard.push_back("changed " + text); });
        name.ended.Add(this, [this](const std::string& text) { heard.push_back("ended " + text); });
    }
    std::vector<std::string> Heard() { return std::exchange(heard, {}); }
    // Reads what the player sees, which may differ from GetText: dots for a password, or text that
    // is still being composed.
    std::string Shown(const TextInput& input) {
        return input.GetNode().Find("line")->Get<Label>()->GetText();
    }

    // Must stand before name: members are initialized in the order of their declaration, and name
    // is looked up among the widgets shown here.
    Handle<Node> shown = Show(R"(<Column width="600">
                                     <TextInput name="name" hint="姓名" limit="4"/>
                                     <TextInput name="secret" password="true"/>
                                 </Column>)");
    TextInput& name = The<TextInput>("name");
    std::vector<std::string> heard;
};

// The limit counts characters, not bytes: of the four in 冲啊啊啊 two fit after 令狐, and they are heard
// as one change. Home and Right bring the caret behind 令 without a report, so Delete takes 狐.
TEST_F(TextInputTest, TakesWhatIsTypedUpToItsLimit) {
    player.Type("无人");  // nobody listens yet
    player.Click(name);
    player.Type("令狐");
    player.Type("冲啊啊啊");
    EXPECT_EQ(name.GetText(), "令狐冲啊");
    player.PressKey("Backspace");
    player.PressKey("Home");
    player.PressKey("Right");
    player.PressKey("Delete");
    EXPECT_THAT(Heard(), ElementsAre("changed 令狐", "changed 令狐冲啊", "changed 令狐冲", "changed 令冲"));
    player.PressKey("Return");
    player.Type("！");
    EXPECT_THAT(Heard(), ElementsAre("ended 令冲"));
}

TEST_F(TextInputTest, EndsWhenSomethingElseIsTouchedAndHidesAPassword) {
    player.Click(name);
    player.Type("风");
    auto& secret = The<TextInput>("secret");
    player.Click(secret);
    player.Type("abc");
    EXPECT_THAT(Heard(), ElementsAre("changed 风", "ended 风"));
    EXPECT_EQ(Shown(secret), "•••");
    EXPECT_EQ(secret.GetText(), "abc");
}

TEST_F(TextInputTest, WhatFailsAtItsEndKeepsNobodyFromTheNext) {
    // Runs while SetFocus moves on from name. The error has to end up in errors; if it came out of
    // SetFocus, it would break off the test.
    name.ended.Add(this, [](const std::string&) { throw Error("no such name"); });
    player.Click(name);
    TheInput().SetFocus(&The<TextInput>("secret"));
    EXPECT_THAT(errors, ElementsAre("no such name"));
}

TEST_F(TextInputTest, ALongTextMovesAlongWithTheCaret) {
    auto& secret = The<TextInput>("secret");
    const Rect& line = *Rect::Of(*secret.GetNode().Find("line"));
    player.Click(secret);
    player.Type(std::string(200, 'w'));
    EXPECT_LT(line.Position().x, -500);
    player.PressKey("Home");
    EXPECT_EQ(line.Position().x, 0);
    // End moves the line away once more; without it, the 0 after Return could be left over from
    // Home.
    player.PressKey("End");
    player.PressKey("Return");
    EXPECT_EQ(line.Position().x, 0);
}

TEST_F(TextInputTest, ShowsWhatTheInputMethodComposesWithoutTakingIt) {
    player.Click(name);
    player.Type("风");
    player.Compose("qing yang");
    EXPECT_EQ(Shown(name), "风qing yang");
    EXPECT_EQ(name.GetText(), "风");
    player.PressKey("Backspace");  // belongs to the input method
    player.Compose("");
    player.Type("清扬");
    // Had Backspace reached the field, 风 would be missing here.
    EXPECT_EQ(name.GetText(), "风清扬");
    EXPECT_EQ(Shown(name), "风清扬");
}

// The cover comes later in the layout, so it would lie in front of the list if that had only its
// drop-down's place in the order. Click throws for a covered widget, so a click on row 2 that
// works shows that the list is in front.
TEST_F(ControlsTest, ADropDownOffersItsOptionsInFrontOfEverything) {
    Show(R"(<Node at="fill">
                <DropDown name="sort" at="bottom" width="300" options="声望|修为|年齿"/>
                <Image name="cover" at="bottom" width="300" height="600" y="88"/>
            </Node>)");
    auto& sort = The<DropDown>("sort");
    std::vector<int> heard;
    sort.changed.Add(this, [&](int choice) { heard.push_back(choice); });
    player.Click(sort);
    player.Click(sort.Row(2));
    EXPECT_FALSE(sort.IsOpen());
    EXPECT_EQ(sort.GetNode().Find("caption")->Get<Label>()->GetText(), "年齿");
    EXPECT_THAT(heard, ElementsAre(2));

    player.Click(sort);
    EXPECT_THROW(player.Click(sort), Error);  // a touch anywhere else only closes the list
    player.Press({10, 10});
    player.Release({10, 10});
    EXPECT_FALSE(sort.IsOpen());
    EXPECT_THAT(heard, ElementsAre(2));
}

}  // namespace
}  // namespace Vellmoor::engine

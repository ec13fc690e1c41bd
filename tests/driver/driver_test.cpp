// The driver as its user sees it: commands in, answers out.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <sstream>

#include "driver/driver.h"
#include "engine/loop/application.h"
#include "engine/on_screen.h"
#include "engine/stage/map_hand.h"
#include "engine/widgets/button.h"

namespace Vellmoor {
namespace {

// Answer() makes a new Driver for each call, so only the engine and what was shown last from one
// call to the next. Tests that set listWindows have to make a Driver of their own.
struct DriverTest : engine::OnScreen {
    // Belongs to the latest Answer() alone, as each call overwrites it.
    int exitCode = 0;

    std::string Answer(const std::string& commands) {
        std::istringstream in(commands);
        std::ostringstream out;
        exitCode = Driver(GetEngine()).Run(in, out);
        return out.str();
    }
};

TEST_F(DriverTest, TouchesAsAFingerDoesAndNamesWhatIsInTheWay) {
    // The veil comes after the button and fills the inn, so it covers the button as soon as it is
    // active. Commands write the path with dots, answers with slashes.
    Show(R"(<Node name="Inn" at="fill">
                <Button name="stay" text="住店" at="center"/>
                <Node name="veil" at="fill" has="Image" sprite="$theme#paper" active="false"/>
            </Node>)");
    int stays = 0;
    auto counting = The<engine::Button>("stay").clicked.Add([&] { ++stays; });
    EXPECT_EQ(Answer("press Inn.stay"), "ok\n");
    root->Find("veil")->SetActive(true);
    EXPECT_EQ(Answer("press Inn.stay"), "error: Inn/stay is covered by Inn/veil\n");
    EXPECT_EQ(exitCode, 1);
    // The refused press must not have reached the button either, so the count stays at that of the
    // first.
    EXPECT_EQ(stays, 1);
}

TEST_F(DriverTest, ShowsNamesThatItTakes) {
    Show(R"(<Node name="Inn" at="fill">
                <Row name="floors" at="center"><Toggle name="floor" text="楼下"/><Toggle name="floor" text="楼上"/></Row>
            </Node>)");
    // Things that share a name are told apart by an index that starts at 0. The row around them
    // has nothing to say and isn't listed.
    EXPECT_EQ(Answer("show Inn"), "floor[0]  toggle  楼下\nfloor[1]  toggle  楼上\nok\n");
    // The index counts things of that name in the first case and the children of the row in the
    // second. Without an index the first one is meant.
    EXPECT_EQ(Answer("expect Inn.floor[1] 楼上\nexpect Inn.floors[1] 楼上\nexpect Inn.floor 楼下"),
              "ok\nok\nok\n");

    Show(R"(<Node name="Inn" at="fill"><Button name="floor" at="center" text="只有楼下"/></Node>)");
    EXPECT_EQ(Answer("press Inn.floor[0]\nexpect Inn.floor[0] 只有楼下"), "ok\nok\n") << "the first of one";
}

TEST_F(DriverTest, TellsWhatIsCutOffOverwrittenOrTooSmall) {
    // Puts the content into a new inn each time, so that no slip is left over from the one before.
    auto told = [this](const std::string& content) {
        Show("<Node name=\"Inn\" at=\"fill\">" + content + "</Node>");
        return Answer("neat Inn");
    };
    // The tidy inn comes first: it shows that "neat" doesn't complain about everything, without
    // which the findings below would prove little.
    EXPECT_EQ(told(R"(<Button text="住店" at="center"/><Label text="客官里边请" at="top"/>)"), "ok\n");
    // Pairs of content and the finding it must cause. The numbers are chosen to go just wrong:
    // eight characters in a width of 100 have 12.5 each, hence the size 12, and a second button
    // only 40 lower still lies over the first.
    const char* untidy[][2] = {
        {R"(<Button name="stay" at="right" x="40"/>)", "Inn/stay is cut off"},
        {R"(<ScrollArea at="center" width="200" height="200"><Column><Button name="stay"/></Column></ScrollArea>)",
         "stay is cut off"},
        {R"(<Button name="stay" at="center" height="40"/>)", "Inn/stay is too small for a thumb: 360x40"},
        {R"(<Label name="rule" text="概不赊账" at="center" width="60" wraps="false"/>)",
         "Inn/rule \"概不赊账\" is too long for its place"},
        {R"(<Label text="打尖" at="center"/><Label name="rule" text="住店" at="center"/>)",
         "Inn/rule \"住店\" lies over Inn/Label"},
        {R"(<Label name="rule" text="小本生意概不赊账" at="center" width="100" wraps="false" shrinks="true"/>)",
         "Inn/rule \"小本生意概不赊账\" is too small to read: 12"},
        {R"(<Button name="room" text="天字号" at="center"/><Button name="room" text="地字号" at="center" y="40"/>)",
         "Inn/room \"地字号\" lies over the row before it"},
    };
    // Searches the answer instead of comparing it, since the finding stands among other text.
    for (const auto& [content, slip] : untidy) EXPECT_NE(told(content).find(slip), std::string::npos) << slip;
}

TEST_F(DriverTest, LetsNothingBeReadWhereNewsPass) {
    // The strip is 55 high. The first label is moved down by 60 and so clears it, while the second
    // stays at the top and lies beneath it.
    Show(R"(<Node at="fill">
                <Node name="Inn" at="fill"><Label text="客官里边请" at="top" y="-60"/><Label text="打尖" at="top"/></Node>
                <Node name="News" at="fill"><Node name="strip" at="top wide" height="55"/></Node>
            </Node>)");
    Driver driver(GetEngine());
    // Tells the driver which windows are open. The News window also names the part of it where
    // news pass, which is what makes the strip count although it is empty.
    driver.listWindows = [this] {
        return std::vector<SeenWindow>{
            {"Inn", root->Find("Inn")},
            {.name = "News", .root = root->Find("News"), .passing = root->Find("strip")}};
    };
    std::istringstream commands("neat Inn");
    std::ostringstream answers;
    driver.Run(commands, answers);
    EXPECT_THAT(answers.str(), testing::HasSubstr("\"打尖\" lies where news pass"));
    EXPECT_THAT(answers.str(), testing::Not(testing::HasSubstr("客官里边请")));
}

TEST_F(DriverTest, LetsNothingBeReadBehindAnotherWindow) {
    // The windows lie over each other in this order. The bar's picture reaches 120 down and covers
    // the label at the top but not the button in the center. The picture of the question is
    // inactive at first and covers nothing.
    Show(R"(<Node at="fill">
                <Node name="Inn" at="fill"><Label text="打尖" at="top"/><Button text="住店" at="center"/></Node>
                <Node name="Bar" at="fill"><Image at="top wide" height="120"/></Node>
                <Node name="Question" at="fill"><Image at="fill" active="false" name="veil"/></Node>
            </Node>)");
    Driver driver(GetEngine());
    driver.listWindows = [this] {
        return std::vector<SeenWindow>{
            {"Inn", root->Find("Inn")}, {"Bar", root->Find("Bar")}, {"Question", root->Find("Question")}};
    };
    auto answer = [&driver](const char* command) {
        std::istringstream commands(command);
        std::ostringstream answers;
        driver.Run(commands, answers);
        return answers.str();
    };
    // The whole answer is compared, so the button must not be reported. The path begins with
    // "Node" because the outermost node has no name of its own.
    EXPECT_EQ(answer("neat Inn"), "error: not neat:\nNode/Inn/Label \"打尖\" lies behind Bar\n\n");
    root->Find("veil")->SetActive(true);
    EXPECT_EQ(answer("neat Inn"), "ok\n") << "a question hides all that it isn't about";
    EXPECT_EQ(answer("neat Nonsense"), "error: no window Nonsense is open\n");
}

TEST_F(DriverTest, WaitsWhileSomethingHidesAWindow) {
    Show(R"(<Node name="Inn" at="fill"/>)");
    Driver driver(GetEngine());
    int looks = 0;
    driver.listWindows = [&] {
        std::vector<SeenWindow> windows{{"Inn", root}};
        // The curtain is there for the first four looks and gone at the fifth. "wait Curtain" is
        // content with the first look, and "wait Inn" must go on looking although the inn is
        // listed from the start.
        if (++looks < 5) windows.push_back({.name = "Curtain", .hidesOthers = true});
        return windows;
    };
    std::istringstream commands("wait Curtain\nwait Inn");
    std::ostringstream answers;
    driver.Run(commands, answers);
    EXPECT_EQ(answers.str(), "ok\nok\n");
    // Exactly five: the driver looks no more often than it needs and stops as soon as the curtain
    // is gone.
    EXPECT_EQ(looks, 5);
}

TEST_F(DriverTest, SaysWhatItCannotFind) {
    Show(R"(<Node name="Inn" at="fill"><List name="rooms" at="fill"><Button text="天字号"/></List></Node>)");
    EXPECT_EQ(Answer("expect Inn.rooms[0] 天字号"), "ok\n");
    EXPECT_EQ(Answer("expect Inn.rooms[0] ~地"), "error: Inn.rooms[0] shows \"天字号\"\n");
    // The list has one row, so [0] is also the last and [1] is already too far.
    EXPECT_EQ(Answer("press Inn.rooms[1]"), "error: Inn/rooms has 1 rows, no [1]\n");
    EXPECT_EQ(Answer("press Inn.stable"), "error: Inn shows no stable\n");
    EXPECT_EQ(Answer("press Menu.start"), "error: no window Menu is open\n");
    EXPECT_EQ(Answer("fly"), "error: there is no command fly\n");
    // The number limits the wait; without a window of that name the command has to give up by
    // itself.
    EXPECT_EQ(Answer("wait Menu 0.5"), "error: Menu did not open\n");
}

TEST_F(DriverTest, TellsWhatWentWrongBehindACommandThatWasDone) {
    Show(R"(<Node name="Inn" at="fill"><Button name="stay" text="住店"/></Node>)");
    auto failing = The<engine::Button>("stay").clicked.Add([] { throw Error("no room is free"); });
    // The error stands where the "ok" of the press would have been. The next command is still
    // carried out, so one failure in the game doesn't end the run.
    EXPECT_EQ(Answer("press Inn.stay\nwindows"),
              "error: in the game: no room is free, Error in input on stay\nInn\nok\n");
    // The error counts for the whole run, although the last command went well.
    EXPECT_EQ(exitCode, 1);
}

TEST_F(DriverTest, TouchesTheWorldBehindTheWindows) {
    auto& camera = engine::Node::Create("camera")->Add<engine::Camera>();
    auto& inn = engine::Node::Create("inn")->Add<engine::TouchArea>();
    int touches = 0;
    auto counting = inn.clicked.Add([&](engine::PointerEvent&) { ++touches; });
    EXPECT_EQ(Answer("touch inn"), "ok\n");
    camera.GetNode().Add<engine::MapHand>();
    // The finger pushes to the right, so the camera goes left, to -1. Spreading by 1.25 divides
    // the size of the view, and 4 is what remains of 5.
    EXPECT_EQ(Answer("push 192 0\nspread 1.25"), "ok\nok\n");
    EXPECT_NEAR(camera.Size(), 4, 0.01);
    EXPECT_NEAR(camera.GetNode().Position().x, -1, 0.01);
    Show(R"(<Image name="window" at="fill"/>)");
    EXPECT_EQ(Answer("touch inn"), "error: inn is covered by window\n");
    // Only the first touch arrived; the one that the window covered must not have reached the inn.
    EXPECT_EQ(touches, 1);
}

TEST_F(DriverTest, KnowsWhenTheGameHasEnded) {
    // The game is told to end before the driver starts. The first step still succeeds and hands on
    // the game's own exit code, 3.
    engine::Loop::Quit(3);
    EXPECT_EQ(Answer("step 1"), "ok\n");
    EXPECT_EQ(exitCode, 3);
    // The line with "#" gets no answer, so the only one is that to the step. It is an error by
    // now, and its exit code replaces that of the game.
    EXPECT_EQ(Answer("# Nobody is there.\nstep 1"), "error: the game has ended\n");
    EXPECT_EQ(exitCode, 1);
}

}  // namespace
}  // namespace Vellmoor

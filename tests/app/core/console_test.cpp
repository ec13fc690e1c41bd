/*
 * Drives the log console through its widgets and checks what a player would read there. The
 * fixture shows the console and keeps its node in root; a test writes log lines, clicks or drags,
 * lets a moment pass, and then reads the active rows. The two plain tests at the end need no
 * screen and check the memory text and the frame counter by their numbers.
 */
#include <gmock/gmock.h>

#include "app/core/console/game_console.h"
#include "engine/loop/clock.h"
#include "engine/on_screen.h"
#include "engine/widgets/button.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/input.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using namespace engine;

class ConsoleTest : public OnScreen {
  protected:
    ConsoleTest() {
        // The console has to be shown before root is read, since root is taken as the newest child
        // of the main canvas.
        GameConsole::Instance()->SetShowGUI(true);
        root = Canvas::Main().GetNode().Children().back().get();
    }

    std::vector<std::string> Lines() {
        std::vector<std::string> lines;
        // Hidden rows are passed over, so the result is what is shown and not what the list holds.
        for (const auto& row : root->Find("lines")->Children()) {
            if (row->IsActive()) lines.push_back(row->Get<Label>()->GetText());
        }
        return lines;
    }
};

TEST_F(ConsoleTest, ShowsTheLogAsItComes) {
    for (auto line : {"a", "a", "b", "a"}) Log(line);
    LogWarning("take care");
    Guarded("the forge", [] { throw Error("the blade broke"); });
    Pass(0.1f);
    EXPECT_THAT(Lines(),
                ElementsAre("a", "a", "b", "a", "take care", "the blade broke || Error in the forge"));

    // Only neighbours that are alike fall together: a, a, b, a becomes a, b, a, and the last a
    // stays because b stands between.
    player.Click(The<Toggle>("collapse"));
    Pass(0.1f);
    EXPECT_THAT(Lines(), ElementsAre("a", "b", "a", "take care", "the blade broke || Error in the forge"));

    player.Click(The<Button>("clear"));
    Log("c");
    Pass(0.1f);
    EXPECT_THAT(Lines(), ElementsAre("c"));
    // Of 1101 lines the console keeps 1000. Collapse is still on, but no number equals its
    // neighbour, so none is lost to that.
    for (int i = 0; i < 1100; ++i) Log(std::to_string(i));
    Pass(0.1f);
    EXPECT_EQ(Lines().size(), 1000u);
    EXPECT_EQ(Lines().back(), "1099");
}

TEST_F(ConsoleTest, GoesAndComesByAKey) {
    // The constructor has shown the console, so the first press hides it and the second brings it
    // back.
    for (bool isShown : {false, true}) {
        TheInput().Take({.kind = InputEvent::Kind::KeyDown, .text = "F12"});
        EXPECT_EQ(root->IsActive(), isShown);
    }
}

TEST_F(ConsoleTest, IsMovedByItsTitle) {
    auto before = Rect::Of(*root)->Position();
    player.Drag(The<Label>("title"), {0, 300});
    auto way = Rect::Of(*root)->Position() - before;
    EXPECT_NEAR(way.x, 0, 1);
    EXPECT_NEAR(way.y, 300, 2);
}

TEST(GameConsole, TellsHowMuchMemoryIsUsed) {
    // Bytes are divided by a million and trailing zeros dropped; 12 bytes come out in exponent
    // form.
    EXPECT_EQ(MemoryDetector::MemoryMsg({1'500'000, 2'000'000, 500'000, 0, 12}),
              "Alloc Memory : 1.5M\nReserved Memory : 2M\nUnused Reserved: 0.5M\nHeap Size : 0M\nHeap Used : "
              "1.2E-05M");
}

TEST(GameConsole, CountsTheFramesOfHalfASecond) {
    FPSCounter counter;
    // 29 frames make about 0.483 seconds, so there is no result yet; three more pass the half
    // second and give about 60.
    for (int i = 0; i < 29; ++i) counter.Count(1 / 60.f);
    EXPECT_EQ(counter.Fps(), 0);
    for (int i = 0; i < 3; ++i) counter.Count(1 / 60.f);
    EXPECT_NEAR(counter.Fps(), 60, 1);
}

}  // namespace
}  // namespace Vellmoor

/*
 * Checks that a window turns SDL's events into the game's own input, and that a screen can be
 * saved as a picture. The window tests choose a video driver through the environment before
 * opening, push made-up events into SDL's queue and read them back with TakeInput. Failures are
 * expected as false or an empty window together with one message in the log.
 */
#include "engine/screen/screen.h"

#include <SDL.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>

#include "engine/play.h"

namespace Vellmoor::engine {
namespace {

using Kind = InputEvent::Kind;

class WindowTest : public Play {
  protected:
    // Otherwise the driver of one test would still be set for the next.
    ~WindowTest() override { unsetenv("SDL_VIDEODRIVER"); }
};

SDL_Event KeyEvent(SDL_Keycode key, int modifiers) {
    SDL_Event event{.key = {.type = SDL_KEYDOWN}};
    event.key.keysym.sym = key;
    event.key.keysym.mod = static_cast<uint16_t>(modifiers);
    return event;
}

TEST_F(WindowTest, WithoutADisplayThereIsNoneAndTheLogSaysWhy) {
    setenv("SDL_VIDEODRIVER", "nosuchdriver", 1);
    EXPECT_FALSE(OpenWindow("江湖", 540, 960));
    ASSERT_EQ(errors.size(), 1u);
    EXPECT_NE(errors[0].find("nosuchdriver"), std::string::npos) << errors[0];
}

TEST_F(WindowTest, TellsWhatThePlayerDid) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    auto window = OpenWindow("江湖", 540, 960);
    ASSERT_TRUE(window);
    // Throws away what opening the window itself has put into the queue, so that later counts hold
    // only the events pushed here.
    window->TakeInput();

    SDL_Event press{.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 30, .y = 40}};
    SDL_Event otherButton{.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_RIGHT}};
    SDL_Event typed{.text = {.type = SDL_TEXTINPUT, .text = "侠"}};
    SDL_Event minimised{.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_MINIMIZED}};
    SDL_Event quit{.type = SDL_QUIT};
    for (auto event :
         {press, otherButton, typed, KeyEvent(SDLK_LEFT, 0), KeyEvent(SDLK_v, KMOD_LCTRL), minimised, quit}) {
        SDL_PushEvent(&event);
    }
    auto input = window->TakeInput();
    // Seven events go in and six come out, as the right button is ignored. A plain key gives its
    // name, one with a modifier gives both.
    ASSERT_EQ(input.size(), 6u);
    EXPECT_EQ(input[0].kind, Kind::PointerDown);
    EXPECT_EQ(input[0].place, (Vector2{30, 40}));
    EXPECT_EQ(input[1].text, "侠");
    EXPECT_EQ(input[2].text, "Left");
    EXPECT_EQ(input[3].text, "Ctrl+V");
    EXPECT_EQ(input[4].kind, Kind::Pause);
    EXPECT_EQ(input[4].amount, 1);
    EXPECT_EQ(input[5].kind, Kind::Quit);
}

TEST_F(WindowTest, TellsTheFingersApart) {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    auto window = OpenWindow("江湖", 540, 960);
    ASSERT_TRUE(window);
    window->TakeInput();
    // SDL gives the place of a finger as a part of the window from 0 to 1, which is why the result
    // is divided by the width below.
    auto touch = [](uint32_t type, SDL_FingerID finger, float x) {
        SDL_Event event{.tfinger = {.type = type, .touchId = 1, .fingerId = finger, .x = x, .y = 0.5f}};
        SDL_PushEvent(&event);
    };
    // Finger 7 becomes number 0 and finger 3 number 1; finger 9 is dropped. When 7 lifts, number 0
    // is free again and goes to finger 8.
    touch(SDL_FINGERDOWN, 7, 0.25f);
    touch(SDL_FINGERDOWN, 3, 0.75f);
    touch(SDL_FINGERDOWN, 9, 0.5f);  // no use for a third one
    touch(SDL_FINGERMOTION, 3, 1);
    touch(SDL_FINGERUP, 7, 0.25f);
    touch(SDL_FINGERDOWN, 8, 0);  // in its place
    std::vector<std::tuple<Kind, int, float>> heard;
    for (const auto& event : window->TakeInput())
        heard.emplace_back(event.kind, event.finger, event.place.x / static_cast<float>(window->Width()));
    std::vector<std::tuple<Kind, int, float>> expected{{Kind::PointerDown, 0, 0.25f},
                                                       {Kind::PointerDown, 1, 0.75f},
                                                       {Kind::PointerMove, 1, 1.f},
                                                       {Kind::PointerUp, 0, 0.25f},
                                                       {Kind::PointerDown, 0, 0.f}};
    EXPECT_EQ(heard, expected);
}

TEST_F(WindowTest, APictureOfTheScreenIsWrittenOrTheFailureReported) {
    auto screen = OpenPicture(8, 4);
    // The process number keeps test runs at the same time from writing to one file.
    auto file = std::filesystem::temp_directory_path() / ("vellmoor-screen-" + std::to_string(getpid()));
    EXPECT_TRUE(screen->SavePicture(file));
    EXPECT_GT(std::filesystem::file_size(file), 50u);
    std::filesystem::remove(file);
    EXPECT_FALSE(screen->SavePicture("/no/such/folder/a.png"));
    EXPECT_EQ(errors.size(), 1u);
}

}  // namespace
}  // namespace Vellmoor::engine

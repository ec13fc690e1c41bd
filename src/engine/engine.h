// All that a program needs to be on a screen: the screen itself, the loop, the clock, input and widgets.
//     int main() {
//         Engine engine({.title = "Vellmoor"}, std::make_unique<Game>());
//         return engine.Run();
//     }
// In memory the same code runs and draws, but only Pass() moves time; tests and the driver play that way:
//     Engine engine({.inMemory = true});
//     auto menu = LoadLayout<SystemMenu>("Assets/layouts/Common/SystemMenu.xml");
//     engine.Pass(0.5f);
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "base/signal.h"
#include "engine/draw/draw_list.h"
#include "engine/loop/application.h"
#include "engine/screen/screen.h"

namespace Vellmoor::engine {

class Engine : public Listener {
  public:
    struct Options {
        std::string title;
        int width = 1080, height = 1920;
        bool inMemory = false;
        bool keepsTime = !inMemory;  // pictures may come some frames late, so that no frame does
        std::string beside;          // the sprite that goes on to both sides where the window is too wide
    };
    // Raises an error where a window is wanted and there is no display.
    explicit Engine(Options options,
                    std::unique_ptr<Application> application = std::make_unique<Application>());
    ~Engine();

    // Frames as time goes by, until the program quits. Gives its exit code.
    int Run() { return loop_->Run(); }
    // Lets so much time go by, in frames of the target rate; at least one. False once the program has quit.
    bool Pass(float seconds);
    bool HasQuit() const { return loop_->HasQuit(); }
    int ExitCode() const { return loop_->ExitCode(); }

    // What a finger, a mouse or a keyboard does; it arrives at the start of the next frame.
    void Send(InputEvent event) { sent_.push_back(std::move(event)); }

    Screen& GetScreen() { return *screen_; }

  private:
    void TakeInput();
    void Take(const InputEvent& event);
    void Draw();
    void DrawBeside(Painter& painter) const;

    const bool keepsTime_;
    const std::string beside_;
    std::unique_ptr<Screen> screen_;
    std::unique_ptr<Loop> loop_;
    std::vector<InputEvent> sent_;
    Moment frameBegan_;
    std::optional<DrawList> shown_;  // on the screen; none where all of it has to be painted
    int64_t shownChanges_ = 0;
};

}  // namespace Vellmoor::engine

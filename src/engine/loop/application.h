// The one object through which the engine drives a program, and the loop that calls it.
#pragma once

#include <memory>

namespace Vellmoor::engine {

// Each call is guarded: an error is logged, and the call comes again the next time.
class Application {
  public:
    virtual ~Application() = default;

    virtual void OnCreate() {}
    virtual void OnStart() {}  // before the first frame
    virtual void OnFixedStep() {}
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnGuiPass() {}
    virtual void OnPause(bool /*paused*/) {}
    virtual void OnFocus(bool /*hasFocus*/) {}
    virtual void OnQuit() {}
    virtual void OnDestroy() {}
};

// One frame, in this order: due fixed steps, each with the routines that wait for one; frame; tweens and
// routines that are due; late frame; drawing; GUI pass; routines that wait for the end of the frame. What
// other threads have sent home and what the player did come before all of it.
class Loop {
  public:
    explicit Loop(std::unique_ptr<Application> application);
    ~Loop();  // quits and destroys the application if nobody did

    // Lets one frame of so many real seconds pass. False once the program has quit.
    bool RunFrame(float realSeconds);
    // Frames at the clock's target rate, as time goes by, until the program quits. Gives its exit code.
    int Run();
    void SetPaused(bool paused);
    void SetFocus(bool hasFocus);

    // Whether time goes on while the program has no focus, as it does at first.
    static void RunInBackground(bool run);
    // Asks for the end: the current frame is finished, then the application quits with this code.
    static void Quit(int exitCode = 0);
    bool HasQuit() const;
    int ExitCode() const;

  private:
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace Vellmoor::engine

/*
 * Drives the application, scene, tweens and routines through one frame after another on the
 * calling thread. Run() measures the time and calls RunFrame(), which moves the clock first, so
 * that all later phases see the same frame time. Quit() and RunInBackground() only leave requests
 * in process-wide state; the loop reads them at fixed points. Whichever way the end comes, it goes
 * through State::End(), which does its work once.
 */
#include <chrono>
#include <thread>

#include "base/process_wide.h"
#include "engine/loop/application.h"
#include "engine/loop/clock.h"
#include "engine/loop/frame_phases.h"
#include "engine/loop/main_thread.h"
#include "engine/loop/routine_queues.h"
#include "engine/loop/tweens.h"
#include "engine/platform/log.h"
#include "engine/scene/world.h"

namespace Vellmoor::engine {

namespace {

// After a stall the game goes on where it stood, instead of running after the time that has gone.
constexpr float longestFrame = 1.0f / 3;
constexpr int mostFixedSteps = 25;  // in one frame

// What the program has asked of its loop.
struct Requests {
    // Empty means that nobody asked to quit, which a plain 0 could not tell from a quit with code
    // 0.
    std::optional<int> exitCode;
    bool runInBackground = true;
};

}  // namespace

FramePhases& TheFrame() {
    return ProcessWide<FramePhases>();
}

struct Loop::State {
    std::unique_ptr<Application> application;
    bool started = false, running = false, ended = false, paused = false, hasFocus = true;
    double owedSeconds = 0;  // game time that no fixed step has covered yet
    int exitCode = 0;

    template <class... Arguments>
    void Tell(const char* name, void (Application::*call)(Arguments...), Arguments... arguments) {
        Guarded(name, [&] { (application.get()->*call)(arguments...); });
    }

    bool Rests() const { return !hasFocus && !ProcessWide<Requests>().runInBackground; }

    void RunFixedSteps() {
        // The cap is 25 steps of 0.02, half a second of game time. A frame of 1/3 s at time scale
        // 3 would owe a whole second; what lies above the cap is dropped, not caught up later.
        owedSeconds =
            std::min(owedSeconds + TheClock().FrameTime(), double{mostFixedSteps} * Clock::fixedStep);
        // A frame of 0.05 s runs two steps and leaves 0.01 for the next frame. With the grain,
        // 0.01995 is already due, and the debt then falls slightly below zero, which the next
        // frame makes good.
        for (; owedSeconds + Clock::grain >= Clock::fixedStep; owedSeconds -= Clock::fixedStep) {
            Tell("OnFixedStep", &Application::OnFixedStep);
            TheScene().Active().RunFixedStep();
            TheRoutines().RunAfterFixedStep();
        }
    }

    void RunFrame() {
        TheRoutines().BeginFrame();
        RunMainThreadCalls();
        Guarded("input", [] { TheFrame().input.Send(); });
        // Calls from other threads and input still arrive while the loop rests, so they can wake
        // it; everything after this line waits.
        if (Rests()) return;
        RunFixedSteps();
        Tell("OnFrame", &Application::OnFrame);
        TheScene().Active().RunFrame();
        TheTweens().RunFrame();
        TheRoutines().RunDue();
        Tell("OnLateFrame", &Application::OnLateFrame);
        TheScene().Active().RunLateFrame();
        Guarded("drawing", [] { TheFrame().draw.Send(); });
        Tell("OnGuiPass", &Application::OnGuiPass);
        TheRoutines().RunAtEndOfFrame();
        TheScene().FreeDestroyed();
    }

    void End() {
        if (ended) return;
        ended = true;
        // Takes the request out of the process-wide state, or a second loop in this process would
        // quit after its first frame.
        exitCode = std::exchange(ProcessWide<Requests>().exitCode, {}).value_or(0);
        Tell("OnQuit", &Application::OnQuit);
        // The nodes go between the two calls: OnQuit still finds the scene standing, OnDestroy
        // comes after its nodes were told to go.
        TheScene().DestroyNodes(true);
        Tell("OnDestroy", &Application::OnDestroy);
        TheScene().FreeDestroyed();
    }
};

Loop::Loop(std::unique_ptr<Application> application) : state_(std::make_unique<State>()) {
    state_->application = std::move(application);
    state_->Tell("OnCreate", &Application::OnCreate);
}

Loop::~Loop() {
    state_->End();
}

bool Loop::RunFrame(float realSeconds) {
    if (state_->running) throw Error("a frame cannot run inside another one");
    if (state_->ended) return false;
    state_->running = true;
    TheClock().BeginFrame(state_->Rests() ? 0 : realSeconds);
    // Marked as started before the call, so a failing OnStart is not repeated. The clock has
    // already begun the first frame here.
    if (!std::exchange(state_->started, true)) state_->Tell("OnStart", &Application::OnStart);
    state_->RunFrame();
    state_->running = false;
    // Looked at only after the frame, so a Quit() from anywhere inside it, or even from OnCreate,
    // lets one frame run to its end.
    if (ProcessWide<Requests>().exitCode) state_->End();
    return !state_->ended;
}

int Loop::Run() {
    using Steady = std::chrono::steady_clock;
    for (auto last = Steady::now();;) {
        auto now = Steady::now();
        float seconds = std::chrono::duration<float>(now - std::exchange(last, now)).count();
        if (!RunFrame(std::min(seconds, longestFrame))) return ExitCode();
        int rate = std::max(TheClock().TargetFrameRate(), 1);
        // Counts from the start of the frame, so the work is part of the interval: at rate 30 a
        // frame that took 10 ms sleeps about 23 ms, and one that took longer than 33 ms does not
        // sleep.
        std::this_thread::sleep_until(now + std::chrono::nanoseconds(1'000'000'000 / rate));
    }
}

void Loop::SetPaused(bool paused) {
    // Only a change is passed on. Being paused does not hold up the frames; that is left to the
    // application.
    if (std::exchange(state_->paused, paused) != paused)
        state_->Tell("OnPause", &Application::OnPause, paused);
}

void Loop::SetFocus(bool hasFocus) {
    if (std::exchange(state_->hasFocus, hasFocus) != hasFocus)
        state_->Tell("OnFocus", &Application::OnFocus, hasFocus);
}

void Loop::RunInBackground(bool run) {
    ProcessWide<Requests>().runInBackground = run;
}
void Loop::Quit(int exitCode) {
    ProcessWide<Requests>().exitCode = exitCode;
}
bool Loop::HasQuit() const {
    return state_->ended;
}
int Loop::ExitCode() const {
    return state_->exitCode;
}

}  // namespace Vellmoor::engine

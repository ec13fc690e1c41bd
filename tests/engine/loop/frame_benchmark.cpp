// What a frame costs with 10,000 of each kind, beside 10,000 plain virtual calls.
#include <benchmark/benchmark.h>

#include "base/process_wide.h"
#include "engine/loop/application.h"
#include "engine/loop/routine.h"
#include "engine/loop/tween.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {
namespace {

constexpr int many = 10'000;

struct Idle : Component {};
// Differs from Idle by its one override, so comparing the two benchmarks shows what a hook costs.
// The counter is passed to DoNotOptimize, or the compiler could drop the work.
struct Busy : Component {
    void OnFrame() override { benchmark::DoNotOptimize(++count); }
    int count = 0;
};

Routine EachFrame() {
    for (;;) co_await NextFrame();
}
// Waits far longer than a benchmark lasts, so what is measured is the waiting and never the
// waking.
Routine Sleep() {
    co_await Seconds(1e9f);
}

// The library may call a benchmark several times to find its number of iterations, so what an
// earlier call left behind is cleared first. One frame runs before the timing, which keeps the
// work of starting 10,000 things out of the result.
template <class Fill>
void RunFrames(benchmark::State& state, Fill fill) {
    ClearProcessWide();
    Loop loop(std::make_unique<Application>());
    for (int i = 0; i < many; ++i) fill();
    loop.RunFrame(0.02f);
    for (auto _ : state) loop.RunFrame(0.02f);
}

void PlainCalls(benchmark::State& state) {
    struct Called {
        virtual ~Called() = default;
        virtual void Call() { benchmark::DoNotOptimize(++count); }
        int count = 0;
    };
    std::vector<std::unique_ptr<Called>> all;
    for (int i = 0; i < many; ++i) all.push_back(std::make_unique<Called>());
    for (auto _ : state) {
        for (const auto& one : all) one->Call();
    }
}
void ComponentsWithoutHooks(benchmark::State& state) {
    RunFrames(state, [] { Node::Create("idle")->Add<Idle>(); });
}
void ComponentsWithOneHook(benchmark::State& state) {
    RunFrames(state, [] { Node::Create("busy")->Add<Busy>(); });
}
void RoutinesOfEveryFrame(benchmark::State& state) {
    RunFrames(state, [] { StartRoutine(EachFrame()); });
}
void SleepingRoutines(benchmark::State& state) {
    RunFrames(state, [] { StartRoutine(Sleep()); });
}
void TweensOfPlaces(benchmark::State& state) {
    RunFrames(state, [] { MoveTo(*Node::Create("kite"), {1, 0}, 1e9f); });
}
// Making and destroying are inside the timed part here, and so is the frame, which counts whatever
// Destroy leaves for later.
void NodesMadeAndDestroyed(benchmark::State& state) {
    ClearProcessWide();
    Loop loop(std::make_unique<Application>());
    for (auto _ : state) {
        auto parent = Node::Create("parent");
        for (int i = 0; i < many; ++i) Node::Create("child", parent)->Add<Busy>();
        parent->DestroyChildren();
        parent->Destroy();
        loop.RunFrame(0.02f);
    }
}

// Each figure stands for 10,000 things: 50 microseconds would be 5 nanoseconds for each.
BENCHMARK(PlainCalls)->Unit(benchmark::kMicrosecond);
BENCHMARK(ComponentsWithoutHooks)->Unit(benchmark::kMicrosecond);
BENCHMARK(ComponentsWithOneHook)->Unit(benchmark::kMicrosecond);
BENCHMARK(RoutinesOfEveryFrame)->Unit(benchmark::kMicrosecond);
BENCHMARK(SleepingRoutines)->Unit(benchmark::kMicrosecond);
BENCHMARK(TweensOfPlaces)->Unit(benchmark::kMicrosecond);
BENCHMARK(NodesMadeAndDestroyed)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Vellmoor::engine

BENCHMARK_MAIN();

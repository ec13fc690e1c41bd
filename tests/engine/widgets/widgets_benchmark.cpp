// How long it takes to open a large window, to scroll a long list, and to do nothing.
#include <benchmark/benchmark.h>

#include "engine/engine.h"
#include "engine/layout/component_names.h"
#include "engine/layout/layouts.h"
#include "engine/scene/node.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/label.h"
#include "engine/widgets/rect.h"
#include "engine/widgets/scroll_area.h"

namespace Vellmoor::engine {
namespace {

// Stands in for the program's own class.
struct Gallery : Component {
    COMPONENT_FIELDS(Gallery);
};

Engine& TheEngine() {
    static Engine engine({.inMemory = true});
    AddToLayouts<Gallery>();
    return engine;
}

// The same the very first time, until it is on the screen: no text has been measured and no picture painted yet.
// Only true for the first benchmark of a run.
void OpenFirstWindow(benchmark::State& state) {
    TheEngine().Pass(0);
    auto sample = LayoutTemplate("Assets/layouts/samples/Gallery.xml");
    for (auto _ : state) {
        auto all = Node::Create("all", &Canvas::Main().GetNode());
        for (int i = 0; i < 12; ++i) sample->Copy(all);
        TheEngine().Pass(0);
        state.PauseTiming();
        all->Destroy();
        TheEngine().Pass(0);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenFirstWindow)->Iterations(1)->Unit(benchmark::kMillisecond);

// A window of some 300 controls, from the cached layout to the moment when all sizes are known.
void OpenWindow(benchmark::State& state) {
    TheEngine();
    auto sample = LayoutTemplate("Assets/layouts/samples/Gallery.xml");
    for (auto _ : state) {
        auto all = Node::Create("all", &Canvas::Main().GetNode());
        for (int i = 0; i < 12; ++i) sample->Copy(all);
        LayOutNow();
        state.PauseTiming();
        all->Destroy();
        TheEngine().Pass(0);
        state.ResumeTiming();
    }
}
BENCHMARK(OpenWindow)->Unit(benchmark::kMillisecond);

void ScrollThousandRows(benchmark::State& state) {
    auto& engine = TheEngine();
    auto window = LoadLayout("Assets/layouts/samples/Gallery.xml");
    auto row = window->Find("row");
    for (int i = 1; i < 1000; ++i)
        row->Copy(row->Parent())->Find("text")->Get<Label>()->SetText("第" + std::to_string(i) + "柄剑");
    auto list = window->Find("list")->Get<ScrollArea>();
    float place = 0;
    for (auto _ : state) {
        list->SetScrolled({0, place += 7});
        engine.Pass(0);
    }
    window->Destroy();
    engine.Pass(0);
}
BENCHMARK(ScrollThousandRows)->Unit(benchmark::kMillisecond);

void IdleFrame(benchmark::State& state) {
    auto& engine = TheEngine();
    auto window = LoadLayout("Assets/layouts/samples/Gallery.xml");
    engine.Pass(0.2f);
    for (auto _ : state) engine.Pass(1.0f / 30);
    window->Destroy();
}
BENCHMARK(IdleFrame)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace Vellmoor::engine

BENCHMARK_MAIN();

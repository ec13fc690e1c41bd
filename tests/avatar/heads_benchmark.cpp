// A window with a hundred heroes: shown for the first time, with faces that were never seen before; scrolled;
// and a single new face among faces that are known.
#include <benchmark/benchmark.h>

#include "avatar/editor/head_draft.h"
#include "avatar/head_avata.h"
#include "base/random.h"
#include "engine/engine.h"
#include "engine/layout/component_names.h"
#include "engine/scene/node.h"
#include "engine/widgets/arrangement.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {
namespace {

// Made at the first call and shared by all benchmarks, so the start of the engine isn't part of
// the timed loops.
engine::Engine& TheEngine() {
    static engine::Engine engine({.inMemory = true});
    return engine;
}

// Starts from a random preset of a random template, then chooses all parts and moves every slider
// at random, so a repeated face is very unlikely.
std::string AnyHead() {
    HeadDraft draft;
    const auto& templates = HeadAvataTemplates::Instance().templates;
    draft.Load(HeadAvataData::ParseFromStr(SharedRandom().Element(SharedRandom().Element(templates).preset)));
    draft.ChooseAll();
    for (size_t i = 0; i < HeadDraft::sliderCount; ++i)
        draft.SetSlider(i, static_cast<float>(SharedRandom().Next()));
    return draft.Compose().ToStr();
}

// A window of ten by ten heads that lives as long as one benchmark. The heads are children of the
// window and go with it; the frame after Destroy lets the engine finish with them before the next
// benchmark begins.
struct Crowd {
    Crowd() {
        TheEngine();
        window = engine::Node::Create("crowd", &engine::Canvas::Main().GetNode());
        window->Add<engine::Rect>().Fill();
        auto& grid = window->Add<engine::Grid>();
        grid.SetColumns(10);
        grid.SetCell({100, 100});
        for (int i = 0; i < 100; ++i) {
            auto node = engine::Node::Create("head", window);
            node->Add<engine::Rect>();
            heads.push_back(&node->Add<HeadAvata>());
        }
    }
    ~Crowd() {
        window->Destroy();
        TheEngine().Pass(0);
    }
    void Fill() {
        for (const auto& head : heads) head->Bind(AnyHead());
    }

    engine::Handle<engine::Node> window;
    std::vector<engine::Handle<HeadAvata>> heads;
};

// The window is made outside the loop. What is timed is inventing a hundred texts, binding them
// and one frame.
void ShowAHundredStrangers(benchmark::State& state) {
    Crowd crowd;
    for (auto _ : state) {
        crowd.Fill();
        TheEngine().Pass(0);
    }
}
BENCHMARK(ShowAHundredStrangers)->Unit(benchmark::kMillisecond);

// The faces are bound and drawn once before the loop, so only the moving is timed. The place grows
// by 1 each round, so the window really moves.
void ScrollAHundredHeads(benchmark::State& state) {
    Crowd crowd;
    crowd.Fill();
    TheEngine().Pass(0);
    float place = 0;
    for (auto _ : state) {
        engine::Rect::Of(*crowd.window)->SetPosition({0, place += 1});
        TheEngine().Pass(0);
    }
}
BENCHMARK(ScrollAHundredHeads)->Unit(benchmark::kMillisecond);

// Head 50 is the first of the sixth row; the other 99 keep their faces.
void MeetOneStranger(benchmark::State& state) {
    Crowd crowd;
    crowd.Fill();
    TheEngine().Pass(0);
    for (auto _ : state) {
        crowd.heads[50]->Bind(AnyHead());
        TheEngine().Pass(0);
    }
}
BENCHMARK(MeetOneStranger)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();

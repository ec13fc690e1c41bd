// What a frame of the world costs at the reference size without a graphics card, where a game of 60 frames a
// second has 16 ms for each. `taskset -c 0` shows it for a machine of one core.
#include <benchmark/benchmark.h>

#include <chrono>
#include <ctime>
#include <thread>

#include "base/random.h"
#include "engine/engine.h"
#include "engine/scene/scene.h"
#include "engine/stage/animation.h"
#include "engine/stage/figure.h"
#include "engine/stage/world_view.h"
#include "engine/walking/walker.h"

namespace Vellmoor::engine {
namespace {

constexpr float frame = 1.0f / 60;
const std::string stage = "Assets/art/stage/stage.sheet";

Engine& TheEngine() {
    static Engine engine({.inMemory = true});
    return engine;
}

// Of this thread: others on a busy machine don't count.
double BusyMilliseconds() {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// The scene that each of them builds, gone again at the end.
class World {
  public:
    World() {
        TheEngine();
        SharedRandom().Seed(1);
        camera.SetSize(9.6f);  // a hundred pixels for each unit
    }
    ~World() {
        std::vector<Handle<Node>> all;
        for (const auto& node : RootNodes()) all.emplace_back(node.get());
        for (const auto& node : all) node->Destroy();
        TheEngine().Pass(0);
    }

    static SpriteView& Put(const Handle<Node>& parent, const std::string& sprite, Vector3 place,
                           float pixels = 0) {
        auto node = Node::Create(sprite, parent);
        node->SetLocalPosition(place);
        auto& view = node->Add<SpriteView>();
        view.SetSprite(stage + "#" + sprite);
        auto size = view.GetSprite()->Size();
        float scale = pixels > 0 ? pixels / std::sqrt(size.x * size.y) : 0.7f;
        node->SetLocalScale({scale, scale, 1});
        return view;
    }

    Camera& camera = Node::Create("camera")->Add<Camera>();
};

// Two wheels of 36 tiles with eight sprites each turn below the road, as large as their tiles need.
void TurningWheels(benchmark::State& state) {
    World world;
    auto pixels = static_cast<float>(state.range(0));
    std::vector<Handle<Node>> wheels;
    for (float depth : {1, 2}) {
        auto wheel = Node::Create("wheel");
        wheel->SetLocalPosition({0, -11, depth});
        for (int tile = 0; tile < 36; ++tile) {
            auto anchor = Node::Create("tile", wheel);
            auto turn = Rotation::About({0, 0, 1}, static_cast<float>(tile) * -10);
            anchor->SetLocalRotation(turn);
            anchor->SetLocalPosition(turn * Vector3{0, 11.5f});
            int number = 0;
            for (const char* sprite : {"rock", "peak", "pine", "tree", "rock", "grass", "pine", "rock"}) {
                World::Put(anchor, sprite, {0.25f * static_cast<float>(number % 4) - 0.4f, -0.2f * number, 0},
                           pixels);
                ++number;
            }
        }
        wheels.push_back(wheel);
    }
    float angle = 0;
    for (auto _ : state) {
        angle += 0.25f;
        for (const auto& wheel : wheels) wheel->SetLocalRotation(Rotation::About({0, 0, 1}, angle));
        TheEngine().Pass(frame);
    }
}
BENCHMARK(TurningWheels)->Arg(200)->Arg(300)->Unit(benchmark::kMillisecond);

// Sixty places on a wide map, seen ever nearer and farther; then it rests. What is painted beside the frames
// is not waited for.
void ZoomOverTheMap(benchmark::State& state) {
    World world;
    auto ground = Node::Create("ground");
    World::Put(ground, "meadow", {0, 0, 5}, 4000);
    for (int i = 0; i < 60; ++i) {
        auto place = Vector3{static_cast<float>(SharedRandom().Real(-9, 9)),
                             static_cast<float>(SharedRandom().Real(-12, 12))};
        World::Put(ground, std::array{"peak", "pine", "tree", "rock"}[i % 4], place, 130);
    }
    auto screen = OpenPicture(1080, 1920);
    auto& painter = screen->GetPainter();
    double worst = 0;
    auto show = [&](float size) {
        double start = BusyMilliseconds();
        world.camera.SetSize(size);
        DrawList list(screen->Whole());
        DrawWorld(list, screen->Whole());
        list.Paint(painter, screen->Whole());
        screen->Show();
        double taken = BusyMilliseconds() - start;
        std::this_thread::sleep_for(std::chrono::duration<double, std::milli>(std::max(0.0, 16 - taken)));
        return taken;
    };
    show(7);  // the first sight of it
    for (auto _ : state) {
        double taken = 0;
        constexpr int frames = 60;
        for (int i = 0; i < 2 * frames; ++i) {
            float part = static_cast<float>(std::min(i, frames)) / frames;  // rests for the second half
            double now = show(5.77f + (11.3f - 5.77f) * std::abs(1 - 2 * part));
            worst = std::max(worst, now);
            taken += now / (2 * frames);
        }
        state.SetIterationTime(taken / 1000);
    }
    state.counters["worst_ms"] = worst;
}
BENCHMARK(ZoomOverTheMap)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

// Forty people of five sprites and a shadow run over a meadow, and the camera goes with them.
void FortyFigures(benchmark::State& state) {
    World world;
    world.camera.GetNode().SetLocalRotation(Rotation::FromAngles({40, 0, 0}));
    auto& meadow = World::Put({}, "meadow", {0, 0, 0}, 4000);
    meadow.SetOrder(-1);
    meadow.GetNode().SetLocalRotation(Rotation::FromAngles({90, 0, 0}));
    auto frames = [](const char* name) { return FramesOf(stage, name); };
    for (int i = 0; i < 40; ++i) {
        auto body = Node::Create("body");
        body->SetLocalPosition(
            {static_cast<float>(i % 8) * 1.3f - 4.5f, 0, static_cast<float>(i / 8) * 4 - 8});
        body->Add<Figure>();
        World::Put(body, "shadow", {});
        int order = 0;
        for (const char* part : {"run", "robe", "head", "carry-sword", "carry-sleeve"}) {
            auto node = Node::Create(part, body);
            node->SetLocalScale({0.7f, 0.7f, 1});
            auto& view = node->Add<SpriteView>();
            view.SetFacesCamera(true);
            view.SetOrder(++order);
            auto& animation = node->Add<Animation>();
            animation.AddClip("run", frames(part), 0.6f);
            animation.Play("run");
        }
    }
    float way = 0;
    for (auto _ : state) {
        way += 0.02f;
        world.camera.GetNode().SetLocalPosition({std::sin(way), 8, -9 + std::cos(way)});
        TheEngine().Pass(frame);
    }
}
BENCHMARK(FortyFigures)->Unit(benchmark::kMillisecond);

// A battlefield of 40 by 24 with thirty trees. Everybody wants to go somewhere else at once.
void FortyNewWays(benchmark::State& state) {
    World world;
    Node::Create("field")->Add<WalkArea>().SetCorners({{0, 0, 0}, {40, 0, 0}, {40, 0, 24}, {0, 0, 24}});
    auto place = [] {
        return Vector3{static_cast<float>(SharedRandom().Real(0, 40)), 0,
                       static_cast<float>(SharedRandom().Real(0, 24))};
    };
    for (int i = 0; i < 30; ++i) {
        auto tree = Node::Create("tree");
        tree->SetLocalPosition(place());
        tree->Add<RoundObstacle>().SetRadius(1);
    }
    std::vector<Walker*> walkers;
    for (int i = 0; i < 40; ++i) {
        auto node = Node::Create("walker");
        node->SetLocalPosition(place());
        walkers.push_back(&node->Add<Walker>());
    }
    for (auto _ : state) {
        for (Walker* walker : walkers) walker->WalkTo(place());
    }
}
BENCHMARK(FortyNewWays)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor::engine

BENCHMARK_MAIN();

// What the start of the game and the first look at a window cost: opening bundles, reading the index, copies
// of a template fresh and out of the pool.
#include <benchmark/benchmark.h>

#include "base/process_wide.h"
#include "engine/engine.h"
#include "engine/platform/files.h"
#include "env/kt_engine_env.h"
#include "resource/bundles/resource_index.h"
#include "resource/resource_loader.h"

namespace Vellmoor {
namespace {

const std::string hero = "Assets/Effects/Hero.prefab";

// 5,000 assets in bundles of 500, and a template of 300 nodes.
class PackedGame {
  public:
    PackedGame() {
        engine::SetDataFolder("/tmp/vellmoor-benchmark");
        engine::SetPackedFolder(folder_);
        WriteAssetBundle(folder_ + "/builtin.bundle", {{"Assets/theme/theme.xml", "<theme/>"}});
        ResourceIndex index;
        for (int i = 0; i < 10; ++i) {
            std::string name = "bundle" + std::to_string(i);
            std::map<std::string, std::string> assets;
            for (int k = 0; k < 500; ++k) {
                std::string key =
                    "Assets/BuildSource/GameUI/" + name + "/picture" + std::to_string(k) + ".png";
                assets[key] = std::string(2000, 'x');
                index.Add(key, name, {"shared"});
            }
            WriteAssetBundle(folder_ + "/" + name, assets);
        }
        std::string window = "<Node>";
        for (int i = 0; i < 300; ++i) window += "<Label text=\"侠客\" size=\"30\"/>";
        WriteAssetBundle(folder_ + "/effects", {{hero, window + "</Node>"}});
        index.Add(hero, "effects", {});
        WriteAssetBundle(folder_ + "/" + KTEngineEnv::ResourceABIndexABName,
                         {{KTEngineEnv::ResourceABIndexFile, index.Write()}});
        ResourceLoader::UsePackedFiles();
    }
    ~PackedGame() { ClearProcessWide(); }

  private:
    const std::string folder_ = "/tmp/vellmoor-benchmark/packed";
    engine::Engine engine_{{.inMemory = true}};
};

void OpenTheIndex(benchmark::State& state) {
    PackedGame game;
    for (auto _ : state) benchmark::DoNotOptimize(AssetBundleManager().ContainsPathKey(hero));
}
BENCHMARK(OpenTheIndex)->Unit(benchmark::kMicrosecond);

void OpenABundleOf500(benchmark::State& state) {
    PackedGame game;
    for (auto _ : state) benchmark::DoNotOptimize(AssetBundleManager().LoadABByName("bundle3"));
}
BENCHMARK(OpenABundleOf500)->Unit(benchmark::kMicrosecond);

void TemplateOf300ForTheFirstTime(benchmark::State& state) {
    PackedGame game;
    for (auto _ : state) {
        ResourceLoader::UnloadAllExcept("benchmark", {});
        benchmark::DoNotOptimize(ResourceLoader::LoadTemplateCached(hero));
    }
}
BENCHMARK(TemplateOf300ForTheFirstTime)->Unit(benchmark::kMicrosecond);

void SpawnAFreshCopy(benchmark::State& state) {
    PackedGame game;
    for (auto _ : state) ResourceLoader::Spawn(hero);
}
BENCHMARK(SpawnAFreshCopy)->Unit(benchmark::kMicrosecond)->Iterations(200);

void SpawnFromThePool(benchmark::State& state) {
    PackedGame game;
    for (auto _ : state) ResourceLoader::DespawnOrDestory(ResourceLoader::Spawn(hero));
}
BENCHMARK(SpawnFromThePool)->Unit(benchmark::kMicrosecond)->Iterations(2000);

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();

// How long a save blocks the game, beside the least that any way of saving needs: a file written and flushed.
#include <benchmark/benchmark.h>

#include "engine/platform/files.h"
#include "engine/platform/settings.h"

namespace Vellmoor::engine {
namespace {

const std::string archive(10'000'000, 'x');

void SaveSlotOf10MB(benchmark::State& state) {
    SetDataFolder("build/benchmark");
    for (auto _ : state) {
        SettingsChange change(Settings());
        change.Set("GameSave_1", archive);
        change.Set("GameSave_1_SUMMARY", "summary");
        change.Set("UserSave", "user");
        change.Commit();
    }
}
BENCHMARK(SaveSlotOf10MB)->Unit(benchmark::kMillisecond)->UseRealTime();

void PlainFileOf10MB(benchmark::State& state) {
    for (auto _ : state) WriteFile("build/benchmark/plain", archive);
}
BENCHMARK(PlainFileOf10MB)->Unit(benchmark::kMillisecond)->UseRealTime();

void SmallSetting(benchmark::State& state) {
    int n = 0;
    for (auto _ : state) Settings().Set("count", ++n);
}
BENCHMARK(SmallSetting)->Unit(benchmark::kMillisecond)->UseRealTime();

void ReadVolume(benchmark::State& state) {
    Settings().Set("VOLUME_SETTING", 0.5f);
    for (auto _ : state) benchmark::DoNotOptimize(Settings().GetFloat("VOLUME_SETTING"));
}
BENCHMARK(ReadVolume);

}  // namespace
}  // namespace Vellmoor::engine

BENCHMARK_MAIN();

// How long a frame stands still when a scene offers three contests to five heroes: each chance is found by a
// thousand tries with five dice, and so is what better dice would add to it.
#include <benchmark/benchmark.h>

#include "story/contests/contest_chances.h"

namespace Vellmoor {
namespace {

void ThreeContestsForFiveHeroes(benchmark::State& state) {
    ComCompetitionData hero{.attrSumNum = 12};
    for (size_t i = 0; i < diceCount; ++i) SetDiceLv(hero, i, 2);
    for (auto _ : state) {
        for (int i = 0; i < 15; ++i) ComputeChances(hero, 32);
        benchmark::DoNotOptimize(hero.winPro);
    }
}
BENCHMARK(ThreeContestsForFiveHeroes)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Vellmoor

BENCHMARK_MAIN();

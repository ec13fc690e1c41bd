/*
 * Draws random numbers for the rules of the game. Single draws go through GetRandom, which scales
 * a number from the given Random to the bounds, or takes the middle while the flag is set. The
 * flag lives in one process-wide object, so setting it affects callers on every side.
 * GetRandomArray alone asks the shared Random directly.
 */
#include "util/common/draws.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/process_wide.h"

namespace Vellmoor {

namespace {

struct FakeRandom {
    static constexpr double always = 0.5;
    bool on = false;
};

}  // namespace

bool& Draws::FakeRandomFlag() {
    return ProcessWide<FakeRandom>().on;
}

double Draws::GetRandom(double a, double b, Random& from) {
    auto [low, high] = std::minmax(a, b);
    return low + (high - low) * (FakeRandomFlag() ? FakeRandom::always : from.Next());
}

int Draws::GetRandomInt(int a, int b, Random& from) {
    // The fraction is cut off, so 1 to 6 draws from 1 up to 7, and 6.9 gives 6. Adding 1.0 instead
    // of 1 keeps the sum from overflowing at the largest int.
    int drawn = TruncateToInt(GetRandom(a, b + 1.0, from));
    // Cutting toward zero can pass b when the range is negative: for -2 to -2 a draw of -1.5
    // becomes -1, and min brings it back to -2.
    return b < a ? drawn : std::min(drawn, b);
}

bool Draws::GetRandomBool(Random& from) {
    return GetRandomInt(0, 1, from) != 0;
}

bool Draws::ProbabilityTest(double probability, Random& from) {
    if (probability >= 1) return true;
    // Without a draw for a negative probability, or for one from 1 up, the sequence of `from`
    // doesn't move on.
    return probability >= 0 && GetRandom(0, 1, from) < probability;
}

double Draws::GetImbalancedRandom(double a, double b) {
    auto [low, high] = std::minmax(a, b);
    double drawn = GetRandom(low, 4 * high);
    bool isUsual = low <= drawn && drawn <= 3 * high;
    // From 0 to 10 the raw draw runs up to 40. Up to 30 it is squeezed into 0 to 5, so 24 gives 4;
    // above 30 it spreads over 0 to 10, so 36 gives 6.
    double offset = isUsual ? (drawn - low) / 6 : (high - low) * (drawn - 3 * high) / high;
    return std::clamp(low + offset, low, high);
}

int Draws::GetImbalancedRandomInt(int a, int b) {
    auto [low, high] = std::minmax(a, b);
    return std::min(TruncateToInt(GetImbalancedRandom(low, high + 1.0)), high);
}

std::vector<int> Draws::GetRandomArray(int count, int minNum, int maxNum) {
    // Counted in 64 bits, as the full range of int has more numbers than an int can hold. The loop
    // below relies on this check: with too few numbers it would never end.
    if (count > static_cast<int64_t>(maxNum) - minNum + 1) {
        throw IndexError("there are no " + std::to_string(count) + " different numbers from " +
                         std::to_string(minNum) + " to " + std::to_string(maxNum));
    }
    std::vector<int> drawn;
    std::set<int> taken;
    while (static_cast<int>(drawn.size()) < count) {
        // The fixed draw of the flag would repeat one number for ever here, so this doesn't go
        // through GetRandomInt.
        int number = SharedRandom().Integer(minNum, maxNum);
        if (taken.insert(number).second) drawn.push_back(number);
    }
    return drawn;
}

}  // namespace Vellmoor

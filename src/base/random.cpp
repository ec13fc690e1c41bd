/*
 * Derives every kind of roll from Next(), so one seed fixes the whole sequence.
 */
#include "base/random.h"

#include "base/errors.h"
#include "base/process_wide.h"

namespace Vellmoor {

Random::Random() {
    std::random_device entropy;
    engine_.seed((static_cast<uint64_t>(entropy()) << 32) | entropy());
}

double Random::Next() {
    constexpr double step = 1.0 / (uint64_t{1} << 53);
    // The upper 53 bits fit a double exactly, so the result stays below 1.
    return static_cast<double>(engine_() >> 11) * step;
}

double Random::Real(double low, double high) {
    return low + (high - low) * Next();
}

int Random::Integer(int low, int high) {
    if (low > high)
        throw IndexError("no integer from " + std::to_string(low) + " to " + std::to_string(high));
    // The width is computed as a double because high - low can overflow an int. From 1 to 6, a
    // roll of 0.5 gives 1 + 3 = 4.
    return static_cast<int>(low + static_cast<int64_t>((static_cast<double>(high) - low + 1) * Next()));
}

bool Random::Chance(double probability) {
    if (probability >= 1) return true;
    return probability > 0 && Next() < probability;
}

Random& SharedRandom() {
    return ProcessWide<Random>();
}

}  // namespace Vellmoor

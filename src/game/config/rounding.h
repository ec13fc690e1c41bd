// How every balance formula turns a result into a whole number, and how it raises to a power: in single
// precision, so that a sum comes out the same wherever it is made.
#pragma once

#include <cmath>

#include "base/numbers.h"

namespace Vellmoor {

inline float Power(float base, float exponent) {
    return static_cast<float>(std::pow(static_cast<double>(base), static_cast<double>(exponent)));
}
inline float Power(float base, int exponent) {
    return Power(base, static_cast<float>(exponent));
}

// To the nearest, halves to the even neighbour.
inline int Round(float number) {
    return TruncateToInt(RoundHalfToEven(number));
}

}  // namespace Vellmoor

/*
 * Checks conditions, runs actions whose errors don't matter, and writes the time and numbers as
 * short text.
 */
#include "util/common/mini.h"

#include "engine/loop/clock.h"

namespace Vellmoor {

void Mini::ThrowIfFalse(bool condition, const std::string& message) {
    if (!condition) throw Error(message);
}

void Mini::ThrowIfTrue(bool condition, const std::string& message) {
    if (condition) throw Error(message);
}

void Mini::EatException(const std::function<void()>& action) {
    try {
        action();
    } catch (...) {
    }
}

std::string Mini::NowShort() {
    return engine::TheClock().Now().ToText("HH:mm:ss.fff");
}

std::string Mini::ToHexG(uint64_t value, uint32_t radix) {
    constexpr std::string_view digits = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    radix = std::clamp<uint32_t>(radix, 10, digits.size());
    std::string text;
    // The lowest digit is found first, so each goes in front: 35 in radix 16 gives "3", then "23".
    // The test comes after the step so that 0 still gives "0".
    do {
        text.insert(text.begin(), digits[value % radix]);
        value /= radix;
    } while (value > 0);
    return text;
}

}  // namespace Vellmoor

// Guards that state what a caller must have done, and the short texts that keys and log lines are made of.
#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "base/errors.h"

namespace Vellmoor::Mini {

class KTNullReferenceException : public Error {
  public:
    using Error::Error;
};

void ThrowIfFalse(bool condition, const std::string& message);
void ThrowIfTrue(bool condition, const std::string& message);

// Takes whatever can be empty: a pointer, a Shared, a Handle, a std::function.
template <class Object>
void ThrowNullIf(const Object& object, const std::string& message) {
    if (!object) throw KTNullReferenceException(message);
}

// For steps of a clean-up that must all be tried. Everything else lets its errors be seen.
void EatException(const std::function<void()>& action);

std::string NowShort();  // "HH:mm:ss.fff" on the player's clock

// A number in digits, capitals and small letters. A radix is moved into the range from 10 to 62.
std::string ToHexG(uint64_t value, uint32_t radix);

}  // namespace Vellmoor::Mini

// Numbers and their texts, the same on every machine: "." is the decimal point, halves round to the even
// neighbour, and no conversion depends on the language of the system.
#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor {

// The shortest general form of up to 7 (float) or 15 (double) significant digits: 0.1, 1.677722E+07, 1E-05.
std::string ToText(float number);
std::string ToText(double number);
void AppendText(std::string& text, float number);
void AppendText(std::string& text, double number);
void AppendText(std::string& text, int64_t number);

double RoundHalfToEven(double number, int decimals = 0);
// Toward zero. Not-a-number gives 0, what lies outside the range its nearest end.
int32_t TruncateToInt(double number);
int64_t TruncateToLong(double number);
// A whole number as a narrower type. What does not fit becomes the nearest end of its range.
template <std::integral Narrow>
constexpr Narrow Narrowed(int64_t number) {
    using Range = std::numeric_limits<Narrow>;
    if constexpr (sizeof(Narrow) < sizeof number)
        number = std::clamp<int64_t>(number, Range::min(), Range::max());
    return static_cast<Narrow>(number);
}

// The whole text must be the number; blanks around it are allowed. Empty when it is none or does not fit.
std::optional<int32_t> ParseInt(std::string_view text);
std::optional<int64_t> ParseLong(std::string_view text);
std::optional<double> ParseReal(std::string_view text);

}  // namespace Vellmoor

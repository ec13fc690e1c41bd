/*
 * Converts numbers to text and back through to_chars and from_chars, which ignore the locale.
 * Floats, and doubles that are fractional or large, are written by AppendGeneral; other whole
 * doubles take the shorter integer path. All parsing goes through Parse, and truncation through
 * Truncate, which clamps before it casts.
 */
#include "base/numbers.h"

#include <cfenv>
#include <charconv>
#include <cmath>
#include <limits>

#include "base/utf8.h"

namespace Vellmoor {

namespace {

template <class Number>
void AppendGeneral(std::string& text, Number number, int significant) {
    if (!std::isfinite(number)) {
        text += std::isnan(number) ? "NaN" : number > 0 ? "Infinity" : "-Infinity";
        return;
    }
    if (number == 0) {
        text += '0';
        return;
    }

    // One digit stands before the point, so the precision is one less than the significant digits.
    // Rounding happens here, and the exponent read below already reflects it.
    char digits[32];  // d.ddddde+xx
    constexpr auto form = std::chars_format::scientific;
    char* end = std::to_chars(digits, digits + sizeof digits, number, form, significant - 1).ptr;
    char* first = digits;
    if (*first == '-') text += *first++;
    char* e = end - 1;
    while (*e != 'e') --e;
    int exponent = 0;
    std::from_chars(e[1] == '+' ? e + 2 : e + 1, end, exponent);

    // "1.677722e+07" becomes "11677722e+07", and first then steps to the second 1.
    first[1] = first[0];  // over the point: the digits now stand in one row
    ++first;
    char* last = e;
    while (last - first > 1 && last[-1] == '0') --last;
    int count = static_cast<int>(last - first);

    // With 7 digits, 16777220 has exponent 7 and becomes 1.677722E+07, while 0.0001 has exponent
    // -4 and stays plain.
    if (exponent < -4 || exponent >= significant) {
        text += *first;
        if (count > 1) text.append(1, '.').append(first + 1, last);
        text += exponent < 0 ? "E-" : "E+";
        if (std::abs(exponent) < 10) text += '0';
        text += std::to_string(std::abs(exponent));
    } else if (exponent < 0) {
        text.append("0.").append(static_cast<size_t>(-exponent - 1), '0').append(first, last);
    } else if (count <= exponent + 1) {
        // 1200 leaves the digits "12" with exponent 3, so two zeros are put back.
        text.append(first, last).append(static_cast<size_t>(exponent + 1 - count), '0');
    } else {
        text.append(first, first + exponent + 1).append(1, '.').append(first + exponent + 1, last);
    }
}

template <class Integer>
Integer Truncate(double number) {
    constexpr auto low = static_cast<double>(std::numeric_limits<Integer>::min());
    if (std::isnan(number)) return 0;
    if (number <= low) return std::numeric_limits<Integer>::min();
    // The largest int64_t has no exact double, but -low, one above the maximum, is a power of two
    // and does. Casting a value outside the range would be undefined.
    if (number >= -low) return std::numeric_limits<Integer>::max();
    return static_cast<Integer>(number);
}

template <class Number>
std::optional<Number> Parse(std::string_view text) {
    text = Trim(text);
    // from_chars takes no leading plus. "+-5" keeps its plus and is therefore refused.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);
    Number number{};
    auto read = std::from_chars(text.data(), text.data() + text.size(), number);
    if (read.ec != std::errc() || read.ptr != text.data() + text.size()) return std::nullopt;
    return number;
}

}  // namespace

void AppendText(std::string& text, float number) {
    AppendGeneral(text, number, 7);
}

void AppendText(std::string& text, double number) {
    // Most numbers of a game are whole, and those need no search for digits.
    if (std::abs(number) < 1e15 && number == std::trunc(number) && number != 0) {
        AppendText(text, static_cast<int64_t>(number));
    } else {
        AppendGeneral(text, number, 15);
    }
}

void AppendText(std::string& text, int64_t number) {
    char digits[24];
    text.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
}

std::string ToText(float number) {
    std::string text;
    AppendText(text, number);
    return text;
}

std::string ToText(double number) {
    std::string text;
    AppendText(text, number);
    return text;
}

double RoundHalfToEven(double number, int decimals) {
    double scale = std::pow(10.0, decimals);
    double scaled = number * scale;
    // If scaling overflows, the number is returned unrounded.
    if (!std::isfinite(scaled)) return number;
    // nearbyint follows the current rounding mode, by default to nearest even: 0.125 with two
    // decimals gives 12.5, then 12, then 0.12.
    return std::nearbyint(scaled) / scale;
}

int32_t TruncateToInt(double number) {
    return Truncate<int32_t>(number);
}
int64_t TruncateToLong(double number) {
    return Truncate<int64_t>(number);
}

std::optional<int32_t> ParseInt(std::string_view text) {
    return Parse<int32_t>(text);
}
std::optional<int64_t> ParseLong(std::string_view text) {
    return Parse<int64_t>(text);
}

std::optional<double> ParseReal(std::string_view text) {
    auto number = Parse<double>(text);
    // from_chars also reads "inf" and "nan", which are turned away here.
    return number && std::isfinite(*number) ? number : std::nullopt;
}

}  // namespace Vellmoor

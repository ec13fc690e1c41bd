/*
 * Converts money between its two parts and its text; ReadAmount builds on Read, and Read on Parse.
 */
#include "game/money.h"

#include "base/errors.h"
#include "base/numbers.h"
#include "base/utf8.h"

namespace Vellmoor {

std::string Money::ToText() const {
    constexpr int wenOfLiang = 100;
    // 12 liang and 250 wen give "14.50"; 12 and -5 give "12.-5".
    return std::to_string(liang + wen / wenOfLiang) + "." + std::to_string(wen % wenOfLiang);
}

std::optional<Money> Money::Parse(std::string_view text) {
    auto parts = Split(text, ".");
    auto liang = ParseInt(parts[0]);
    auto wen = parts.size() > 1 ? ParseInt(parts[1]) : 0;
    if (!liang || !wen || parts.size() > 2) return std::nullopt;
    return Money{*liang, *wen};
}

Money Money::Read(std::string_view text) {
    auto money = Parse(text);
    if (!money) throw FormatError("\"" + std::string(text) + "\" is no money");
    return *money;
}

Money Money::ReadAmount(std::string_view text) {
    auto amount = Read(text);
    // "-3.20" parses as -3 and 20, so wen turns to -20. The text is asked, since in "-0.5" liang
    // is 0 and has lost the sign.
    if (text.starts_with('-')) amount.wen = -std::abs(amount.wen);
    return amount;
}

}  // namespace Vellmoor

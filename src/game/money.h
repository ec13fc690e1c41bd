// Money as the game counts it: 100 wen are one liang. As a text it is written "12.5", which are 12 liang and
// 5 wen, no decimals.
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Vellmoor {

struct Money {
    int liang = 0, wen = 0;
    bool operator==(const Money&) const = default;

    // Whole hundreds of wen become liang. What remains keeps its own sign.
    std::string ToText() const;
    // "12" are 12 liang. Nothing for what is no money.
    static std::optional<Money> Parse(std::string_view text);
    // These raise a FormatError for that. Before an amount, a sign stands for both parts.
    static Money Read(std::string_view text);
    static Money ReadAmount(std::string_view text);
};

}  // namespace Vellmoor

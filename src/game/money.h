// Money as the game counts it: 100 wen are one liang. As a text it is written "12.5", which are 12 liang and
// 5 wen, no decimals.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

struct Money {
    int liang = 0, wen = 0;
    bool operator==(const Money&) const = default;

    // Whole hundreds of wen become liang. What remains keeps its own sign.
    std::string ToText() const;
    // "12" are 12 liang. Raises a FormatError for what is no money.
    static Money Read(std::string_view text);
    // The same for an amount: a sign before it stands for both parts.
    static Money ReadAmount(std::string_view text);
};

}  // namespace Vellmoor

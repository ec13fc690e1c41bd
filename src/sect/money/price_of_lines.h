// What lines of content take from the sect's purse. Their price stands there and nowhere else.
#pragma once

#include <string>

#include "base/lines.h"
#include "base/numbers.h"

namespace Vellmoor {

inline int LiangTakenBy(const std::string& scripts) {
    constexpr std::string_view takes = "ChangeHallvarMoney:-,";
    int sum = 0;
    for (const auto& line : Lines(scripts)) {
        if (line.starts_with(takes)) sum += ParseInt(line.substr(takes.size())).value_or(0);
    }
    return sum;
}

}  // namespace Vellmoor

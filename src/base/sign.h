// How a number changes. Scripts and tables write it as "+", "-", "=" or "x"; it is read there, at the edge:
//     ChangeFactionRelation("断雁寨", Sign::Minus, 5);
#pragma once

#include <optional>
#include <string_view>

namespace Vellmoor {

enum class Sign { Plus, Minus, Becomes, Times };

// Nothing for any other text.
constexpr std::optional<Sign> ReadSign(std::string_view text) {
    if (text == "+") return Sign::Plus;
    if (text == "-") return Sign::Minus;
    if (text == "=") return Sign::Becomes;
    if (text == "x") return Sign::Times;
    return std::nullopt;
}

constexpr std::string_view TextOf(Sign sign) {
    switch (sign) {
        case Sign::Plus:
            return "+";
        case Sign::Minus:
            return "-";
        case Sign::Becomes:
            return "=";
        case Sign::Times:
            return "x";
    }
    return "";
}

}  // namespace Vellmoor

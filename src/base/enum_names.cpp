/*
 * Turns the member list of an enum into pairs of number and name once, in the constructor, which
 * both lookups then search from the front.
 */
#include "base/enum_names.h"

#include <charconv>

namespace Vellmoor {

namespace {

std::string_view Trimmed(std::string_view text) {
    auto first = text.find_first_not_of(" \t\n");
    if (first == std::string_view::npos) return {};
    return text.substr(first, text.find_last_not_of(" \t\n") - first + 1);
}

}  // namespace

EnumNames::EnumNames(std::string_view enumeration, std::string_view declaration) : enumeration_(enumeration) {
    // Numbers run on as in C++: "None, Local = 4, Story" gives 0, 4 and 5.
    int32_t next = 0;
    while (!declaration.empty()) {
        auto comma = declaration.find(',');
        auto member = Trimmed(declaration.substr(0, comma));
        declaration = comma == std::string_view::npos ? "" : declaration.substr(comma + 1);
        // A comma after the last member leaves an empty piece.
        if (member.empty()) continue;

        if (auto equals = member.find('='); equals != std::string_view::npos) {
            auto number = Trimmed(member.substr(equals + 1));
            // Only a plain decimal number is taken; "1 << 3" or the name of another member is
            // refused with the error below.
            auto read = std::from_chars(number.data(), number.data() + number.size(), next);
            if (read.ec != std::errc() || read.ptr != number.data() + number.size()) {
                throw FormatError("enumeration " + enumeration_ + ": not a number: " + std::string(member));
            }
            member = Trimmed(member.substr(0, equals));
        }
        members_.push_back({next++, std::string(member)});
    }
}

std::optional<int32_t> EnumNames::NumberOf(std::string_view name) const {
    for (const auto& member : members_) {
        if (member.name == name) return member.number;
    }
    return std::nullopt;
}

std::string EnumNames::NameOf(int32_t number) const {
    // Of two members with one number, the first declared gives the name.
    for (const auto& member : members_) {
        if (member.number == number) return member.name;
    }
    return std::to_string(number);
}

}  // namespace Vellmoor

// What the texts in script lines stand for. What can't be read raises a ScriptError.
#pragma once

#include <algorithm>
#include <string_view>

#include "base/enum_names.h"
#include "base/numbers.h"
#include "script/game_script.h"

namespace Vellmoor {

// By its name or its number.
template <NamedEnum E>
E ReadMember(std::string_view text) {
    if (auto member = EnumFrom<E>(text)) return *member;
    auto number = ParseInt(text);
    if (number && std::ranges::count(NamesOf(E{}).Members(), *number, &EnumNames::Member::number) > 0)
        return static_cast<E>(*number);
    RaiseScriptError(NamesOf(E{}).Enumeration() + "没有：" + std::string(text));
}

int32_t ReadInt(std::string_view text);
double ReadReal(std::string_view text);

// What stands before the first separator, and what after it.
std::pair<std::string_view, std::string_view> CutAt(std::string_view text, char separator);

// A number, or any between two: "3-8". There is no negative one.
int32_t GetScriptNumberVlueInt(std::string_view text);
float GetScriptNumberVlueFloat(std::string_view text);

}  // namespace Vellmoor

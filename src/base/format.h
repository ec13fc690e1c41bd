// Fills texts that come from data: Format("{0}年{1:00}月 {2:n0}两", {3, 7, 12000}) gives "3年07月 12,000两".
// A number's pattern is one of the letter forms (D3, X2, n0, P1, F2, E3, G) or a digit pattern with up to
// three sections for positive, negative and zero ("+0.0;-0.0;0"); a date's is one like "yyyy-MM-dd HH:mm:ss".
#pragma once

#include <span>
#include <string>
#include <string_view>

#include "base/value.h"

namespace Vellmoor {

// "{{" and "}}" stand for braces. A broken pattern or a placeholder without an argument raises a FormatError.
std::string Format(std::string_view pattern, std::span<const Value> arguments);
std::string Format(std::string_view pattern, std::initializer_list<Value> arguments);

// One value by one pattern, as between the braces.
std::string FormatOne(const Value& value, std::string_view pattern);

}  // namespace Vellmoor

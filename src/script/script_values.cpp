/*
 * Reads numbers, ranges and split texts out of script arguments. Unreadable numbers end in a
 * ScriptError, so callers need no check of their own.
 */
#include "script/script_values.h"

#include "base/random.h"
#include "base/utf8.h"

namespace Vellmoor {

int32_t ReadInt(std::string_view text) {
    if (auto number = ParseInt(text)) return *number;
    RaiseScriptError("不是整数：" + std::string(text));
}

double ReadReal(std::string_view text) {
    if (auto number = ParseReal(text)) return *number;
    RaiseScriptError("不是数字：" + std::string(text));
}

// Only the first separator cuts: "a:b:c" gives "a" and "b:c". Without one, the second part is
// empty.
std::pair<std::string_view, std::string_view> CutAt(std::string_view text, char separator) {
    auto at = text.find(separator);
    if (at == std::string_view::npos) return {text, {}};
    return {text.substr(0, at), text.substr(at + 1)};
}

int32_t GetScriptNumberVlueInt(std::string_view text) {
    auto ends = Split(text, "-");
    if (ends.size() == 1) return ReadInt(text);
    // Accepts the ends in either order, so "8-3" equals "3-8". The braces make minmax return
    // values; references to these temporaries would dangle.
    auto [low, high] = std::minmax({ReadInt(ends[0]), ReadInt(ends[1])});
    return SharedRandom().Integer(low, high);
}

float GetScriptNumberVlueFloat(std::string_view text) {
    auto ends = Split(text, "-");
    if (ends.size() == 1) return static_cast<float>(ReadReal(text));
    return static_cast<float>(SharedRandom().Real(ReadReal(ends[0]), ReadReal(ends[1])));
}

}  // namespace Vellmoor

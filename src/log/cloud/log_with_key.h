// Named fields inside of a log line, which the cloud log keeps apart:
//     logger->Info(LogWithKey::ToLegacy({{"city", "洛阳"}, {"days", "12"}}) + "到达");
// Keys are at most 15 small letters; "msg" is the line's own text.
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Vellmoor {

struct LogWithKey {
    std::string Key, Value;

    bool operator==(const LogWithKey&) const = default;

    // Pairs without a key or a value to see are left out; without any pair the text is empty.
    static std::string ToLegacy(const std::vector<LogWithKey>& args);
    // Never fails: what it can't take apart is one "msg". A line without anything to see has no pairs.
    static std::vector<LogWithKey> FromLegacy(std::string_view msg);
};

inline std::string LogWithKeyG(std::string_view msg, std::string_view key) {
    return LogWithKey::ToLegacy({{std::string(key), std::string(msg)}});
}

}  // namespace Vellmoor

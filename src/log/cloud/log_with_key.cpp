/*
 * Writes named fields into a log line and reads them back. ToLegacy wraps them in marks, so that
 * days with 12 becomes "☸→✄days✄12✄←☸"; FromLegacy takes that apart and joins the text around it
 * into one "msg".
 */
#include "log/cloud/log_with_key.h"

#include <algorithm>
#include <optional>

#include "base/utf8.h"

namespace Vellmoor {

namespace {

constexpr std::string_view head = "☸→", tail = "←☸", split = "✄";

bool IsBlank(std::string_view text) {
    return Trim(text).empty();
}

bool IsKey(std::string_view key) {
    return key.size() <= 15 && std::ranges::all_of(key, [](char c) { return c >= 'a' && c <= 'z'; });
}

std::optional<std::vector<LogWithKey>> TakeApart(std::string_view line) {
    auto begin = line.find(head), end = line.find(tail);
    if (begin == line.npos || end == line.npos || end < begin) return std::nullopt;
    auto parts = Split(line.substr(begin, end + tail.size() - begin), split);
    // Head and tail are a part each and every field adds two, so a sound block has an even number.
    if (parts.size() % 2 != 0) return std::nullopt;

    std::vector<LogWithKey> pairs;
    std::string text;
    for (size_t i = 1; i + 2 < parts.size(); i += 2) {
        if (!IsKey(parts[i])) return std::nullopt;
        // Held back, because text around the block still has to be joined to it.
        if (parts[i] == "msg")
            text = parts[i + 1];
        else if (!parts[i + 1].empty())
            pairs.push_back({parts[i], parts[i + 1]});
    }
    // With "到达" behind a block that holds only a city, the result is the city and then "msg" with
    // "到达".
    auto before = line.substr(0, begin), after = line.substr(end + tail.size());
    if (!IsBlank(before)) text.insert(0, before);
    if (!IsBlank(after)) text += after;
    if (!IsBlank(text)) pairs.push_back({"msg", text});
    return pairs;
}

}  // namespace

std::string LogWithKey::ToLegacy(const std::vector<LogWithKey>& args) {
    std::string text;
    for (const auto& [key, value] : args) {
        if (IsBlank(key) || IsBlank(value)) continue;
        // A split mark inside a key or value would shift all later parts, so it is written as "x".
        for (const auto& part : {key, value}) text.append(split).append(Replaced(part, split, "x"));
    }
    if (text.empty()) return "";
    return std::string(head).append(text).append(split).append(tail);
}

std::vector<LogWithKey> LogWithKey::FromLegacy(std::string_view msg) {
    if (IsBlank(msg)) return {};
    if (auto pairs = TakeApart(msg)) return *std::move(pairs);
    return {{"msg", std::string(msg)}};
}

}  // namespace Vellmoor

// The lines of a cell or a script. An empty text has none:
//     for (const auto& line : Lines(feature.workAdd)) AddWork(location, line);
#pragma once

#include "base/utf8.h"

namespace Vellmoor {

inline std::vector<std::string> Lines(std::string_view text) {
    return text.empty() ? std::vector<std::string>() : Split(text, "\n");
}

inline void AddLines(std::vector<std::string>& lines, std::string_view text) {
    for (auto& line : Lines(text)) lines.push_back(std::move(line));
}

}  // namespace Vellmoor

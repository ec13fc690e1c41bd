/*
 * Takes the texts of the first line whose conditions hold, or the fallback as a single text, and
 * lets the ten-day period choose among them.
 */
#include "world/text_now.h"

#include "base/lines.h"
#include "script/conditions.h"
#include "world/calendar.h"

namespace Vellmoor {

std::vector<std::string> TextsNow(std::string_view lines, std::string_view otherwise) {
    for (const auto& line : Lines(lines)) {
        auto texts = Split(line, "#");
        auto conditions = texts.front();
        texts.erase(texts.begin());
        if (JudgeConditionList(CreateConditionList(conditions, '&'))) return texts;
    }
    return {std::string(otherwise)};
}

std::string TextNow(std::string_view lines, std::string_view otherwise) {
    constexpr int periodsOfMonth = 3;
    auto texts = TextsNow(lines, otherwise);
    // Grows by one each period and by three each month: 4 and 1 give 13, which picks the second of
    // two texts.
    auto period = static_cast<size_t>(GameMonth() * periodsOfMonth + GameXun());
    return texts[period % texts.size()];
}

}  // namespace Vellmoor

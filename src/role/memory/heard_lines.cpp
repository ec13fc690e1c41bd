/*
 * Keeps one text for each line heard, the day and the speaker with a comma between them, under the
 * kind's prefix in KeyValues.
 */
#include "role/memory/heard_lines.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

HeardLines::Last HeardLines::LastOf(std::string_view line) const {
    auto parts = Split(GameRuntimeData::Instance()->KeyValues->Get(std::string(kind_).append(line)), ",");
    // A line never heard has no such pair, so it comes back with day 0.
    if (parts.size() != 2) return {};
    return {ParseInt(parts[0]).value_or(0), parts[1]};
}

bool HeardLines::IsStillKnown(std::string_view line, int today) const {
    constexpr int year = 360;
    int day = LastOf(line).day;
    // Heard on day 100, a line is known through day 459 and new again on day 460.
    return day > 0 && today - day < year;
}

void HeardLines::Remember(std::string_view line, int day, std::string_view from) const {
    GameRuntimeData::Instance()->KeyValues->Set(std::string(kind_).append(line),
                                                Text(std::to_string(day) + "," + std::string(from)));
}

}  // namespace Vellmoor

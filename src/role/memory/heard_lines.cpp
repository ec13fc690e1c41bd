#include "role/memory/heard_lines.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

HeardLines::Last HeardLines::LastOf(std::string_view line) const {
    auto parts = Split(GameRuntimeData::Instance()->KeyValues->Get(std::string(kind_).append(line)), ",");
    if (parts.size() != 2) return {};
    return {ParseInt(parts[0]).value_or(0), parts[1]};
}

void HeardLines::Remember(std::string_view line, int day, std::string_view from) const {
    GameRuntimeData::Instance()->KeyValues->Set(std::string(kind_).append(line),
                                                Text(std::to_string(day) + "," + std::string(from)));
}

}  // namespace Vellmoor

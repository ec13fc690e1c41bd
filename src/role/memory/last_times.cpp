/*
 * Keeps in the running game's key-value store the day on which a thing last came up, under the
 * kind's prefix plus the thing. Remember writes "day" or "day,from", Of takes either apart again,
 * and HasRested judges by that day.
 */
#include "role/memory/last_times.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

void LastTimes::Remember(std::string_view thing, int day, std::string_view from) const {
    auto key = std::string(kind_).append(thing);
    auto& keyValues = *GameRuntimeData::Instance()->KeyValues;
    if (from.empty()) return keyValues.Set(key, day);
    keyValues.Set(key, Text(std::to_string(day) + "," + std::string(from)));
}

LastTimes::Last LastTimes::Of(std::string_view thing) const {
    auto parts = Split(GameRuntimeData::Instance()->KeyValues->Get(std::string(kind_).append(thing)), ",");
    // An absent entry or one without a source gives fewer than two parts; padded, both indexes
    // exist.
    parts.resize(2);
    return {ParseInt(parts[0]).value_or(0), parts[1]};
}

bool LastTimes::HasRested(std::string_view thing, int days, int today) const {
    int last = Of(thing).day;
    return last == 0 || last + days <= today;
}

}  // namespace Vellmoor

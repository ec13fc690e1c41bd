/*
 * Collects the rows with the given beginning, asks for the one whose last day lies furthest back,
 * and notes today for it before handing it out, so that repeated calls move on through the rows.
 */
#include "role/memory/lines_in_turn.h"

#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/memory/last_times.h"
#include "role/tables/simple_behavior_event_table.h"

namespace Vellmoor {

Row<SimpleBehaviorEventTable> NextInTurn(std::string_view beginning) {
    RandomElementSets lines{std::string(beginning)};
    for (const auto& row : ConfigTable::GetAll<SimpleBehaviorEventTable>())
        if (row->key.starts_with(beginning)) lines.AddElment(row->key, row->key, 1);
    auto told = LastTimes::Lived();
    auto next = lines.GetLongestAgo([&](const std::string& key) { return told.Of(key).day; });
    if (!next) return nullptr;
    // Has to go under the same kind that is read above, else the choice would never move on.
    told.Remember(next->key, GameRuntimeData::Instance()->CurrentGameTime->InDays());
    return ConfigTable::Get<SimpleBehaviorEventTable>(next->key);
}

}  // namespace Vellmoor

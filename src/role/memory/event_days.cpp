/*
 * Notes the day of each event in the game's KeyValues, under the kind's prefix and the event's
 * name, so that the kinds share one store without mixing.
 */
#include "role/memory/event_days.h"

#include "base/numbers.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor {

void EventDays::Remember(std::string_view event, int day) const {
    GameRuntimeData::Instance()->KeyValues->Set(std::string(kind_).append(event), day);
}

int EventDays::Last(std::string_view event) const {
    return ParseInt(GameRuntimeData::Instance()->KeyValues->Get(std::string(kind_).append(event)))
        .value_or(0);
}

bool EventDays::HasRested(std::string_view event, int days, int today) const {
    int last = Last(event);
    // Last lived on day 100, with 30 days of rest, it is ready again from day 130 on.
    return last == 0 || last + days <= today;
}

}  // namespace Vellmoor

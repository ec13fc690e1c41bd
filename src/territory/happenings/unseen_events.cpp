/*
 * Tells whether passing events at the places in sight have been looked at. The keys of the seen
 * ones lie as lines of one text in the game's KeyValues. The HasUnseenEvent functions compare the
 * events shown now with that text, and SeeEventsAt writes it anew.
 */
#include "territory/happenings/unseen_events.h"

#include <algorithm>

#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "places/location_interactions.h"
#include "places/places_in_sight.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

constexpr char seenEvents[] = "SeenHallvarEvents";

using Event = Shared<TerritoryLocationInteractionSP>;

std::vector<Event> EventsAt(const TerritoryLocationSP& place) {
    std::vector<Event> events;
    for (const auto& interaction : place.InteractionTables) {
        auto row = interaction->Table();
        // Interactions with the retain mode Const don't count, even if their type is Event.
        bool isEvent = row && row->TableType() == InteractionTableType::Event &&
                       row->RetainMode() != InteractionRetainModeType::Const;
        if (isEvent && IsInteractionShown(*interaction)) events.push_back(interaction);
    }
    return events;
}

std::vector<std::string> KeysOfEventsAt(const TerritoryLocationSP& place) {
    std::vector<std::string> keys;
    // EventsAt lets through only interactions that have a row, so the row is read here without
    // another check.
    for (const auto& event : EventsAt(place)) keys.push_back(event->Table()->key);
    return keys;
}

std::vector<std::string> SeenEvents() {
    return Lines(GameRuntimeData::Instance()->KeyValues->GetOrInit<Text>(seenEvents, Text()));
}

}  // namespace

bool HasUnseenEvent(const TerritoryLocationSP& place) {
    auto seen = SeenEvents();
    return std::ranges::any_of(KeysOfEventsAt(place), [&](const std::string& event) {
        return std::ranges::find(seen, event) == seen.end();
    });
}

bool HasUnseenEvent() {
    return std::ranges::any_of(PlacesInSight(), [](const auto& place) { return HasUnseenEvent(*place); });
}

void SeeEventsAt(const TerritoryLocationSP& place) {
    // The new list starts with this place's events, seen before or not. If a, b and c were known,
    // only b is still shown elsewhere and d is shown here, then d and b are stored.
    auto before = SeenEvents(), seen = KeysOfEventsAt(place);
    for (const auto& other : PlacesInSight()) {  // what is over is forgotten, and new when it comes again
        for (const auto& event : KeysOfEventsAt(*other)) {
            bool isKnown = std::ranges::find(before, event) != before.end();
            // The second search keeps a key from being stored twice when it is shown at several
            // places.
            if (isKnown && std::ranges::find(seen, event) == seen.end()) seen.push_back(event);
        }
    }
    GameRuntimeData::Instance()->KeyValues->Set(seenEvents, Text(Join(seen, "\n")));
}

}  // namespace Vellmoor

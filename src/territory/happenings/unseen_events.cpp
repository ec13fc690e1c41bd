#include "territory/happenings/unseen_events.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "game/records/game_runtime_data.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/places/game_territory_system.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

constexpr char seenEvents[] = "SeenHallvarEvents";

std::vector<std::string> PresentEvents() {
    std::vector<std::string> events;
    for (const auto& place : System<GameTerritorySystem>().GetHallvarLocationList()) {
        for (const auto& interaction : place->InteractionTables) {
            auto row = interaction->Table();
            bool isEvent = row && row->TableType() == InteractionTableType::Event &&
                           row->RetainMode() != InteractionRetainModeType::Const;
            if (isEvent && IsInteractionShown(*interaction)) events.push_back(row->key);
        }
    }
    return events;
}

}  // namespace

bool HasUnseenEvent() {
    auto seen = Lines(GameRuntimeData::Instance()->KeyValues->GetOrInit<Text>(seenEvents, Text()));
    return std::ranges::any_of(PresentEvents(), [&](const std::string& event) {
        return std::ranges::find(seen, event) == seen.end();
    });
}

void SeeAllEvents() {
    GameRuntimeData::Instance()->KeyValues->Set(seenEvents, Text(Join(PresentEvents(), "\n")));
}

}  // namespace Vellmoor

/*
 * Finds the interactions at the places in sight that bring points to one explore tree. LeadsTo
 * builds the text that such a gain must contain, and TellsOf follows a row's script to its story
 * and looks for that text in the story's feedback.
 */
#include "territory/happenings/leads.h"

#include "adventure/tables/story_event_construction.h"
#include "persist/tables/config_table.h"
#include "places/places_in_sight.h"
#include "script/script_values.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

// "RunAVGStory:夜里的船歌", and that scene gives points for the tree.
bool TellsOf(const TerritoryLocationInteractionTable& row, const std::string& gain) {
    auto [command, key] = CutAt(row.configScripts, ':');
    if (command != "RunAVGStory") return false;
    auto scene = ConfigTable::Get<StoryEventConstruction>(key);
    return scene && scene->feedbackScripts.find(gain) != std::string::npos;
}

}  // namespace

std::vector<Lead> LeadsTo(std::string_view exploreTree) {
    // Comma and plus belong to the match: for the tree "a" it is "ChangeExplorePoint:a,+", so
    // neither the tree "ab" nor a change with a minus counts.
    auto gain = "ChangeExplorePoint:" + std::string(exploreTree) + ",+";
    std::vector<Lead> leads;
    for (const auto& place : PlacesInSight()) {
        for (const auto& interaction : place->InteractionTables) {
            auto row = interaction->Table();
            if (row && IsInteractionShown(*interaction) && TellsOf(*row, gain))
                leads.push_back({place, row->title});
        }
    }
    return leads;
}

}  // namespace Vellmoor

/*
 * Plays one visit at home: it goes through the places in sight, takes the open steps of strategy
 * interactions, and does the one-time interactions that lead to a campaign. After whatever it
 * begins it waits until the story system is all over, so the next thing starts only then. The
 * reader of scenes lives as long as GoOn runs, and answers for all of them.
 */
#include "round/developers/unseen_campaigns.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "places/game_territory_system.h"
#include "places/places_in_sight.h"
#include "round/developers/unseen_scenes.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/campaign_steps.h"
#include "story/game_avg_system.h"
#include "territory/happenings/interaction_execution.h"
#include "territory/records/territory_location_interaction_sp.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/territory_location_interaction_table.h"

namespace Vellmoor {

namespace {

// Whoever has eaten from the great pot thinks of the fort across the river.
bool LeadsToCampaign(const TerritoryLocationInteractionTable& row) {
    constexpr std::string_view chapter = "碗筷·", itsBeginning = "殿前的脚印";
    bool comesOnce = row.HappenMode() == "DoOne";
    return comesOnce && (row.key == itsBeginning || row.key.starts_with(chapter));
}

// A carriage costs nothing.
void DriveEverywhere() {
    for (const auto& group : System<GameTerritorySystem>().GetTerritoryLocationGroupHallvarZhouBian()) {
        if (group->State == TerritoryLocationGroupState::Discovery) LetCarriageDriveTo(*group, true);
    }
}

engine::Until SceneIsOver() {
    return engine::Until([] { return System<GameAVGSystem>().IsAllOver(); });
}

}  // namespace

engine::Routine UnseenCampaigns::GoOn() {
    UnseenScenes scenes(UnseenScenes::Likes::Fights);
    System<GameTerritorySystem>().SetCurrentEnterScene("");
    // Comes before PlacesInSight, which is asked only once: what a carriage opens later would be
    // missed on this visit.
    DriveEverywhere();
    for (const auto& place : PlacesInSight()) {
        auto there = place->InteractionTables.Get();  // what is done may go
        for (const auto& interaction : there) {
            // Asked right before its turn, since an interaction done earlier in the loop may have
            // changed the answer.
            if (!IsInteractionShown(*interaction) || !CanDoInteraction(*interaction)) continue;
            auto row = interaction->Table();
            if (row->TableType() == InteractionTableType::Strategy) co_await TakeSteps(*row);
            if (!LeadsToCampaign(*row)) continue;
            DoInteraction(place, interaction);
            co_await SceneIsOver();
        }
    }
}

engine::Routine UnseenCampaigns::TakeSteps(const TerritoryLocationInteractionTable& campaign) {
    // The first line is the tree's key, the second what opens it. The second is read only while no
    // such tree is there.
    auto treeAndRoot = Split(campaign.configScripts, "\n");
    if (!GetStrategyTree(treeAndRoot.at(0))) OpenStrategyTree(treeAndRoot.at(1));
    auto tree = GetStrategyTree(treeAndRoot[0]);
    for (const auto& step : TreeNodes(*tree)) {
        // Judged step by step, so one that an earlier step has opened can still be taken on the
        // same visit if it comes later in the list.
        if (!CanBeginStep(*tree, *step)) continue;
        BeginStep(*tree, *step);
        co_await SceneIsOver();
        // Begun isn't won: a step counts only if its node is Open once the scene is over.
        if (GetNodeState(*tree, step->nodeKey) == NodeState::Open) ++steps;
    }
}

}  // namespace Vellmoor

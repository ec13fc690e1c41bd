/*
 * Plays a day on the adventure map by answering in place of the windows. SpendDay first sets up
 * the answers for scenes, cards, errands and raids, then begins the day and meets one interaction
 * after another. The answers last until that routine ends, so what Begin and each meeting ask
 * finds them. Errands and raids are both manned by fitness, and each adds to its count.
 */
#include "round/developers/unseen_road.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"
#include "adventure/map/map_requests.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/stories/live_story.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/leader.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "round/day_on_the_road.h"
#include "round/developers/fit_people.h"
#include "round/developers/meanwhile.h"
#include "round/developers/unseen_scenes.h"

namespace Vellmoor {

namespace {

// He sees it, and nobody has met it yet.
bool Waits(const XXMapInteractionSP& interaction) {
    if (interaction.InteractionState != XXMapInteractionState::Running) return false;
    // A Role can be met wherever it is; any other type needs a start location that is opened.
    return TypeOf(interaction) == XXMapInteractionType::Role || IsOpened(interaction.StartLocation.Get());
}

}  // namespace

engine::Routine UnseenRoad::SpendDay() {
    UnseenScenes scenes(UnseenScenes::Likes::Fights);
    Meanwhile<LiveStory> cards([](const LiveStory&) { return StoryEnd::GoesOn; });
    Meanwhile<ConfirmXXMapInteraction> errands(
        [this](const ConfirmXXMapInteraction& asked) { return SendOnErrand(*asked.interaction); });
    Meanwhile<DefendXXMapLocation> defence(
        [this](const DefendXXMapLocation& asked) { return Defend(asked.raid); });
    co_await DayOnTheRoad::Begin();
    co_await MeetWhoeverWaits();
}

engine::Routine UnseenRoad::MeetWhoeverWaits() {
    auto today = System<XingXiaGoSystem>().GetXXMapInteractions();  // each meeting may change them
    for (const auto& interaction : today) {
        // The list is from before the first meeting, so the state is looked at again right before
        // each one.
        if (Waits(*interaction)) co_await DayOnTheRoad::Meet(interaction);
    }
}

// The leader goes where nobody has to be sent. No answer where nobody can go.
std::optional<UnseenRoad::Roles> UnseenRoad::SendOnErrand(const XXMapInteractionSP& interaction) {
    auto row = TableOf(interaction);
    // An empty list is an answer here, and differs from nullopt: nobody is needed, as against
    // nobody being free. Neither counts as an errand.
    if (!row || row->DispatchWorkersCount() < 1) return Roles();
    auto free = System<XiaKeSystem>().GetCanDoInteractionMembers(row->Execution());
    std::erase(free, Leader());
    auto sent = FittestOf(free, row->DispatchWorkersCount());
    if (sent.empty()) return std::nullopt;
    ++errands;
    return sent;
}

// Whoever comes to help pays for the way.
std::optional<UnseenRoad::Roles> UnseenRoad::Defend(const Raid& raid) {
    constexpr int mostHelpers = 3;
    auto ours = raid.defenders;
    // The search asks for one point more than a helper pays: at a cost of 2 it asks for 3.
    auto free = System<XiaKeSystem>().GetCanDoInteractionMembers(raid.supportCost + 1);
    // Without this somebody who defends already could be chosen again and stand in the list twice.
    std::erase_if(free, [&](const auto& role) { return std::ranges::count(ours, role) > 0; });
    for (const auto& helper : FittestOf(free, mostHelpers)) {
        XiaKeExtension::ChangeXiaKeExecution(*helper, -raid.supportCost, false);
        // Each goes to the front, so the last helper chosen heads the list, and those who were
        // there come after all helpers.
        ours.insert(ours.begin(), helper);
    }
    ++raids;
    return ours;
}

}  // namespace Vellmoor

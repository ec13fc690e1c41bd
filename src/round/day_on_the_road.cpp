/*
 * Plays a day on the map as a chain of coroutines: what can't wait comes first, in three loops,
 * and then the day itself is lived. Each loop asks anew for what is due after it has dealt with
 * the last, so a pass has to take its own item out of that search, or the loop wouldn't end. Begin
 * and the loops share no variables; what they hand on lies in the map, the calendar and the saves.
 * Meet serves both the sudden events and whoever calls it from outside.
 */
#include "round/day_on_the_road.h"

#include "adventure/map/days_on_the_map.h"
#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/map_requests.h"
#include "adventure/map/scene_on_the_road.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/live_story.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_events.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "battle/fight.h"
#include "game/leader.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "round/passing_time.h"
#include "sect/hallvar_system.h"
#include "story/auto_save.h"
#include "story/game_avg_system.h"
#include "world/calendar.h"

namespace Vellmoor::DayOnTheRoad {

using engine::Routine;

namespace {

XingXiaGoSystem& Map() {
    return System<XingXiaGoSystem>();
}

// Gives the first passive event of today that hasn't lost its efficacy. Null ends the loop in
// MeetSuddenEvents.
XingXiaGoSystem::Interaction SuddenEventOfToday() {
    for (const auto& interaction : Map().GetXXMapInteractions()) {
        if (TypeOf(*interaction) == XXMapInteractionType::PassiveEvent && HappensToday(*interaction) &&
            interaction->InteractionState != XXMapInteractionState::LoseEfficacy)
            return interaction;
    }
    return nullptr;
}

engine::RoutineOf<bool> FightOff(Raid raid, std::vector<Shared<RoleSP>> ours) {
    auto report = co_await Ask(Fight{.field = raid.battleConfig,
                                     .level = System<HallvarSystem>().GetShengWangLv(),
                                     .ours = ours,
                                     .theirs = raid.raiders});
    // A fight that gives no report counts as lost.
    co_return report && report->isWon;
}

Routine MeetRaids() {
    while (auto raid = RaidOf(GameDay())) {
        auto ours = co_await Ask(DefendXXMapLocation{*raid});
        bool isWon = false;
        // Nobody to defend means no fight: isWon stays false, and the raid still ends below, as a
        // lost one.
        if (ours && !ours->empty()) {
            isWon = co_await FightOff(*raid, *ours);
        }
        EndRaid(*raid, isWon);
        AutoSave();
    }
}

Routine MeetSuddenEvents() {
    while (auto event = SuddenEventOfToday()) {
        event->InteractionState = XXMapInteractionState::Running;
        co_await Meet(event);
        // Set even if Meet came back early because nobody could be sent. Otherwise
        // SuddenEventOfToday would find the same event again.
        event->InteractionState = XXMapInteractionState::LoseEfficacy;
    }
}

Routine LiveOnCards(Shared<XXStoryEventSP> event) {
    auto end = co_await Ask(LiveStory{event, Leader()});
    // Taken off the calendar before the branch, so that the story isn't due again, whichever way
    // it ended.
    StoryCalendar::Remove(event);
    if (end == StoryEnd::LeadsAway) {
        GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
        co_await engine::Completion();  // the day is lived when he is back
    }
    AutoSave();
}

Routine MeetWhoHasPlannedIt() {
    while (auto event = StoryCalendar::DueFor(Leader())) {
        if (!StoryEvents::IsScene(*StoryEventConstruction::GetStoryEvent(event->Key.Get()))) {
            co_await LiveOnCards(event);
            continue;
        }
        // The callback holds event by reference. Both live in the coroutine's frame until this
        // pass ends, so they outlast the wait below.
        SceneOnTheRoad scene(event->Key.Get(), [&] { StoryCalendar::Remove(event); });
        System<GameAVGSystem>().RunAVGStory(event->Key.Get(), nullptr);
        // A story that is off right after its start will not end the scene, and the wait below
        // would never be over.
        if (System<GameAVGSystem>().CurrentState() == AVGSystemState::OFF) scene.End();  // its row is broken
        co_await engine::Until([&] { return scene.IsOver() && System<GameAVGSystem>().IsAllOver(); });
        AutoSave();
    }
}

}  // namespace

Routine Begin() {
    // A local of the coroutine, so the hold lasts through all the waits below, until the day is
    // done.
    auto hold = System<MapClock>().Hold();
    co_await MeetRaids();
    co_await MeetSuddenEvents();
    co_await MeetWhoHasPlannedIt();
    Map().UpdateXXMapInteraction();
    co_await LiveToday();
    if (IsLastDayOfXun()) MapDays::ReportTenDays();
    AutoSave();  // whoever is thrown out finds the same day
}

Routine Meet(Shared<XXMapInteractionSP> interaction) {
    auto row = TableOf(*interaction);
    auto who = co_await Ask(ConfirmXXMapInteraction{interaction});
    if (!who || !row) co_return;
    // Where others go along, they speak for themselves.
    std::ranges::sort(*who, {}, [](const auto& role) { return role == Leader(); });
    // Paid before the interaction runs, and by each who goes: a row with Execution 2 changes
    // everyone by -2.
    for (const auto& role : *who) XiaKeExtension::ChangeXiaKeExecution(*role, -row->Execution(), false);
    SceneOnTheRoad scene(StoryOf(*row), [] { Map().FinishInteraction(); });
    // If the interaction doesn't start, the scene is ended by hand, or the wait for it would go on
    // forever.
    if (!Map().ExecuteInteraction(interaction, *who)) scene.End();
    co_await engine::Until([&] { return scene.IsOver() && System<GameAVGSystem>().IsAllOver(); });
    AutoSave();
}

}  // namespace Vellmoor::DayOnTheRoad

#include "app/flow/modes/map/xing_xia_go_time_pass_procedure.h"

#include "adventure/map/days_on_the_map.h"
#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/scene_on_the_road.h"
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/live_story.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_events.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/map/next_period.h"
#include "app/loading/game_loading_state.h"
#include "battle/fight.h"
#include "engine/loop/clock.h"
#include "game/leader.h"
#include "role/condition/execution_points.h"
#include "role/records/role_sp.h"
#include "round/passing_time.h"
#include "sect/hallvar_system.h"
#include "story/auto_save.h"
#include "story/game_avg_system.h"
#include "world/calendar.h"

namespace Vellmoor {

using engine::Routine;

namespace {

XingXiaGoSystem& Map() {
    return System<XingXiaGoSystem>();
}
MapClock& Clock() {
    return System<MapClock>();
}

// What waits where he has touched, in the order in which it lies there.
XingXiaGoSystem::Interactions MatchTriggerInteractions(const XXMapTouch& touch) {
    XingXiaGoSystem::Interactions found;
    for (const auto& trigger : touch.triggers) {
        if (auto met = trigger.type == "Role" ? Map().GetXXMapInteraction(trigger.key) : nullptr)
            found.push_back(met);
        for (const auto& location : trigger.locationKeys)
            std::ranges::copy(Map().GetLocationInteractions(location), std::back_inserter(found));
    }
    return found;
}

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
    co_return report && report->isWon;
}

}  // namespace

void XingXiaGoTimePassProcedure::OnEnter() {
    life_ = std::make_shared<char>();
    Listen<XXMapTouch>(life_, [this](const auto& touch) { OnTouch(touch); });
    days_ = engine::StartRoutine(PassXun());
}

void XingXiaGoTimePassProcedure::StopAll() {
    life_ = nullptr;
    touch_.Stop();
    days_.Stop();
}

Routine XingXiaGoTimePassProcedure::PassXun() {
    for (;; BeginNextDay()) {
        if (!IsTodayLived()) co_await BeginDay();
        if (IsLastDayOfXun()) break;
        co_await LetTimePass();
    }
    co_await Ask(OfferWayHome());  // until then he may still meet whoever waits there
    MapDays::ComeHome();
    EndXun();
    GoHomeOrOn();
}

Routine XingXiaGoTimePassProcedure::BeginDay() {
    auto hold = Clock().Hold();
    co_await MeetRaids();
    co_await MeetSuddenEvents();
    co_await MeetWhoHasPlannedIt();
    Map().UpdateXXMapInteraction();
    co_await LiveToday();
    if (IsLastDayOfXun()) MapDays::ReportTenDays();
    AutoSave();  // whoever is thrown out finds the same day
}

Routine XingXiaGoTimePassProcedure::MeetRaids() {
    while (auto raid = RaidOf(GameDay())) {
        auto ours = co_await Ask(DefendXXMapLocation{*raid});
        bool isWon = false;
        if (ours && !ours->empty()) {
            isWon = co_await FightOff(*raid, *ours);
        }
        EndRaid(*raid, isWon);
        AutoSave();
    }
}

Routine XingXiaGoTimePassProcedure::MeetSuddenEvents() {
    while (auto event = SuddenEventOfToday()) {
        event->InteractionState = XXMapInteractionState::Running;
        co_await Meet(event);
        event->InteractionState = XXMapInteractionState::LoseEfficacy;
    }
}

Routine XingXiaGoTimePassProcedure::MeetWhoHasPlannedIt() {
    while (auto event = StoryCalendar::DueFor(Leader())) {
        if (!StoryEvents::IsScene(*StoryEventConstruction::GetStoryEvent(event->Key.Get()))) {
            co_await LiveOnCards(event);
            continue;
        }
        SceneOnTheRoad scene(event->Key.Get(), [&] { StoryCalendar::Remove(event); });
        System<GameAVGSystem>().RunAVGStory(event->Key.Get(), nullptr);
        if (System<GameAVGSystem>().CurrentState() == AVGSystemState::OFF) scene.End();  // its row is broken
        co_await engine::Until([&] { return scene.IsOver() && System<GameAVGSystem>().IsAllOver(); });
        AutoSave();
    }
}

Routine XingXiaGoTimePassProcedure::LiveOnCards(Shared<XXStoryEventSP> event) {
    auto end = co_await Ask(LiveStory{event, Leader()});
    StoryCalendar::Remove(event);
    if (end == StoryEnd::LeadsAway) {
        GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
        co_await engine::Completion();  // the day is lived when he is back
    }
    AutoSave();
}

Routine XingXiaGoTimePassProcedure::LetTimePass() {
    while (!Clock().IsDayOver()) {
        co_await engine::NextFrame();
        Clock().Pass(engine::TheClock().FrameTime());
    }
}

void XingXiaGoTimePassProcedure::OnTouch(const XXMapTouch& touch) {
    if (!Clock().IsHeld()) touch_ = engine::StartRoutine(AnswerTouch(touch));
}

Routine XingXiaGoTimePassProcedure::AnswerTouch(XXMapTouch touch) {
    auto found = MatchTriggerInteractions(touch);
    if (found.empty()) co_return;
    auto hold = Clock().Hold();
    auto chosen = found.front();
    if (found.size() > 1 || touch.triggers.size() > 1) {
        auto key = co_await Ask(SelectXXMapInteraction{found});
        chosen = key ? Map().GetXXMapInteraction(*key) : nullptr;
    }
    if (!chosen) co_return;
    if (TypeOf(*chosen) == XXMapInteractionType::Role) {
        auto isMet = co_await Ask(ShowWayOfXXMapInteraction{chosen});
        if (!isMet.value_or(false)) co_return;
    }
    co_await Meet(chosen);
}

Routine XingXiaGoTimePassProcedure::Meet(Shared<XXMapInteractionSP> interaction) {
    auto row = TableOf(*interaction);
    auto who = co_await Ask(ConfirmXXMapInteraction{interaction});
    if (!who || !row) co_return;
    // Where others go along, they speak for themselves.
    std::ranges::sort(*who, {}, [](const auto& role) { return role == Leader(); });
    for (const auto& role : *who) XiaKeExtension::ChangeXiaKeExecution(*role, -row->Execution(), false);
    SceneOnTheRoad scene(StoryOf(*row), [] { Map().FinishInteraction(); });
    if (!Map().ExecuteInteraction(interaction, *who)) scene.End();
    co_await engine::Until([&] { return scene.IsOver() && System<GameAVGSystem>().IsAllOver(); });
    AutoSave();
}

}  // namespace Vellmoor

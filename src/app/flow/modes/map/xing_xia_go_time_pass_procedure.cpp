/*
 * Runs two routines side by side: days_ passes through the period, touch_ answers what the player
 * touches. They share the MapClock: LetTimePass moves it on frame by frame, and while AnswerTouch
 * holds it, OnTouch starts no second answer. StopAll ends the listener and both routines.
 */
#include "app/flow/modes/map/xing_xia_go_time_pass_procedure.h"

#include "adventure/map/days_on_the_map.h"
#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/xingxia_go_system.h"
#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/map/next_period.h"
#include "engine/loop/clock.h"
#include "round/day_on_the_road.h"
#include "round/passing_time.h"
#include "ui/framework/manager/zr_ui_manager.h"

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
        // Looks up a key for the type "Role" alone, but adds the locations of a trigger of
        // whatever type. A role that is found, with one location where two interactions lie, gives
        // three entries, the role first.
        if (auto met = trigger.type == "Role" ? Map().GetXXMapInteraction(trigger.key) : nullptr)
            found.push_back(met);
        for (const auto& location : trigger.locationKeys)
            std::ranges::copy(Map().GetLocationInteractions(location), std::back_inserter(found));
    }
    return found;
}

}  // namespace

void XingXiaGoTimePassProcedure::OnEnter() {
    // The listener is bound to this pointer, whose char has no meaning; StopAll lets go of it.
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
        if (!IsTodayLived()) co_await DayOnTheRoad::Begin();
        ZRUIManager::Instance().PassTouchOn();  // a large sect takes its time, and the map looks the same
        // Leaves before BeginNextDay, the step of the loop, so the date stays on the last day
        // until EndXun.
        if (IsLastDayOfXun()) break;
        co_await LetTimePass();
    }
    co_await Ask(OfferWayHome());  // until then he may still meet whoever waits there
    MapDays::ComeHome();
    EndXun();
    GoHomeOrOn();
}

Routine XingXiaGoTimePassProcedure::LetTimePass() {
    while (!Clock().IsDayOver()) {
        // Gives the frame back to the engine; without it the loop would block the game.
        co_await engine::NextFrame();
        Clock().Pass(engine::TheClock().FrameTime());
    }
}

void XingXiaGoTimePassProcedure::OnTouch(const XXMapTouch& touch) {
    if (!Clock().IsHeld()) touch_ = engine::StartRoutine(AnswerTouch(touch));
}

// Takes the touch by value, since the routine can outlast the message that OnTouch received by
// reference.
Routine XingXiaGoTimePassProcedure::AnswerTouch(XXMapTouch touch) {
    auto found = MatchTriggerInteractions(touch);
    if (found.empty()) co_return;
    // Taken after the check for an empty find, so that a touch on nothing doesn't hold the clock.
    // The variable lives until the routine returns, and so spans the player's answers.
    auto hold = Clock().Hold();
    auto chosen = found.front();
    // One find under one trigger is taken directly. One find under two triggers is still asked
    // about, as the touch was ambiguous.
    if (found.size() > 1 || touch.triggers.size() > 1) {
        auto key = co_await Ask(SelectXXMapInteraction{found});
        chosen = key ? Map().GetXXMapInteraction(*key) : nullptr;
    }
    if (!chosen) co_return;
    if (TypeOf(*chosen) == XXMapInteractionType::Role) {
        auto isMet = co_await Ask(ShowWayOfXXMapInteraction{chosen});
        // No answer counts as a refusal.
        if (!isMet.value_or(false)) co_return;
    }
    co_await DayOnTheRoad::Meet(chosen);
}

}  // namespace Vellmoor

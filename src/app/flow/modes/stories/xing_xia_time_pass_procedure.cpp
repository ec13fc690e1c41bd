/*
 * Runs the days of a story adventure as one routine held in days_: a day tells its due stories, is
 * lived by everybody, and then its clock runs to the next. The listeners only set wanted_ and
 * isTimeGoing_, which the clock loop picks up.
 */
#include "app/flow/modes/stories/xing_xia_time_pass_procedure.h"

#include "adventure/map/map_clock.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/live_story.h"
#include "adventure/stories/prepared_stories.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/xingxia_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/map/next_period.h"
#include "app/loading/game_loading_state.h"
#include "engine/loop/clock.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "round/passing_time.h"
#include "ui/framework/utility/detail_view_requests.h"

namespace Vellmoor {

using engine::Routine;

void XingXiaTimePassProcedure::OnEnter() {
    life_ = std::make_shared<char>();
    Listen<RunPrepareStory>(life_, [this](const auto& asked) { wanted_ = asked.key; });
    Listen<XingXiaTimeProgressPause>(life_, [this](const auto&) { isTimeGoing_ = false; });
    Listen<XingXiaTimeProgressGo>(life_, [this](const auto&) { isTimeGoing_ = true; });
    days_ = engine::StartRoutine(PassXun());
}

void XingXiaTimePassProcedure::Stop() {
    life_ = nullptr;
    days_.Stop();
}

Routine XingXiaTimePassProcedure::PassXun() {
    // The step part runs only between days: the break on the last day skips it, so EndXun is
    // reached without another BeginNextDay.
    for (;; BeginNextDay(), PreparedStories::CountDown()) {
        co_await RunDay();
        if (IsLastDayOfXun()) break;
        co_await LetTimePass();
    }
    System<XingXiaSystem>().ClearCurrentStoryLine();
    StoryCalendar::Clear();
    EndXun();
    GoHomeOrOn();
}

Routine XingXiaTimePassProcedure::RunDay() {
    while (auto event = StoryCalendar::DueFor(nullptr)) {
        GameDebug::Log("正在触发行侠事件：" + event->Key);
        co_await Tell(event);
        StoryCalendar::Remove(event);
    }
    co_await LiveToday();
}

Routine XingXiaTimePassProcedure::Tell(Shared<XXStoryEventSP> head) {
    if (co_await Ask(LiveStory{head}) != StoryEnd::LeadsAway) co_return;
    // The removal in RunDay isn't reached on this path, so the event is taken off here, before the
    // status changes.
    StoryCalendar::Remove(head);
    GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
    // Nobody completes this completion, so the routine stays here until it is stopped and the day
    // doesn't go on during the change.
    co_await engine::Completion();
}

Routine XingXiaTimePassProcedure::LetTimePass() {
    for (float progress = 0; progress < 1; co_await engine::NextFrame()) {
        // The exchange empties wanted_ in the same step, so a request is taken up once. Progress
        // stands still while the story is told.
        if (auto prepared = PreparedStories::Take(std::exchange(wanted_, ""))) co_await Tell(prepared);
        // With a scale of 0.1 and frames of 0.02 seconds, each frame adds 0.002, so a day lasts
        // about 500 frames or ten seconds.
        if (isTimeGoing_)
            progress += engine::TheClock().FrameTime() * System<XingXiaSystem>().xingxiaTimePassScale;
        Vellmoor::Tell(XingXiaTimeProgressPass{progress});
    }
}

}  // namespace Vellmoor

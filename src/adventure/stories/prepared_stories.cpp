/*
 * Keeps a list of stories in the runtime data, each with the days it has left. Both forms of Add
 * work out a wait and go through Put; CountDown takes a day off each and sorts out those whose
 * time was up. What the row of such a story names as its sequel goes through FutureStories into
 * the calendar at once.
 */
#include "adventure/stories/prepared_stories.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/future_stories.h"
#include "adventure/stories/story_events.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/attribute_lines.h"

namespace Vellmoor::PreparedStories {

namespace {

auto& List() {
    return GameRuntimeData::Instance()->PrepareStoryEventList;
}

int32_t DaysOf(std::string_view story) {
    auto row = StoryEventConstruction::GetStoryEvent(story);
    return row ? AttributeLines(row->attributes).Number("WaiteTimes", 0) : 0;
}

void Put(std::string_view story, int32_t days, int32_t daysAtFirst) {
    auto event = StoryEvents::Make(story);
    event->Prepared = true;
    event->WaiteTimes = days;
    event->StarWaiteTimes = daysAtFirst;
    List().push_back(event);
}

void PlanWhatComesOf(const XXStoryEventSP& event) {
    auto row = StoryEventConstruction::GetStoryEvent(event.Key.Get());
    auto next = row ? AttributeLines(row->attributes).Argument("WaiteTimeOverStory", 0) : "";
    if (next.empty()) return;
    // Zero days means today, and the call after it moves the record straight into the calendar
    // instead of leaving it for the next period.
    FutureStories::Plan(next, 0);
    FutureStories::TakeThoseOfThisXun();
}

}  // namespace

void Add(std::string_view story) {
    int32_t days = std::max(1, DaysOf(story));
    Put(story, days, days);
}

void Add(std::string_view story, Sign sign, int32_t days, int32_t daysAtFirst) {
    // Plus and Minus count from the days in the row, not from those that a waiting event has left.
    // With 5 in the row, Minus 7 gives -2, which is raised to 1 below; daysAtFirst is stored as it
    // comes.
    int32_t wait = sign == Sign::Becomes ? days
                   : sign == Sign::Plus  ? DaysOf(story) + days
                   : sign == Sign::Minus ? DaysOf(story) - days
                                         : 0;
    Put(story, std::max(1, wait), daysAtFirst);
}

void CountDown() {
    std::vector<Shared<XXStoryEventSP>> over, waiting;
    // Sorted before the day is taken off: an event with 1 day left goes down to 0 and still lies
    // there, and leaves at the next call.
    for (const auto& event : List()) (event->WaiteTimes < 1 ? over : waiting).push_back(event);
    for (const auto& event : waiting) event->WaiteTimes -= 1;
    // The list is cut down before the sequels are planned, so whatever planning sets off no longer
    // finds the expired events in it.
    List() = waiting;
    for (const auto& event : over) PlanWhatComesOf(*event);
    over.empty() ? Tell(RefreshUIPrepareBoxs()) : Tell(InitUIPrepareBoxs());
}

const std::vector<Shared<XXStoryEventSP>>& All() {
    return List().Get();
}

Shared<XXStoryEventSP> Find(std::string_view story) {
    return FindByKey(List(), story);
}

Shared<XXStoryEventSP> Take(std::string_view story) {
    auto event = Find(story);
    List().Remove(event);
    return event;
}

}  // namespace Vellmoor::PreparedStories

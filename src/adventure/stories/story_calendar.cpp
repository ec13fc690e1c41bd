/*
 * Holds the stories of the current period in the runtime data, one line for each day that has
 * some. Add files an event under its day, DueFor picks one whose conditions fit, and Remove takes
 * it out again. Picking leaves the event where it is, so without Remove the same one can come up
 * again.
 */
#include "adventure/stories/story_calendar.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/story_events.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"
#include "game/settings/common_setting.h"
#include "world/calendar.h"

namespace Vellmoor::StoryCalendar {

namespace {

auto& Days() {
    return GameRuntimeData::Instance()->XXStoryDayLineList;
}

Shared<XXStoryDayLineSP> Line(int day) {
    return FindFirst(Days(), [&](const auto& line) { return line.Day == day; });
}

// Its row may have left the tables since it was planned.
void ForgetUnknown() {
    auto isUnknown = [](const auto& event) {
        return !StoryEventConstruction::GetStoryEvent(event->Key.Get());
    };
    // Asks first, so that Edit is called just for the lines that have something to lose.
    for (const auto& line : Days().Get())
        if (std::ranges::any_of(line->StoryEventList, isUnknown))
            std::erase_if(line->StoryEventList.Edit(), isUnknown);
}

}  // namespace

void Add(std::string_view story, int day) {
    auto line = Line(day);
    if (!line) {
        line = MakeShared<XXStoryDayLineSP>();
        line->Day = day;
        Days().push_back(line);
    }
    // The event carries the same day as its line; Remove relies on that to find the line again.
    line->StoryEventList.push_back(StoryEvents::Make(story, day));
    Tell(XingXiaStoryDayLineChange());
}

bool HasStoryOn(int day) {
    auto line = Line(day);
    return line && std::ranges::any_of(line->StoryEventList.Get(), [](const auto& event) {
               auto story = StoryEventConstruction::GetStoryEvent(event->Key.Get());
               // Nothing has been cleared out here, so a missing row has to be checked for. The
               // conditions are asked with no hero.
               return story && StoryMarks::FitsTo(*story, nullptr);
           });
}

Shared<XXStoryEventSP> DueFor(const Shared<RoleSP>& hero) {
    // Must come first: the loop below uses each row without checking that it is there.
    ForgetUnknown();
    for (const auto& line : Days().Get()) {
        // Earlier days pass as well, which is how a missed story gets another chance. The lines
        // stand in the order in which they were added, not sorted by day, and the first fitting
        // event wins.
        if (line->Day > GameDay()) continue;
        for (const auto& event : line->StoryEventList.Get()) {
            auto story = StoryEventConstruction::GetStoryEvent(event->Key.Get());
            if (CommonSetting::GM_STORY_HAPPEN_CONDITION_DISABLE || StoryMarks::FitsTo(*story, hero))
                return event;
        }
    }
    return nullptr;
}

void Remove(const Shared<XXStoryEventSP>& event) {
    if (auto line = Line(event->HappenDay)) std::erase(line->StoryEventList.Edit(), event);
    Tell(XingXiaStoryDayLineChange());
}

void Clear() {
    Days().clear();
}

}  // namespace Vellmoor::StoryCalendar

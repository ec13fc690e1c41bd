#include "adventure/road/encounters.h"

#include "adventure/future_stories.h"
#include "adventure/story_calendar.h"
#include "adventure/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "role/records/role_sp.h"
#include "script/script_values.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

RandomElementSets StoriesFor(const Shared<RoleSP>& leader) {
    auto all = RandomElementSets::CreateRandomElementSetsForElementSets("路上的奇遇");
    auto fitting = all;
    for (const auto& element : all.randomElenmentSets()) {
        auto story = StoryEventConstruction::GetStoryEvent(element->key);
        if (!story || !StoryMarks::MayHappenAgain(*story) || !StoryMarks::FitsTo(*story, leader))
            fitting.RemoveElement(element->key);
    }
    return fitting;
}

// Empty when there is nothing left.
std::string TakeRarest(RandomElementSets& stories) {
    int32_t fewest = std::numeric_limits<int32_t>::max();
    for (const auto& element : stories.randomElenmentSets())
        fewest = std::min(fewest, StoryMarks::TimesDone(element->key));
    std::set<std::string> known;
    for (const auto& element : stories.randomElenmentSets()) {
        if (StoryMarks::TimesDone(element->key) > fewest) known.insert(element->key);
    }
    auto drawn = stories.GetRandomElement(known);
    if (!drawn) return "";
    stories.RemoveElement(drawn->key);
    return drawn->key;
}

}  // namespace

void PlanEncountersOfXun(const Shared<RoleSP>& leader) {
    FutureStories::TakeThoseOfThisXun();
    auto days = RandomElementSets::CreateRandomElementSetsForElementSets("遇事的日子").GetRandomElement();
    auto stories = StoriesFor(leader);
    for (const auto& text : Split(days ? days->key : "", "#")) {
        int day = (GameXun() - 1) * 10 + ReadInt(text);
        auto story = StoryCalendar::HasStoryOn(day) ? "" : TakeRarest(stories);
        if (!story.empty()) StoryCalendar::Add(story, day);
    }
}

}  // namespace Vellmoor

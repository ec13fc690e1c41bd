#include "adventure/road/encounters.h"

#include "adventure/stories/future_stories.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "script/script_values.h"
#include "world/calendar.h"
#include "world/feasts.h"

namespace Vellmoor {

namespace {

// In 独木桥·又见 the old man of 独木桥 comes back.
std::string WhoIsMetIn(const std::string& story) {
    return story.substr(0, story.find("·"));
}

bool HasJustMet(const RoleSP& leader, const std::string& who) {
    constexpr int halfAYear = 180;
    return std::ranges::any_of(leader.BehaviorReportList.Get(), [&](const auto& report) {
        return Today() - XiaKeExtension::DayOf(*report) < halfAYear && WhoIsMetIn(report->Event.Get()) == who;
    });
}

RandomElementSets StoriesFor(const Shared<RoleSP>& leader, std::string_view set) {
    auto all = RandomElementSets::CreateRandomElementSetsForElementSets(set);
    auto fitting = all;
    for (const auto& element : all.randomElenmentSets()) {
        auto story = StoryEventConstruction::GetStoryEvent(element->key);
        if (!story || !StoryMarks::MayHappenAgain(*story) || !StoryMarks::FitsTo(*story, leader) ||
            HasJustMet(*leader, WhoIsMetIn(element->key)))
            fitting.RemoveElement(element->key);
    }
    return fitting;
}

// 0: never. Each has its place among the great days of his life.
int LastDay(const RoleSP& leader, const std::string& story) {
    int last = 0;
    for (const auto& report : leader.BehaviorReportList.Get())
        if (report->Event.Get() == story) last = XiaKeExtension::DayOf(*report);
    return last;
}

// Empty when nobody is left but those whom he remembers too well: better a quiet day.
std::string TakeNewest(RandomElementSets& stories, const RoleSP& leader) {
    auto drawn = stories.GetLongestAgo([&](const std::string& story) { return LastDay(leader, story); });
    if (!drawn) return "";
    stories.RemoveElement(drawn->key);
    return drawn->key;
}

std::vector<int> FreeDays() {
    auto drawn = RandomElementSets::CreateRandomElementSetsForElementSets("遇事的日子").GetRandomElement();
    std::vector<int> days;
    for (const auto& text : Split(drawn ? drawn->key : "", "#")) {
        int day = (GameXun() - 1) * 10 + ReadInt(text);
        if (!StoryCalendar::HasStoryOn(day) && FeastOn(GameMonth(), day).empty()) days.push_back(day);
    }
    return days;
}

}  // namespace

// On one of the days somebody draws his sword, as long as there is anybody left who would.
void PlanEncountersOfXun(const Shared<RoleSP>& leader) {
    FutureStories::TakeThoseOfThisXun();
    auto duels = StoriesFor(leader, "路上的刀剑"), stories = StoriesFor(leader, "路上的奇遇");
    auto days = FreeDays();
    SharedRandom().Shuffle(days);
    auto duel = days.empty() ? "" : TakeNewest(duels, *leader);
    for (int day : days) {
        auto story = duel.empty() ? TakeNewest(stories, *leader) : std::exchange(duel, "");
        if (!story.empty()) StoryCalendar::Add(story, day);
    }
}

}  // namespace Vellmoor

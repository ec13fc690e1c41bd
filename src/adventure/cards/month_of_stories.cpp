/*
 * Fills the days ahead with stories from three sources: dated events of the scenario, stories that
 * must come, and random draws. PlanStoriesAhead settles today's date first, since the planners
 * read the calendar, and then calls them in turn. Dated events go straight into StoryCalendar, the
 * others into FutureStories with a number of days. At the end FutureStories is told to take those
 * of the current ten days.
 */
#include "adventure/cards/month_of_stories.h"

#include <numeric>

#include "adventure/stories/future_stories.h"
#include "adventure/stories/sets_of_sets.h"
#include "adventure/stories/story_calendar.h"
#include "adventure/stories/story_marks.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/random.h"
#include "engine/platform/log.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/rounding.h"
#include "game/config/running_config.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "script/script_values.h"
#include "sect/standing/stability.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Type = StoryEventConstructionType;
using Story = Row<StoryEventConstruction>;

struct Days {
    int first, last;
    int Any() const { return SharedRandom().Integer(first, last); }
};

// The lists are those of the map, and not each of its events is a story.
Story MayCome(std::string_view key) {
    // Empty for an unknown key, a story that does not fit, or one that may not happen again;
    // callers simply pass over it.
    auto story = StoryEventConstruction::GetStoryEvent(key);
    return story && StoryMarks::FitsTo(*story, nullptr) && StoryMarks::MayHappenAgain(*story) ? story
                                                                                              : nullptr;
}

void PlanThoseOfTheScenario(const GameScreenPlayConfig& scenario, Days days) {
    for (const auto& event : scenario.gameScreenXXStoryEvent) {
        engine::Guarded("配置剧本事件错误：" + event.xxmapInteraction, [&] {
            // "3/5/12" is day 12 of month 5 in year 3, planned only if that month is running and
            // the day lies within both ends of the span. Reading the third part first with at()
            // throws on a date that is too short, before the unchecked reads of the other two.
            auto date = Split(event.happenTime, "/");
            int day = ReadInt(date.at(2));
            bool isNow = ReadInt(date[0]) == GameYear() && ReadInt(date[1]) == GameMonth() &&
                         day >= days.first && day <= days.last;
            if (isNow && StoryEventConstruction::GetStoryEvent(event.xxmapInteraction))
                StoryCalendar::Add(event.xxmapInteraction, day);
        });
    }
}

void PlanThoseThatMustCome(const GameScreenPlayConfig& scenario, Days days) {
    if (scenario.nessnecessityXXStoryEventSets.empty()) return;
    // Only what stands before "^" in a line is the key of the story.
    for (const auto& line :
         Lines(ElementSets::GetElementSetsStrValue(scenario.nessnecessityXXStoryEventSets)))
        if (auto story = MayCome(Split(line, "^")[0])) FutureStories::Plan(story->key, days.Any());
}

// Stories that may not come are drawn but not counted, so the pool can run dry and fewer than
// count come back. The pool is a copy, and the caller's own keeps its elements.
std::vector<Story> Draw(RandomElementSets pool, int count) {
    std::vector<Story> drawn;
    while (static_cast<int>(drawn.size()) < count) {
        auto element = pool.PopupElement();
        if (!element) break;
        if (auto story = MayCome(element->key)) drawn.push_back(story);
    }
    return drawn;
}

std::vector<Story> DrawOf(const GameScreenPlayConfig& scenario, Type type, int count) {
    auto sets = scenario.GetMatchStoryTypeXXStorySets(type);
    return sets.empty() || count < 1 ? std::vector<Story>() : Draw(PoolOfSets(sets), count);
}

// The first rule that fits, and wants anything.
void PlanThoseOfTheXun(const GameScreenPlayConfig& scenario, Days days) {
    // A fitting rule that yields 0 leaves count below 1, so the next fitting rule still gets its
    // turn.
    int count = 0;
    for (const auto& rule : scenario.XunStoryEventExtractConfigs)
        if (count < 1 && rule.MatchWenDing(Type::NeiWu, GetHallvarWenDing()))
            count = SharedRandom().Integer(rule.minCount, rule.maxCount);
    GameDebug::Log("旬随机内务事件数量：" + std::to_string(count));
    for (const auto& story : DrawOf(scenario, Type::NeiWu, count))
        FutureStories::Plan(story->key, days.Any());
}

// What happens around the houses of the territory.
RandomElementSets StoriesNearby() {
    std::string all;
    for (const auto& place : System<GameTerritorySystem>().GetTerritoryMapList()) {
        auto house = ConfigTable::Get<BuildEntity>(place->BuildEntityKey.Get());
        if (!house) continue;
        // The line break keeps the last entry of one set apart from the first of the next. A set
        // named by several houses is added once for each of them.
        for (const auto& set : Lines(house->passiveInteractionSets))
            all += ElementSets::GetElementSetsStrValue(set) + "\n";
    }
    return RandomElementSets::CreateRandomElementSetsForStr(all, "default");
}

// The calmer the sect is, the less comes to it.
int CountOf(int all, int calmAt, float share) {
    int calm = GetHallvarWenDing();
    // With all = 29, calm = 50, calmAt = 150 and share = 1 the sum is 580, and 29 * 100 / 580
    // gives 5 stories. Once calm reaches calmAt the count is 0 or less, and nothing is drawn.
    float sum = 0.75f * static_cast<float>(calm) + 542.5f;
    return Round(static_cast<float>(all * (calmAt - calm)) / (share * sum));
}

// On one day each, as long as the month has enough of them.
void PlanThoseOfTheMonth(const GameScreenPlayConfig& scenario) {
    int all = scenario.xxStoryEventExtractionCount;
    auto stories = DrawOf(scenario, Type::Ostrel, CountOf(all, 150, 1));
    std::ranges::copy(DrawOf(scenario, Type::YingSheng, CountOf(all, 130, 1)), std::back_inserter(stories));
    std::ranges::copy(Draw(StoriesNearby(), CountOf(all, 250, 4)), std::back_inserter(stories));
    // Shuffled numbers from 1 to 28, handed out from the back. Of 30 stories the first 28 get a
    // number of their own; the last two draw at random and may share one.
    std::vector<int> free(28);
    std::iota(free.begin(), free.end(), 1);
    SharedRandom().Shuffle(free);
    for (const auto& story : stories) {
        int days = free.empty() ? SharedRandom().Integer(1, 29) : free.back();
        if (!free.empty()) free.pop_back();
        FutureStories::Plan(story->key, days);
    }
}

}  // namespace

// They are counted from today, so that most of what is drawn later than on the first of a month comes in the
// next.
void PlanStoriesAhead() {
    const auto& scenario = CurrentScenario();
    const auto* month = scenario.GetMatchScreenProgress(GameYear(), GameMonth());
    int today = GameDay();
    // Only the first of a month is moved to its start day. With a start day of 11 the planning
    // begins there, and the monthly draw below is left out because today is no longer 1.
    if (month != nullptr && today == 1) today = std::max(1, month->startDay);
    System<GameWorldSystem>().SetCurrentGameTime(GameYear(), GameMonth(), today);
    Days days{today, GetEndDayMatchStartDay(today)};
    PlanThoseOfTheScenario(scenario, days);
    PlanThoseThatMustCome(scenario, days);
    // A month without an entry of its own counts as one with random stories.
    if (month == nullptr || month->hasRandomStory) {
        // Guarded apart from the monthly draw, so that an error in one does not keep the other
        // from being planned.
        engine::Guarded("配置旬随机事件报错", [&] { PlanThoseOfTheXun(scenario, days); });
        if (today == 1 && scenario.xxStoryEventExtractionCount > 0)
            engine::Guarded("配置随机事件报错", [&] { PlanThoseOfTheMonth(scenario); });
    }
    FutureStories::TakeThoseOfThisXun();
}

}  // namespace Vellmoor

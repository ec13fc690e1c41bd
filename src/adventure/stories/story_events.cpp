/*
 * Makes story events and reads what the row of a story says: its type, its level and where its
 * answers lead. ResultsOf takes the answers out of the attribute text, and ResultOf and NumberOf
 * search that list in opposite directions. Nothing is kept between calls, so the text is read anew
 * each time.
 */
#include "adventure/stories/story_events.h"

#include "adventure/records/xx_story_event_sp.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "game/tables/attribute_lines.h"
#include "script/script_values.h"
#include "sect/hallvar_system.h"

namespace Vellmoor::StoryEvents {

namespace {

struct Result {
    int32_t number;
    std::string story;
};

// Each result is a line of its own: "StoryResult:2,X" gives number 2 and story X. Lines that begin
// otherwise are skipped, and the order of the text is kept.
std::vector<Result> ResultsOf(const Story& story) {
    constexpr std::string_view name = "StoryResult:";
    std::vector<Result> results;
    for (const auto& line : Lines(story.attributes)) {
        if (!line.starts_with(name)) continue;
        auto [number, next] = CutAt(std::string_view(line).substr(name.size()), ',');
        results.push_back({ReadInt(number), std::string(next)});
    }
    return results;
}

}  // namespace

// Sets no more than key and day; whoever needs waiting times or other fields fills them in
// afterwards.
Shared<XXStoryEventSP> Make(std::string_view key, int day) {
    auto event = MakeShared<XXStoryEventSP>();
    event->Key = Text(key);
    event->HappenDay = day;
    return event;
}

StoryEventConstructionType TypeOf(const Story& story) {
    return EnumFrom<StoryEventConstructionType>(story.storyType).value_or(StoryEventConstructionType::Erron);
}

bool IsScene(const Story& story) {
    return TypeOf(story) == StoryEventConstructionType::AVG;
}

bool IsHead(const Story& story) {
    using enum StoryEventConstructionType;
    auto type = TypeOf(story);
    return type == Test || type == Story || type == NeiWu || type == Ostrel || type == YingSheng;
}

int32_t LevelOf(const Story& story) {
    int32_t level = AttributeLines(story.attributes).Number("Level", 1);
    if (TypeOf(story) == StoryEventConstructionType::Story) return level;
    // Fame level 1 adds nothing: a story of level 2 stays at 2 there and is at 4 with fame level
    // 3. The type Story, handled above, keeps the level of its row.
    return level + System<HallvarSystem>().GetShengWangLv() - 1;
}

// Where a number is listed twice, the first line counts.
std::string ResultOf(const Story& story, int32_t number) {
    for (const auto& result : ResultsOf(story))
        if (result.number == number) return result.story;
    return "";
}

int32_t NumberOf(const Story& story, std::string_view next) {
    for (const auto& result : ResultsOf(story))
        if (result.story == next) return result.number;
    return -1;
}

}  // namespace Vellmoor::StoryEvents

/*
 * Keeps two counters for each story in the runtime data, one for being shown and one for being
 * lived, and uses them to decide whether it may come again. DoneMark and ShownMark build the keys,
 * and reading and counting go through Count and CountOneMore. The conditions of a story are a
 * separate question, put to FitsTo.
 */
#include "adventure/story_marks.h"

#include "adventure/tables/story_event_construction.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/attribute_lines.h"
#include "log/game_debug.h"
#include "script/conditions.h"

namespace Vellmoor::StoryMarks {

namespace {

// The prefix keeps this counter apart from the one for showing. Counts are found again by this
// exact text, so changing it would lose those already stored.
std::string DoneMark(std::string_view story) {
    return std::string("MarkHappenDoStory:").append(story);
}
std::string ShownMark(std::string_view story) {
    return std::string("MarkDisplyStory:").append(story);
}

int32_t Count(const std::string& mark) {
    auto& marks = *GameRuntimeData::Instance()->XXStoryHappenMark;
    // A story without a mark counts as 0, and GetOrInit isn't called for it.
    return marks.ContainsKey(mark) ? marks.GetOrInit<int32_t>(mark, 0) : 0;
}
void CountOneMore(const std::string& mark) {
    GameRuntimeData::Instance()->XXStoryHappenMark->Set(mark, Count(mark) + 1);
}

}  // namespace

int32_t TimesDone(std::string_view story) {
    return Count(DoneMark(story));
}

void MarkDone(std::string_view story) {
    CountOneMore(DoneMark(story));
    GameDebug::Log(std::string("记录触发执行事件：").append(story));
}

void MarkShown(std::string_view story) {
    CountOneMore(ShownMark(story));
    GameDebug::Log(std::string("记录出现过的事件：").append(story));
}

bool MayHappenAgain(const StoryEventConstruction& story) {
    auto mode = AttributeLines(story.attributes).Argument("HappenMode", 0, "Repeat");
    // "DisplayOne" is used up by the first showing, even if the story was not lived then.
    if (mode == "DisplayOne") return Count(ShownMark(story.key)) == 0;
    // "DoOne" lasts until it has been lived once, however often it was shown. Any other mode may
    // repeat.
    return mode != "DoOne" || TimesDone(story.key) == 0;
}

bool FitsTo(const StoryEventConstruction& story, const Shared<RoleSP>& hero) {
    return ConditionsHold(story.happenConditions, hero);
}

}  // namespace Vellmoor::StoryMarks

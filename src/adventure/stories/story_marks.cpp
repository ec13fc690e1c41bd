/*
 * Counts how often stories were shown and lived, and tells whether one may happen. The counts lie
 * in the runtime data and are reached through HappenMarks, which also judges the repeat mode; the
 * conditions of the row are judged apart from that, so a caller who needs both has to ask for
 * both.
 */
#include "adventure/stories/story_marks.h"

#include "adventure/tables/story_event_construction.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/attribute_lines.h"
#include "log/game_debug.h"
#include "script/conditions.h"
#include "script/flags/happen_marks.h"

namespace Vellmoor::StoryMarks {

namespace {

// Built anew for each call, so it works on the record that the runtime data holds at that moment.
HappenMarks Marks() {
    return {*GameRuntimeData::Instance()->XXStoryHappenMark, "Story"};
}

}  // namespace

int32_t TimesDone(std::string_view story) {
    return Marks().TimesDone(story);
}

void MarkDone(std::string_view story) {
    Marks().MarkDone(story);
    GameDebug::Log(std::string("记录触发执行事件：").append(story));
}

void MarkShown(std::string_view story) {
    Marks().MarkShown(story);
    GameDebug::Log(std::string("记录出现过的事件：").append(story));
}

bool MayHappenAgain(const StoryEventConstruction& story) {
    // A row without HappenMode counts as "Repeat".
    return Marks().MayHappenAgain(story.key,
                                  AttributeLines(story.attributes).Argument("HappenMode", 0, "Repeat"));
}

bool FitsTo(const StoryEventConstruction& story, const Shared<RoleSP>& hero) {
    return ConditionsHold(story.happenConditions, hero);
}

}  // namespace Vellmoor::StoryMarks

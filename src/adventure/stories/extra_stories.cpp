/*
 * Decides whether an answer lets another story branch off, and which one. The attributes of the
 * story under way give the chance and the branches; a branch names either a story or a set of
 * stories. Null means that nothing follows.
 */
#include "adventure/stories/extra_stories.h"

#include "adventure/stories/story_events.h"
#include "adventure/stories/story_marks.h"
#include "base/lines.h"
#include "base/random.h"
#include "game/random_element_sets.h"
#include "game/tables/attribute_lines.h"
#include "script/script_values.h"

namespace Vellmoor {

namespace {

// "ExStoryResult:1,story,山神庙的灯,3" and "ExStoryResult:1,sets,夜路,1": those of that answer.
RandomElementSets BranchesOf(const StoryEventConstruction& story, int32_t answer) {
    constexpr std::string_view name = "ExStoryResult:";
    RandomElementSets branches("default");
    for (const auto& line : Lines(story.attributes)) {
        if (!line.starts_with(name)) continue;
        // Behind the name four parts are needed. The first example gives, for answer 1, the
        // element "story,山神庙的灯" with the number 3; the kind stays in the key so that
        // DrawExtraStory can tell both sorts apart.
        auto parts = Split(line.substr(name.size()), ",");
        if (ReadInt(parts.at(0)) != answer) continue;
        auto key = parts.at(1) + "," + parts.at(2);
        branches.AddElment(key, key, ReadInt(parts.at(3)));
    }
    return branches;
}

}  // namespace

// The last one that is drawn counts, and it is the story under way whose conditions are asked for.
Row<StoryEventConstruction> DrawExtraStory(const StoryEventConstruction& story, const std::string& answer,
                                           const Shared<RoleSP>& worker) {
    // A story without ExStoryResultProb has the chance 0.
    if (!SharedRandom().Chance(AttributeLines(story.attributes).Real("ExStoryResultProb", 0))) return nullptr;
    int32_t number = StoryEvents::NumberOf(story, answer);
    if (number == -1) return nullptr;
    Row<StoryEventConstruction> drawn;
    auto take = [&](const std::string& key) {
        auto row = StoryEventConstruction::GetStoryEvent(key);
        // Each call overwrites the one before, also with null when the row is missing or the
        // conditions aren't met.
        drawn = row && StoryMarks::FitsTo(story, worker) ? row : nullptr;
    };
    auto branches = BranchesOf(story, number);
    while (auto branch = branches.PopupElement()) {
        auto [kind, key] = CutAt(branch->key, ',');
        if (kind == "story") take(std::string(key));
        if (kind != "sets") continue;
        auto set = RandomElementSets::CreateRandomElementSetsForElementSets(key);
        while (auto element = set.PopupElement()) take(element->key);
    }
    return drawn;
}

}  // namespace Vellmoor

/*
 * Keeps the stories under way as a list of progresses in the runtime data, each with the events it
 * has gone through. Begin adds at the end and Last searches from there, so a branch is told before
 * the story it left, which comes up again once the branch has IsFinish set.
 */
#include "adventure/stories/story_progress.h"

#include <ranges>

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/story_events.h"
#include "base/find.h"
#include "game/records/game_runtime_data.h"

namespace Vellmoor::StoryProgress {

namespace {

auto& All() {
    return GameRuntimeData::Instance()->XXStoryProgressList;
}

// Passes an empty event on as an empty row, so that callers can chain it without a check of their
// own.
Row<StoryEventConstruction> RowOf(const Shared<XXStoryEventSP>& event) {
    return event ? ConfigTable::Get<StoryEventConstruction>(event->Key.Get()) : nullptr;
}

}  // namespace

void Begin(const Shared<XXStoryEventSP>& head, bool isExtra) {
    auto progress = MakeShared<StoryProgressSP>();
    progress->XXStoryList.push_back(head);
    progress->IsExProgress = isExtra;
    All().push_back(progress);
}

void Clear() {
    All().clear();
}

Shared<StoryProgressSP> Last() {
    for (const auto& progress : std::views::reverse(All().Get()))
        if (!progress->IsFinish) return progress;
    return nullptr;
}

Shared<XXStoryEventSP> Current() {
    auto progress = Last();
    // The newest event stands at the end of the list; a progress without events gives none.
    return progress && !progress->XXStoryList.empty() ? progress->XXStoryList.Get().back() : nullptr;
}

Row<StoryEventConstruction> CurrentRow() {
    return RowOf(Current());
}

Shared<XXStoryEventSP> Head() {
    // Searches from the front and passes over branches and progresses that don't open with a head.
    // IsFinish isn't asked, so the head is still found after its own progress is over, until
    // Clear.
    auto main = FindFirst(All(), [](const StoryProgressSP& progress) {
        if (progress.IsExProgress || progress.XXStoryList.empty()) return false;
        auto first = RowOf(progress.XXStoryList[0]);
        return first && StoryEvents::IsHead(*first);
    });
    return main ? main->XXStoryList[0] : nullptr;
}

int32_t Level() {
    auto head = RowOf(Head());
    return head ? StoryEvents::LevelOf(*head) : 1;
}

}  // namespace Vellmoor::StoryProgress

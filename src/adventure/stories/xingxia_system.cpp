#include "adventure/stories/xingxia_system.h"

#include "adventure/stories/future_stories.h"
#include "adventure/stories/story_marks.h"
#include "adventure/tables/story_event_construction.h"
#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "story/story_requests.h"

namespace Vellmoor {

void XingXiaSystem::OnCreate() {
    AnswerTo<PlanStory>([](const PlanStory& asked) { FutureStories::Plan(asked.story, asked.days); });
    AnswerTo<TakePlannedStories>([](const TakePlannedStories&) { FutureStories::TakeThoseOfThisXun(); });
}

void XingXiaSystem::Clear() {
    storyHeadConfigExecution = 0;
    DisplyFeedback = true;
    currentWorker = nullptr;
    needSelectWorker = autoSelectWorker = hasWorkerDoing = hasCdTime = hasEarnMoney = false;
    cdTimeCount = EarnMoneyFinal = 0;
}

void XingXiaSystem::AddDialogueConfigData(const DialogueLine& line) {
    NotBuilt("XingXiaSystem.AddDialogueConfigData", {line.side, line.speaker, line.text});
}

bool XingXiaSystem::CheackXXStoryHappenModeEnable(const StoryEventConstruction& story) const {
    return StoryMarks::MayHappenAgain(story);
}

void XingXiaSystem::AddFutureEventRecord(std::string_view key, int32_t days) {
    FutureStories::Plan(key, days);
}

void XingXiaSystem::AddMatchCurrentXunRecordStory() {
    FutureStories::TakeThoseOfThisXun();
}

void XingXiaSystem::AddPrepareStoryEvent(std::string_view key) {
    NotBuilt("XingXiaSystem.AddPrepareStoryEvent", {key});
}

void XingXiaSystem::AddPrepareStoryEvent(std::string_view key, Sign sign, int32_t waiteTimes,
                                         int32_t starWaiteTimes) {
    NotBuilt("XingXiaSystem.AddPrepareStoryEvent", {key, TextOf(sign), waiteTimes, starWaiteTimes});
}

int32_t XingXiaSystem::GetCurrentStoryProgressLevel() const {
    NotBuilt("XingXiaSystem.GetCurrentStoryProgressLevel");
    return 1;
}

int32_t XingXiaSystem::GetCurrentStoryAsideTimes() const {
    NotBuilt("XingXiaSystem.GetCurrentStoryProgressHeadNode");
    return 0;
}

}  // namespace Vellmoor

/*
 * Runs the adventure under way: who lives it, what it costs and what it has promised. The state of
 * the current story lies in the public fields, which others set; ConfirmXingXiaWorker writes the
 * worker to memory, and ClearCurrentStoryLine sets everything back and empties the progress. Most
 * other methods pass the call on to the stories planned, laid aside or under way.
 */
#include "adventure/stories/xingxia_system.h"

#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/future_stories.h"
#include "adventure/stories/prepared_stories.h"
#include "adventure/stories/story_marks.h"
#include "adventure/stories/story_progress.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/config/rounding.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_sp.h"
#include "script/memory/game_memeory_data_create.h"
#include "script/memory/game_memeory_data_system_key.h"
#include "script/memory/game_memory_system.h"
#include "story/story_requests.h"

namespace Vellmoor {

namespace {

constexpr auto inMemory = GameMemeoryDataSystemKey::XingXiaRole;

// What each point of that attribute changes.
float FactorOf(RoleSP& worker, std::string_view attribute) {
    // 25 points give 1.5, and none leaves the factor at 1.
    return 1 + 0.02f * XiaKeExtension::GetXiaKBaseAttributeFinalNumber(worker, attribute);
}

}  // namespace

void XingXiaSystem::OnCreate() {
    // Lets others plan stories by request, without knowing this system. The days go on as they
    // were asked.
    AnswerTo<PlanStory>([](const PlanStory& asked) { FutureStories::Plan(asked.story, asked.days); });
    AnswerTo<TakePlannedStories>([](const TakePlannedStories&) { FutureStories::TakeThoseOfThisXun(); });
}

void XingXiaSystem::ConfirmXingXiaWorker() {
    hasWorkerDoing = true;
    // Saves whoever currentWorker names at this moment, so he has to be set before.
    System<GameMemorySystem>().SetData(GameMemeoryDataCreate::CreateRole(inMemory, currentWorker),
                                       GameMemorySaveType::Save);
    Tell(StoryWorkerConfirmDoing());
}

void XingXiaSystem::ClearCurrentStoryLine() {
    // These values repeat the defaults of the header; a new field for the current story has to be
    // set back here too, or it leaks into the next one.
    storyHeadConfigExecution = 0;
    DisplyFeedback = true;
    auto& memory = System<GameMemorySystem>();
    // A story can end before its worker was confirmed, and then nothing lies in memory.
    if (memory.HasData(inMemory)) memory.RemoveData(inMemory);
    currentWorker = nullptr;
    needSelectWorker = autoSelectWorker = hasWorkerDoing = hasCdTime = hasEarnMoney = false;
    cdTimeCount = EarnMoneyFinal = 0;
    dialogue.clear();
    StoryProgress::Clear();
}

bool XingXiaSystem::CheackXXStoryHappenModeEnable(const StoryEventConstruction& story) const {
    return StoryMarks::MayHappenAgain(story);
}

void XingXiaSystem::AddFutureEventRecord(std::string_view key, int32_t days) {
    // A number is given here in every case, so this way never leads to the open day of the next
    // month.
    FutureStories::Plan(key, days);
}

void XingXiaSystem::AddMatchCurrentXunRecordStory() {
    FutureStories::TakeThoseOfThisXun();
}

void XingXiaSystem::AddPrepareStoryEvent(std::string_view key) {
    PreparedStories::Add(key);
}

void XingXiaSystem::AddPrepareStoryEvent(std::string_view key, Sign sign, int32_t waiteTimes,
                                         int32_t starWaiteTimes) {
    PreparedStories::Add(key, sign, waiteTimes, starWaiteTimes);
}

int32_t XingXiaSystem::GetCurrentStoryProgressLevel() const {
    return StoryProgress::Level();
}

int32_t XingXiaSystem::GetCurrentStoryAsideTimes() const {
    auto head = StoryProgress::Head();
    // With 5 days at first and 2 left, it has lain aside for 3.
    return head ? head->StarWaiteTimes - head->WaiteTimes : 0;
}

int32_t ComputeStoryEarnMoney(const Shared<RoleSP>& worker, int32_t liang) {
    // At 25 points 100 liang become 150; with no worker the sum stays as it is.
    return worker ? Round(static_cast<float>(liang) * FactorOf(*worker, "智慧")) : liang;
}

int32_t ComputeStorySpendMoney(const Shared<RoleSP>& worker, int32_t liang) {
    // Divides where earning multiplies, so the price falls ever more slowly: at 50 points 100
    // liang cost 50, at 100 points still 33.
    return worker ? Round(static_cast<float>(liang) / FactorOf(*worker, "管理")) : liang;
}

}  // namespace Vellmoor

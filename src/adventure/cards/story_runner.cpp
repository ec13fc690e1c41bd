/*
 * Answers a request for a story by running it as a routine, event after event, and replies with
 * how it ended. RunStory takes the current event, LiveEvent plays it by its type, and the
 * resulting Choice goes to ReceiveStorySelect, which adds the next event, starts a branch or ends
 * the line. Where no Choice comes back, the step has already settled what follows, through Break
 * or a stored answer. The place in the story is kept in StoryProgress, while isOver_ and end_
 * belong to the one line that runs.
 */
#include "adventure/cards/story_runner.h"

#include "adventure/cards/answering.h"
#include "adventure/cards/building_cars.h"
#include "adventure/cards/purse.h"
#include "adventure/records/xx_story_event_sp.h"
#include "adventure/stories/adventure_messages.h"
#include "adventure/stories/extra_stories.h"
#include "adventure/stories/prepared_stories.h"
#include "adventure/stories/story_events.h"
#include "adventure/stories/story_marks.h"
#include "adventure/stories/story_progress.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "battle/fight.h"
#include "game/tables/attribute_lines.h"
#include "log/game_debug.h"
#include "role/records/role_sp.h"
#include "script/script_values.h"
#include "story/competition_system.h"
#include "story/game_avg_system.h"

namespace Vellmoor {

using engine::Routine;
using StoryEvents::ResultOf;

namespace {

XingXiaSystem& Adventure() {
    return System<XingXiaSystem>();
}

bool Waits(const XXStoryEventSP& event, const StoryEventConstruction& story) {
    // The count in the row matters for the head alone; a count on the event itself is enough at
    // any place in the story.
    bool mayWait = StoryEvents::IsHead(story) && AttributeLines(story.attributes).Number("WaiteTimes", 0) > 0;
    return mayWait || event.WaiteTimes > 0;
}

// The player may take it up on one of the next days.
void LayAside(const XXStoryEventSP& event, const StoryEventConstruction& story) {
    // An event that was prepared before goes back with its own two counts; a new one is entered by
    // its key alone.
    if (event.Prepared) {
        PreparedStories::Add(story.key, Sign::Becomes, event.WaiteTimes, event.StarWaiteTimes);
    } else {
        PreparedStories::Add(story.key);
        if (AttributeLines(story.attributes).Has("WaiteTimeOverStory")) StoryMarks::MarkDone(story.key);
    }
    Tell(InitUIPrepareBoxs());
}

}  // namespace

void StoryRunner::OnCreate() {
    AnswerTo<LiveStory>([this](const LiveStory& asked, const auto& reply) {
        // Both lines would write to isOver_, end_ and the current worker, so the old one has to
        // stop before the new one starts.
        line_.Stop();
        line_ = engine::StartRoutine(Live(asked, reply));
    });
}

void StoryRunner::Clear() {
    line_.Stop();
}

// --- The line ---

Routine StoryRunner::Live(LiveStory asked, ReplyTo<LiveStory> reply) {
    // Request and reply are taken by value, since the routine still needs them after the handler
    // that started it has returned.
    auto& adventure = Adventure();
    adventure.ClearCurrentStoryLine();
    adventure.currentWorker = asked.worker;
    isOver_ = false;
    end_ = StoryEnd::GoesOn;
    StoryMarks::MarkShown(asked.head->Key.Get());
    StoryProgress::Begin(asked.head, false);
    // An error ends the story but not this routine: the cars are still put away, the line is
    // cleared and the asker gets his reply, with end_ as the last event left it.
    try {
        co_await RunStory();
    } catch (const std::exception& error) {
        GameDebug::LogError("故事线中断：" + asked.head->Key + "：" + error.what());
    }
    Ask(PutStoryCarsAway());
    if (adventure.currentWorker && !IsOnTheRoad()) Tell(StoryWorkerDoingOver());
    adventure.ClearCurrentStoryLine();
    Tell(XingXiaStoryDayLineChange());
    reply.Send(end_);
}

// A story that has branched off is told first; then this one goes on with the answer that was given.
Routine StoryRunner::RunStory() {
    // Last is asked anew on each pass, since the step before may have begun a branch or finished a
    // progress.
    while (auto progress = isOver_ ? nullptr : StoryProgress::Last()) {
        // A stored answer belongs to a story that waited for its branch. It is handed in again
        // instead of playing the event twice, and with IsHappenExStory set it can't branch a
        // second time.
        if (progress->CurrentSelectResult.Has()) {
            bool mayBranch = !progress->IsExProgress && !progress->IsHappenExStory;
            ReceiveStorySelect({.next = progress->CurrentSelectResult.Get(), .mayBranch = mayBranch});
            continue;
        }
        auto story = StoryProgress::CurrentRow();
        if (!story) {
            GameDebug::LogError("解释事件构建脚本错误，事件实例为空：" + StoryProgress::Current()->Key);
            Break();
            continue;
        }
        auto choice = co_await LiveEvent(story);
        // Without a choice, either Break has ended the line or TakeBranch has stored the answer,
        // which a later pass picks up.
        if (choice) ReceiveStorySelect(*choice);
    }
}

StoryRunner::Answered StoryRunner::Break() {
    isOver_ = true;
    return std::nullopt;
}

StoryRunner::Chosen StoryRunner::LiveEvent(Story story) {
    using enum StoryEventConstructionType;
    switch (StoryEvents::TypeOf(*story)) {
        case Condition:
            co_return Choice{ResultOf(*story, JudeSelectCondition(*story, "auto") ? 1 : 0)};
        case Config:
            co_return SetUp(story);
        case Travel:
            co_return BeginJourney(story);
        case AVG:
            co_return co_await PlayScene(story);
        default:
            co_return co_await PlayCard(story);
    }
}

// --- Events without a card ---

StoryRunner::Answered StoryRunner::SetUp(const Story& story) {
    // A script that fails ends the whole line, not just this event.
    if (RunWithoutCar(*story)) return Choice{ResultOf(*story, 1)};
    GameDebug::LogWarning("(将跳过本事件）解析配置事件构建脚本失败：" + story->key);
    return Break();
}

// Whoever told the story leads him there. On a road there is no way onto another one: that would be the end
// of it.
StoryRunner::Answered StoryRunner::BeginJourney(const Story& story) {
    // The road is asked about first, so that the script doesn't even run there. The line ends
    // either way, but only a journey that has begun reports LeadsAway.
    if (IsOnTheRoad() || !RunWithoutCar(*story))
        GameDebug::LogWarning("(将跳过本事件）解析配置旅途事件脚本失败：" + story->key);
    else
        end_ = StoryEnd::LeadsAway;
    return Break();
}

StoryRunner::Chosen StoryRunner::PlayScene(Story story) {
    Ask(PutStoryCarsAway());
    auto& scenes = System<GameAVGSystem>();
    scenes.RunAVGStory(story->key, Adventure().currentWorker);
    co_await engine::Until([&scenes] { return scenes.IsAllOver(); });
    co_return Choice{ResultOf(*story, 1)};
}

// --- Cards ---

StoryRunner::Chosen StoryRunner::PlayCard(Story story) {
    auto car = BuildCar(story);
    if (!car) co_return Break();
    co_await Show(car);
    // Without an answer next stays empty, no contest or duel starts, and ReceiveStorySelect may
    // lay the story aside.
    if (car->isLetBe || !car->answer) co_return Choice{.isLetBe = true};
    switch (car->type) {
        case CarType::BranchStory:
            co_return TakeBranch(*car);
        case CarType::Dialogue:
            co_return co_await ListenToAll(story);
        case CarType::CompetitionReady:
            co_return co_await Compete(story);
        case CarType::SingleCombat:
            co_return co_await FightDuel(car);
        default:
            co_return Choice{ResultOf(*story, ReadInt(*car->answer))};
    }
}

// The player sees for a moment what he has done.
Routine StoryRunner::Show(Shared<StoryCar> car) {
    co_await Ask(ShowStoryCar{car});
    Tell(StoryWorkerDialogue());
    co_await engine::Seconds(0.3f);
}

// It is told at once, and what comes after the crossroads follows then.
StoryRunner::Answered StoryRunner::TakeBranch(const StoryCar& car) {
    auto progress = StoryProgress::Last();
    // Stored before the branch begins, so that this story can go on from it afterwards. If the
    // answer names no event, no branch begins and the next pass goes on at once.
    progress->CurrentSelectResult = Text(ResultOf(*car.story, 1));
    progress->IsHappenExStory = true;
    if (StoryEventConstruction::GetStoryEvent(*car.answer))
        StoryProgress::Begin(StoryEvents::Make(*car.answer), true);
    return std::nullopt;
}

StoryRunner::Chosen StoryRunner::ListenToAll(Story story) {
    while (!Adventure().dialogue.empty()) co_await Show(BuildDialogueCar(story));
    co_return Choice{ResultOf(*story, 1)};
}

StoryRunner::Chosen StoryRunner::Compete(Story story) {
    auto& contest = System<CompetitionSystem>();
    contest.RunCompetition();
    co_await Show(MakeShared<StoryCar>(CarType::Competition, story));
    // Anything but "1" counts as lost. Only a win is marked as of a contest, so only a win looks
    // for a better sequel in NextOfContest.
    bool isWon = contest.CompetitionResult() == "1";
    co_return Choice{.next = ResultOf(*story, isWon ? 1 : 0), .isOfContest = isWon};
}

StoryRunner::Chosen StoryRunner::FightDuel(Shared<StoryCar> car) {
    Ask(PutStoryCarsAway());
    auto report = co_await Ask(Fight{.field = car->battleField,
                                     .level = StoryProgress::Level(),
                                     .ours = {Adventure().currentWorker},
                                     .theirs = car->opponents});
    // No report counts as a defeat.
    bool isWon = report && report->isWon;
    // The row may name the next event for either outcome; otherwise it is the usual result, 1 for
    // won and 0 for lost.
    auto next = AttributeLines(car->story->attributes)
                    .Argument(isWon ? "BattleSuccessResult" : "BattleFailureResult", 0);
    co_return Choice{next.empty() ? ResultOf(*car->story, isWon ? 1 : 0) : next};
}

// --- What follows ---

void StoryRunner::ReceiveStorySelect(const Choice& choice) {
    using enum StoryEventConstructionType;
    auto progress = StoryProgress::Last();
    auto event = StoryProgress::Current();
    auto story = StoryProgress::CurrentRow();
    auto type = StoryEvents::TypeOf(*story);
    progress->CurrentSelectResult = Text(choice.next);
    // Written anew with each answer, so a branch that reached its Finish doesn't count as the end
    // when the story around it goes on.
    end_ = (type == Finish || type == End) && !choice.isLetBe ? StoryEnd::IsOver : StoryEnd::GoesOn;
    if (type == Finish) {
        progress->IsFinish = true;
        return;
    }
    auto extra = choice.mayBranch ? DrawExtraStory(*story, choice.next, Adventure().currentWorker) : nullptr;
    if (StoryEvents::IsHead(*story) && (extra || !choice.next.empty())) StoryMarks::MarkDone(story->key);
    if (extra) {
        progress->IsHappenExStory = true;
        return StoryProgress::Begin(StoryEvents::Make(extra->key), true);
    }
    if (type == End) {
        Break();
        return;
    }
    if (!choice.next.empty())
        return GoOnTo(*progress, choice.isOfContest ? NextOfContest(choice.next) : choice.next);
    bool isLaidAside = Waits(*event, *story);
    if (isLaidAside) LayAside(*event, *story);
    // A branch that merely runs out is finished without Break, so that the story around it goes
    // on. Laid aside, even a branch stops the whole line.
    if (isLaidAside || !progress->IsExProgress) Break();
    progress->IsFinish = true;
}

void StoryRunner::GoOnTo(StoryProgressSP& progress, std::string key) {
    if (!StoryEventConstruction::GetStoryEvent(key)) {
        GameDebug::LogError("(强行结束故事线)跳转下一个事件为空：" + key);
        Break();
        return;
    }
    GameDebug::Log("配置下一个跳转事件：" + key);
    progress.XXStoryList.push_back(StoryEvents::Make(key));
    // A stored answer would make RunStory treat the new event as answered already, so it has to be
    // emptied here.
    progress.CurrentSelectResult = Text();
}

// A greater victory leads further, where the story has something for it.
std::string StoryRunner::NextOfContest(const std::string& won) {
    std::string next = won;
    // The highest level that has a row wins. With level 3 and "K" it tries "K$3", "K$2" and "K$1",
    // and stays with "K" if none exists. A level that is no number counts as 0.
    for (int32_t lv = ParseInt(System<CompetitionSystem>().CompetitionResultLv()).value_or(0); lv > 0; --lv) {
        auto better = won + "$" + std::to_string(lv);
        if (!ConfigTable::Get<StoryEventConstruction>(better)) continue;
        next = better;
        break;
    }
    GameDebug::Log("[ConfigNextStoryChild]最终比拼跳转Key：" + next);
    return next;
}

}  // namespace Vellmoor

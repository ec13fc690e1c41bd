/*
 * Decides whether a side of a story card can be answered and carries the answer out. CanAnswer
 * gathers the tests: the kind of card, the worker, the prices and the story's own conditions.
 * Answer repeats these tests itself, then charges the demands and writes the result into
 * car.answer. The worker and the wish for one are shared through XingXiaSystem, so both must be
 * set before a card is judged.
 */
#include "adventure/cards/answering.h"

#include <algorithm>

#include "adventure/cards/prices.h"
#include "adventure/stories/adventure_messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "game/settings/common_setting.h"
#include "role/records/role_sp.h"
#include "script/conditions.h"
#include "story/competition_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Side = StoryCar::Side;

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

// All others are only read, or played, and drawn away to any side.
bool AsksSomething(const StoryCar& car) {
    return car.type == CarType::HeadStory || car.type == CarType::ChildStory;
}

// With two different answers the right one needs no worker and no conditions, though what its next
// card takes must still be there.
bool IsFree(const StoryCar& car, Side side) {
    return side == Side::Right && !car.HasOneAnswer();
}

bool ArePricesMet(const StoryCar& car, Side side) {
    return std::ranges::all_of(PricesOf(car, side), &CarPrice::isMet);
}

bool LacksWorker() {
    return Story().needSelectWorker && !Story().currentWorker;
}

void SetToWork(StoryCar& car) {
    PayDemands(car);
    if (Story().needSelectWorker) Story().ConfirmXingXiaWorker();
}

}  // namespace

bool JudeSelectCondition(const StoryEventConstruction& story, std::string_view result) {
    if (result != "1" && result != "auto") return true;
    if (CommonSetting::GM_STORY_CONDITION_RESULT_ONE) return true;
    if (CommonSetting::GM_STORY_CONDITION_RESULT_TWO) return false;
    return ConditionsHold(story.selectConditions, Story().currentWorker);
}

// A contest waits while its result is "-1", and a card with branches is answered through
// AnswerBranch instead.
bool CanAnswer(const StoryCar& car, Side side) {
    if (car.type == CarType::Competition) return System<CompetitionSystem>().CompetitionResult() != "-1";
    if (car.type == CarType::BranchStory) return car.branches.empty();
    if (!AsksSomething(car) || car.isAutoSelect) return true;
    if (IsFree(car, side)) return ArePricesMet(car, side);
    return !LacksWorker() && ArePricesMet(car, side) && JudeSelectCondition(*car.story, "1");
}

bool CanOnlyLetItBe(const StoryCar& car) {
    return AsksSomething(car) && !CanAnswer(car, Side::Left) && !CanAnswer(car, Side::Right);
}

std::string AnswerText(const StoryCar& car, Side side) {
    if (side == Side::Right && CanOnlyLetItBe(car)) return "作罢";
    return car.On(car.HasOneAnswer() ? Side::Left : side).text;
}

bool Answer(StoryCar& car, Side side) {
    if (car.answer) return false;
    if (side == Side::Right && CanOnlyLetItBe(car)) {
        car.isLetBe = true;
        car.answer = "";
        return true;
    }
    if (!CanAnswer(car, side)) {
        // Worker and prices are in order here, so only the story's own conditions can have
        // refused; the other refusals stay silent.
        bool isWilling = AsksSomething(car) && !LacksWorker() && ArePricesMet(car, side);
        if (isWilling) UIUtility::OpenSystemPopUpPanel2SingleSelect("不满足执行事件条件", "确认");
        return false;
    }
    if (AsksSomething(car) && car.isAutoSelect) {
        car.answer = car.On(JudeSelectCondition(*car.story, "auto") ? Side::Left : Side::Right).result;
        return true;
    }
    // Has to come before car.answer is set, since a card that has an answer is refused at the top.
    if (AsksSomething(car) && !IsFree(car, side)) SetToWork(car);
    if (car.type == CarType::HeadStory && IsFree(car, side) && Story().needSelectWorker)
        Tell(StoryWorkerCancelDoing());
    car.answer = AsksSomething(car) ? car.On(side).result : "1";
    return true;
}

bool AnswerBranch(StoryCar& car, size_t branch) {
    if (car.answer || branch >= car.branches.size()) return false;
    car.answer = car.branches[branch].story;
    return true;
}

}  // namespace Vellmoor

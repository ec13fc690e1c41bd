/*
 * Works out what an answer costs, both to show it and to take it. PricesOf lists the card's
 * demands and then what the feedback lines of the following story will take, each marked as met or
 * not. PayDemands charges the demands alone; the following story's costs are left to its own
 * lines. Both go through FinalNumber with the current worker, so the number shown is the number
 * taken as long as the worker stays the same.
 */
#include "adventure/cards/prices.h"

#include "adventure/cards/purse.h"
#include "adventure/stories/story_events.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/lines.h"
#include "game/config/rounding.h"
#include "log/game_debug.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "sect/hallvar_system.h"
#include "sect/money/price_of_lines.h"
#include "travel/travel_system.h"

namespace Vellmoor {

namespace {

using Kind = CarDemand::Kind;
using Side = StoryCar::Side;

XingXiaSystem& Story() {
    return System<XingXiaSystem>();
}

// The worker's extra days are added before the percentage: base 10, extra 2 and 0.25 give 12 *
// 1.25 = 15. Without a worker the base stands.
int32_t DaysOf(int32_t base, const Shared<RoleSP>& worker) {
    const XiaKeAttribute* attributes = worker ? &XiaKeExtension::XiaKeAttr(*worker) : nullptr;
    int32_t extra = attributes ? attributes->GetXingXiaCdSpend() : 0;
    float percent = attributes ? attributes->GetXingXiaCdSpendPer() : 0;
    int32_t days = Round((1 + percent) * static_cast<float>(base + extra));
    GameDebug::Log(Format("【疲劳消耗】基础消耗：{0}，疲劳增值：{1}，疲劳百分比增值：{2}，最终消耗：{3}",
                          {base, extra, percent, days}));
    return days;
}

// After what the worker is good at has been taken into account.
int32_t FinalNumber(const CarDemand& demand, const Shared<RoleSP>& worker) {
    switch (demand.kind) {
        case Kind::Execution:
            return demand.base;
        case Kind::CdTime:
            return DaysOf(demand.base, worker);
        case Kind::CostMoney:
            return ComputeStorySpendMoney(worker, demand.base);
        case Kind::EarnMoney:
            return ComputeStoryEarnMoney(worker, demand.base);
    }
    return 0;
}

// What he has of it tells how much is missing.
CarPrice Price(const char* text, int32_t number, int32_t has) {
    // For 45 with 30 at hand the text becomes "消耗银两：45，差15" and the price is not met. A purse
    // below zero counts as empty when the gap is told, so it never exceeds the price itself.
    auto told = Format(text, {number});
    if (number > has) told += Format("，差{0}", {number - std::max(0, has)});
    return {told, number <= has};
}

CarPrice PriceOf(const CarDemand& demand, const Shared<RoleSP>& worker) {
    int32_t number = FinalNumber(demand, worker);
    switch (demand.kind) {
        case Kind::Execution:
            // Without a worker there is nothing to spend, so any positive demand is unmet.
            return Price("消耗行动力：{0}", number, worker ? XiaKeExtension::GetXiaKeExecution(*worker) : 0);
        case Kind::CostMoney:
            return Price("消耗银两：{0}", number, MoneyAtHand());
        case Kind::CdTime:
            // Days and expected earnings are only told; isMet keeps its default of true, and they
            // can't block an answer.
            return {Format("消耗天数：{0}", {number})};
        case Kind::EarnMoney:
            return {Format("预期银两收益：{0}", {number})};
    }
    return {};
}

// Adds up the numbers behind the command: lines ending in 20 and 15 make 35. A rest that can't be
// read as a number counts as 0.
int32_t SumOf(const std::string& script, std::string_view command) {
    int32_t sum = 0;
    for (const auto& line : Lines(script))
        if (line.starts_with(command)) sum += ParseInt(line.substr(command.size())).value_or(0);
    return sum;
}

// Whatever the next card takes has to be there before it is shown.
void AddWhatFollows(const std::string& feedback, std::vector<CarPrice>& prices) {
    // This silver is measured against the sect's chest even during a journey; the purse carried
    // along is checked separately below.
    if (int32_t liang = LiangTakenBy(feedback))
        prices.push_back(Price("消耗银两：{0}", liang, System<HallvarSystem>().GetHallvarMoney().liang));
    if (!IsOnTheRoad()) return;
    const auto& travel = System<TravelSystem>();
    if (int32_t liang = SumOf(feedback, "ChangeCarryMoney:-,"))
        prices.push_back(Price("消耗银两：{0}", liang, travel.CarryMoney()));
    if (int32_t supply = SumOf(feedback, "ChangeSupply:-,"))
        prices.push_back(Price("消耗补给：{0}", supply, travel.SupplyCount()));
    if (int32_t time = SumOf(feedback, "ChangeTimeSpend:"))
        prices.push_back({Format("消耗时间：{0}", {time})});
}

}  // namespace

std::vector<CarPrice> PricesOf(const StoryCar& car, Side side) {
    std::vector<CarPrice> prices;
    // The story picks the side by itself, so there is no choice to put a price on.
    if (car.isAutoSelect) return prices;
    // Demands belong to the left answer. A card whose two results are the same shows them on
    // either side.
    if (side == Side::Left || car.HasOneAnswer())
        for (const auto& demand : car.demands) prices.push_back(PriceOf(demand, Story().currentWorker));
    // Result "0" looks up the story's result 0; whatever else stands there is looked up as 1.
    auto next = StoryEvents::ResultOf(*car.story, car.On(side).result == "0" ? 0 : 1);
    if (auto row = ConfigTable::Get<StoryEventConstruction>(next))
        AddWhatFollows(row->feedbackScripts, prices);
    return prices;
}

// Silver and the worker's strength are taken at once, while days and earnings are only noted in
// XingXiaSystem. Earnings add up over several demands, but a later demand for days replaces an
// earlier one.
void PayDemands(const StoryCar& car) {
    auto& story = Story();
    for (const auto& demand : car.demands) {
        int32_t number = FinalNumber(demand, story.currentWorker);
        switch (demand.kind) {
            case Kind::Execution:
                // Keeps the base for the head of a story, whether or not there is a worker to take
                // it from.
                if (car.type == CarType::HeadStory) story.storyHeadConfigExecution = demand.base;
                if (story.currentWorker)
                    XiaKeExtension::ChangeXiaKeExecution(*story.currentWorker, -number, false);
                break;
            case Kind::CdTime:
                story.hasCdTime = true;
                story.cdTimeCount = number;
                break;
            case Kind::CostMoney:
                ChangeMoneyAtHand(Sign::Minus, number);
                break;
            case Kind::EarnMoney:
                story.hasEarnMoney = true;
                story.EarnMoneyFinal += number;
                break;
        }
    }
}

}  // namespace Vellmoor

/*
 * Runs the supply prices and the contest dice on numbers held in the tool itself, and writes what
 * comes out to the log. The total price is built on the single price, so asking for the total logs
 * both lines. Supplies depend on travelTest alone, the dice on dicePoint alone.
 */
#include "round/developers/test_fun_tool.h"

#include <cmath>

#include "base/numbers.h"
#include "base/random.h"
#include "engine/loop/clock.h"
#include "engine/platform/log.h"
#include "travel/run/costs.h"

namespace Vellmoor {

float TestFunTool::ComputeSupplyPrice() const {
    float price = Vellmoor::ComputeSupplyPrice(travelTest.supplyCount, travelTest.targetDistance,
                                               travelTest.shengwangLv);
    engine::Log("补给单价：" + ToText(price));
    return price;
}

float TestFunTool::ComputeSupplySumPrice() const {
    float price = ComputeSupplyPrice() * static_cast<float>(travelTest.supplyCount);
    engine::Log("补给总价：" + ToText(price));
    return price;
}

int TestFunTool::GetRandomDicePointForLv() const {
    // Takes attribute as a percentage and rounds up. With attribute 50 at lv 2 the bounds are 50%
    // of 21 and of 80, so 11 and 40 go to the draw.
    auto point = [this](int add) {
        return static_cast<int>(
            std::ceil(dicePoint.attribute * 0.01f * static_cast<float>(dicePoint.lv * 10 + add)));
    };
    int low = point(1), high = point(60);
    int drawn = SharedRandom().Integer(low, high);
    engine::Log("比拼最小区间：" + std::to_string(low));
    engine::Log("比拼最大区间：" + std::to_string(high));
    engine::Log("随机点数：" + std::to_string(drawn));
    return drawn;
}

void TestFunTool::TimeStringTest() {
    auto now = engine::TheClock().Now();
    engine::Log("ToLongDateString：" + now.ToText("yyyy年M月d日"));
    engine::Log("ToLongTimeString：" + now.ToText("H:mm:ss"));
    engine::Log("ToShortDateString：" + now.ToText("yyyy/M/d"));
    engine::Log("ToShortTimeString：" + now.ToText("H:mm"));
    engine::Log("ToString：" + now.ToText("yyyy/M/d H:mm:ss"));
}

}  // namespace Vellmoor

/*
 * Holds the arithmetic of the five dice: what range a level gives, how a roll is drawn, how likely
 * a total is, and what grade a total earns against its target. Nothing is kept between calls, and
 * apart from the random draws the same input gives the same result.
 */
#include "story/contests/dice.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <vector>

#include "base/format.h"
#include "base/random.h"

namespace Vellmoor {

namespace {

float ShareOf(int32_t points, int32_t whole, float most) {
    return whole <= 0 ? most : std::min(1.f, static_cast<float>(points) / static_cast<float>(whole)) * most;
}

}  // namespace

DicePointRange GetDicePointRangeForLv(float attribute, int32_t lv) {
    auto points = [&](int32_t percent) {
        // An attribute of 33 at level 2 gives 31 to 70 percent of it, so 11 to 24 points. Rounding
        // up leaves at least 1 to whoever has anything above 0.
        return static_cast<int32_t>(std::ceil(attribute * 0.01f * static_cast<float>(15 * lv + percent)));
    };
    return {points(1), points(40)};
}

int32_t RollDice(const DicePointRange& range) {
    return SharedRandom().Integer(range.least, range.most);
}

float ChanceOf(const std::array<DicePointRange, diceCount>& dice, int32_t points) {
    int32_t least = 0, most = 0;
    std::vector<double> sums = {1};  // how likely each is, with the dice so far
    for (const auto& die : dice) {
        least += die.least;
        most += die.most;
        std::vector<double> next(static_cast<size_t>(most) + 1);
        for (size_t sum = 0; sum < sums.size(); ++sum) {
            // Each sum so far is spread evenly over the faces of the next die. After two dice of 1
            // to 2 the sums 2, 3 and 4 have a quarter, a half and a quarter.
            for (auto more = die.least; more <= die.most; ++more)
                next[sum + static_cast<size_t>(more)] += sums[sum] / (die.most - die.least + 1);
        }
        sums = std::move(next);
    }
    if (points <= least) return 1;
    if (points > most) return 0;
    return static_cast<float>(std::accumulate(sums.begin() + points, sums.end(), 0.0));
}

int32_t InPercent(float chance) {
    if (chance <= 0 || chance >= 1) return chance <= 0 ? 0 : 100;
    // 0.998 would round to 100, which is a promise, and is told as 99.
    return std::clamp(static_cast<int32_t>(std::lround(chance * 100)), 1, 99);
}

std::string TellPercent(int32_t percent) {
    return std::to_string(percent) + (percent == InPercent(highestPromise) ? "%以上" : "%");
}

int32_t DrawDiceLv() {
    constexpr std::array weights = {5, 4, 3, 2, 1};
    int32_t lv = 0;
    // The weights add up to 15, so lv stays within them: 11 loses 5 and 4, and the remaining 2
    // ends at level 2.
    for (int drawn = SharedRandom().Integer(1, 15); drawn > weights[static_cast<size_t>(lv)]; ++lv)
        drawn -= weights[static_cast<size_t>(lv)];
    return lv;
}

int32_t TargetCountOf(float targetValue) {
    return static_cast<int32_t>(std::nearbyint(targetValue * 5 * 0.5f));  // a half goes to the even number
}

std::array<int32_t, 3> VictoryTiers(int32_t targetCount) {
    return {targetCount, static_cast<int32_t>(static_cast<float>(targetCount) * 1.5f), targetCount * 2};
}

ContestGrade GradeOf(int32_t points, int32_t targetCount) {
    // No points lose even against a target of 0.
    if (points == 0) return {};
    auto [victory, great, overwhelming] = VictoryTiers(targetCount);
    if (points >= overwhelming) return {true, 2, 1, "压倒性胜利"};
    if (points >= great) return {true, 1, ShareOf(points, overwhelming, 1), "巨大胜利"};
    // With a target of 40, 50 points are measured against 60 and show 0.625.
    if (points > victory) return {true, 0, ShareOf(points, great, 0.75f), "胜利"};
    if (points == victory) return {true, 0, 0.5f, "胜利"};
    return {false, 0, ShareOf(points, victory, 0.5f), "失败"};
}

std::string DescribeGrade(const ContestGrade& grade, std::string_view attribute, int32_t exp) {
    if (!grade.isWon) return Format("属性判定<color=#1498F6FF>{0}</color>", {grade.word});
    return Format(
        "属性判定<color=#FF7900FF>{0}</color>，获得<color=#FF7900FF>{1}</color>属性经验<color=#FF7900FF>{2}</"
        "color>",
        {grade.word, attribute, exp});
}

}  // namespace Vellmoor

// Every contest is decided by five dice. How many points a die brings depends on the attribute that is
// tested, and on the level of the die.
#pragma once

#include <array>
#include <cstdint>
#include <string>

namespace Vellmoor {

constexpr size_t diceCount = 5;
constexpr int32_t highestDiceLv = 5;
constexpr int32_t highestDrawnLv = 4;

struct DicePointRange {
    int32_t least = 0, most = 0;
    bool operator==(const DicePointRange&) const = default;
};
DicePointRange GetDicePointRangeForLv(float attribute, int32_t lv);
int32_t RollDice(const DicePointRange& range);
// How likely all of them together bring that many points, from 0 to 1. It is 1 only where nothing else can
// be.
float ChanceOf(const std::array<DicePointRange, diceCount>& dice, int32_t points);
int32_t InPercent(float chance);  // as the player reads it: 0 and 100 are promises
// No more than nine in ten is foreseen, unless nobody can fail: "90%以上".
constexpr float highestPromise = 0.9f;
std::string TellPercent(int32_t percent);
int32_t DrawDiceLv();  // 0 to highestDrawnLv, the low ones more often

// The points that a target of that value asks for.
int32_t TargetCountOf(float targetValue);

// What so many points are worth.
struct ContestGrade {
    bool isWon = false;
    int32_t lv = 0;  // 1 for a great victory, 2 for an overwhelming one
    float progress = 0;
    std::string_view word = "失败";
};
ContestGrade GradeOf(int32_t points, int32_t targetCount);
// The points from which on a victory is one, a great one, and an overwhelming one.
std::array<int32_t, 3> VictoryTiers(int32_t targetCount);

// "属性判定胜利获得外功属性经验12"
std::string DescribeGrade(const ContestGrade& grade, std::string_view attribute, int32_t exp);

}  // namespace Vellmoor

// Small sums, shuffles and dates that scripts, battles and every domain of the game share. A date of the game
// is a text like "3/4/5": year, month and day, where a month has 30 days and a year 360.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/random.h"
#include "base/sign.h"

namespace Vellmoor::VellmoorGameUtility {

// A whole number that would grow too large stays at the largest.
int32_t ChangeNumber(int32_t orgNum, Sign sign, int32_t changNum);
float ChangeNumber(float orgNum, Sign sign, float changNum);
// With a sign also where it is "+".
std::string StringNumber(int32_t number);
std::string StringNumber(float number);
// Whether a script's text stands for something remembered: "[$Key]".
bool IsMemeoryDataTag(std::string_view key);

// The same elements in random order.
template <class T>
std::vector<T> GetRandomList(std::vector<T> inputList) {
    SharedRandom().Shuffle(inputList);
    return inputList;
}

std::string TimeInfoToStringFormat(int y, int m, int d);
// "3年4月5日"; what is no date stays as it is.
std::string TimeInfoFormatToChinese(std::string_view timeInfo);
// Counted in days since year 0, so the 30th of a month comes out as day 0 of the next one.
std::string ComputerTimeAfterDay(std::string_view starTime, int afterDay);
// True up to and on the last day.
bool CheackTimeBeforeInvalidTime(std::string_view time, std::string_view invalidTime);

// The day is shown by fifteen marks, which run backwards: 0 is 戌初 in the evening, 14 卯初 in the morning.
std::string AncientTimeSingleChinese(int number);
std::string AncientTimeChinese(int number);  // all hours of the day in a row, with the mark in colour
// How long so many marks are: "一个半". At most 15.
std::string AncientTimePaseChinese(int number);

}  // namespace Vellmoor::VellmoorGameUtility

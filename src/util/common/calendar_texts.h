// Dates, hours and spans of time in Chinese words.
#pragma once

#include <string>
#include <string_view>

#include "base/date_time.h"

namespace Vellmoor::CalendarTexts {

// "十二年十二月五日"; a number above 31 is read out digit by digit: "二零二四年二月二十九日".
std::string DateToString(DateTime date);
std::string DateToString(std::string_view date);  // a text that is no date raises an error

// Whether that is the name of the two hours in which the time lies: "子" from midnight, "亥" from 22 o'clock.
bool IsChineseTime(DateTime time, std::string_view name);

std::string FromSecondsToTime(int seconds);  // "1天1小时1分1秒", all four always there

}  // namespace Vellmoor::CalendarTexts

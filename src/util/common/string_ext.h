// The texts that logs, run reports and network messages are put together from: filled formats, sizes, spans
// of time, hexadecimal bytes. Short names, because nearly every log line uses one.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/date_time.h"
#include "base/format.h"
#include "base/utf8.h"

namespace Vellmoor {

namespace StringExt {

// Without values the format comes back untouched, so a text with braces in it can always be logged.
std::string f(std::string_view format, const Values& values = {});
template <class... Arguments>
std::string f(std::string_view format, const Arguments&... arguments) {
    return f(format, Values{Value(arguments)...});
}
template <class... Arguments>
std::string Eat(std::string_view format, const Arguments&... arguments) {
    return f(format, arguments...);
}
int ThreadNumber();  // of the calling thread; they are counted as they first ask
// Followed by " @" and the number of the calling thread.
template <class... Arguments>
std::string EatWithTID(std::string_view format, const Arguments&... arguments) {
    return f(format, arguments...) + " @" + std::to_string(ThreadNumber());
}

std::string JoinC(const std::vector<std::string>& texts, std::string_view separator);

bool NullOrWhiteSpace(std::string_view text);
inline bool Visible(std::string_view text) {
    return !NullOrWhiteSpace(text);
}
inline bool InVisible(std::string_view text) {
    return NullOrWhiteSpace(text);
}
size_t SafeLength(std::string_view text);  // in UTF-16 units, as servers and stored limits count
bool IsAllEngSmallLetters(std::string_view text);
using Vellmoor::TrimUnicodeBOM;

std::string ToHex(std::string_view bytes, bool upperCase);
float ToM(int64_t bytes);  // 1,048,576 bytes are 1
std::string ToMBKBB(int64_t bytes, std::string_view mb = "MB", std::string_view kb = "KB",
                    std::string_view b = "B");

std::string TicksToMS(int64_t ticks);
std::string TicksToMSWithSign(int64_t ticks);
// "1天02小时03分4.500秒"; parts that are zero are left out, and a span of nothing is "0秒".
std::string FormatTimeSpanShort(TimeSpan span, bool includeMS = true);

}  // namespace StringExt

namespace StringExtensions {

int32_t SafeToInt32(std::string_view text, int32_t otherwise);
inline int32_t ToInt32(std::string_view text) {
    return SafeToInt32(text, 0);
}

}  // namespace StringExtensions

namespace IntExtensions {

std::string ToBytes4(uint32_t value);  // the most significant byte first

}  // namespace IntExtensions

namespace KTStrExt2 {

// 3 to 20 letters and digits of ASCII, each with at most one ".", "_" or "-" behind it.
bool IsValidUserName(std::string_view name);

}  // namespace KTStrExt2

}  // namespace Vellmoor

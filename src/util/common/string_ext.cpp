/*
 * Builds and checks short texts, mostly without regard to language: letters are tested by their
 * ASCII codes and sizes are counted in bytes. Ticks are steps of 100 nanoseconds, 10,000 to the
 * millisecond. Filling in values is left to Format and numbers with fixed decimals to FormatOne,
 * so their patterns decide how the results look.
 */
#include "util/common/string_ext.h"

#include "base/numbers.h"
#include "base/utf8.h"
#include "engine/platform/threads.h"

namespace Vellmoor {

std::string StringExt::f(std::string_view format, const Values& values) {
    return values.empty() ? std::string(format) : Format(format, values);
}

int StringExt::ThreadNumber() {
    return engine::ThreadNumber();
}

std::string StringExt::JoinC(const std::vector<std::string>& texts, std::string_view separator) {
    return Join(texts, separator);
}

bool StringExt::NullOrWhiteSpace(std::string_view text) {
    return Trim(text).empty();
}

size_t StringExt::SafeLength(std::string_view text) {
    // UTF-8 bytes would count too many: "天" has three bytes but is one unit, while a sign beyond
    // the basic plane is two units.
    return ToUtf16(text).size();
}

bool StringExt::IsAllEngSmallLetters(std::string_view text) {
    return std::all_of(text.begin(), text.end(), [](char letter) { return letter >= 'a' && letter <= 'z'; });
}

std::string StringExt::ToHex(std::string_view bytes, bool upperCase) {
    const char* digits = upperCase ? "0123456789ABCDEF" : "0123456789abcdef";
    std::string text;
    text.reserve(bytes.size() * 2);
    // The byte must be unsigned: from 0x80 on, a signed char could be negative and would make the
    // shift index in front of the digits.
    for (unsigned char byte : bytes) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}

float StringExt::ToM(int64_t bytes) {
    return static_cast<float>(bytes) / (1 << 20);
}

std::string StringExt::ToMBKBB(int64_t bytes, std::string_view mb, std::string_view kb, std::string_view b) {
    auto count = static_cast<double>(bytes);
    // Each limit belongs to the larger unit: 1023 gives "1023B", 1024 gives "1.0KB" and 1536 gives
    // "1.5KB".
    if (bytes < 1 << 10) return std::to_string(bytes).append(b);
    if (bytes < 1 << 20) return FormatOne(count / 1024, "0.0").append(kb);
    return FormatOne(count / 1024 / 1024, "0.0").append(mb);
}

std::string StringExt::TicksToMS(int64_t ticks) {
    return FormatOne(static_cast<double>(ticks) / 10000, "0.0000");
}

std::string StringExt::TicksToMSWithSign(int64_t ticks) {
    return FormatOne(static_cast<double>(ticks) / 10000, "+0.0000;-0.0000");
}

std::string StringExt::FormatTimeSpanShort(TimeSpan span, bool includeMS) {
    using namespace std::chrono;
    // Anything below a millisecond is cut off here, so half a millisecond ends up as "0秒".
    auto milliseconds = duration_cast<std::chrono::milliseconds>(span).count();
    std::string text;
    auto add = [&text](std::string_view format, int64_t count) {
        if (count > 0) text += f(format, count);
    };
    add("{0}天", milliseconds / 86'400'000);
    // The remainder drops what the larger unit has already taken. 93,784,500 milliseconds are 1
    // day, then 26 % 24 = 2 hours, 1563 % 60 = 3 minutes and a rest of 4500, shown as 4.500
    // seconds.
    add("{0:00}小时", milliseconds / 3'600'000 % 24);
    add("{0:00}分", milliseconds / 60'000 % 60);
    auto rest = milliseconds % 60'000;
    if (!includeMS)
        add("{0}秒", rest / 1000);
    else if (rest > 0)
        text += f("{0:0.000}秒", static_cast<double>(rest) / 1000);
    return text.empty() ? "0秒" : text;
}

int32_t StringExtensions::SafeToInt32(std::string_view text, int32_t otherwise) {
    return ParseInt(text).value_or(otherwise);
}

std::string IntExtensions::ToBytes4(uint32_t value) {
    std::string bytes;
    // The cast keeps the lowest eight bits after each shift, so 0x01020304 gives the bytes 1, 2,
    // 3, 4 on any machine.
    for (int shift : {24, 16, 8, 0}) bytes += static_cast<char>(value >> shift);
    return bytes;
}

bool KTStrExt2::IsValidUserName(std::string_view name) {
    if (name.size() < 3 || name.size() > 20) return false;
    bool afterLetter = false;
    for (char sign : name) {
        bool letter =
            (sign >= '0' && sign <= '9') || (sign >= 'A' && sign <= 'Z') || (sign >= 'a' && sign <= 'z');
        bool separator = sign == '.' || sign == '_' || sign == '-';
        // A separator needs a letter or digit right before it. So "a..b" and "_ab" fail, while
        // "ab_" passes, since nothing is asked about the end.
        if (!letter && !(separator && afterLetter)) return false;
        afterLetter = letter;
    }
    return true;
}

}  // namespace Vellmoor

// A moment on the calendar, counted in steps of 100 nanoseconds since the first day of year 1.
#pragma once

#include <chrono>
#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

// A length of time in the same steps. std::chrono::hours(8) and the like convert to it.
using TimeSpan = std::chrono::duration<int64_t, std::ratio<1, 10'000'000>>;

struct DateTime {
    static constexpr int64_t ticksPerSecond = TimeSpan::period::den;
    static constexpr int64_t unixEpoch = 621'355'968'000'000'000;

    int64_t ticks = 0;

    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                       int millisecond = 0);
    static DateTime FromUnixSeconds(double seconds);
    double UnixSeconds() const;
    // "2024-2-29", "2024/02/29 07:05" or "2024年2月29日 07:05:09"; false for anything else.
    static bool Read(std::string_view text, DateTime& place);

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const { return static_cast<int>(ticks / (3600 * ticksPerSecond) % 24); }
    int Minute() const { return static_cast<int>(ticks / (60 * ticksPerSecond) % 60); }
    int Second() const { return static_cast<int>(ticks / ticksPerSecond % 60); }
    int Millisecond() const { return static_cast<int>(ticks / 10'000 % 1000); }
    int DayOfWeek() const;                                                        // 0 is Sunday
    DateTime Date() const { return {ticks - ticks % (86400 * ticksPerSecond)}; }  // its midnight

    // Patterns of y, M, d, H, h, m, s and f in runs: "yyyy-MM-dd HH:mm:ss".
    std::string ToText(std::string_view pattern = "yyyy-MM-dd HH:mm:ss") const;

    DateTime operator+(TimeSpan span) const { return {ticks + span.count()}; }
    DateTime operator-(TimeSpan span) const { return {ticks - span.count()}; }
    TimeSpan operator-(DateTime earlier) const { return TimeSpan(ticks - earlier.ticks); }
    auto operator<=>(const DateTime&) const = default;
};

}  // namespace Vellmoor

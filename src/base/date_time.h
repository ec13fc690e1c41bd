// A moment on the calendar, counted in steps of 100 nanoseconds since the first day of year 1.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

struct DateTime {
    static constexpr int64_t ticksPerSecond = 10'000'000;
    static constexpr int64_t unixEpoch = 621'355'968'000'000'000;

    int64_t ticks = 0;

    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0,
                       int millisecond = 0);
    static DateTime FromUnixSeconds(double seconds);
    double UnixSeconds() const;

    int Year() const;
    int Month() const;
    int Day() const;
    int Hour() const { return static_cast<int>(ticks / (3600 * ticksPerSecond) % 24); }
    int Minute() const { return static_cast<int>(ticks / (60 * ticksPerSecond) % 60); }
    int Second() const { return static_cast<int>(ticks / ticksPerSecond % 60); }
    int Millisecond() const { return static_cast<int>(ticks / 10'000 % 1000); }

    // Patterns of y, M, d, H, h, m, s and f in runs: "yyyy-MM-dd HH:mm:ss".
    std::string ToText(std::string_view pattern = "yyyy-MM-dd HH:mm:ss") const;

    auto operator<=>(const DateTime&) const = default;
};

}  // namespace Vellmoor

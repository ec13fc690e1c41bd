#include "game/records/screen_play_time_sp.h"

#include "base/format.h"

namespace Vellmoor {

ScreenPlayTimeSP::ScreenPlayTimeSP() = default;

void ScreenPlayTimeSP::SetTime(int32_t year, int32_t month, int32_t day) {
    Year = year;
    Month = month;
    Day = day;
}

std::string ScreenPlayTimeSP::ToString() const {
    return Format("{0}年{1}月{2}日", {Year, Month, Day});
}

}  // namespace Vellmoor

// One date of the game's calendar: twelve months of thirty days, and ten days are a xun.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ScreenPlayTimeSP : public SaveablePojo<ScreenPlayTimeSP> {
  public:
    ScreenPlayTimeSP();

    SAVED(int32_t, Year);
    SAVED(int32_t, Month);
    SAVED(int32_t, XunCounter);  // how many have passed
    SAVED(int32_t, Day);

    void SetTime(int32_t year, int32_t month, int32_t day);
    int InDays() const;                          // as a DayNumber()
    std::string ToString() const;                // 3年12月30日
    std::string DaysBefore(int32_t days) const;  // 3/12/30, as reports are dated
};

}  // namespace Vellmoor

// One dated line in the report book of a location.
#pragma once

#include "persist/save/saveable_pojo.h"

namespace Vellmoor {

class ReportMessageSP : public SaveablePojo<ReportMessageSP> {
  public:
    ReportMessageSP();

    SAVED(Text, ReportTime);  // year/month/day
    SAVED(Text, Desc);

    int Year() const { return GetReportTimeNumber(0); }
    int Month() const { return GetReportTimeNumber(1); }
    int Day() const { return GetReportTimeNumber(2); }
    // 0 year, 1 month, 2 day; 0 for what isn't there.
    int GetReportTimeNumber(size_t index) const;
    void SetReportTimeNumber(int year, int month, int day);
    bool MatchTime(int year, int month, int day) const;  // it is of that day, or later
    // 【3年7月中旬】：... or with the day.
    std::string ToDescString(bool timeDetail) const;
};

}  // namespace Vellmoor

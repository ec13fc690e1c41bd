/*
 * Keeps a report's date as one "year/month/day" text and takes it apart again whenever a part, a
 * comparison or the printed line needs it.
 */
#include "territory/records/report_message_sp.h"

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "util/common/day_number.h"

namespace Vellmoor {

int ReportMessageSP::GetReportTimeNumber(size_t index) const {
    auto parts = Split(ReportTime.Get(), "/");
    // A part that isn't a number also counts as 0.
    return index < parts.size() ? ParseInt(parts[index]).value_or(0) : 0;
}

void ReportMessageSP::SetReportTimeNumber(int year, int month, int day) {
    ReportTime = Text(Format("{0}/{1}/{2}", {year, month, day}));
}

bool ReportMessageSP::MatchTime(int year, int month, int day) const {
    return DayNumber(Year(), Month(), Day()) >= DayNumber(year, month, day);
}

std::string ReportMessageSP::ToDescString(bool timeDetail) const {
    auto date = Format("{0}年{1}月", {Year(), Month()});
    // Days 1 to 10, 11 to 20 and 21 to 30 become the three periods; a later day is written out
    // even without timeDetail.
    if (timeDetail || Day() > 30)
        date += std::to_string(Day()) + "日";
    else
        date += Day() < 11 ? "上旬" : Day() < 21 ? "中旬" : "下旬";
    return "【" + date + "】：" + Desc;
}

}  // namespace Vellmoor

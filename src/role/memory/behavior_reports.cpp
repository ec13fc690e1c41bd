#include "role/memory/behavior_reports.h"

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Report = Shared<XiaKeBehaviorReport>;

// What can't be read counts as 0.
int DayNumber(const std::string& date) {
    auto parts = Split(date, "/");
    auto part = [&](size_t index) { return index < parts.size() ? ParseInt(parts[index]).value_or(0) : 0; };
    return XiaKeExtension::DayNumber(part(0), part(1), part(2));
}

}  // namespace

// Months of thirty days, as the calendar has them.
int XiaKeExtension::DayNumber(int year, int month, int day) {
    return year * 360 + month * 30 + day;
}

int XiaKeExtension::DayOf(const XiaKeBehaviorReport& report) {
    return Vellmoor::DayNumber(report.EndTime);
}

Report XiaKeExtension::GetCurrentBehaviorReport(const RoleSP& role) {
    return role.BehaviorReportList.empty() ? nullptr : role.BehaviorReportList.Get().back();
}

Report XiaKeExtension::GetBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day) {
    for (const auto& report : role.BehaviorReportList) {
        if (MatchTime(*report, year, month, day)) return report;
    }
    return nullptr;
}
bool XiaKeExtension::HasBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day) {
    return static_cast<bool>(GetBehaviorReportMatchTime(role, year, month, day));
}

void XiaKeExtension::ClearOverdueReport(RoleSP& role, int year, int month, int day, int pastDay) {
    int oldest = DayNumber(year, month, day) - pastDay;
    auto isOverdue = [&](const Report& report) {
        return !report->IsImportant && Vellmoor::DayNumber(report->EndTime) < oldest;
    };
    if (std::ranges::any_of(role.BehaviorReportList, isOverdue))
        std::erase_if(role.BehaviorReportList.Edit(), isOverdue);
}

std::string XiaKeExtension::XiaKeBehaviorReportToString(const RoleSP& role) {
    std::string important = "---【重要经历】---", others = "\n---【最近经历】---";
    for (const auto& report : role.BehaviorReportList)
        (report->IsImportant ? important : others) += "\n" + ReportToString(*report);
    return important + others;
}

// --- One report ---

bool XiaKeExtension::MatchTime(const XiaKeBehaviorReport& report, int year, int month, int day) {
    return Vellmoor::DayNumber(report.EndTime) >= DayNumber(year, month, day);
}

std::string XiaKeExtension::ReportToString(const XiaKeBehaviorReport& report) {
    using VellmoorGameUtility::TimeInfoFormatToChinese;
    auto start = TimeInfoFormatToChinese(report.StartTime.Get()),
         end = TimeInfoFormatToChinese(report.EndTime.Get());
    if (start == end) return Format("【{0}】{1}", {end, report.Desc});
    return Format("【{0} 至 {1}】{2}", {start, end, report.Desc});
}

// --- The past that the player chose ---

std::string XiaKeExtension::GetXiaKeExperienceSelect(RoleSP& role) {
    return role.ExperienceSelect();
}
void XiaKeExtension::AddXiaKeExperienceSelect(RoleSP& role, std::string_view key) {
    auto chosen = GetXiaKeExperienceSelect(role);
    role.SetExperienceSelect(Text(chosen.empty() ? std::string(key) : chosen.append("#").append(key)));
}

}  // namespace Vellmoor

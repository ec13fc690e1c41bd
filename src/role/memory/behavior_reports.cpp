/*
 * Keeps each role's BehaviorReportList: reports are begun, filled in, looked up by day, trimmed
 * and put into words. New ones go to the back, so the list is ordered by the day on which they
 * ended. ReportsSince and ClearOverdueReport rely on that order for a binary search, so whoever
 * adds a report must not give it a day before the last one. Dates are stored as text with slashes
 * and become day numbers whenever they are compared.
 */
#include "role/memory/behavior_reports.h"

#include <ranges>

#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/role_trait.h"
#include "util/common/day_number.h"
#include "util/common/text_tools.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using Report = Shared<XiaKeBehaviorReport>;

// What can't be read counts as 0. Asked of every report, many times a day: so it makes no list of the parts.
int DayNumberOf(std::string_view date) {
    // Cuts one part off the front with each call. "3/4/12" gives 3 and leaves "4/12", then 4 and
    // leaves "12". The last part has no slash behind it, so min() keeps remove_prefix within the
    // text. Once nothing is left, each further call gives 0.
    auto next = [&] {
        auto part = date.substr(0, date.find('/'));
        date.remove_prefix(std::min(part.size() + 1, date.size()));
        return ParseInt(part).value_or(0);
    };
    // Declared one after the other, year and month are surely read in this order. Three calls of
    // next() as arguments of DayNumber could be evaluated in any order and mix up the parts.
    int year = next(), month = next();
    return DayNumber(year, month, next());
}

// "顾长亭添了【鼻青脸肿】". Null where the line names none.
Row<RoleTrait> TraitNamedIn(std::string_view line) {
    constexpr std::string_view opening = "【";
    auto begin = line.find(opening), end = line.find("】");
    if (begin == line.npos || end == line.npos) return nullptr;  // most name nothing
    // The bracket takes three bytes in UTF-8, so the name starts behind all of them. In
    // "顾长亭添了【鼻青脸肿】" it is found at byte 15, the name runs from 18 to 30, and those 12 bytes are
    // compared with the names of the traits.
    begin += opening.size();
    const auto& traits = ConfigTable::GetAll<RoleTrait>();
    auto named = std::ranges::find(traits, line.substr(begin, end - begin),
                                   [](const auto& trait) -> std::string_view { return trait->name; });
    return named == traits.end() ? nullptr : *named;
}

// A trait is as good as it is, also where a part of what it does has a minus.
bool IsLoss(std::string_view line) {
    // A known trait decides alone, whatever signs the line has. Without one, the last sign counts:
    // "心情-2" is a loss, "心情+2" a gain, and a line with no sign at all is taken for a gain.
    if (auto trait = TraitNamedIn(line)) return trait->zhengfu == "-1";
    auto sign = line.find_last_of("+-");
    return sign != line.npos && line[sign] == '-';
}

}  // namespace

// A report that spans several days belongs to its last one, here and in all searches by day.
int XiaKeExtension::DayOf(const XiaKeBehaviorReport& report) {
    return DayNumberOf(report.EndTime.Get());
}

// The report takes its place in the list at once, still without words. Whatever is added before
// FinishBehaviorReport therefore stands behind it, and the returned pointer shares the listed
// report, so finishing it needs no second insertion.
Report XiaKeExtension::BeginBehaviorReport(RoleSP& role, const std::string& date) {
    auto report = MakeShared<XiaKeBehaviorReport>();
    report->InitBind();
    report->Id();  // counted now: so the pages of several heroes can be read in the order in which they came
    report->StartTime = Text(date);
    report->EndTime = Text(date);
    role.BehaviorReportList.push_back(report);
    return report;
}

// Leaves the dates as BeginBehaviorReport set them; told.date is not read here.
void XiaKeExtension::FinishBehaviorReport(XiaKeBehaviorReport& report, const ToldBehavior& told) {
    report.XiaKeBehaviorType = told.type;
    report.Event = Text(told.event);
    report.Desc = Text(told.effects.empty() ? told.text : told.text + "\n" + ColourEffects(told.effects));
    // A great day is marked important as well, because ClearOverdueReport asks only for that mark
    // when it decides what to keep.
    report.IsImportant = told.isImportant || told.isGreatDay;
    report.IsGreatDay = told.isGreatDay;
}

void XiaKeExtension::AddBehaviorReport(RoleSP& role, const ToldBehavior& told) {
    FinishBehaviorReport(*BeginBehaviorReport(role, told.date), told);
}

void XiaKeExtension::RememberProgress(RoleSP& role, std::string event, std::string text) {
    AddBehaviorReport(role, {.type = XiaKeBehavior::XiWu,
                             .event = std::move(event),
                             .date = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0),
                             .text = std::move(text),
                             .isImportant = true});
}

// The oldest stand first. Everybody is asked again and again while a day passes, so nobody's life is read
// whole.
std::span<const Report> XiaKeExtension::ReportsSince(const RoleSP& role, int day) {
    // The binary search reads about ten dates among a thousand reports. The span points into the
    // role's own list, so it must not be used after a report is added or removed.
    const auto& reports = role.BehaviorReportList.Get();
    auto first =
        std::ranges::partition_point(reports, [&](const Report& report) { return DayOf(*report) < day; });
    return {first, reports.end()};
}

std::vector<Report> XiaKeExtension::ReportsOfDay(const RoleSP& role, int year, int month, int day) {
    // The search yields everything from that day on, so later reports still have to be sifted out.
    // The result holds its own pointers and outlasts changes to the list.
    int wanted = DayNumber(year, month, day);
    std::vector<Report> reports;
    std::ranges::copy_if(ReportsSince(role, wanted), std::back_inserter(reports),
                         [&](const Report& report) { return DayOf(*report) == wanted; });
    return reports;
}

// This may be a report that was begun and not yet finished.
Report XiaKeExtension::GetCurrentBehaviorReport(const RoleSP& role) {
    return role.BehaviorReportList.empty() ? nullptr : role.BehaviorReportList.Get().back();
}

// Gives the first report that ended on that day or later, not necessarily on it. With reports of
// day 3 and day 7, asking for day 5 finds that of day 7, and HasBehaviorReportMatchTime then says
// yes.
Report XiaKeExtension::GetBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day) {
    auto reports = ReportsSince(role, DayNumber(year, month, day));
    return reports.empty() ? nullptr : reports.front();
}
bool XiaKeExtension::HasBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day) {
    return static_cast<bool>(GetBehaviorReportMatchTime(role, year, month, day));
}

std::vector<Report> XiaKeExtension::GreatDaysOf(const RoleSP& role) {
    constexpr ptrdiff_t room = 12;
    const auto& reports = role.BehaviorReportList.Get();
    auto isGreat = [](const Report& report) { return report->IsGreatDay.Get(); };
    // Great days take their room first, and the newest important ones share the rest. Ten great
    // days leave room for two others. Fourteen give -2, so no other gets in, but all fourteen
    // stay. The count has to be signed for that.
    auto left = room - std::ranges::count_if(reports, isGreat);
    std::vector<Report> days;
    for (const auto& report : reports | std::views::reverse) {
        if (isGreat(report) || (report->IsImportant && left-- > 0)) days.push_back(report);
    }
    return days;
}

void XiaKeExtension::ClearOverdueReport(RoleSP& role, int year, int month, int day, int pastDay) {
    // Who ended exactly pastDay days ago still stays: on day 100 with 30 days, day 70 is kept and
    // day 69 may go.
    int oldest = DayNumber(year, month, day) - pastDay;
    const auto& reports = role.BehaviorReportList.Get();
    auto isOld = [&](const Report& report) { return DayOf(*report) < oldest; };
    auto isOverdue = [](const Report& report) { return !report->IsImportant; };
    auto oldOnes = std::ranges::partition_point(reports, isOld) - reports.begin();
    // Edit() is asked for only when something will really go.
    if (std::none_of(reports.begin(), reports.begin() + oldOnes, isOverdue)) return;
    auto& kept = role.BehaviorReportList.Edit();
    // Only the old part is compacted, and the gap at its end is erased. The rest keeps its order,
    // which the binary search needs. As oldOnes is a number and no iterator, it holds for the list
    // that Edit() returns, too.
    kept.erase(std::remove_if(kept.begin(), kept.begin() + oldOnes, isOverdue), kept.begin() + oldOnes);
}

std::string XiaKeExtension::XiaKeBehaviorReportToString(const RoleSP& role) {
    std::string important = "---【重要经历】---", others = "\n---【最近经历】---";
    // Each report lands under one heading, in the order of the list. Both headings appear even
    // when nothing stands below them.
    for (const auto& report : role.BehaviorReportList)
        (report->IsImportant ? important : others) += "\n" + ReportToString(*report);
    return important + others;
}

// --- One report ---

bool XiaKeExtension::MatchTime(const XiaKeBehaviorReport& report, int year, int month, int day) {
    // True for any report that ended on that day or later, by the same measure as ReportsSince.
    return DayOf(report) >= DayNumber(year, month, day);
}

std::string XiaKeExtension::ReportToString(const XiaKeBehaviorReport& report) {
    using VellmoorGameUtility::TimeInfoFormatToChinese;
    auto start = TimeInfoFormatToChinese(report.StartTime.Get()),
         end = TimeInfoFormatToChinese(report.EndTime.Get());
    if (start == end) return Format("【{0}】{1}", {end, report.Desc});
    return Format("【{0} 至 {1}】{2}", {start, end, report.Desc});
}

std::string XiaKeExtension::InTwoLines(const XiaKeBehaviorReport& report) {
    auto lines = Split(report.Desc, "\n");
    auto text = lines[0];
    lines.erase(lines.begin());
    return lines.empty() ? text : text + "\n" + Join(lines, "　");
}

std::string XiaKeExtension::ColourEffects(std::string_view effects) {
    constexpr char gain[] = "#3F8A40", loss[] = "#B03021";
    auto lines = Split(effects, "\n");
    // Each line is coloured by itself, so InTwoLines can split the text at its line breaks without
    // cutting a coloured stretch in two.
    for (auto& line : lines) line = TextTools::ColorText(line, IsLoss(line) ? loss : gain, true);
    return Join(lines, "\n");
}

// --- The past that the player chose ---

std::string XiaKeExtension::GetXiaKeExperienceSelect(RoleSP& role) {
    return role.ExperienceSelect();
}
void XiaKeExtension::AddXiaKeExperienceSelect(RoleSP& role, std::string_view key) {
    auto chosen = GetXiaKeExperienceSelect(role);
    // The first key stands without a #: after "a" and "b" the text is "a#b". A key added twice
    // stands there twice.
    role.SetExperienceSelect(Text(chosen.empty() ? std::string(key) : chosen.append("#").append(key)));
}

}  // namespace Vellmoor

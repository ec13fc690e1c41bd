// What a role did lately, as told to the player, oldest first; and the past that the player chose for it.
#pragma once

#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class XiaKeBehaviorReport;
enum class XiaKeBehavior : int32_t;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

struct ToldBehavior {
    XiaKeBehavior type;
    std::string event, date, text;
    std::string effects;  // what it changed, a line each
    bool isImportant = false;
    bool isGreatDay = false;  // which is important, too
};
void AddBehaviorReport(RoleSP& role, const ToldBehavior& told);
// The same in two steps: what he learns meanwhile is told after what taught him.
Shared<XiaKeBehaviorReport> BeginBehaviorReport(RoleSP& role, const std::string& date);
void FinishBehaviorReport(XiaKeBehaviorReport& report, const ToldBehavior& told);
// What he has come to today by learning. Nobody shall miss it.
void RememberProgress(RoleSP& role, std::string event, std::string text);

// Empty when there is none.
Shared<XiaKeBehaviorReport> GetCurrentBehaviorReport(const RoleSP& role);
Shared<XiaKeBehaviorReport> GetBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day);
bool HasBehaviorReportMatchTime(const RoleSP& role, int year, int month, int day);
// All that ended on that day or later, and on that day alone.
std::span<const Shared<XiaKeBehaviorReport>> ReportsSince(const RoleSP& role, int day);
std::vector<Shared<XiaKeBehaviorReport>> ReportsOfDay(const RoleSP& role, int year, int month, int day);

// What stands on the page of his great days, the newest first. What was only important leaves it first.
std::vector<Shared<XiaKeBehaviorReport>> GreatDaysOf(const RoleSP& role);

// Forgets what ended more than so many days ago. What is important stays.
void ClearOverdueReport(RoleSP& role, int year, int month, int day, int pastDay);
std::string XiaKeBehaviorReportToString(const RoleSP& role);

// One report: whether it reaches to that day, and how it is read.
bool MatchTime(const XiaKeBehaviorReport& report, int year, int month, int day);
std::string ReportToString(const XiaKeBehaviorReport& report);
std::string InTwoLines(const XiaKeBehaviorReport& report);  // what happened, and all that it has changed
int DayOf(const XiaKeBehaviorReport& report);               // its last one, as DayNumber() counts them

// What it changed, one thing a line, such as "心情-2": gains and losses are told apart at a glance.
std::string ColourEffects(std::string_view effects);

std::string GetXiaKeExperienceSelect(RoleSP& role);  // keys, joined by #
void AddXiaKeExperienceSelect(RoleSP& role, std::string_view key);

}  // namespace Vellmoor::XiaKeExtension

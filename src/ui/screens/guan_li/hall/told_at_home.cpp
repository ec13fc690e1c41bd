/*
 * Notes in LastTimes which reports were told at home. Both the day of the report and the mark
 * `atHome` must match on reading, so an event told elsewhere doesn't count.
 */
#include "ui/screens/guan_li/hall/told_at_home.h"

#include "game/records/game_runtime_data.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/last_times.h"
#include "role/records/xia_ke_behavior_report.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

constexpr char atHome[] = "近况";

}  // namespace

bool IsForTheNextJourney(const XiaKeBehaviorReport& report) {
    return XiaKeExtension::DayOf(report) == Today();
}

void RememberAsToldAtHome(const XiaKeBehaviorReport& report) {
    if (report.IsImportant || report.Event.Get().empty()) return;
    // The day of the report is stored, not today's, or WasToldAtHome could not find it again.
    LastTimes::Read().Remember(report.Event.Get(), XiaKeExtension::DayOf(report), atHome);
}

bool WasToldAtHome(const XiaKeBehaviorReport& report) {
    auto last = LastTimes::Read().Of(report.Event.Get());
    return last.day == XiaKeExtension::DayOf(report) && last.from == atHome;
}

bool TakeHomecoming() {
    auto run = GameRuntimeData::Instance();
    bool isJustHome = run->IsJustHome();
    // Asking uses the answer up: a second call gives false.
    run->SetIsJustHome(false);
    return isJustHome;
}

}  // namespace Vellmoor

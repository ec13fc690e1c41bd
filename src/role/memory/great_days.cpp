/*
 * Turns a single line into a behaviour report of today that is marked as a great day.
 * RememberAsLeader chooses the words from the table by occasion and name, then passes them on for
 * the leader; without a leader nothing is noted.
 */
#include "role/memory/great_days.h"

#include "base/format.h"
#include "game/leader.h"
#include "game/records/game_runtime_data.h"
#include "game/records/screen_play_time_sp.h"
#include "role/memory/behavior_reports.h"
#include "role/memory/lines_in_turn.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/tables/simple_behavior_event_table.h"

namespace Vellmoor {

void RememberGreatDay(RoleSP& role, std::string words) {
    XiaKeExtension::AddBehaviorReport(role,
                                      {.type = XiaKeBehavior::Common,
                                       .date = GameRuntimeData::Instance()->CurrentGameTime->DaysBefore(0),
                                       .text = std::move(words),
                                       .isGreatDay = true});
}

void RememberAsLeader(const std::string& occasion, const std::string& name) {
    auto leader = Leader();
    if (!leader) return;
    // "盖成·" with "灶房" first asks for the row "盖成·灶房". Without one, NextInTurn chooses by "盖成·又·",
    // and the name is filled in either way.
    auto line = ConfigTable::Get<SimpleBehaviorEventTable>(occasion + name);
    if (!line) line = NextInTurn(occasion + "又·");
    RememberGreatDay(*leader, Format(line->desc, {name}));
}

}  // namespace Vellmoor

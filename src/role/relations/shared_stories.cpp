#include "role/relations/shared_stories.h"

#include <algorithm>

#include "base/lines.h"
#include "base/utf8.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/relations/relations.h"
#include "role/tables/behavior_event_table.h"
#include "script/script_values.h"

namespace Vellmoor {

using XiaKeExtension::GetRelationTable;

bool SharedStories::IsUnderWay(const RoleSP& role, const RoleSP& other) {
    auto tie = GetRelationTable(role, other.Key);
    return tie && tie->NextEventsDay != 0;
}

bool SharedStories::IsNext(const RoleSP& role, const RoleSP& other, std::string_view event) {
    if (!IsUnderWay(role, other)) return false;
    auto isThisOne = [&](const std::string& line) { return CutAt(line, '^').first == event; };
    return std::ranges::any_of(Lines(GetRelationTable(role, other.Key)->NextEvents), isThisOne);
}

std::string SharedStories::TakeUp(RoleSP& role, const RoleSP& other, int today) {
    if (!IsUnderWay(role, other)) return "";
    auto tie = GetRelationTable(role, other.Key);
    if (tie->NextEventsDay > today) return "";
    tie->NextEventsDay = 0;
    return std::string(tie->NextEvents.Get());
}

void SharedStories::LeaveOpen(RoleSP& role, const RoleSP& other, const BehaviorEventTable& event, int today) {
    if (event.next.empty()) return;
    XiaKeExtension::ChangeRelationNumber(role, other.Key, 0, false);  // they have met by now
    auto tie = GetRelationTable(role, other.Key);
    tie->NextEvents = event.next;
    tie->NextEventsDay = today + event.nextDays;
}

}  // namespace Vellmoor

/*
 * Keeps an open story in the relation record of the one who began it: the possible next events and
 * the day they are due, where day 0 means that nothing is open. LeaveOpen writes both, and TakeUp
 * hands the events out once and closes the story.
 */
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

namespace {

// Where it stands written what he has begun with the other; empty when that is over.
Shared<RoleRelationTableSP> BegunBy(const RoleSP& role, const RoleSP& other) {
    auto tie = GetRelationTable(role, other.Key);
    return tie && tie->NextEventsDay != 0 ? tie : nullptr;
}

}  // namespace

bool SharedStories::IsUnderWay(const RoleSP& one, const RoleSP& other) {
    // Either of the two may have begun it, and each has a record of his own.
    return BegunBy(one, other) || BegunBy(other, one);
}

bool SharedStories::IsNext(const RoleSP& role, const RoleSP& other, std::string_view event) {
    auto story = BegunBy(role, other);
    // Only what stands before the '^' names the event. The day isn't checked, so an event can be
    // next before it is due.
    auto isThisOne = [&](const std::string& line) { return CutAt(line, '^').first == event; };
    return story && std::ranges::any_of(Lines(story->NextEvents), isThisOne);
}

std::string SharedStories::TakeUp(RoleSP& role, const RoleSP& other, int today) {
    auto story = BegunBy(role, other);
    // A story due on day 12 gives nothing on day 11 and is handed out from day 12 on.
    if (!story || story->NextEventsDay > today) return "";
    // The day alone closes the story; the text of the events stays behind.
    story->NextEventsDay = 0;
    return std::string(story->NextEvents.Get());
}

void SharedStories::LeaveOpen(RoleSP& role, const RoleSP& other, const BehaviorEventTable& event, int today) {
    if (event.next.empty()) return;
    // A change of 0 makes the record if there is none, and leaves number and memories alone, so
    // the lookup below finds one.
    XiaKeExtension::ChangeRelationNumber(role, other.Key, 0, false);  // they have met by now
    auto tie = GetRelationTable(role, other.Key);
    tie->NextEvents = event.next;
    tie->NextEventsDay = today + event.nextDays;
}

}  // namespace Vellmoor

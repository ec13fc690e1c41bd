/*
 * Lists what falls due while the leader is on a journey: birthdays of members that nobody has kept
 * yet, and notes that run out.
 */
#include "territory/economy/hours_spoken_for.h"

#include <algorithm>

#include "app/core/systems/zr_game_system_manager.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "story/story_notes.h"
#include "story/tables/game_story_note_table.h"
#include "world/birthdays.h"

namespace Vellmoor {

bool WillMissBirthdayOf(RoleSP& role) {
    bool isHisPerson = role.RoleCtrlValue == RoleControlType::Member;
    // Less than, not up to: with ten days away, a birthday in nine days is missed, one in exactly
    // ten is not.
    return isHisPerson && DaysToBirthday(role) < daysAway && !IsBirthdayKept(role);
}

std::vector<std::string> WhoseBirthdayHeWillMiss() {
    std::vector<std::string> names;
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        if (WillMissBirthdayOf(*member)) names.push_back(member->Name());
    }
    return names;
}

std::vector<std::string> WhatWillNotWait() {
    std::vector<std::string> titles;
    for (const auto& note : NotesThatExpireWithin(daysAway)) titles.push_back(note->title);
    return titles;
}

}  // namespace Vellmoor

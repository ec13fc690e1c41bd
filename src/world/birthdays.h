// How long somebody's birthday is ahead: his people remember it, and his leader may keep it.
#pragma once

namespace Vellmoor {

class RoleSP;

int DaysToBirthday(const RoleSP& role);  // 0: it is today
// Whether the leader has thought of the next one, with a present or a bowl of noodles.
bool IsBirthdayKept(RoleSP& role);

}  // namespace Vellmoor

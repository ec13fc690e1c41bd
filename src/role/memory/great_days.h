// What somebody would still tell his friends of years later: one line with its day, which stays on his page
// while trifles leave it.
//     RememberGreatDay(*leader, "大锅点着了。");
//     RememberAsLeader("盖成·", "灶房");
// The leader's own lines are rows of simple_behaviorEvent_table, see great_days.xml there.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

void RememberGreatDay(RoleSP& role, std::string words);
// Who or what it was may have a line of its own. The others take turns.
void RememberAsLeader(const std::string& occasion, const std::string& name);

}  // namespace Vellmoor

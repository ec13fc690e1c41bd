// Small stories in instalments between two people: what somebody has begun with another goes on some days
// later, between the same two. A pair has one at a time: nobody quarrels and makes friends in the same week.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class BehaviorEventTable;
class RoleSP;

namespace SharedStories {

// No other may begin before this one has ended.
bool IsUnderWay(const RoleSP& one, const RoleSP& other);
// Whether the one whom he began it with waits for that event now.
bool IsNext(const RoleSP& role, const RoleSP& other, std::string_view event);
// The events from which the next one is drawn; empty while nothing is due. What is taken up isn't due any
// more.
std::string TakeUp(RoleSP& role, const RoleSP& other, int today);
// What follows the event, if anything does, is due some days from today.
void LeaveOpen(RoleSP& role, const RoleSP& other, const BehaviorEventTable& event, int today);

}  // namespace SharedStories

}  // namespace Vellmoor

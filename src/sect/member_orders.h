// What the leader can decide about one of his people: that he goes, or which post he holds. Each decision is
// an event of the content, whose lines find that person as [$RegulatorRole].
//     for (const auto& order : PostOrders()) ...  CarryOutOrder(member, order);
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class GlobalActionEvent;
class RoleSP;

std::vector<std::string> ExpelOrders();
std::vector<std::string> PostOrders();  // only for posts that are free

// Whether its conditions hold: nobody gives away money that isn't there, or lays down a post that he hasn't.
bool CanCarryOut(const GlobalActionEvent& order, const Shared<RoleSP>& member);
// A line that fails doesn't stop the others. What changes is told in passing.
void CarryOutOrder(const Shared<RoleSP>& member, std::string_view order);

}  // namespace Vellmoor

// What everybody in the sect talks about for a while: that somebody came or left, that a house was built.
// Lines of content ask for it as a flag: CDTHasGameFlag:近事·走了人
#pragma once

#include <string_view>

namespace Vellmoor {

class RoleSP;

void BecomeNews(std::string_view what);
void BeNewsNoMore(std::string_view what);  // it isn't true any longer
// What one alone has on his mind: CDTHasRoleFlag:学成了
void StayOnMind(RoleSP& role, std::string_view what);
void LeaveMind(RoleSP& role, std::string_view what);

}  // namespace Vellmoor

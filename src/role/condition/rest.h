// How long somebody needs until he is himself again, for the player: "再歇3天添1点行动力，气血12天养好".
// Empty when he lacks nothing.
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

// What one day of rest gives back.
void DoRunXiaKeRestoreExecutionLogic(RoleSP& role);
void DoRunXiaKeRestoreHpLogic(RoleSP& role);

std::string TellRest(RoleSP& role);
std::string TellNextPoint(RoleSP& role);  // the first part alone

}  // namespace Vellmoor

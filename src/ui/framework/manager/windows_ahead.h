// Makes windows before they are first wanted, with their pictures unpacked: a little in each frame, for a
// time when the player waits anyway:
//     co_await MakeAhead({"UIRoleDetailPanel", "UIGuanLiXiaKesPanel"});
#pragma once

#include <string>
#include <vector>

#include "engine/loop/routine.h"

namespace Vellmoor {

engine::Routine MakeAhead(std::vector<std::string> uiNames);

}  // namespace Vellmoor
